/*
 * Tests the phone's location host against a mocked `expo-location`, whose answers the tests steer
 * through a few shared variables. The tests play the phone: they grant or withdraw permission,
 * deliver positions through the callback that the host gave to `watchPositionAsync`, end updates
 * and wake the app. The first tests share one imported host and so stop its service when they have
 * started it. The later ones reset the module registry and require a fresh host, because the
 * platform or a native module must be in place before it loads.
 */
import * as Location from 'expo-location';
import { Linking, Platform } from 'react-native';
import {
  GPSEnabled,
  getLocationByAmapConvertBaidu,
  openGPS,
  startLocationServiceByAmap,
  stopLocationServiceByAmap,
} from './index.ts';

jest.mock('expo-location');
const phone = jest.mocked(Location);

let permitted = false;
let accuracy: 'fine' | 'coarse' = 'fine';
/**
 * Replaced at each `watchPositionAsync`, so `at` speaks to the watch that began last.
 */
let report: Location.LocationCallback = () => {};
const remove = jest.fn();
const at = (longitude: number, latitude: number, timestamp = Date.now()) =>
  report({ coords: { longitude, latitude, accuracy: 30 }, timestamp } as Location.LocationObject);

beforeEach(() => {
  // The variables are read when the question is put, so a test changes later answers by plain
  // assignment, without mocking again.
  const answer = async () =>
    ({ granted: permitted, android: { accuracy } }) as Location.LocationPermissionResponse;
  phone.requestForegroundPermissionsAsync.mockImplementation(answer);
  phone.getForegroundPermissionsAsync.mockImplementation(answer);
  phone.hasServicesEnabledAsync.mockResolvedValue(true);
  phone.watchPositionAsync.mockImplementation(async (_, callback) => {
    report = callback;
    return { remove };
  });
});

// Starting without permission must begin no watch; the later `GPSEnabled` that finds the
// permission granted has to begin it.
test('positions come once location is permitted, are told at once and forgotten at the end', async () => {
  startLocationServiceByAmap();
  expect(await GPSEnabled()).toBe(false);
  expect(phone.watchPositionAsync).not.toHaveBeenCalled();

  permitted = true;
  expect(await GPSEnabled()).toBe(true);
  // Asked before any position has come. The hour-old one after 5 ms must not settle it, the
  // current one after 20 ms must, hence -0.12 and not 8.5.
  const fix = getLocationByAmapConvertBaidu();
  // Where the phone was an hour ago.
  setTimeout(() => at(8.5, 47.4, Date.now() - 3_600_000), 5);
  // Settles long before its second is over.
  setTimeout(() => at(-0.12, 51.5), 20);
  expect(await fix).toMatchObject({ lng: -0.12, lat: 51.5, accuracy: 30 });

  // Whoever has walked on since is not taken to be where the phone was last heard of.
  const ticks = jest.spyOn(performance, 'now').mockReturnValue(performance.now());
  const date = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  // Each clock alone must be enough to make the last position stale. In the first round
  // `performance.now` runs 60 s ahead while the date goes back 60 s; in the second only the date
  // moves, forward by 60 s. Both times the answer has to be the position that arrives 10 ms later,
  // 51.6 and then 51.7.
  for (const [lat, ran, shown] of [
    [51.6, 60_000, -60_000],
    [51.7, 0, 60_000],
  ] as const) {
    // `performance.now()` is itself mocked here, so the steps add up from round to round, as do
    // those of the date.
    ticks.mockReturnValue(performance.now() + ran);
    date.mockReturnValue(Date.now() + shown);
    const next = getLocationByAmapConvertBaidu();
    setTimeout(() => at(-0.13, lat), 10);
    expect(await next).toMatchObject({ lng: -0.13, lat });
  }
  date.mockRestore();
  // `Date.now` is read after its own spy was restored, so this spy follows the real clock again
  // instead of standing still for the tests that come next.
  ticks.mockImplementation(Date.now);
  remove.mockClear();

  stopLocationServiceByAmap();
  // The removal may come a promise turn after the stop, as the subscription is itself handed over
  // in a promise.
  await Promise.resolve();
  expect(remove).toHaveBeenCalledTimes(1);
  expect(phone.requestForegroundPermissionsAsync).toHaveBeenCalledTimes(1);
});

