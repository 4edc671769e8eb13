/*
 * Enciphers and deciphers text with AES in plain script, in two ways: chained blocks under a key
 * derived from a password, or single blocks under a given key. Both take UTF-8 text and carry the
 * cipher as Base64.
 */
import { cbc, ecb } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { base64ToBytes, bytesToBase64, bytesToUtf8 } from './bytes';

let derived: { from: string; key: Uint8Array; iv: Uint8Array } | undefined;

/** Deriving takes a thousand rounds, so the last result is kept. */
function deriveKey(password: string, salt: string) {
  // As JSON, the pair "ab", "c" can't be mistaken for "a", "bc", as it could if the texts were
  // simply joined.
  const from = JSON.stringify([password, salt]);
  if (derived?.from !== from) {
    // The 48 bytes are split into a 32-byte key and a 16-byte start value. Rounds, hash and split
    // must match `derivedCipher.web.ts`, or the two can't read each other's texts.
    const bytes = pbkdf2(sha256, password, salt, { c: 1000, dkLen: 48 });
    derived = { from, key: bytes.subarray(0, 32), iv: bytes.subarray(32) };
  }
  return derived;
}

export function encipherDerived(text: string, password: string, salt: string): string {
  const { key, iv } = deriveKey(password, salt);
  return bytesToBase64(cbc(key, iv).encrypt(utf8ToBytes(text)));
}

export function decipherDerived(cipher: string, password: string, salt: string): string {
  const { key, iv } = deriveKey(password, salt);
  return bytesToUtf8(cbc(key, iv).decrypt(base64ToBytes(cipher)));
}

/** The wallet services use the key as it stands, block by block. */
export function encipherBlocks(text: string, key: string): string {
  // The key must be 16, 24 or 32 bytes long in UTF-8; other lengths throw.
  return bytesToBase64(ecb(utf8ToBytes(key)).encrypt(utf8ToBytes(text)));
}

export function decipherBlocks(cipher: string, key: string): string {
  return bytesToUtf8(ecb(utf8ToBytes(key)).decrypt(base64ToBytes(cipher)));
}
