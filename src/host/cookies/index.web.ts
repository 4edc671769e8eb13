import type { CookieHost } from './types';

// A browser shows no script the cookies of other origins. `web/services/browserCookies` keeps those of its own.
export const clearCookies: CookieHost['clearCookies'] = async () => {};
export const setCookies: CookieHost['setCookies'] = async () => {};
export const forgetCookies: CookieHost['forgetCookies'] = async () => {};
