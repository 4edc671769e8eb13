import { randomHex } from '@/host/random/randomHex';
import type { KeychainHost } from './types';

/**
 * A browser has no key store: these lie in the open beside what they protect. Good enough to develop and to try the
 * app with; a phone keeps them safe.
 */
const keyName = (name: string) => `zarn.key.${name}`;

export const secureGet: KeychainHost['secureGet'] = (name) =>
  localStorage.getItem(keyName(name)) ?? undefined;
export const secureSet: KeychainHost['secureSet'] = (name, value) =>
  localStorage.setItem(keyName(name), value);

export const getDeviceId: KeychainHost['getDeviceId'] = async () => {
  let deviceId = secureGet('deviceId');
  if (!deviceId) {
    deviceId = randomHex(16);
    secureSet('deviceId', deviceId);
  }
  return { deviceId, simId: '' };
};

export const sendDeviceInfo: KeychainHost['sendDeviceInfo'] = async (companyCode, userName) =>
  secureSet('user', JSON.stringify({ companyCode, userName }));

export const getUserInfo: KeychainHost['getUserInfo'] = async () =>
  JSON.parse(secureGet('user') ?? '{"companyCode":"","userName":""}');
