/*
 * Fills the caller's array in place through the browser's Web Crypto.
 */
import type { RandomHost } from './types';

export const getRandomValues: RandomHost['getRandomValues'] = (array) =>
  globalThis.crypto.getRandomValues(array);
