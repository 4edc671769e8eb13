/*
 * Checks that a phone is told once when the same account signs in elsewhere, and that nobody is
 * told where nobody could act on it. signInTwice plays both phones by swapping AppConfig.sessionId
 * and leaves this one with the session that is no longer valid. pass then fires the poll and waits
 * for its real request, and the mocked alert shows whether the person was told.
 */
import { AppConfig } from '@/core/config';
import { NavigationState } from '@/core/navigation';
import { resetUser, session } from '@/core/session';
import { command, quiet, requests, withBackEnd } from '@/testing/backEnd';
import { AlertManager } from '@/ui/overlays/alert';
import { setUserLoginRequest } from './logins';
import { actionChange, saveLoginForSingle, stopCheckLoginInterval } from './singleLogin';
import { loadTenant } from './tenant';

withBackEnd();
afterEach(stopCheckLoginInterval);

const alert = { isShow: false, show: jest.fn() };
AlertManager.register(alert);

const showOnTop = (routeName: string) =>
  NavigationState.setState({ index: 0, routes: [{ routeName, key: routeName }] });

// Only the poll runs on a clock of the test's own; requests are real.
beforeAll(() => {
  jest.useFakeTimers({
    doNotFake: [
      'Date',
      'nextTick',
      'performance',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setTimeout',
      'clearTimeout',
    ],
  });
});

async function pass(seconds: number): Promise<void> {
  jest.advanceTimersByTime(seconds * 1000);
  await quiet();
}

/** Signs in on this phone, then with the same account on another one. */
async function signInTwice(): Promise<void> {
  await loadTenant('sandbox');
  const { originConfig } = session.companyResponseData!;
  originConfig!.singleSignLoginEnable = { configEnable: true };
  originConfig!.singleSignLoginCheckJob = { configValue: '15' };
  await setUserLoginRequest('employee', 'sandbox');
  const own = { ...session.loginResponseData! };
  await setUserLoginRequest('employee', 'sandbox');
  const other = AppConfig.sessionId;
  // The phone that saves last holds the valid login, so this phone saves first and the other one
  // second.
  AppConfig.sessionId = own.SessionId;
  await saveLoginForSingle();
  AppConfig.sessionId = other;
  await saveLoginForSingle();
  AppConfig.sessionId = own.SessionId;
}

test('who signs in elsewhere ends the login here, and is told so once', async () => {
  showOnTop('Tab');
  await signInTwice();
  // Each 'active' clears the timer before setting a new one, so two in a row leave a single poll,
  // due after 15 seconds and not after 14.
  actionChange('active');
  actionChange('active');
  await pass(14);
  expect(alert.show).not.toHaveBeenCalled();
  await pass(1);
  expect(alert.show).toHaveBeenCalledTimes(1);
  alert.isShow = false;
  // With the alert closed, only the stopped timer accounts for two more intervals without a word.
  await pass(30);
  expect(alert.show).toHaveBeenCalledTimes(1);
});

test.each([
  ['on the login page', () => showOnTop('Login')],
  ['while the back end fails', () => command('fault', { match: 'checkLoginInfo', kind: 'empty' })],
  ['in the background', () => actionChange('background')],
])('nobody is told %s', async (_, happen) => {
  alert.isShow = false;
  alert.show.mockClear();
  showOnTop('Tab');
  await signInTwice();
  await happen();
  await pass(15);
  expect(alert.show).not.toHaveBeenCalled();
});

test('who has left by the time of the answer is not watched', async () => {
  showOnTop('MultipleLogin');
  await signInTwice();
  stopCheckLoginInterval();
  // The login is read before the first await, so resetUser falls between that and the answer, and
  // the save rejects instead of starting the timer.
  const saving = saveLoginForSingle();
  resetUser();
  await expect(saving).rejects.toThrow();
  await pass(15);
  expect(await requests('checkLoginInfo')).toEqual([]);
});
