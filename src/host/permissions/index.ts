// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android lists the permission that needs it
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import type { Permission, PermissionsHost } from './types';

/**
 * Worked out once, as the module loads. Android at version 32 gives five permissions, at 33 four,
 * without 'storage'.
 */
function used(): Permission[] {
  if (Platform.OS !== 'android') return ['location', 'camera', 'notifications'];
  // Android 13 did away with the storage permission.
  const storage: Permission[] = Platform.Version < 33 ? ['storage'] : [];
  return ['location', 'camera', ...storage, 'calendar', 'notifications'];
}

export const permissions: PermissionsHost['permissions'] = used();

/**
 * Each module is loaded only when its permission is first asked about. The `Record` type demands a
 * reader for every permission, including those that `used` leaves out on this phone.
 */
const readers: Record<Permission, () => Promise<{ granted: boolean }>> = {
  location: async () => (await import('expo-location')).getForegroundPermissionsAsync(),
  camera: async () => (await import('expo-camera')).Camera.getCameraPermissionsAsync(),
  storage: async () => ({
    granted: await PermissionsAndroid.check('android.permission.READ_EXTERNAL_STORAGE'),
  }),
  calendar: async () => (await import('expo-calendar')).getCalendarPermissions(),
  notifications: async () => (await import('expo-notifications')).getPermissionsAsync(),
};

/**
 * A failed import or query rejects here rather than counting as refused.
 */
export const hasPermission: PermissionsHost['hasPermission'] = async (permission) =>
  (await readers[permission]()).granted;

/**
 * Turns a rejection into false, so callers need no catch of their own.
 */
export const gotoSelfSetting: PermissionsHost['gotoSelfSetting'] = () =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
