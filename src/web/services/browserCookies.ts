import { whenUserLeaves } from '@/core/session';
import type { Cookie } from '@/host/cookies/types';

/** As a page or a server would set it. */
const cookieText = ({ name, value, domain }: Cookie, address: string): string =>
  `${name}=${value}; domain=${domain}; path=/${address.startsWith('https:') ? '; secure' : ''}`;

const kept = new Map<string, Cookie>();

/** Reaches pages whose domain is the app's own as well; the browser ignores all other cookies. */
export function setCookies(cookies: readonly Cookie[]): void {
  for (const cookie of cookies) {
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface exists in few browsers
    document.cookie = cookieText(cookie, location.href);
    kept.set(`${cookie.name} ${cookie.domain}`, cookie);
  }
}

whenUserLeaves(() => {
  for (const cookie of kept.values()) {
    // biome-ignore lint/suspicious/noDocumentCookie: as above
    document.cookie = `${cookieText({ ...cookie, value: '' }, location.href)}; max-age=0`;
  }
  kept.clear();
});
