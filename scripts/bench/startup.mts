/** From a cold start to the first screen that can be used, against an app with nothing in it. */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { launch, phoneScreen } from '../../e2e/browser';
import { builtApp, exportWeb } from '../../e2e/build';
import { startSandbox } from '../../sandbox/server';

const LIMIT = 1.5;
/** Of script before the first screen. A new screen adds a line to it, not its code. */
const LIMIT_KB = 650;
const STARTS = 20;

const emptyApp = {
  'package.json':
    '{ "name": "empty", "version": "1.0.0", "main": "index.js", "dependencies": { "expo": "*" } }',
  'app.json':
    '{ "expo": { "name": "Empty", "slug": "empty", "platforms": ["web"], "web": { "output": "single" } } }',
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { StyleSheet, Text, View } from 'react-native';
    const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
    registerRootComponent(() => <View style={styles.page}><Text role="button">Empty</Text></View>);`,
};

async function buildEmptyApp(folder: string): Promise<string> {
  for (const [name, content] of Object.entries(emptyApp)) writeFileSync(join(folder, name), content);
  symlinkSync(join(import.meta.dirname, '../../node_modules'), join(folder, 'node_modules'));
  const dist = join(folder, 'dist');
  mkdirSync(dist);
  await exportWeb(dist, folder);
  // Browsers ask for it.
  writeFileSync(join(dist, 'favicon.ico'), '');
  return dist;
}

/** Runs in the page: notes when the first button has been painted and lies open to the finger. */
const watchForButton = `(() => {
  const look = () => {
    for (const button of document.querySelectorAll('[role=button], button')) {
      const { x, y, width, height } = button.getBoundingClientRect();
      if (width && button.contains(document.elementFromPoint(x + width / 2, y + height / 2))) {
        requestAnimationFrame(() => setTimeout(() => { window.usableAt = performance.now(); }));
        return;
      }
    }
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
})()`;

interface Start {
  ms: number;
  kB: number;
}

/** A browser of its own for each start, so that nothing is warm. */
async function coldStart(url: string): Promise<Start> {
  const browser = await launch();
  try {
    const page = await browser.newPage({ viewport: phoneScreen, locale: 'en-US' });
    await page.addInitScript(watchForButton);
    await page.goto(url);
    await page.waitForFunction('window.usableAt');
    return await page.evaluate(`({
      ms: window.usableAt,
      kB: performance.getEntriesByType('resource')
        .filter(({ name, startTime }) => name.endsWith('.js') && startTime < window.usableAt)
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize / 1000, 0),
    })`);
  } finally {
    await browser.close();
  }
}

/** In turns, so that a busy moment of the machine meets all. Three quarters may be slowed by other work. */
async function measure(urls: string[]): Promise<Start[]> {
  const starts = urls.map((): Start[] => []);
  for (let turn = 0; turn < STARTS; turn++) {
    for (const [i, url] of urls.entries()) starts[i]!.push(await coldStart(url));
  }
  return starts.map((own) => own.sort((a, b) => a.ms - b.ms)[Math.floor(STARTS / 4)]!);
}

const folder = mkdtempSync(join(tmpdir(), 'zarn-empty-'));
try {
  const folders = [await buildEmptyApp(folder), await builtApp()];
  const servers = await Promise.all(folders.map((web) => startSandbox({ port: 0, web })));
  const tell = ({ ms, kB }: Start) => `${ms.toFixed(0)} ms, ${kB.toFixed(0)} kB of script`;
  const [empty, app] = await measure(servers.map(({ url }) => url));
  const times = app!.ms / empty!.ms;
  console.log(`First usable screen: ${tell(app!)}; at most ${LIMIT_KB} kB`);
  console.log(`An empty app:        ${tell(empty!)}`);
  console.log(`${times.toFixed(2)} times the empty app's time; at most ${LIMIT}`);
  // How fast a shared machine is at the moment says nothing about a change, so there only the size decides.
  if (app!.kB > LIMIT_KB || (times > LIMIT && !process.env.CI)) process.exitCode = 1;
  await Promise.all(servers.map((server) => server.close()));
} finally {
  rmSync(folder, { recursive: true });
}
