/*
 * Starts the development server with `npm start` as a process of its own and uses the app that it
 * serves in a browser, from entering a company to one punch after a reload. Two ports are found
 * beforehand and handed over in the environment, and a settings file is placed in the project's
 * root before the server starts, so that the bundle can be searched for it. Clean-up is registered
 * with `t.after` as soon as there is something to clean up, so it also runs when a later step
 * fails.
 */
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { join } from 'node:path';
import { test } from 'node:test';
import { launch, phoneScreen } from './browser';
import { enterCompany, signIn } from './signIn';

/**
 * Listening on port 0 lets the system choose. Both servers are open at the same time, so the two
 * numbers differ, and both are closed before the return because `npm start` has to listen there
 * itself.
 */
async function freePorts(): Promise<string[]> {
  const servers = [createServer().listen(0), createServer().listen(0)];
  await Promise.all(servers.map((server) => once(server, 'listening')));
  const ports = servers.map((server) => String((server.address() as AddressInfo).port));
  await Promise.all(servers.map((server) => once(server.close(), 'close')));
  return ports;
}

const root = join(import.meta.dirname, '..');

/** What somebody keeps for a real back end. An interrupted test leaves it behind, so it sets what nobody uses. */
function placeOwnSettings(): () => void {
  const file = join(root, '.env.development.local');
  const text = 'EXPO_PUBLIC_ZARN_STRAY=1\n';
  // A file with other content belongs to somebody and stays as it is, with nothing to undo. One
  // with exactly this text is a leftover, so it may be overwritten and removed.
  if (existsSync(file) && readFileSync(file, 'utf8') !== text) return () => {};
  writeFileSync(file, text);
  return () => rmSync(file);
}

test('after npm start one can sign in, reload and punch', { timeout: 400_000 }, async (t) => {
  t.after(placeOwnSettings());
  const [ZARN_APP_PORT, ZARN_SANDBOX_PORT] = await freePorts();
  const server = spawn('npm', ['start'], {
    cwd: root,
    env: { ...process.env, ZARN_APP_PORT, ZARN_SANDBOX_PORT },
    stdio: ['ignore', 'pipe', 'inherit'],
    // A group of its own, so that Expo ends with it.
    detached: true,
  });
  // The minus sign addresses the whole process group, which `detached` has named after npm's own
  // process id. Killing npm alone could leave its children running.
  t.after(() => void (server.exitCode === null && process.kill(-server.pid!)));
  // Whichever comes first settles the promise. The exit that the clean-up causes later calls
  // `failed` too, but then it has no effect.
  await new Promise<void>((ready, failed) => {
    server.stdout.on('data', (text) => String(text).includes('Zarn is ready') && ready());
    server.on('exit', (code) => failed(new Error(`npm start ended with ${code}`)));
  });

  const browser = await launch();
  t.after(() => browser.close());
  const page = await browser.newPage({ viewport: phoneScreen, locale: 'en-US' });
  // Every screen is bundled at its first visit.
  page.setDefaultTimeout(90_000);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));

  await page.goto(`http://localhost:${ZARN_APP_PORT}/`);
  const script = await page.locator('script[src]').first().getAttribute('src');
  const code = await (await page.request.get(String(new URL(script!, page.url())))).text();
  // This shows that the script does carry names of settings. Without it, the next check would also
  // pass on a script that has none.
  assert.ok(code.includes('EXPO_PUBLIC_ZARN_GATEWAY'));
  assert.ok(!code.includes('EXPO_PUBLIC_ZARN_STRAY'), 'the settings for a real back end are served');
  await enterCompany(page);
  await signIn(page);
  await page.reload();
  const punch = page.getByRole('button', { name: 'Punch', exact: true });
  await punch.first().click();
  await page.getByText('You’re in range').waitFor();
  await punch.last().click();
  await page.getByText('Punches today: 1').waitFor();
  assert.deepEqual(errors, []);
});
