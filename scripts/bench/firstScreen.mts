/** How many modules have run when the first screen shows. A new screen must not add to it, nor a language. */
import assert from 'node:assert/strict';
import { launch, phoneScreen } from '../../e2e/browser';
import { builtApp } from '../../e2e/build';
import { startSandbox } from '../../sandbox/server';
import { report } from '../../src/testing/bench/report';

const LIMIT = 520;

const ownLetters = { 'en-US': undefined, 'zh-CN': /\p{Script=Han}/u, 'th-TH': /\p{Script=Thai}/u };
const isTranslated = (texts: string) => (texts.match(/(?![a-z])\p{L}/giu)?.length ?? 0) > 20;

/** Wraps the function by which Metro defines a module, before the bundle sets it. */
const countModules = `{
  let define;
  globalThis.modulesRun = 0;
  globalThis.textsRun = [];
  const counting = (factory, ...rest) => define((...args) => {
    modulesRun += 1;
    factory(...args);
    const { exports } = args[4];
    if (/["']mobile\\.[\\w.]+["']:/.test(factory)) textsRun.push(Object.values(exports.default ?? exports).join());
  }, ...rest);
  Object.defineProperty(globalThis, '__d', { get: () => define && counting, set: (own) => { define = own; } });
  new MutationObserver(() => {
    if (document.querySelector('#root button, [role=dialog] button')) globalThis.atFirstScreen ??= modulesRun;
  }).observe(document, { childList: true, subtree: true });
}`;

const server = await startSandbox({ port: 0, web: await builtApp() });
const browser = await launch();
try {
  for (const [locale, letters] of Object.entries(ownLetters)) {
    const page = await browser.newPage({ viewport: phoneScreen, locale });
    await page.addInitScript(countModules);
    await page.goto(server.url, { waitUntil: 'commit' });
    const count = await page.waitForFunction('globalThis.atFirstScreen');
    report(`First screen, ${locale}: modules run`, (await count.jsonValue()) as number, LIMIT);

    const tables = await page.evaluate<string[]>('textsRun');
    assert.ok(tables.length > 0, 'no table of texts was recognised');
    // Its texts come with the code, so they must be among them.
    if (locale === 'zh-CN') assert.ok(tables.some(isTranslated), 'no Chinese table was recognised');
    const others = tables.filter((texts) => isTranslated(texts) && !letters?.test(texts));
    report(`First screen, ${locale}: tables of other languages run`, others.length, 0);
  }
} finally {
  await browser.close();
  await server.close();
}
