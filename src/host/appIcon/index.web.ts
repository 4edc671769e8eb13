/*
 * Keeps the number in `localStorage`; with nothing stored, `Number(null)` gives 0, the standard
 * icon.
 */
import type { AppIconHost } from './types';

const KEY = 'zarn.icon';

export const getAPPicon: AppIconHost['getAPPicon'] = async () => Number(localStorage.getItem(KEY));

export const changeIcon: AppIconHost['changeIcon'] = async (type) => localStorage.setItem(KEY, String(type));