test('updates that waited for the permission begin once, however many ask', async () => {
  permitted = false;
  startLocationServiceByAmap();
  expect(await GPSEnabled()).toBe(false);
  permitted = true;
  phone.watchPositionAsync.mockClear();
  // Both calls find the permission newly granted at the same time, and each could begin the
  // updates that were held back. Just one may do so.
  await Promise.all([GPSEnabled(), GPSEnabled()]);
  // Lets the promise callbacks that are already queued run first, so that a second watch would
  // have been counted.
  await new Promise(setImmediate);
  expect(phone.watchPositionAsync).toHaveBeenCalledTimes(1);
  stopLocationServiceByAmap();
});

test('updates that an iPhone ends where location is switched off begin again with it', async () => {
  permitted = true;
  startLocationServiceByAmap();
  await new Promise(setImmediate);
  // The third argument is the error callback. It has to be taken out before `mockClear`, which
  // empties the recorded calls too.
  const [, , end] = phone.watchPositionAsync.mock.lastCall!;
  phone.watchPositionAsync.mockClear();
  end?.('Location services are disabled');
  await GPSEnabled();
  await new Promise(setImmediate);
  expect(phone.watchPositionAsync).toHaveBeenCalledTimes(1);
  stopLocationServiceByAmap();
});

// A coarse permission counts as not enabled although `granted` is true. `openGPS` then leads to
// the app's own settings; with a fine permission it sends an intent instead.
test('whoever has given the app no precise location is led to where that can be changed', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const sendIntent = jest.spyOn(Linking, 'sendIntent').mockResolvedValue();
  permitted = true;
  accuracy = 'coarse';
  expect(await GPSEnabled()).toBe(false);
  await openGPS();
  expect(openSettings).toHaveBeenCalledTimes(1);
  accuracy = 'fine';
  await openGPS();
  expect(sendIntent).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});

test.each([
  ['ios', 2],
  ['android', 1],
] as const)('on %s, a question that went away with the app is asked %i times', async (os, times) => {
  // The order counts: `doMock` and the platform apply to modules required after the reset, and
  // react-native is required anew so that the host sees the same replaced `Platform`.
  jest.resetModules();
  jest.doMock('expo-location', () => phone);
  jest.replaceProperty((require('react-native') as typeof import('react-native')).Platform, 'OS', os);
  const host: typeof import('./index.ts') = require('./index.ts');
  const {
    requestPermission,
  }: typeof import('@/host/shared/permission') = require('@/host/shared/permission');
  const { phone: app }: typeof import('@/host/app/index.testing') = require('@/host/app/index.testing');
  const settled = () => new Promise(setImmediate);

  permitted = false;
  // The promise is made once, when the mock is set up, so repeated questions share it and this
  // list holds a single entry. It resolves with an empty object, which leaves the grant to be read
  // from `getForegroundPermissionsAsync`.
  const answers: (() => void)[] = [];
  phone.getForegroundPermissionsAsync.mockImplementation(
    async () => ({ granted: permitted, canAskAgain: true }) as Location.LocationPermissionResponse,
  );
  phone.requestForegroundPermissionsAsync
    .mockClear()
    .mockReturnValue(
      new Promise((resolve) => answers.push(() => resolve({} as Location.LocationPermissionResponse))),
    );
  const enabled = host.GPSEnabled();
  const takePhoto = jest.fn(async () => {});
  await settled();
  // Counts as granted once `takePhoto` has run, so its outcome shows whether the camera's question
  // was put at all.
  const camera = requestPermission(async () => ({ granted: takePhoto.mock.calls.length > 0 }), takePhoto);
  app.wake();
  await settled();
  expect(phone.requestForegroundPermissionsAsync).toHaveBeenCalledTimes(times);
  // The camera's question has to wait while the one about location is still open, even after the
  // app has woken.
  expect(takePhoto).not.toHaveBeenCalled();

  permitted = true;
  // On iOS the promise of the question stays unresolved to the end, so coming back to the app must
  // be enough to settle it. On Android the answer itself does.
  if (os === 'ios') app.wake();
  else answers[0]!();
  expect(await Promise.all([enabled, camera])).toEqual([true, true]);
  jest.restoreAllMocks();
});

