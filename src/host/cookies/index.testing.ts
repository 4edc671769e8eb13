/*
 * Stands in for the cookie store with one shared array, which is emptied in place so that
 * importers keep seeing it.
 */
import type { Cookie, CookieHost } from './types';

/** What pages would get. */
export const kept: Cookie[] = [];

export const clearCookies: CookieHost['clearCookies'] = async () => void kept.splice(0);
export const setCookies: CookieHost['setCookies'] = async (_, cookies) => void kept.push(...cookies);
export const forgetCookies: CookieHost['forgetCookies'] = clearCookies;
