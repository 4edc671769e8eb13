import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { join } from 'node:path';
import { test } from 'node:test';
import { launch, phoneScreen } from './browser';
import { enterCompany, signIn } from './signIn';

async function freePorts(): Promise<string[]> {
  const servers = [createServer().listen(0), createServer().listen(0)];
  await Promise.all(servers.map((server) => once(server, 'listening')));
  const ports = servers.map((server) => String((server.address() as AddressInfo).port));
  await Promise.all(servers.map((server) => once(server.close(), 'close')));
  return ports;
}

test('after npm start one can sign in, reload and punch', { timeout: 400_000 }, async (t) => {
  const [ZARN_APP_PORT, ZARN_SANDBOX_PORT] = await freePorts();
  const server = spawn('npm', ['start'], {
    cwd: join(import.meta.dirname, '..'),
    env: { ...process.env, ZARN_APP_PORT, ZARN_SANDBOX_PORT },
    stdio: ['ignore', 'pipe', 'inherit'],
    // A group of its own, so that Expo ends with it.
    detached: true,
  });
  t.after(() => void (server.exitCode === null && process.kill(-server.pid!)));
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