test.each([
  ['ios', 2],
  ['android', 1],
] as const)('on %s, who comes back without the permission is asked %i times in all', async (os, times) => {
  jest.resetModules();
  jest.doMock('expo-location', () => phone);
  jest.replaceProperty((require('react-native') as typeof import('react-native')).Platform, 'OS', os);
  // Required ahead of the host, so that the listener below is registered before any that the host
  // adds while loading. The listener uses `host` only on waking, when the constant has long been
  // set.
  const { phone: app, onForeground }: typeof import('@/host/app/index.testing') = require('@/host/app');
  let enabled = Promise.resolve(false);
  // A punch page may hear of the return first.
  onForeground(() => {
    enabled = host.GPSEnabled();
  });
  const host: typeof import('./index.ts') = require('./index.ts');

  permitted = false;
  // Each question grants the permission, so a true answer after the return means that the person
  // was asked again.
  phone.requestForegroundPermissionsAsync.mockClear().mockImplementation(async () => {
    permitted = true;
    return {} as Location.LocationPermissionResponse;
  });
  expect(await host.GPSEnabled()).toBe(true);
  // "Allow once" ends some minutes after the app was left.
  permitted = false;
  app.wake(600);
  // iOS asks a second time and gets the permission. Android doesn't ask, so the withdrawn
  // permission stands and the answer is false.
  expect(await enabled).toBe(os === 'ios');
  expect(phone.requestForegroundPermissionsAsync).toHaveBeenCalledTimes(times);
  jest.restoreAllMocks();
});

// Models the watches of an iPhone as a set: `searches` holds those that can still deliver a
// position. Leaving the app empties it, and coming back must make the host begin a new one if it
// is still wanted.
describe('an iPhone whose owner has left the app', () => {
  interface Search {
    tell: Location.LocationCallback;
    deny?: Location.LocationErrorCallback;
  }
  let host: typeof import('./index.ts');
  let app: typeof import('@/host/app/index.testing')['phone'];
  let isInFront: boolean;
  const searches = new Set<Search>();
  const settled = () => new Promise(setImmediate);

  beforeEach(() => {
    jest.resetModules();
    jest.doMock('expo-location', () => phone);
    jest.replaceProperty((require('react-native') as typeof import('react-native')).Platform, 'OS', 'ios');
    ({ phone: app } = require('@/host/app/index.testing'));
    host = require('./index.ts');
    permitted = true;
    isInFront = true;
    searches.clear();
    // One that begins in the background stays silent for good.
    phone.watchPositionAsync.mockClear().mockImplementation(async (_, tell, deny) => {
      // A new object for each watch, so that its `remove` takes out this one and no other.
      const own = { tell, deny };
      if (isInFront) searches.add(own);
      return { remove: () => searches.delete(own) };
    });
    host.startLocationServiceByAmap();
  });
  afterEach(() => {
    host.stopLocationServiceByAmap();
    jest.restoreAllMocks();
  });

  /** iOS denies the position to an app that is left, and the library ends what is running. Returns what tells of it. */
  const leave = () => {
    isInFront = false;
    // Copied before the set is emptied, so that the returned function still reaches the watches
    // that ended. Leaving and being told are separate steps because the notice may come late.
    const ended = [...searches];
    searches.clear();
    return () => {
      for (const { deny } of ended) deny?.('Cannot obtain current location');
    };
  };
  const comeBack = () => {
    isInFront = true;
    app.wake(60);
  };

  test.each<[string, (tell: () => void) => unknown]>([
    ['when nobody has asked meanwhile', (tell) => tell()],
    [
      'when a punch page went on asking',
      async (tell) => {
        tell();
        await host.GPSEnabled();
        await settled();
      },
    ],
    ['when the app slept before it was told', (tell) => void setImmediate(tell)],
  ])('finds its place again, %s', async (_, meanwhile) => {
    // The watch begins asynchronously. Without this turn `leave` would find no search to end.
    await settled();
    // In the third case `setImmediate` only queues the notice, so the app comes back before the
    // host hears that its watch has ended.
    await meanwhile(leave());
    comeBack();
    // The first turn lets a late notice arrive, the second gives the host time to begin again
    // after it.
    await settled();
    await settled();
    // One search means that a watch was begun while the app was in front. One begun in the
    // background is never added, and a doubled restart would make two.
    expect(searches.size).toBe(1);
    for (const { tell } of searches) {
      const coords = { longitude: 8, latitude: 48, accuracy: 5 };
      tell({ coords, timestamp: Date.now() } as Location.LocationObject);
    }
    expect(await host.getLocationByAmapConvertBaidu()).toMatchObject({ nativeLat: 48 });
  });

  test('looks no further where nobody wants that any more', async () => {
    await settled();
    host.stopLocationServiceByAmap();
    leave()();
    comeBack();
    await settled();
    // The single call is the one from `beforeEach`; the return must not add another after the
    // stop.
    expect(phone.watchPositionAsync).toHaveBeenCalledTimes(1);
  });

  test('tells once that its location was forbidden meanwhile', async () => {
    // `settled` and the promises between timers need a real `setImmediate`, while the seconds the
    // host may wait are skipped.
    jest.useFakeTimers({ doNotFake: ['setImmediate'] });
    const changed = jest.fn();
    const stop = host.onGPSChange(changed);
    await jest.advanceTimersByTimeAsync(3000);
    leave()();
    permitted = false;
    comeBack();
    await jest.advanceTimersByTimeAsync(10_000);
    // Comparing the whole list checks the number of calls together with the value: one call, with
    // false, even after ten more seconds.
    expect(changed.mock.calls).toEqual([[false]]);
    expect(searches.size).toBe(0);
    stop();
    jest.useRealTimers();
  });
});

