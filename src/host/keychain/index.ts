import { getAndroidId } from 'expo-application';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { randomHex } from '@/host/random/randomHex';
import type { KeychainHost } from './types';

const keyName = (name: string) => `zarn.${name}`;
/**
 * Each secret lies under a key of its own. Once Android's key store has started anew under a running app, a write
 * replaces the key, and whatever else lay under that could never be read again.
 */
const optionsOf = (name: string) => ({
  // Readable also when the app wakes behind a locked screen.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
  keychainService: keyName(name),
});
/** A backup restored on another phone must not make that phone this one. */
const thisPhone = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureGet: KeychainHost['secureGet'] = (name) =>
  SecureStore.getItem(keyName(name), optionsOf(name)) ?? undefined;
export const secureSet: KeychainHost['secureSet'] = (name, value) =>
  SecureStore.setItem(keyName(name), value, optionsOf(name));

function readDeviceId(): string {
  const name = keyName('deviceId');
  const kept = SecureStore.getItem(name, thisPhone);
  if (kept) return kept;
  // Android empties its key store with the app; its own id keeps a new installation from being taken for a new phone.
  const made = (Platform.OS === 'android' && getAndroidId()) || randomHex(16);
  SecureStore.setItem(name, made, thisPhone);
  return made;
}

/** Read once for each run: punches need it also when the key store has started anew since. */
let deviceId: string | undefined;

export const getDeviceId: KeychainHost['getDeviceId'] = async () => {
  deviceId ??= readDeviceId();
  return { deviceId, simId: '' };
};

export const sendDeviceInfo: KeychainHost['sendDeviceInfo'] = async (companyCode, userName) =>
  secureSet('user', JSON.stringify({ companyCode, userName }));

export const getUserInfo: KeychainHost['getUserInfo'] = async () =>
  JSON.parse(secureGet('user') ?? '{"companyCode":"","userName":""}');
