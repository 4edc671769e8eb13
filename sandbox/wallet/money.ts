/*
 * Converts amounts between yuan text and whole cents, seals JSON values into base64 AES blocks and
 * opens them again, and cuts one page out of a list.
 */
import { createCipheriv, createDecipheriv } from 'node:crypto';
import { refuse } from '../wire/endpoint';

export const yuan = (cents: number): string => (cents / 100).toFixed(2);

export function centsOf(amount: unknown): number {
  // "12.5" gives whole "12" and part "5", padded to "50", so 1250 cents. Text that does not match
  // leaves `whole` undefined, and the resulting NaN fails `cents > 0` just as zero does.
  const [, whole, part = ''] = /^(\d+)(?:\.(\d{0,2}))?$/.exec(typeof amount === 'string' ? amount : '') ?? [];
  const cents = Number(whole) * 100 + Number(part.padEnd(2, '0'));
  return cents > 0 ? cents : refuse('This is not an amount.', '金额不正确。');
}

const cipherFor = (key: string) => `aes-${Buffer.byteLength(key) * 8}-ecb`;

export function sealBlocks(value: unknown, key: string): string {
  const cipher = createCipheriv(cipherFor(key), key, null);
  return Buffer.concat([cipher.update(JSON.stringify(value), 'utf8'), cipher.final()]).toString('base64');
}

export function openBlocks(sealed: string, key: string): unknown {
  const decipher = createDecipheriv(cipherFor(key), key, null);
  try {
    return JSON.parse(Buffer.concat([decipher.update(sealed, 'base64'), decipher.final()]).toString('utf8'));
  } catch {
    return undefined;
  }
}

export function pageOf<T>(rows: T[], { pageNum, pageSize }: Record<string, string>): T[] {
  const [page, size] = [Number(pageNum), Number(pageSize)];
  // Negated as a whole so that NaN from a missing parameter is refused too; `page < 1` would let
  // it through.
  if (!(page >= 1 && size >= 1)) refuse('The page is missing.', '缺少分页参数。');
  return rows.slice((page - 1) * size, page * size);
}
