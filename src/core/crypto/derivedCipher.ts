/*
 * Loads the AES code only at the first call and passes the arguments on; a failure there rejects
 * the promise.
 */
import type { DerivedCipher } from './derivedCipher.types';

export const encipherDerived: DerivedCipher['encipherDerived'] = async (...args) =>
  (await import('./aes')).encipherDerived(...args);

export const decipherDerived: DerivedCipher['decipherDerived'] = async (...args) =>
  (await import('./aes')).decipherDerived(...args);
