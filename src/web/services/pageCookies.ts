import type { PageCookie } from '../WebPage.types';
import { originOf } from './origin';
import { scriptSafe } from './pageCalls';

/** As a page or a server would set it. */
export const cookieText = ({ name, value, domain }: PageCookie, address: string): string =>
  `${name}=${value}; domain=${domain}; path=/${address.startsWith('https:') ? '; secure' : ''}`;

/** For the first request of a page; its later ones take what `cookieScript` has set. */
export const cookieHeader = (cookies: readonly PageCookie[]) => ({
  Cookie: cookies.map(({ name, value }) => `${name}=${value}`).join('; '),
});

export const cookieScript = (cookies: readonly PageCookie[], address: string): string =>
  `if (location.origin === ${scriptSafe(originOf(address))}) {
  for (const cookie of ${scriptSafe(cookies.map((one) => cookieText(one, address)))}) document.cookie = cookie;
}
true;`;
