import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { DES } from 'des.js';
import { AppConfig } from '@/core/config';
import { bytesToUtf8 } from '@/core/crypto/bytes';
import type { OldPasswords } from './oldPasswords.types';

/**
 * Older releases kept passwords under a key of the build (DES, in hexadecimal, followed by a marker). They are read
 * and never written.
 */
export const decipherOldPassword: OldPasswords['decipherOldPassword'] = (text) => {
  const { desKey, storePwdKey } = AppConfig;
  const end = storePwdKey ? text.indexOf(storePwdKey) : -1;
  if (end < 0) return;
  const cipher = DES.create({ type: 'decrypt', key: utf8ToBytes(desKey) });
  const bytes = cipher.update(hexToBytes(text.slice(0, end)));
  return bytesToUtf8(Uint8Array.from([...bytes, ...cipher.final()]));
};
