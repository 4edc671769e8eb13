/*
 * Runs the request layer against a faked host and checks what callers, promises and event
 * listeners get to see. Each test queues its replies first; the fake host takes one per request,
 * in order, and records the arguments in `sent`. Events raised on the way collect in `heard`.
 * Timers are fake, so waiting and repeating happen only when a test moves the clock. These lists
 * and the session are shared, and are reset before each test.
 */
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { type AppEvents, on } from '@/core/events';
import { session } from '@/core/session';
import type { HttpHost } from '@/host/http/types';
import { phone } from '@/host/location/index.testing';
import { UrlCatalog } from './catalogue';
import { ABORT, GET, get, getAnswer, POST, post, type RequestError } from './index';
import { OfflineUrlConfig } from './offline';

/** The back end's part: what each request gets, in their order. */
const replies: (() => Promise<unknown>)[] = [];
/**
 * Holds the arguments as the host got them, by position; a repeated request appears as a further
 * entry.
 */
const sent: Parameters<HttpHost['fetchRequest']>[] = [];

// Jest lifts this call above the imports. That works because `sent` and `replies` are touched only
// once a request is made, when both exist.
jest.mock('@/host/http', () => ({
  AbortRequest: () => {},
  fetchRequest: (...request: Parameters<HttpHost['fetchRequest']>) => {
    sent.push(request);
    // A request for which no reply was queued throws here, so replies must be queued before the
    // call.
    return replies.shift()!();
  },
}));

const answer = (reply: unknown) => replies.push(async () => reply);
/**
 * The rejection is created only when the request is made. Created earlier, it would count as
 * unhandled.
 */
const failure = (errorCode: number, errorMsg?: string) =>
  replies.push(() => Promise.reject({ errorCode, errorMsg }));

/**
 * A builder without an `entry`, which no list of known calls can recognize. mayRepeat therefore
 * lets its GETs repeat, but not its POSTs.
 */
const at = (url: string) => () => url;
/**
 * Turns success and failure into plain values. toEqual ignores undefined fields, so an expected `{
 * text }` also says that none of the other flags is set. Attaching both handlers at once keeps a
 * rejection from going unhandled while a test moves the clock.
 */
const outcome = <T>(promise: Promise<T>) =>
  promise.then(
    (data) => ({ data }),
    ({ text, useCache, refused, aborted, expired }: RequestError) => ({
      text,
      useCache,
      refused,
      aborted,
      expired,
    }),
  );

const heard: string[] = [];
const removers: (() => void)[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the fake host and the listeners hold on to these very arrays.
  replies.length = sent.length = heard.length = 0;
  session.netinfo = { isConnected: true };
  session.isOfflineMode = false;
  session.logSource = 'ClockNew';
  session.companyResponseData = undefined;
  // No user is left over from an earlier test, and the company is the one that the data analysis
  // test expects as its tenant.
  LocalStore.write((tx) => {
    tx.delete(LocalStore.all('User'));
    tx.upsert('Company', {}, { code: 'demo4' });
  });
  const events: (keyof AppEvents)[] = [
    'SESSION_REFUSED',
    'SERVER_PROCESSING',
    'SERVER_WARNING',
    'SWITCH_OFFLINE_MODULE',
  ];
  removers.push(...events.map((event) => on(event, () => heard.push(event))));
});
afterEach(() => {
  // splice empties the list while handing it over, so no listener is removed twice.
  for (const remove of removers.splice(0)) remove();
  jest.useRealTimers();
});

const common = 'Something went wrong on the server. Please try again later.';

