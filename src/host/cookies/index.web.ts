import type { CookieHost } from './types';

// A browser shows no script the cookies of other origins. `web/services/browserCookies` removes those that it has set.
export const clearCookies: CookieHost['clearCookies'] = () => {};
