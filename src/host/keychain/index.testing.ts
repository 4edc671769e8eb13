/*
 * Keeps secrets and the user in memory, where they outlast a single test as long as the module
 * stays loaded. The user lies apart from the secrets, so `secureGet('user')` doesn't show what
 * `sendDeviceInfo` left.
 */
import type { KeychainHost } from './types';

const kept = new Map<string, string>();

export const secureGet: KeychainHost['secureGet'] = (name) => kept.get(name);
export const secureSet: KeychainHost['secureSet'] = (name, value) => void kept.set(name, value);

export const getDeviceId: KeychainHost['getDeviceId'] = async () => ({ deviceId: 'test-phone', simId: '' });

let user = { companyCode: '', userName: '' };
export const sendDeviceInfo: KeychainHost['sendDeviceInfo'] = async (companyCode, userName) => {
  user = { companyCode, userName };
};
export const getUserInfo: KeychainHost['getUserInfo'] = async () => user;
