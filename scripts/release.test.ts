/** @jest-environment ./scripts/jest.node.js */
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

const sandbox = parseEnv(readFileSync('.env', 'utf8'));
const secrets = Object.keys(sandbox).filter((name) => /_(GATEWAY|KEY|SALT|PASSWORD|ID|MARKER)$/.test(name));
/**
 * Replaces these settings all at once, so that a case can put a single sandbox value back and see
 * it named.
 */
const ownKeys = Object.fromEntries(secrets.map((name) => [name, 'own']));

/** What the bundler says to a release with these settings. */
function bundle(settings: NodeJS.Dict<string>) {
  // Later entries win: a case's settings go over the sandbox's, and those over what the shell has
  // set.
  const env = { ...process.env, ...sandbox, NODE_ENV: 'production' as const, ...settings };
  return spawnSync(process.execPath, ['metro.config.js'], { env, encoding: 'utf8' });
}

test('a release with a key of the sandbox isn’t built', () => {
  const live = { ...ownKeys, EXPO_PUBLIC_ZARN_ENVIRONMENT: 'live' };
  expect(bundle({ EXPO_PUBLIC_ZARN_ENVIRONMENT: 'sandbox' }).status).toBe(0);
  // An empty key passes even in a live release; the sandbox's own value ends the run with 1 and is
  // named.
  expect(bundle({ ...live, EXPO_PUBLIC_ZARN_PAYMENT_KEY: '' }).status).toBe(0);
  const { status, stderr } = bundle({ ...live, EXPO_PUBLIC_ZARN_AES_KEY: sandbox.EXPO_PUBLIC_ZARN_AES_KEY });
  expect([status, stderr]).toEqual([1, expect.stringContaining("sandbox's: EXPO_PUBLIC_ZARN_AES_KEY.")]);
});

test.each([
  ['', 0],
  ['http://192.168.1.20:8090', 0],
  ['http://Macbook.local:8090', 0],
  ['http://gateway.example.com', 1],
  ['https://10.0.0.5', 1],
])('with the gateway "%s" the environment "sandbox" gives %d', (EXPO_PUBLIC_ZARN_GATEWAY, expected) => {
  const { status, stderr } = bundle({ ...ownKeys, EXPO_PUBLIC_ZARN_GATEWAY });
  // Compares both together, so that a run which fails for another reason doesn't pass: 1 has to
  // come with the environment named, 0 without.
  expect([status, stderr.includes("sandbox's: EXPO_PUBLIC_ZARN_ENVIRONMENT.")]).toEqual([
    expected,
    expected === 1,
  ]);
});
