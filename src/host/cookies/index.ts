import type { CookieHost } from './types';

/** An iPhone's web views have a store of their own, those of Android share it with the app's requests. */
const pages = { iosCookieStore: 'webKit' } as const;

/** Expo Go lacks it. */
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default;

let before: Promise<unknown> = Promise.resolve();

/** A page that closes must not take away what the next one has just been given. */
function inTurn(work: () => Promise<unknown>): Promise<void> {
  const done = before.then(work).then(() => {});
  before = done.catch(() => {});
  return done;
}

export const clearCookies: CookieHost['clearCookies'] = () =>
  inTurn(async () => (await manager()).clearAllStores());

/** Addresses and names without a dot have no subdomains. */
const hasSubdomains = (domain: string) => /\..*[a-z]/i.test(domain);

export const setCookies: CookieHost['setCookies'] = (address, cookies) =>
  inTurn(async () => {
    const store = await manager();
    const secure = address.startsWith('https:');
    const set = cookies.map(({ name, value, domain }) =>
      // iPhones keep a cookie from subdomains unless its domain starts with a dot.
      store.set(
        address,
        { name, value, path: '/', secure, domain: hasSubdomains(domain) ? `.${domain}` : undefined },
        pages,
      ),
    );
    await Promise.all(set);
  });

export const forgetCookies: CookieHost['forgetCookies'] = (addresses) =>
  inTurn(async () => {
    const store = await manager();
    try {
      for (const address of addresses) {
        for (const name of Object.keys(await store.get(address, pages)))
          await store.clearByName(address, name, pages);
      }
    } catch {
      // Older web views can't tell a cookie's path, and so only remove all.
      await store.clearAllStores();
    }
  });
