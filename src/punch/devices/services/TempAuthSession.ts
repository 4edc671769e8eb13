import { whenUserLeaves } from '@/core/session';
import type { Authorization } from './authorizations';

let current: Authorization | undefined;
whenUserLeaves(() => {
  current = undefined;
});

/** The authorization under which devices are being set up. Its token stays out of the routes' parameters. */
export const TempAuthSession = {
  setTokenInfo(authorization: Authorization): void {
    current = authorization;
  },
  getTokenInfo: () => current,
  getToken: () => current?.token,
};
