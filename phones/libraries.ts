/** Stubs for the libraries whose native side the start and a punch need. The rest come from `jest-expo`. */
import { request } from 'node:http';
import { Platform } from 'react-native';
import type { SqlValue } from 'sql.js';
import { device as mockDevice } from './device';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names start with `mock`.
 */
const mockSubscription = () => ({ remove() {} });
const mockGranted = async () => ({ granted: true });

// Each opening makes a new, empty database in memory. `device.sqlite` must be filled in by then.
jest.mock('expo-sqlite', () => ({
  openDatabaseSync() {
    const db = new mockDevice.sqlite!.Database();
    // Without values it passes `undefined`, not an empty list: sql.js runs all statements of a
    // script only when it gets no parameters, and otherwise just the first.
    const run = (sql: string, ...values: SqlValue[]) => {
      // Only SQLCipher knows it.
      if (!sql.startsWith('PRAGMA key')) db.run(sql, values.length > 0 ? values : undefined);
    };
    // `step` moves to the next row and returns false after the last. A statement lives in the
    // WebAssembly memory, which only `free` gives back.
    const all = (sql: string, ...values: SqlValue[]) => {
      const statement = db.prepare(sql, values);
      const rows = [];
      while (statement.step()) rows.push(statement.getAsObject());
      statement.free();
      return rows;
    };
    const first = (sql: string, ...values: SqlValue[]) => all(sql, ...values)[0] ?? null;
    return { execSync: run, runSync: run, getAllSync: all, getFirstSync: first };
  },
}));

// The map is made once, with the module, so what is stored stays readable for as long as the
// module is loaded.
jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  return {
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, value: string) => items.set(key, value),
  };
});

// `randomFillSync` fits because it too fills the given array in place and returns it.
jest.mock('expo-crypto', () => ({ getRandomValues: require('node:crypto').randomFillSync }));

jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageTag: 'en-US' }],
  getCalendars: () => [{ timeZone: process.env.TZ }],
}));

jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: mockSubscription,
}));

jest.mock('expo-device', () => ({
  brand: 'Acme',
  deviceName: 'Test phone',
  modelId: 'Acme1,1',
  modelName: 'One',
  osVersion: '17',
  isRootedExperimentalAsync: async () => false,
}));

jest.mock('expo-application', () => ({ applicationId: 'app.zarn', getAndroidId: () => 'a1b2c3' }));

/**
 * Tells the position once, and only after the caller has its subscription in hand. The first
 * argument is an event's name or the options, depending on who calls, and is ignored.
 */
const mockWatch = (_: unknown, tell: (position: object) => void) => {
  setTimeout(() => tell({ coords: mockDevice.position }), 10);
  return mockSubscription();
};
const mockIsAndroid = Platform.OS === 'android';
// On Android `watchPositionAsync` below throws, so a position can only come through this module.
if (mockIsAndroid) Object.assign(globalThis.expo.modules!, { ZarnLocation: { addListener: mockWatch } });

jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: mockGranted,
  getForegroundPermissionsAsync: mockGranted,
  hasServicesEnabledAsync: async () => true,
  async watchPositionAsync(...watch: Parameters<typeof mockWatch>) {
    if (mockIsAndroid) throw new Error('This phone has no Google services');
    return mockWatch(...watch);
  },
}));

jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: mockSubscription,
  addNotificationReceivedListener: mockSubscription,
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
  requestPermissionsAsync: mockGranted,
  setBadgeCountAsync: async () => true,
  setNotificationHandler: jest.fn(),
}));

jest.mock('expo-screen-capture', () => ({ addScreenshotListener: mockSubscription }));

jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
// React takes a string for the name of a native view, so 'WebView' renders without any code behind
// it. `__esModule` makes a default import yield that string.
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn() }));

jest.mock('react-native-vision-camera', () => ({
  Camera: 'Camera',
  CommonResolutions: {},
  useCameraPermission: () => ({ hasPermission: true }),
  usePhotoOutput: () => ({}),
}));
jest.mock('react-native-vision-camera-face-detector', () => ({ createFaceDetectorOutput: () => ({}) }));

/** Real requests: `jest-expo` puts a stand-in in the place of `fetch`. */
const fetch = (url: string, { body, ...options }: { body?: string } = {}) =>
  new Promise((resolve, reject) => {
    const sent = request(url, options, (response) => {
      // The promise settles once the headers are in; the body is read when `text` is called, and
      // can be read only once. Failing statuses resolve as well, with `ok` false, and only a
      // broken connection rejects.
      const status = response.statusCode ?? 0;
      const text = async () => Buffer.concat(await response.toArray()).toString();
      resolve({ ok: status < 300, status, text });
    });
    sent.on('error', reject);
    sent.end(body);
  });

// Node has no `HermesInternal`. As null it can be read by its bare name without a ReferenceError.
Object.assign(globalThis, { fetch, HermesInternal: null });
