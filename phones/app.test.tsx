/*
 * Runs the app against a sandbox server on this machine, from loading its routes to a recorded
 * punch. The set-up fills `device` and the gateway's address first, and the tests import the app's
 * code only inside their bodies, so that it finds both. The punch is then checked twice: on the
 * screen and in what the server has stored.
 */
import { readFileSync } from 'node:fs';
import { configure, fireEvent, render, screen } from '@testing-library/react-native';
import { setNotificationHandler } from 'expo-notifications';
import initSqlJs from 'sql.js';
import { fixAt } from '@/host/location/coordinates';
import { type Sandbox, startSandbox } from '../sandbox/server';
import { device } from './device';

configure({ asyncUtilTimeout: 60_000 });

let sandbox: Sandbox;

/**
 * Unwraps `data` from the sandbox's JSON answer. `T` is the caller's claim; nothing checks it.
 */
async function ask<T>(command: string): Promise<T> {
  return JSON.parse(await (await fetch(`${sandbox.url}/sandbox/${command}`)).text()).data;
}

beforeAll(async () => {
  // A Buffer may be a view into a larger block of memory. The copy has a block of its own, so
  // `wasm.buffer` holds the file alone.
  const wasm = new Uint8Array(readFileSync(require.resolve('sql.js/dist/sql-wasm.wasm')));
  device.sqlite = await initSqlJs({ wasmBinary: wasm.buffer });
  sandbox = await startSandbox({ port: 0 });
  // The app reads it when its code is loaded, so the tests import that only afterwards.
  process.env.EXPO_PUBLIC_ZARN_GATEWAY = sandbox.url;

  // The back end's maps are shifted against the satellites'.
  const { longitude, latitude } = (await ask<{ position: typeof device.position }>('surroundings')).position;
  // Steps back by as much as `fixAt` steps forward. If it turned 10.000 into 10.006, the phone
  // would stand at 9.994, which shifts to about 10.000 again.
  const shifted = fixAt(longitude, latitude);
  device.position = { longitude: 2 * longitude - shifted.lng!, latitude: 2 * latitude - shifted.lat! };
});
afterAll(() => sandbox.close());

/**
 * Waits until an enabled control matches and presses the last one, as earlier matches can belong
 * to screens further down. Without a name, any control of that role will do.
 */
const press = async (name?: string, role = 'button') =>
  fireEvent.press((await screen.findAllByRole(role, { name, disabled: false })).at(-1)!);
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

// First: with a cold cache, transforming the screens takes longer than the app waits for an answer.
test('every route loads', async () => {
  const { RootRouteTable } = await import('@/app/RootRouteTable');
  // Failures are gathered, not thrown, so that one run names every broken route.
  const failed: string[] = [];
  for (const [name, source] of Object.entries(RootRouteTable)) {
    try {
      const screenModule = typeof source === 'function' ? await source() : source;
      if (!screenModule.default) failed.push(`${name}: no default export`);
    } catch (error) {
      failed.push(`${name}: ${error}`);
    }
  }
  expect(failed).toEqual([]);
});

test('from the first start to a punch', async () => {
  const { RootApp } = await import('@/app/RootApp');
  render(<RootApp />);
  await press('Agree');
  await press('Skip');
  await type('Company code', 'sandbox');
  await press('Submit');
  await type('User name', 'employee');
  await type('Password', 'sandbox');
  await press(undefined, 'checkbox');
  await press('OK');
  await screen.findAllByRole('tab');
  await press('Punch');
  await screen.findByText(/You’re in range/);
  await press('Punch');
  await screen.findByText('Punches today: 1');
  expect(await ask('punches')).toMatchObject([{ inRange: true }]);

  const [handler] = jest.mocked(setNotificationHandler).mock.lastCall!;
  expect(await handler?.handleNotification({} as never)).toMatchObject({ shouldShowBanner: true });
});
