import { whenUserLeaves } from '@/core/session';
import type { PageCookie } from '../WebPage.types';
import { cookieText } from './pageCookies';

const kept = new Map<string, PageCookie>();

/** Reaches pages whose domain is the app's own as well; the browser ignores all other cookies. */
export function setCookies(cookies: readonly PageCookie[]): void {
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