// A refusal is known by its `result`, where the string 'false' counts like the boolean, even
// beside data. A record without `result` passes as data if it has an id. An error text that is not
// a string is replaced by the common one. Empty or HTML answers fail without `refused`, as nobody
// has decided anything.
test.each([
  ['the data', { result: true, data: 5 }, { data: 5 }],
  ['the data beside an empty warning', { result: true, data: 5, warnMsg: null }, { data: 5 }],
  ['a warning', { result: true, data: 5, warnMsg: 'Late' }, { data: 5 }],
  ['a bare record with an id', { id: 7, name: 'x' }, { data: { id: 7, name: 'x' } }],
  ['a refusal', { result: false, errorMsg: 'No' }, { text: 'No', refused: true }],
  ['a refusal without a word', { result: false }, { text: common, refused: true }],
  ['a refusal in words', { result: 'false', data: true }, { text: common, refused: true }],
  ['a refusal whose text is none', { result: false, errorMsg: { code: 7 } }, { text: common, refused: true }],
  ['nothing', '', { text: common }],
  ['an error page', '<html>', { text: common }],
  ['something unexpected', { a: 1 }, { text: '{"a":1}' }],
])('an answer with %s', async (_, reply, expected) => {
  answer(reply);
  expect(await outcome(get(at('http://h/x')))).toEqual(expected);
});

// getAnswer leaves the warning to its caller and raises no event. With get there is no place for
// it in the result, so SERVER_WARNING is raised.
test('a warning reaches the caller beside the data, or else the person', async () => {
  answer({ result: true, data: 5, warnMsg: 'Late' });
  expect(await getAnswer(at('http://h/x'))).toEqual({ data: 5, warnMsg: 'Late' });
  expect(heard).toEqual([]);
  answer({ result: true, data: 5, warnMsg: 'Late' });
  expect(await get(at('http://h/x'))).toBe(5);
  expect(heard).toEqual(['SERVER_WARNING']);
});

// Under the gateway's address `info` is the data, even with `data` beside it, and `message` holds
// the error text.
test('the gateway answers in fields of its own', async () => {
  AppConfig.gateWayUrl = 'http://h/gate/';
  answer({ result: true, info: 1, data: 2, warnMsg: 'x' });
  answer({ result: false, message: 'Too many' });
  expect(await outcome(get(at('http://h/gate/sms')))).toEqual({ data: 1 });
  expect(await outcome(get(at('http://h/gate/sms')))).toMatchObject({ text: 'Too many' });
  AppConfig.gateWayUrl = '';
});

describe('an expired session', () => {
  // Stores a password along with the token, so that a test can see whether the logout has cleared
  // it.
  const login = (token: string) => {
    AppConfig.sessionId = token;
    LocalStore.write((tx) => tx.upsert('User', { user_id: 'u1' }, { password: 'kept' }));
  };
  const password = () => LocalStore.first('User', { user_id: 'u1' })?.password;

  test('is told once, with the person logged out and nothing more to show', async () => {
    login('old');
    answer({ result: false, errorMsg: 'Session expired' });
    const onError = jest.fn();
    POST(at('http://h/x'), {}, jest.fn(), onError);
    // Moves the clock by nothing, but lets the pending promise steps run.
    await jest.advanceTimersByTimeAsync(0);
    // Called exactly once, so the caller can stop waiting, but without a text: the event takes
    // over telling the person.
    expect(onError.mock.calls).toEqual([[undefined, undefined]]);
    expect(heard).toEqual(['SESSION_REFUSED']);
    expect(password()).toBe('');
  });

  // With no token there is no session to end. The caller gets a text to show, and the stored
  // password stays. The server's wording arrives under `Message` and is replaced by the app's own.
  test('is no reason to keep silent before the login', async () => {
    login('');
    answer({ result: false, Message: '已拒绝为此请求授权。' });
    const text = 'Your sign-in has expired. Please sign in again.';
    expect(await outcome(post(at('http://h/login/login'), {}))).toEqual({ text, expired: true });
    expect(heard).toEqual([]);
    expect(password()).toBe('kept');
  });

  test('of an earlier login does not end the present one', async () => {
    login('old');
    answer({ result: false, errorMsg: 'Session expired' });
    const result = outcome(get(at('http://h/x')));
    // Runs before the reply is handled, so the refusal belongs to the token 'old' while 'new' is
    // already in force. Only this request fails; the new login is left alone.
    login('new');
    expect(await result).toEqual({ expired: true });
    expect(heard).toEqual([]);
    expect(password()).toBe('kept');
  });
});

