import type { CookieHost } from './types';

/** An iPhone's web views have a store of their own, those of Android share it with the app's requests. */
const pages = { iosCookieStore: 'webKit' } as const;

/** Expo Go lacks it. */
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default;

/** A store that doesn't answer must not keep the next person from a clean one. */
const PATIENCE_MS = 3000;
let before: Promise<unknown> = Promise.resolve();

/** A page that closes must not take away what the next one has just been given. */
function inTurn(work: () => Promise<unknown>): Promise<void> {
  const done = before.then(work).then(() => {});
  const goesOn = () =>
    new Promise((resolve) => {
      const timer = setTimeout(resolve, PATIENCE_MS);
      done.catch(() => {}).finally(() => resolve(clearTimeout(timer)));
    });
  before = before.then(goesOn);
  return done;
}

/** Sets again what open pages have been given, each cookie by its name and domain. */
const given = new Map<string, () => Promise<unknown>>();

export const clearCookies: CookieHost['clearCookies'] = () =>
  inTurn(async () => {
    given.clear();
    await (await manager()).clearAllStores();
  });

/** Addresses and names without a dot have no subdomains. */
const hasSubdomains = (domain: string) => /\..*[a-z]/i.test(domain);

export const setCookies: CookieHost['setCookies'] = (address, cookies) =>
  inTurn(async () => {
    const store = await manager();
    const secure = address.startsWith('https:');
    const set = cookies.map(({ name, value, domain }) => {
      // iPhones keep a cookie from subdomains unless its domain starts with a dot.
      const shared = hasSubdomains(domain) ? `.${domain}` : undefined;
      const give = () => store.set(address, { name, value, path: '/', secure, domain: shared }, pages);
      given.set(`${name} ${domain}`, give);
      return give();
    });
    // One that is refused leaves the others under way.
    await Promise.allSettled(set);
  });

export const forgetCookies: CookieHost['forgetCookies'] = (addresses) =>
  inTurn(async () => {
    const store = await manager();
    try {
      for (const address of addresses) {
        // As they are sent: Android's own reader fails at one whose value has commas.
        const sent = await store.getCookieHeader(address, pages);
        for (const cookie of sent.split('; ').filter(Boolean))
          await store.clearByName(address, cookie.replace(/=.*/s, ''), pages);
      }
    } catch (error) {
      // Older web views can't tell a cookie's path, and so only remove all. The pages below still need theirs.
      if ((error as { code?: string }).code !== 'not_supported') throw error;
      await store.clearAllStores();
      await Promise.allSettled([...given.values()].map((give) => give()));
    }
  });
