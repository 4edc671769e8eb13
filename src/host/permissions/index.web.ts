/*
 * Reads permissions in a browser, from `localStorage` where a phone is simulated and otherwise
 * from the Permissions API.
 */
import { canSimulate } from '@/host/shared/surroundings';
import type { PermissionsHost } from './types';

export const permissions: PermissionsHost['permissions'] = ['location', 'camera', 'notifications'];

/** The simulated phone grants all but those listed in `localStorage['zarn.refused']`. */
export const hasPermission: PermissionsHost['hasPermission'] = async (permission) => {
  // Matches by substring, so "camera,location" refuses both. Without the entry everything is
  // granted.
  if (canSimulate) return !localStorage.getItem('zarn.refused')?.includes(permission);
  // The browser calls location 'geolocation'. A state of 'prompt' counts as not granted.
  const name = (permission === 'location' ? 'geolocation' : permission) as PermissionName;
  return (await navigator.permissions.query({ name })).state === 'granted';
};

export const gotoSelfSetting: PermissionsHost['gotoSelfSetting'] = async () => false;
