import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { DES } from 'des.js';
import { AppConfig } from '@/core/config';
import { bytesToUtf8 } from '@/core/util/bytes';

/**
 * Older releases kept passwords under a key of the build (DES, in hexadecimal, followed by a marker). They are read
 * and never written. Undefined when the text isn't one of them.
 */
export function decipherOldPassword(text: string): string | undefined {
  const { desKey, storePwdKey } = AppConfig;
  const end = storePwdKey ? text.indexOf(storePwdKey) : -1;
  if (end < 0) return;
  const cipher = DES.create({ type: 'decrypt', key: utf8ToBytes(desKey) });
  const bytes = cipher.update(hexToBytes(text.slice(0, end)));
  return bytesToUtf8(Uint8Array.from([...bytes, ...cipher.final()]));
}