describe('without a network', () => {
  // Runs after the outer beforeEach, which had set the phone as connected.
  beforeEach(() => {
    session.netinfo = { isConnected: false };
  });

  // `checkAuth` is on the list of POSTs that may be repeated.
  test('a request goes out once more, unchanged, after three seconds', async () => {
    failure(10001);
    answer({ result: true, data: 1 });
    const result = outcome(post(UrlCatalog.checkAuth(), { a: 1 }, 'tag'));
    await jest.advanceTimersByTimeAsync(2999);
    expect(sent).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(1);
    // The clock has moved three seconds, yet timestamp, nonce and signature are those of the first
    // attempt: the prepared request is kept, not built anew.
    expect(sent[1]).toEqual(sent[0]);
    expect(await result).toEqual({ data: 1 });
  });

  // The counts follow mayRepeat. A POST needs a place on its list, or for a punch a `clockFlag`. A
  // GET repeats unless its name shows that it writes: `GetDeleteEmpAvailableTime` contains
  // "delete" in any case of letters, so it goes out once.
  test.each<[string, number, () => Promise<unknown>]>([
    ['a read', 2, () => get(UrlCatalog.GetScheduleInfo())],
    ['a read by POST', 2, () => post(UrlCatalog.getMyFormsNewVersion(), {})],
    ['a harmless write', 2, () => post(UrlCatalog.SaveAttachment(), {})],
    ['a punch with an id', 2, () => post(UrlCatalog.submitLocationPunch(), { clockFlag: 'p1' })],
    ['a punch without one', 1, () => post(UrlCatalog.submitLocationPunch(), { macsn: '1' })],
    ['a photo added to a form', 1, () => post(UrlCatalog.SaveFormDetailAttachment(), {})],
    ['a new password', 1, () => post(UrlCatalog.getNewSetUserPassword(), {})],
    ['a new password by code', 1, () => post(UrlCatalog.reqeustChangePsdUsercenter(), {})],
    ['a new pay password', 1, () => post(UrlCatalog.editWalletPassword(), {})],
    ['a try at the pay password', 1, () => post(UrlCatalog.checkWalletPassword(), {})],
    ['a swap of two shifts', 1, () => post(UrlCatalog.changePersonSchedule(), {})],
    ['a code that signs in', 1, () => post(UrlCatalog.messageLogin(), {})],
    ['a sign-on page’s ticket', 1, () => post(UrlCatalog.ssoLogin(), {})],
    ['a deletion by GET', 1, () => get(UrlCatalog.GetDeleteEmpAvailableTime())],
    ['a withdrawal by GET', 1, () => get(UrlCatalog.cancelMyFormRequest())],
    ['a code by SMS', 1, () => get(UrlCatalog.requestSendSMS())],
    ['a login on the web', 1, () => get(UrlCatalog.requestCheckQRLogin())],
    ['a POST that nobody has looked at', 1, () => post(at('http://h/new'), {})],
  ])('%s goes out %i times', async (_, times, ask) => {
    // Two failures are queued for every row. Where only one request goes out, the other is thrown
    // away by the next reset.
    failure(10000);
    failure(10000);
    const result = outcome(ask());
    await jest.advanceTimersByTimeAsync(3000);
    expect(sent).toHaveLength(times);
    // A lost network is not a refusal by the server, and must not look like one.
    expect(await result).toMatchObject({ refused: undefined });
  });

  // The same punch with an id goes out twice in the table above. Here too much time has passed by
  // the second attempt, so it is given up, while a read may still go out late.
  test.each([
    ['a punch', 1, () => post(UrlCatalog.submitLocationPunch(), { clockFlag: 'p1' })],
    ['a read', 2, () => get(UrlCatalog.GetScheduleInfo())],
  ])('%s that the phone has stopped for an hour goes out %i times', async (_, times, ask) => {
    failure(10000);
    failure(10000);
    const result = outcome<unknown>(ask());
    await jest.advanceTimersByTimeAsync(1000);
    // Changes the time of day without firing timers, as if the phone had slept. The next line then
    // lets the remaining two seconds of the wait run out.
    jest.setSystemTime(Date.now() + 3_600_000);
    await jest.advanceTimersByTimeAsync(2000);
    expect(sent).toHaveLength(times);
    expect(await result).toMatchObject({ text: expect.any(String) });
  });

  test('its second failure is the end', async () => {
    failure(10000);
    failure(10000);
    const result = outcome(get(at('http://h/x')));
    await jest.advanceTimersByTimeAsync(3000);
    expect(await result).toEqual({ text: "Can't reach the server. Check your connection and try again." });
    expect(sent).toHaveLength(2);
  });

  // Two requests share the tag, one with callbacks and one with a promise, and both have failed
  // once. After ABORT neither goes out again, even a minute later. The callbacks stay silent,
  // while the promise has to settle and does so as aborted.
  test('ABORT also takes back what waits to be sent again', async () => {
    failure(10001);
    failure(10001);
    const callback = jest.fn();
    POST(UrlCatalog.checkAuth(), {}, callback, callback, 'tag');
    const result = outcome(post(UrlCatalog.checkAuth(), {}, 'tag'));
    // Stops within the three seconds of waiting, so that ABORT meets requests that are not under
    // way.
    await jest.advanceTimersByTimeAsync(1000);
    ABORT('tag');
    await jest.advanceTimersByTimeAsync(60_000);
    expect(sent).toHaveLength(2);
    expect(callback).not.toHaveBeenCalled();
    expect(await result).toEqual({ aborted: true });
  });
});

