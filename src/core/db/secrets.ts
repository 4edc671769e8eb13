import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64ToBytes, bytesToBase64, bytesToUtf8 } from '@/core/crypto/bytes';
import { secureGet, secureSet } from '@/host/keychain';
import { getRandomValues } from '@/host/random';
import { randomHex } from '@/host/random/randomHex';
import { StorageError } from '@/host/storage/types';
import { decipherOldPassword } from './oldPasswords';

const NONCE = 24;
let key: Uint8Array | undefined;

/** Made at random on this phone; it never leaves the key store. */
function installationKey(): Uint8Array {
  if (key) return key;
  try {
    let stored = secureGet('secrets');
    if (!stored) {
      stored = randomHex(32);
      secureSet('secrets', stored);
    }
    key = hexToBytes(stored);
    return key;
  } catch (error) {
    throw new StorageError('failed', error);
  }
}

export function encipher(text: string): string {
  if (!text) return '';
  const nonce = getRandomValues(new Uint8Array(NONCE));
  return bytesToBase64(
    concatBytes(nonce, xchacha20poly1305(installationKey(), nonce).encrypt(utf8ToBytes(text))),
  );
}

/** Empty when the secret was written under a key that is gone: its owner has to type it again. */
export function decipher(cipher: string): string {
  if (!cipher) return '';
  const secretKey = installationKey();
  try {
    const old = decipherOldPassword(cipher);
    if (old !== undefined) return old;
    const bytes = base64ToBytes(cipher);
    return bytesToUtf8(xchacha20poly1305(secretKey, bytes.subarray(0, NONCE)).decrypt(bytes.subarray(NONCE)));
  } catch {
    return '';
  }
}
