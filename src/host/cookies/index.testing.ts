import type { CookieHost } from './types';

// Tests open no pages, so no cookies are kept.
export const clearCookies: CookieHost['clearCookies'] = () => {};
