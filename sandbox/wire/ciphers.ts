/*
 * Enciphers texts and computes the signatures that requests carry. Key and IV come from the
 * settings and are derived once, on first use. The readers return undefined for input they cannot
 * read, so callers decide how to respond. The signatures depend on exact text, so sorting, joining
 * and decoding must match what the sender does.
 */
import { createCipheriv, createDecipheriv, createHash, pbkdf2Sync } from 'node:crypto';
import { keys } from './settings';

let derived: { key: Buffer; iv: Buffer } | undefined;

function material() {
  if (!derived) {
    // The 48 bytes are split into 32 for the AES-256 key and 16 for the IV. As both stay the same,
    // equal texts encipher to equal results.
    const bytes = pbkdf2Sync(keys.aes, keys.salt, 1000, 48, 'sha256');
    derived = { key: bytes.subarray(0, 32), iv: bytes.subarray(32) };
  }
  return derived;
}

export function encrypt(text: string): string {
  const { key, iv } = material();
  const cipher = createCipheriv('aes-256-cbc', key, iv);
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
}

/** Undefined for whatever was not made by `encrypt` under the same keys. */
export function decrypt(text: unknown): string | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  const { key, iv } = material();
  const decipher = createDecipheriv('aes-256-cbc', key, iv);
  try {
    return Buffer.concat([decipher.update(text, 'base64'), decipher.final()]).toString('utf8');
  } catch {
    return undefined;
  }
}

export const sealed = (value: unknown): string => encrypt(JSON.stringify(value));

export function unsealed(text: unknown): Record<string, unknown> | undefined {
  try {
    // Undecipherable text becomes '', on which `JSON.parse` throws, so it ends as undefined like
    // bad JSON. The test below keeps out null, numbers and strings.
    const value: unknown = JSON.parse(decrypt(text) ?? '');
    return value && typeof value === 'object' ? (value as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

export const md5 = (text: string) => createHash('md5').update(text, 'utf8').digest('hex');

/**
 * Sorting by name makes the signature independent of the order of fields: {b: 2, a: 1} gives
 * "a=1&b=2".
 */
const joined = (fields: Record<string, unknown>) =>
  Object.keys(fields)
    .sort()
    .map((name) => `${name}=${fields[name]}`)
    .join('&');

/** The SMS gateway signs the fields alone, without a key. */
export const gatewaySign = (fields: Record<string, unknown>) => md5(joined(fields));

export function bodySign(fields: Record<string, unknown>, timeStamp: string): string {
  const time = md5(timeStamp);
  const text = md5(`${joined(fields)}&${keys.signing}`);
  // The 32 digits of `text` stand between the two halves of `time`, and the resulting 64
  // characters are reversed.
  return [...(time.slice(0, 16) + text + time.slice(16))].reverse().join('');
}

/** A body without `sign` and `timeStamp`, and without what is added after signing, must give its own `sign`. */
export function bodyIsSigned(body: Record<string, unknown>, unsigned: string[] = []): boolean {
  const { sign, timeStamp, ...rest } = body;
  const fields = Object.entries(rest).filter(([name]) => !unsigned.includes(name));
  return (
    typeof sign === 'string' && sign.toLowerCase() === bodySign(Object.fromEntries(fields), String(timeStamp))
  );
}

function decodedPiece(piece: string): string {
  // Throws on malformed UTF-8 escapes, which `requestSign` turns into undefined.
  const text = decodeURI(piece);
  if (/[\u4e00-\u9fff]/.test(text)) return text;
  // Without a Chinese character, each escape becomes one character by itself. This also covers
  // `%uXXXX` and escapes that `decodeURI` leaves alone, such as "%2F" for a slash.
  return piece.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide, byte) =>
    String.fromCharCode(Number.parseInt(wide ?? byte, 16)),
  );
}

/** What the header `sign` of a request must hold; undefined when the query cannot be read. */
export function requestSign(
  method: string,
  url: string,
  body: string,
  timestamp: string,
  nonce: string,
): string | undefined {
  let text = body;
  if (method === 'GET') {
    try {
      // Pieces are sorted while still encoded; sorting after decoding could give another order and
      // so another hash.
      text = (url.split('?')[1] ?? '').split('&').sort().map(decodedPiece).filter(Boolean).join('&');
    } catch {
      return undefined;
    }
  } else if (!body) return '';
  // The nonce loses its first two characters and its last: "abcdef" adds "cde".
  return createHash('sha256')
    .update(text + timestamp + nonce.slice(2, -1), 'utf8')
    .digest('hex');
}
