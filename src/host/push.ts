/*
 * Fetches the device's push token in the background and keeps it for later readers. `initialSDK`
 * returns before the token is there, so `RegistrationId` has to be asked again later.
 */
import type { PushHost } from './push.types';

let token = '';

export const initialSDK: PushHost['initialSDK'] = () => {
  import('expo-notifications')
    .then(({ getDevicePushTokenAsync }) => getDevicePushTokenAsync())
    .then(({ data }) => {
      token = String(data);
    })
    .catch(() => {
      // A phone without a push service works all the same.
    });
};

export const RegistrationId: PushHost['RegistrationId'] = async () => token;

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {
  const { requestPermissionsAsync } = await import('expo-notifications');
  await requestPermissionsAsync();
};
