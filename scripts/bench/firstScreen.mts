/** How many modules have run when the first screen shows. A new screen must not add to it. */
import { launch, phoneScreen } from '../../e2e/browser';
import { builtApp } from '../../e2e/build';
import { startSandbox } from '../../sandbox/server';
import { report } from '../../src/testing/bench/report';

const LIMIT = 520;

/** Wraps the function by which Metro defines a module, before the bundle sets it. */
const countModules = `{
  let define;
  globalThis.modulesRun = 0;
  const counting = (factory, ...rest) => define((...args) => { modulesRun += 1; return factory(...args); }, ...rest);
  Object.defineProperty(globalThis, '__d', { get: () => define && counting, set: (own) => { define = own; } });
  new MutationObserver(() => {
    if (document.querySelector('#root button, [role=dialog] button')) globalThis.atFirstScreen ??= modulesRun;
  }).observe(document, { childList: true, subtree: true });
}`;

const server = await startSandbox({ port: 0, web: await builtApp() });
const browser = await launch();
try {
  const page = await browser.newPage({ viewport: phoneScreen, locale: 'en-US' });
  await page.addInitScript(countModules);
  await page.goto(server.url, { waitUntil: 'commit' });
  const count = await page.waitForFunction('globalThis.atFirstScreen');
  report('First screen: modules run', (await count.jsonValue()) as number, LIMIT);
} finally {
  await browser.close();
  await server.close();
}
