/*
 * Fills the caller's array in place through the global Web Crypto object.
 */
import type { RandomHost } from './random.types';

export const getRandomValues: RandomHost['getRandomValues'] = (array) =>
  globalThis.crypto.getRandomValues(array);
