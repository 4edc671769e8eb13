import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { AppConfig, EnvConfig } from '@/core/config';
import { getRandomValues } from '@/host/random';
import { bytesToBase64 } from './bytes';
import { decipherDerived, encipherDerived } from './derivedCipher';

type Params = Record<string, unknown>;

/** Loaded at their first use: nothing needs them before the login. */
const aes = () => import('./aes');
const md5 = async (text: string) => (await import('./md5')).md5(text);

const sha256Hex = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));

/** Equal texts give equal digests. */
export const encryptHASH = sha256Hex;

export function encodeBase64(text: string): string {
  return bytesToBase64(utf8ToBytes(text));
}

/** The cipher of the login exchange. The same text always gives the same cipher; some callers compare them. */
export async function encrypt(text: string): Promise<string> {
  return encipherDerived(text, AppConfig.aesKey, AppConfig.PBKDF2Salt);
}

export async function decrypt(cipher: string): Promise<string> {
  return decipherDerived(cipher, AppConfig.aesKey, AppConfig.PBKDF2Salt);
}

/** The token of contract pages; they read the login cipher. */
export const encryptAES = encrypt;

export async function encryptGateway(text: string, signingKey: string): Promise<string> {
  return bytesToHex(hmac(sha256, utf8ToBytes(signingKey), utf8ToBytes(text)));
}

function byName(params: Params): [string, unknown][] {
  return Object.entries(params).sort(([a], [b]) => (a < b ? -1 : 1));
}

/** The signature that the message gateway checks; `plain` leaves out the secret and the time. */
export async function getSignWithParams(
  params: Params | null | undefined,
  timeStamp: string,
  plain = false,
): Promise<string> {
  if (!params) throw new Error('参数不可为空');
  const items = byName(params).map(([name, value]) => `${name}=${value}`);
  if (plain) return md5(items.join('&'));
  const time = await md5(timeStamp);
  const body = await md5(`${items.join('&')}&${AppConfig.desKey}`);
  return [...time.slice(0, 16), ...body, ...time.slice(16)].reverse().join('');
}

export async function encryptForZarnWallet(params: Params): Promise<string> {
  const items = byName(params).map(
    ([name, value]) => `${name}=${name === 'idsList' ? `[${value}]` : value}&`,
  );
  return (await md5(`${items.join('')}key=${EnvConfig.walletMD5Key}`)).toUpperCase();
}

export async function decryptForZarnWallet<T = Params>(cipher: string): Promise<T> {
  return JSON.parse((await aes()).decipherBlocks(cipher, EnvConfig.walletAESkey));
}

export async function encryptForMultipleWallet(params: Params | string): Promise<string> {
  const text = typeof params === 'string' ? params : JSON.stringify(params);
  return (await aes()).encipherBlocks(text, EnvConfig.multipleWalletKey);
}

export async function decryptForMultipleWallet<T = Params>(cipher: string): Promise<T> {
  return JSON.parse((await aes()).decipherBlocks(cipher, EnvConfig.multipleWalletKey));
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Random letters and digits, fit for nonces. */
export function randomRange(length: number): string {
  let text = '';
  while (text.length < length) {
    for (const byte of getRandomValues(new Uint8Array(length * 2))) {
      // 248 is the last multiple of 62: higher bytes would favour the first letters.
      if (byte < 248 && text.length < length) text += ALPHABET[byte % 62];
    }
  }
  return text;
}

/** A random unique id (UUID version 4). */
export function guid(): string {
  const bytes = getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  return bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
