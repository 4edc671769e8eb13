import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Only for signatures that older services check. */
export function md5(text: string): string {
  return bytesToHex(digest(utf8ToBytes(text)));
}
