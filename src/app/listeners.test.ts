/*
 * Starts the app-wide listeners before each test, plays events of the phone and the app to them,
 * and checks which pages they open. Navigation is replaced by a recorder, so no screen is drawn.
 * The phone, the session and the store are shared between tests, which is why several tests put
 * values back at their end. The last tests check the account and service page helpers directly.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { emit } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { phone } from '@/host/app/index.testing';
import * as http from '@/host/http';
import { AlertManager } from '@/ui/overlays/alert';
import { isShow, showMessage } from '@/ui/overlays/message';
import { isAccountOver } from './foreground';
import { listen } from './listeners';
import { servicePageUrl } from './servicePages';
import { onTabsShown } from './tabsShown';

let stopListening: () => void;
const opened: string[] = [];

beforeEach(() => {
  // The array is emptied in place.
  opened.length = 0;
  NavigationService.setNavigation({
    navigate: (name) => opened.push(name),
    // A reset is recorded as 'only Launch', which tells it from a page opened on top of others.
    reset: ({ routes }) => opened.push(`only ${routes.map(({ name }) => name)}`),
    prepare: () => {},
  });
  stopListening = listen();
});
afterEach(() => stopListening());

test('the network is known from the start and followed from then on', async () => {
  // The first network state arrives through a promise, so its callback needs a turn before the
  // session can be read.
  await new Promise(process.nextTick);
  expect(session.netinfo).toEqual({ isConnected: true });
  phone.connect(false);
  expect(session.netinfo).toEqual({ isConnected: false });
  // Later tests expect a phone that is connected.
  phone.connect(true);
});

const show = (route: string) => {
  // No navigator runs here, so the visible route is set by hand, and the tabs are reported the way
  // the navigator does it.
  session.logSource = route;
  if (route === 'Tab') onTabsShown();
};
const wait = (ms: number) => jest.advanceTimersByTime(ms);
const be = (state: AppStateStatus) => {
  AppState.currentState = state;
  // The 8 seconds match the wait in lookAway. Going to the background sets the state without
  // calling a listener.
  if (state === 'active') phone.wake(8);
};
/**
 * The elements run from left to right, so the time passes while the app is in the background.
 */
const lookAway = () => [be('background'), wait(8000), be('active')];

// Each row holds the title, the route at the moment of the loss, what happens next and the pages
// opened in the end.
test.each<[string, string, () => unknown, string[]]>([
  ['on the tabs and stays there', 'Tab', () => {}, ['OfflineModel']],
  ['on the tabs and opens a form', 'Tab', () => show('LeaveApply'), []],
  ['on the tabs and gets it back', 'Tab', () => phone.connect(true), []],
  ['on the schedule and stays there', 'MySchedule', () => {}, []],
  ['on the schedule and is back soon', 'MySchedule', () => show('Tab'), ['OfflineModel']],
  ['on the schedule and is back late', 'MySchedule', () => [wait(8000), show('Tab')], ['OfflineModel']],
  [
    'on the schedule, gets it back and goes back',
    'MySchedule',
    () => [wait(8000), phone.connect(true), show('Tab')],
    [],
  ],
  ['on the tabs and looks away', 'Tab', () => [lookAway(), wait(4000)], ['OfflineModel']],
  [
    'on the tabs, looks away and finds it on the way back',
    'Tab',
    () => [lookAway(), wait(3000), phone.connect(true)],
    [],
  ],
  ['but is back from a form', 'Tab', () => [show('LeaveApply'), wait(8000), show('Tab')], ['OfflineModel']],
])('whoever loses the network %s', (_, route, meanwhile, expected) => {
  // The clock must be replaced before the connection drops, or the timers started by the loss
  // would run in real time.
  jest.useFakeTimers();
  const config = JSON.stringify({ punchTypes: ['APP_GPS'], isEnablePunchWithoutNetwork: true });
  // The three rows belong together through demo4 and u1, and the config allows punching without a
  // network.
  LocalStore.write((tx) => {
    tx.upsert('Company', {}, { code: 'demo4' });
    tx.upsert('User', { user_id: 'u1' }, { name: 'ann', password: 'kept' });
    tx.upsert('OfflinePunchConfigNew', { companyCode: 'demo4', userId: 'u1' }, { config });
  });
  session.logSource = route;
  phone.connect(false);
  wait(1000);
  meanwhile();
  // Nothing may open this early. In the longest row on the tabs that is 1 + 8 + 4 seconds after
  // the loss, 4 of them since the return.
  expect(opened).toEqual([]);
  // A whole minute more, so that an empty list means the page stays closed and isn't merely late.
  wait(60_000);
  expect(opened).toEqual(expected);
  phone.connect(true);
  jest.useRealTimers();
});

// The first event opens a page on top, the second replaces the whole stack.
test('a failing back end leads to offline punching, an ended session to a new start', () => {
  emit('SWITCH_OFFLINE_MODULE', 2);
  emit('reLaunch');
  expect(opened).toEqual(['OfflineModel', 'only Launch']);
});

