/*
 * Tests that a change of time zone restarts the scripts once, and only when that interrupts
 * nothing. Test doubles stand in for the phone and its zone, `phone.reloads` counts the restarts,
 * and fake timers drive the looks that `followTimeZone` takes. Each test begins in Berlin with
 * only the tabs open, a connection and a login that needs no second proof, so a test has to change
 * just the one condition that it is about.
 */
import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { LocalStore } from '@/core/db';
import { NavigationState } from '@/core/navigation';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { phone } from '@/host/app/index.testing';
import * as http from '@/host/http';
import { setTimeZone } from '@/host/locale/index.testing';
import { AppFrame } from '@/ui/layout/AppFrame';
import { confirm } from '@/ui/overlays/confirm';
import { followTimeZone } from './timeZone';

/**
 * The last name is on top. A restart needs exactly one route, `Tab`, so a second name holds it
 * back.
 */
const open = (...names: string[]) =>
  NavigationState.setState({
    index: names.length - 1,
    routes: names.map((routeName) => ({ routeName, key: routeName })),
  });

/**
 * Filled in by the case with a pending request; calling it delivers the answer.
 */
let land: () => void;
let listen: () => () => void;
let stopListening: () => void;

/** The scripts begin at home. */
beforeAll(async () => {
  setTimeZone('Europe/Berlin');
  // Imported only after the zone is set, so whatever the modules read from it while loading is
  // Berlin's.
  ({ listen } = await import('./listeners'));
});

beforeEach(() => {
  jest.useFakeTimers();
  phone.reloads = 0;
  setTimeZone('Europe/Berlin');
  LocalStore.write((tx) => tx.upsert('User', { user_id: 'u1' }, { name: 'ann', password: 'kept' }));
  open('Tab');
  stopListening = listen();
  session.netinfo = { isConnected: true };
  session.multipleLoginType = { commonMode: 'Y' };
});
afterEach(() => {
  stopListening();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

async function wakeIn(timeZone: string): Promise<void> {
  setTimeZone(timeZone);
  phone.wake();
  // Long enough for several looks, which come once a second. The async form also lets promises
  // continue between the timers.
  await jest.advanceTimersByTimeAsync(5000);
}

test('whoever comes to another time zone gets the scripts started anew, once', async () => {
  await wakeIn('Asia/Shanghai');
  expect(phone.reloads).toBe(1);
  // Those that have begun there.
  followTimeZone('Asia/Shanghai');
  // Shanghai is now the zone of the start, so the first look finds no difference and ends the
  // timer without a reload.
  await jest.advanceTimersByTimeAsync(5000);
  expect(phone.reloads).toBe(1);
});

test('so does who finds a new window of the old scripts there', async () => {
  stopListening();
  setTimeZone('Asia/Shanghai');
  stopListening = listen();
  await wakeIn('Asia/Shanghai');
  expect(phone.reloads).toBe(1);
});

test.each([
  ['a form is open', () => open('Tab', 'LeaveApply'), () => open('Tab')],
  [
    'a question is open',
    () => {
      render(createElement(AppFrame, null, null));
      void confirm({ message: 'Sure?' });
    },
    () => phone.pressBack(),
  ],
  ['there is no network', () => phone.connect(false), () => phone.connect(true)],
  [
    'a request is on its way',
    () => {
      const answer = new Promise((resolve) => (land = () => resolve({ State: 1 })));
      // The answer stays open until `land` is called, and so long the request counts as running.
      jest.spyOn(http, 'fetchRequest').mockReturnValue(answer);
      get(UrlCatalog.getServerTimeNew()).catch(() => {});
    },
    () => land(),
  ],
])('that waits while %s', async (_, begin, end) => {
  begin();
  await wakeIn('Asia/Shanghai');
  expect(phone.reloads).toBe(0);
  end();
  // A watch that is held back keeps its timer, so the restart follows without a second wake.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(phone.reloads).toBe(1);
});

test('nobody is disturbed without need, nor where only he himself could sign in again', async () => {
  await wakeIn('Europe/Berlin');
  // Its clocks show the same.
  await wakeIn('Europe/Paris');
  // The zone does differ this time. What prevents the restart is the second factor, which the app
  // can't supply without the user.
  session.multipleLoginType = { commonMode: 'Y', twoFactorValidation: 'Y' };
  await wakeIn('Asia/Shanghai');
  expect(phone.reloads).toBe(0);
});