test('of GPS and network the finer one counts, and the other once it is silent', async () => {
  permitted = true;
  const watching = new Set<(position: object) => void>();
  const addListener = (_: string, listener: (position: object) => void) => {
    watching.add(listener);
    return { remove: () => watching.delete(listener) };
  };
  jest.resetModules();
  jest.doMock('expo', () => ({ requireOptionalNativeModule: () => ({ addListener }) }));
  jest.doMock('expo-location', () => phone);
  const host: typeof import('./index.ts') = require('./index.ts');
  // The date stands still, so a provider falls silent only when the test moves the date.
  const date = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  // Sends one position to whoever listens and returns the latitude that the host gives out right
  // after it, so each expectation below shows which provider won.
  const latitudeAfter = async (provider: string, accuracy: number, latitude: number, mocked = false) => {
    for (const tell of watching) tell({ provider, mocked, coords: { longitude: 0, latitude, accuracy } });
    return (await host.getLocationByAmapConvertBaidu()).nativeLat;
  };

  host.startLocationServiceByAmap();
  // A page that opens while another one closes.
  host.stopLocationServiceByAmap();
  // Start, stop and start in the same turn must leave one listener: neither none, through a late
  // stop, nor two.
  host.startLocationServiceByAmap();
  await new Promise(setImmediate);
  expect(watching.size).toBe(1);
  expect(await latitudeAfter('network', 40, 1)).toBe(1);
  expect(await latitudeAfter('gps', 5, 2)).toBe(2);
  // The network's 40 m doesn't displace the 5 m of GPS, so the latitude stays 2. The next GPS
  // position counts although its 9 m are coarser than 5, as it comes from the same provider.
  expect(await latitudeAfter('network', 40, 3)).toBe(2);
  expect(await latitudeAfter('gps', 9, 4)).toBe(4);
  // After 12 s without GPS the network's 40 m are accepted again, and its `mocked` mark is what
  // `fakeGpsCheck` then reports.
  date.mockReturnValue(Date.now() + 12_000);
  expect(await latitudeAfter('network', 40, 5, true)).toBe(5);
  expect(await host.fakeGpsCheck()).toBe('mocked');
  host.stopLocationServiceByAmap();
  await new Promise(setImmediate);
  expect(watching.size).toBe(0);
  jest.restoreAllMocks();
});
