/*
 * Does the derived AES cipher with the browser's Web Crypto, and falls back to `./aes` where that
 * is missing. Both ways must give the same result for the same password and salt. Keys are derived
 * once per pair and shared by both directions.
 */
import { base64ToBytes, bytesToBase64 } from './bytes';
import type { DerivedCipher } from './derivedCipher.types';

/** The browser's own ciphers work beside the script, which is busy drawing at start. Pages from plain HTTP lack them. */
const { subtle } = globalThis.crypto;
const bytes = (text: string) => new TextEncoder().encode(text);

async function derive(password: string, salt: string) {
  const secret = await subtle.importKey('raw', bytes(password), 'PBKDF2', false, ['deriveBits']);
  const rule = { name: 'PBKDF2', hash: 'SHA-256', salt: bytes(salt), iterations: 1000 };
  // Counted in bits: 384 are 48 bytes, 32 for the key and 16 for the start value, as in `aes.ts`.
  const derived = await subtle.deriveBits(rule, secret, 384);
  const key = await subtle.importKey('raw', derived.slice(0, 32), 'AES-CBC', false, ['encrypt', 'decrypt']);
  return { key, mode: { name: 'AES-CBC', iv: derived.slice(32) } };
}

/**
 * Holds promises, not finished keys, so calls that come while a key is still being derived wait
 * for the same one.
 */
const known = new Map<string, ReturnType<typeof derive>>();

function keyOf(password: string, salt: string): ReturnType<typeof derive> {
  const name = JSON.stringify([password, salt]);
  const key = known.get(name) ?? derive(password, salt);
  known.set(name, key);
  return key;
}

export const encipherDerived: DerivedCipher['encipherDerived'] = async (text, password, salt) => {
  if (!subtle) return (await import('./aes')).encipherDerived(text, password, salt);
  const { key, mode } = await keyOf(password, salt);
  return bytesToBase64(new Uint8Array(await subtle.encrypt(mode, key, bytes(text))));
};

export const decipherDerived: DerivedCipher['decipherDerived'] = async (cipher, password, salt) => {
  if (!subtle) return (await import('./aes')).decipherDerived(cipher, password, salt);
  const { key, mode } = await keyOf(password, salt);
  const text = await subtle.decrypt(mode, key, base64ToBytes(cipher));
  // `fatal` makes bytes that aren't UTF-8 throw, as `bytesToUtf8` does; otherwise they would turn
  // into replacement characters unnoticed.
  return new TextDecoder('utf-8', { fatal: true }).decode(text);
};