describe('in the morning, pages ask with the token of yesterday before the phone says that it woke', () => {
  const token = (hoursLeft: number) => {
    // The expiry is in seconds: -2 hours gives a time 7200 seconds ago, 5 hours one that is 18,000
    // seconds ahead.
    const exp = Date.now() / 1000 + hoursLeft * 3600;
    return `h.${Buffer.from(JSON.stringify({ exp })).toString('base64url')}.s`;
  };
  const askAndWake = async (SessionId: string) => {
    LocalStore.write((tx) => tx.upsert('User', { user_id: 'u1' }, { name: 'ann', password: 'kept' }));
    session.loginResponseData = { SessionId, UserID: 'u1', PersonID: '', LoginName: 'ann' };
    AppConfig.sessionId = SessionId;
    jest.spyOn(http, 'fetchRequest').mockResolvedValue({ result: false, errorMsg: 'Session expired' });
    // Both requests are under way before the phone wakes, one that reads and one that sends. The
    // refusal reaches them first.
    const asked = [
      get(UrlCatalog.GetScheduleInfo()),
      post(UrlCatalog.submitEmployeeOverTimeFormRequest(), {}),
    ];
    // A failed request leaves its text in the list, so the test can tell a silent failure from one
    // that is told.
    const failures = await Promise.all(asked.map((one) => one.catch(({ text }) => text)));
    phone.wake(40_000);
    return failures;
  };
  const password = () => LocalStore.first('User', { user_id: 'u1' })?.password;
  // The session and the config outlive a test, and a leftover token or offline mode would change
  // the next one.
  afterEach(() => {
    session.isOfflineMode = false;
    session.loginResponseData = undefined;
    AppConfig.sessionId = '';
    jest.restoreAllMocks();
  });

  test('one start signs in again, and tells what was not sent', async () => {
    showMessage('error', 'Told last night');
    const failures = await askAndWake(token(-2));
    // The start clears the message of last night, which no longer matters.
    expect(isShow()).toBe(false);
    // The failed read has no text, as the new start loads anew anyway. What the person tried to
    // send is reported.
    expect(failures).toEqual([undefined, 'It could not be sent. Please try again.']);
    expect([opened, password()]).toEqual([['only Launch'], 'kept']);
    // It has led to a page for signing in, which is left to look for a code.
    phone.wake();
    // Two wakes still make one start.
    expect(opened).toEqual(['only Launch']);
  });

  // With the alert showing, the listener for reLaunch returns before it touches the session or the
  // stack.
  test('no start begins under the alert, whose button would end it', async () => {
    AlertManager.register({ isShow: true, show: () => {} });
    await askAndWake(token(-2));
    AlertManager.unregister();
    expect(opened).toEqual([]);
  });

  // With 5 hours left the refusal can't come from age, so the password is emptied and no start
  // follows. In offline mode even an expired token changes nothing.
  test.each([
    ['a session that was ended before its time stays over', 5, false, ''],
    ['punching offline goes on', -2, true, 'kept'],
  ])('%s', async (_, hoursLeft, isOfflineMode, left) => {
    session.isOfflineMode = isOfflineMode;
    await askAndWake(token(hoursLeft));
    expect([opened, password()]).toEqual([[], left]);
  });
});

// The direction is set on both events, but the reload is asked for once per call of listen.
test('a new reading direction starts the script anew, once', () => {
  emit('rtlChange', true);
  emit('rtlChange', true);
  expect(phone).toMatchObject({ isRTL: true, reloads: 1 });
  // The phone object is shared, so the direction goes back for the tests that follow.
  phone.isRTL = false;
});

// A date with a time counts by its day alone. A date without isEnabled is over, while an account
// with neither is not.
test.each([
  [{ expiryDate: '2024-06-30', isEnabled: true }, false],
  [{ expiryDate: '2024-06-29', isEnabled: true }, true],
  [{ expiryDate: '2024-06-29T23:59:59', isEnabled: true }, true],
  [{ expiryDate: '2030-01-01', isEnabled: false }, true],
  [{ expiryDate: '2030-01-01' }, true],
  [{ isEnabled: false }, true],
  [{ isEnabled: true }, false],
  [{}, false],
])('on 30 June 2024 the account %j is over: %s', (account, isOver) => {
  expect(isAccountOver(account, '2024-06-30')).toBe(isOver);
});

// The steps build on each other: no gateway gives no address, a gateway alone gives the newer
// assistant, and a company with supportedVersion 8 gets the other one.
test('service pages stand behind the gateway; without one there are none', () => {
  session.configCenter = undefined;
  expect(servicePageUrl('customer')).toBeUndefined();
  session.configCenter = { 'CurrentCloud:External:GatewayAddress': 'https://gate' };
  const newer = 'https://gate/ai-assistant-h5-new-calculation/#/ai-assistant?state=zarn&language=';
  expect(servicePageUrl('assistant')).toContain(newer);
  session.mobileplatInfo = { company: { supportedVersion: 8 } };
  expect(servicePageUrl('assistant')).toContain('https://gate/ai-assistant-h5/#/ai-assistant?');
});
