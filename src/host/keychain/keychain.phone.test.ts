/**
 * Runs the phone's keychain code against a fake key store that can start anew under a running app.
 * An item is readable only while the app sees the very key object it was written with. Pointing
 * `mockSeen` at an empty map plays the fresh start, and `start` plays a new run of the app, which
 * sees the phone's keys again.
 */
type Keychain = typeof import('./index.ts');

/** The keys in the phone's key store, and those that the app can see: it goes on asking the store of its start. */
const mockKeys = new Map<string, object>();
let mockSeen = mockKeys;
const mockItems = new Map<string, { key: object; value: string }>();

jest.mock('expo-application', () => ({ getAndroidId: () => 'a1b2c3' }));
jest.mock('expo-secure-store', () => ({
  getItem(name: string, { keychainService = 'key_v1' }) {
    const place = `${keychainService}-${name}`;
    const item = mockItems.get(place);
    if (item && item.key === mockSeen.get(keychainService)) return item.value;
    // A failed read also deletes the item, so a mere look with the wrong key costs the secret.
    mockItems.delete(place);
    return null;
  },
  setItem(name: string, value: string, { keychainService = 'key_v1' }) {
    // The new key goes to the phone's map. The app finds it on the next line only while both maps
    // are the same one; otherwise the write throws, though the key has been made.
    if (!mockSeen.has(keychainService)) mockKeys.set(keychainService, {});
    const key = mockSeen.get(keychainService);
    if (!key) throw new Error('Could not retrieve the newly generated secret key entry');
    mockItems.set(`${keychainService}-${name}`, { key, value });
  },
}));

function start(): Keychain {
  mockSeen = mockKeys;
  // Forgets the device id that the module holds in a variable. The platform is set after this,
  // because `index.ts` then loads the new instance of `react-native`.
  jest.resetModules();
  const { Platform } = require('react-native') as typeof import('react-native');
  jest.replaceProperty(Platform, 'OS', 'android');
  return require('./index.ts');
}

test('a key store that starts anew under the running app takes neither the phone’s id nor a secret away', async () => {
  const app = start();
  app.secureSet('database', 'key');
  await app.getDeviceId();
  // From here the id can only come from the module's variable. The login's write fails, but
  // touches only the key of `user`, so `database` stays readable in the next run.
  mockSeen = new Map();
  expect(await app.getDeviceId()).toMatchObject({ deviceId: 'a1b2c3' });
  // Each login writes it.
  await expect(app.sendDeviceInfo('sandbox', 'employee', '')).rejects.toThrow();

  const next = start();
  expect(next.secureGet('database')).toBe('key');
  expect(await next.getDeviceId()).toMatchObject({ deviceId: 'a1b2c3' });
});

test('an id that couldn’t be read is asked for again, and costs no secret', async () => {
  const app = start();
  app.secureSet('database', 'key');
  mockSeen = new Map();
  // The write of the new id throws before the variable is set, so the next call tries again.
  await expect(app.getDeviceId()).rejects.toThrow();
  mockSeen = mockKeys;
  expect(await app.getDeviceId()).toMatchObject({ deviceId: 'a1b2c3' });
  expect(start().secureGet('database')).toBe('key');
});
