/*
 * Gives two hex digits for each random byte, padded so that 10 becomes "0a": 16 bytes make 32
 * characters.
 */
import { getRandomValues } from '.';

export function randomHex(bytes: number): string {
  return Array.from(getRandomValues(new Uint8Array(bytes)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
}
