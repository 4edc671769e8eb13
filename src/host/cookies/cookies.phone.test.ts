/*
 * Tests setting, forgetting and clearing cookies against a make-believe native store. `mockStore`
 * holds the cookies by name, and `mockFlags.tellsPaths` switches whether deleting by name is
 * supported, so that both ways of forgetting are covered. Store and flag outlive a single test, so
 * the tests set up what they depend on.
 */
import type { Cookie } from '@preeternal/react-native-cookie-manager';
import { clearCookies, forgetCookies, setCookies } from './index.ts';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only when
 * their names begin with `mock`.
 */
const mockStore = new Map<string, Cookie>();
const mockFlags = { tellsPaths: true };
/**
 * Five milliseconds in which calls made together can overlap, as they may with a real store.
 */
const mockPause = () => new Promise((resolve) => setTimeout(resolve, 5));

jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: {
    async set(_: string, cookie: Cookie) {
      // Two special values steer the store: 'refused' fails at once, and 'stuck' never settles.
      if (cookie.value === 'refused') throw new Error('invalid');
      if (cookie.value === 'stuck') return new Promise(() => {});
      await mockPause();
      mockStore.set(cookie.name, cookie);
    },
    // Android's reader takes a comma for the end of a cookie.
    async get() {
      if ([...mockStore.values()].some(({ value }) => value.includes(','))) throw new Error('invalid');
      return Object.fromEntries(mockStore);
    },
    async getCookieHeader(address: string) {
      await mockPause();
      // A cookie without a domain goes to every address, since any text includes the empty one.
      const sent = [...mockStore.values()].filter(({ domain = '' }) => address.includes(domain));
      return sent.map(({ name, value }) => `${name}=${value}`).join('; ');
    },
    async clearByName(_: string, name: string) {
      // Fails with the code `not_supported`, which makes the tested code manage without deletion
      // by name.
      if (!mockFlags.tellsPaths) throw Object.assign(new Error(), { code: 'not_supported' });
      mockStore.delete(name);
    },
    clearAllStores: async () => mockStore.clear(),
  },
}));

const login = (domain: string) => [{ name: 'login', value: 'a', domain }];

// Only the named host gets a leading dot for its subdomains; an IP address and localhost get no
// domain. `secure` follows the scheme of the page.
test.each([
  ['https://h5.zarn.example/', 'zarn.example', '.zarn.example'],
  ['http://192.168.1.2:8090/', '192.168.1.2', undefined],
  ['http://localhost:8090/', 'localhost', undefined],
])('a page at %s shares its cookies with the subdomains of %s: %s', async (address, domain, shared) => {
  await setCookies(address, login(domain));
  const secure = address.startsWith('https:');
  expect(mockStore.get('login')).toEqual({ name: 'login', value: 'a', path: '/', secure, domain: shared });
});

test.each([true, false])(
  'a page that closes takes nothing from the next one (paths are told: %s)',
  async (tellsPaths) => {
    mockFlags.tellsPaths = tellsPaths;
    mockStore.set('old', { name: 'old', value: '1' });
    // Both start together, with forgetting first. The new page's login must survive and the old
    // cookie must go, even though the calls overlap.
    await Promise.all([
      forgetCookies(['https://a.example/']),
      setCookies('https://b.example/', login('b.example')),
    ]);
    expect([...mockStore.keys()]).toEqual(['login']);
  },
);

test.each([true, false])(
  'a private page forgets its own cookies only (paths are told: %s)',
  async (tellsPaths) => {
    mockFlags.tellsPaths = tellsPaths;
    mockStore.clear();
    await setCookies('https://b.example/', login('b.example'));
    // The commas in this value make the mocked `get` fail, so forgetting can't rely on reading the
    // store that way.
    mockStore.set('visits', { name: 'visits', value: '[1,2]', domain: 'a.example' });
    await forgetCookies(['https://a.example/']);
    expect([...mockStore.keys()]).toEqual(['login']);
  },
);

test('a page waits for its other cookies when one is refused', async () => {
  mockStore.clear();
  const refused = { name: 'odd', value: 'refused', domain: 'b.example' };
  // The refused cookie comes first, so one failure must neither reject the call nor keep the login
  // from being stored.
  await setCookies('https://b.example/', [refused, ...login('b.example')]);
  expect([...mockStore.keys()]).toEqual(['login']);
});

// A login set before signing out must not return when a later page's cookies are forgotten without
// deletion by name.
test('a private page brings no login back after its person has signed out', async () => {
  mockFlags.tellsPaths = false;
  await setCookies('https://b.example/', login('b.example'));
  await clearCookies();
  mockStore.set('visits', { name: 'visits', value: '1', domain: 'a.example' });
  await forgetCookies(['https://a.example/']);
  expect([...mockStore.keys()]).toEqual([]);
});

test('signing out clears the cookies though the store has not answered a page', async () => {
  mockStore.set('login', { name: 'login', value: 'a' });
  // Not awaited, because the store never answers for this cookie. If `clearCookies` waited for it
  // without limit, the test would time out.
  setCookies('https://b.example/', [{ name: 'late', value: 'stuck', domain: 'b.example' }]);
  await clearCookies();
  expect(mockStore.size).toBe(0);
});
