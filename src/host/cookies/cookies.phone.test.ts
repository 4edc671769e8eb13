import type { Cookie } from '@preeternal/react-native-cookie-manager';
import { forgetCookies, setCookies } from './index.ts';

const mockStore = new Map<string, Cookie>();
const mockFlags = { tellsPaths: true };
const mockPause = () => new Promise((resolve) => setTimeout(resolve, 5));

jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: {
    async set(_: string, cookie: Cookie) {
      await mockPause();
      mockStore.set(cookie.name, cookie);
    },
    async get() {
      await mockPause();
      return Object.fromEntries(mockStore);
    },
    async clearByName(_: string, name: string) {
      if (!mockFlags.tellsPaths) throw new Error('not supported');
      mockStore.delete(name);
    },
    clearAllStores: async () => mockStore.clear(),
  },
}));

const login = (domain: string) => [{ name: 'login', value: 'a', domain }];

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
    await Promise.all([
      forgetCookies(['https://a.example/']),
      setCookies('https://b.example/', login('b.example')),
    ]);
    expect([...mockStore.keys()]).toEqual(['login']);
  },
);
