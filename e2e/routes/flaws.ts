import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Entry } from '../../sandbox/wire/log';
import { drive, type Flow } from '../harness';
import type { Visit } from './visit';

const source = join(import.meta.dirname, '../../src');

/** Every text key that could not be taken for a word. */
const keys = new Set(
  readdirSync(source, { recursive: true, encoding: 'utf8' })
    .filter((path) => /texts.en\.ts$/.test(path))
    .flatMap((path) => [...readFileSync(join(source, path), 'utf8').matchAll(/^ {2}'?([\w.]+)'?:/gm)])
    .map(([, key]) => key!)
    .filter((key) => /\.|_|[a-z][A-Z]/.test(key)),
);

const leftOver = /\bmobile\.[a-z]+\.[\w.]+|\{\w+\}|\[object \w+\]|\b(undefined|NaN|Invalid Date)\b/g;

/** What the app says when it has nothing better to show. */
const excuses = [
  'mobile.app.route.missing',
  'mobile.ui.screen.broken',
  'mobile.ui.screen.failed',
  'mobile.ui.screen.loadfailed',
  'mobile.module.flexi.nocigured',
];

/** Runs in the page: what people see, and what a screen reader says. */
function read() {
  const shown = (selector: string) =>
    [...document.querySelectorAll(selector)].filter((one) => one.checkVisibility());
  const labels = shown('[aria-label], [placeholder]').flatMap((one) => [
    one.ariaLabel,
    one.getAttribute('placeholder'),
  ]);
  // biome-ignore lint/performance/useDomNodeTextContent: hidden screens must not count
  const text = document.body.innerText.trim();
  const hasBody = text.includes('\n') || shown('iframe, img, video, canvas, input, textarea').length > 0;
  return { hasBody, words: [text, ...labels].join('\n') };
}

/** What is wrong with the visible screen. */
export async function flawsOfScreen({ page }: Flow, { isBare }: Visit = {}): Promise<string[]> {
  let seen = await page.evaluate(read);
  if (!seen.hasBody && !isBare) {
    // It may be on its way to another screen.
    await page.waitForTimeout(1000);
    seen = await page.evaluate(read);
  }
  const { hasBody, words } = seen;
  const raw = [...(words.match(leftOver) ?? []), ...words.split(/[^\w.]+/).filter((word) => keys.has(word))];
  const said = await Promise.all(excuses.map((key) => drive<string>(page, 'text', key)));
  return [
    ...(hasBody || isBare ? [] : ['the page is blank']),
    ...[...new Set(raw)].map((word) => `shows "${word}"`),
    ...said.filter((text) => words.includes(text)).map((text) => `says "${text}"`),
  ];
}

/** Each call tells the requests since the last one that the back end doesn't know or takes for wrong. */
export function wrongRequests({ sandbox }: Flow): () => Promise<string[]> {
  let seen = 0;
  return async () => {
    const all = await sandbox<Entry[]>('requests');
    const wrong = all.slice(seen).filter(({ isWrong, status }) => isWrong || status >= 500);
    seen = all.length;
    return wrong.map(({ method, url, note, status }) => `${method} ${url.split('?')[0]}: ${note ?? status}`);
  };
}