describe('a call known as slow', () => {
  // Sets the company's list of slow calls, here any address with `report`; the time is a string of
  // seconds.
  const slow = (delayedTime: string) => {
    session.companyResponseData = {
      verNine: {
        interfaceDelayInfo: {
          delayedSwitch: true,
          interfaceList: [{ interfaceParam: 'report' }],
          delayedTime,
        },
      },
    };
  };

  // A notice comes every 20 seconds, but not at the moment of the failure itself: 60 gives notices
  // at 20 and 40, 30 gives one at 20, and 20 gives none.
  test.each([
    ['60', [20, 40]],
    ['20', []],
    ['30', [20]],
  ])('fails only after %s seconds, with notices until then', async (delayedTime, notices) => {
    slow(delayedTime);
    // Taken by the slow call, which is made first; the other request gets the answer queued after
    // it.
    failure(10000);
    // Other requests come and go meanwhile.
    answer({ result: true });
    const onError = jest.fn();
    GET(at('http://h/report'), jest.fn(), onError);
    await get(at('http://h/x'));
    const heardAt: number[] = [];
    const end = Number(delayedTime);
    for (let second = 1; second < end; second += 1) {
      await jest.advanceTimersByTimeAsync(1000);
      // Emptying the list at each step ties a notice to the second in which it came.
      if (heard.splice(0).length > 0) heardAt.push(second);
    }
    expect(heardAt).toEqual(notices);
    expect(onError).not.toHaveBeenCalled();
    // The last second brings the failure that the host had reported at the start.
    await jest.advanceTimersByTimeAsync(1000);
    expect(onError).toHaveBeenCalledTimes(1);
    expect(heard).toEqual([]);
  });

  // The clock is not moved here, so the failure has to arrive without any waiting.
  test('does not hold back the failure of another', async () => {
    slow('60');
    failure(10000);
    expect(await outcome(get(at('http://h/x')))).toMatchObject({ text: expect.any(String) });
  });
});

