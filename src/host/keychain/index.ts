import { getAndroidId } from 'expo-application';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { randomHex } from '@/host/random/randomHex';
import type { KeychainHost } from './types';

const keyName = (name: string) => `zarn.${name}`;
/** Readable also when the app wakes behind a locked screen. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };
/** A backup restored on another phone must not make that phone this one. */
const thisPhone = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureGet: KeychainHost['secureGet'] = (name) =>
  SecureStore.getItem(keyName(name), options) ?? undefined;
export const secureSet: KeychainHost['secureSet'] = (name, value) =>
  SecureStore.setItem(keyName(name), value, options);

export const getDeviceId: KeychainHost['getDeviceId'] = async () => {
  const name = keyName('deviceId');
  let deviceId = SecureStore.getItem(name, thisPhone);
  if (!deviceId) {
    // Android empties its key store with the app; its own id keeps a new installation from being taken for a new phone.
    deviceId = (Platform.OS === 'android' && getAndroidId()) || randomHex(16);
    SecureStore.setItem(name, deviceId, thisPhone);
  }
  return { deviceId, simId: '' };
};

export const sendDeviceInfo: KeychainHost['sendDeviceInfo'] = async (companyCode, userName) =>
  secureSet('user', JSON.stringify({ companyCode, userName }));

export const getUserInfo: KeychainHost['getUserInfo'] = async () =>
  JSON.parse(secureGet('user') ?? '{"companyCode":"","userName":""}');
