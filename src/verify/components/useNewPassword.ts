import { useRef } from 'react';
import { RequestError } from '@/core/net/types';
import { setLoginNameType } from '@/core/session/records';
import { setUserLoginRequest } from '@/login';

/**
 * Sets new passwords for a screen. After a lost answer the new one may hold all the same: the next try is refused then,
 * since the old password or the code is used up, but a login tells that it holds.
 */
export function useNewPassword() {
  const unanswered = useRef('');
  return async (loginName: string, password: string, change: () => Promise<unknown>): Promise<void> => {
    try {
      await change();
    } catch (error) {
      const isRefused = error instanceof RequestError && error.refused;
      if (!isRefused) unanswered.current = password;
      if (!isRefused || unanswered.current !== password) throw error;
      await setUserLoginRequest(loginName, password).catch(() => {
        throw error;
      });
    }
    // The login screen expects this person next, whoever used the phone before.
    setLoginNameType(loginName);
  };
}