describe('when the back end fails', () => {
  const login = at('http://h/login/login');

  // An HTML page counts as an outage even with status 200 and a line break before its doctype. For
  // this address `useCache` tells the caller to go on with stored data.
  test.each([
    ['an outage', () => failure(503)],
    ['a maintenance page that says 200', () => answer('\n<!DOCTYPE html><h1>Back at noon</h1>')],
  ])('a punch goes on by itself: %s', async (_, fails) => {
    fails();
    const url = at('http://h/deviceCloud/app/matchOptimalBHT/demo4');
    expect(await outcome(post(url, {}))).toEqual({ text: common, useCache: true });
  });

  // The login setting decides. If it is on, the caller is told to use its copy. If it is off, an
  // event switches to the offline module and the callbacks hear nothing, as another screen takes
  // over.
  test('a login falls back to its copy, or makes room for offline punching', async () => {
    const urls = new OfflineUrlConfig();
    urls.setLoginConfig(true);
    failure(503);
    expect(await outcome(post(login, {}))).toEqual({ text: common, useCache: true });
    urls.setLoginConfig(false);
    failure(503);
    const callback = jest.fn();
    POST(login, {}, callback, callback);
    await jest.advanceTimersByTimeAsync(0);
    expect(callback).not.toHaveBeenCalled();
    expect(heard).toEqual(['SWITCH_OFFLINE_MODULE']);
  });

  // A 403 shows that the server is working, and on the page 'Setting' a sudden change would
  // interrupt something else. Both end as an ordinary failure with the common text.
  test.each([
    ['it only refused this request', 403, 'Login'],
    ['the person is at something else', 503, 'Setting'],
  ])('nobody is taken to offline punching because %s', async (_, code, page) => {
    session.logSource = page;
    failure(code);
    expect(await outcome(post(login, {}))).toEqual({ text: common });
    expect(heard).toEqual([]);
  });

  // The server's own words pass only for the user address; the same 404 elsewhere gets the common
  // text.
  test('the text for an unknown user is its own', async () => {
    failure(404, 'No such user');
    failure(404, 'No such user');
    expect(await outcome(get(at('http://h/usercenter/app/user')))).toEqual({ text: 'No such user' });
    expect(await outcome(get(at('http://h/x')))).toEqual({ text: common });
  });
});

// A promise must settle or its caller would wait forever, so it ends with neither data nor text.
// The request for the server's time is exempt and delivers its data.
test('while punching offline, callbacks stay silent and promises still settle', async () => {
  session.isOfflineMode = true;
  const callback = jest.fn();
  for (let i = 0; i < 3; i += 1) answer({ result: true, data: 1 });
  GET(at('http://h/x'), callback, callback);
  expect(await outcome(get(at('http://h/x')))).toEqual({});
  expect(callback).not.toHaveBeenCalled();
  expect(await outcome(get(at('http://h/timeService/getServerTime')))).toEqual({ data: 1 });
});

// The card type follows from the path of the punch: 'MAP' gives '2' and 'BHTNEW' gives '0'.
test.each([
  ['SubmitEmployeeAttendanceDataByMAP', '2'],
  ['submitEmployeeAttendanceDataByBHTNEW', '0'],
])('a punch by %s is also told to the data analysis', async (path, cardType) => {
  AppConfig.dataAnalysisUrl = 'http://analysis/';
  phone.isStarted = true;
  phone.place(120.5, 31.2, 'Gate 1');
  // The first reply is for the punch, the second for the report that follows it.
  answer({
    result: true,
    data: { punchTime: '2026-01-05 08:00:00', state: 0, allowDistance: 0, latitude: '31' },
  });
  answer({});
  await post(at(`http://h/${path}/demo4`), { a: 1 });
  // The report is not part of the promise that post returns, so its pending steps get a chance to
  // run here.
  await jest.advanceTimersByTimeAsync(0);
  // The first entry is the punch itself. The report goes out without the usual headers or a tag,
  // with retries and a queue of its own.
  const [url, { headers, body }, tag, retryCount, queueName] = sent[1]!;
  expect({ url, headers, tag, retryCount, queueName }).toEqual({
    url: 'http://analysis/api/dataanalysis/cardlog',
    headers: undefined,
    tag: '',
    retryCount: 3,
    queueName: 'com.saveCardInfo.dispatchQueue',
  });
  // The card's place comes from the phone, 120.5 and 31.2, whereas `deviceLatitude` is taken from
  // the server's answer. That answer names no longitude, so there is no field for it.
  expect(JSON.parse(body!)).toEqual({
    tenantCode: 'demo4',
    cardTime: '2026-01-05 08:00:00',
    cardPhysicalAddress: 'Gate 1',
    cardType,
    cardAddressLongitude: 120.5,
    cardAddressLatitude: 31.2,
    deviceLatitude: '31',
    cardMode: '0',
    phoneType: 2,
    infoSource: '0',
  });
  AppConfig.dataAnalysisUrl = '';
});

// The second argument is the callback for success; without a third, a failure would reach nobody.
test('a GET that nobody would hear fail is not sent', () => {
  GET(at('http://h/x'), jest.fn());
  expect(sent).toEqual([]);
});
