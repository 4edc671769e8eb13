import type { PushHost } from './types';

// A browser tab gets no push notices: it reads them when it is open.
export const initialSDK: PushHost['initialSDK'] = () => {};

export const RegistrationId: PushHost['RegistrationId'] = async () => '';

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {};

export const registJPushToken: PushHost['registJPushToken'] = async () => '';

export const stopJPushService: PushHost['stopJPushService'] = async () => {};

export const onNotificationOpened: PushHost['onNotificationOpened'] = () => () => {};

export const onNotificationReceived: PushHost['onNotificationReceived'] = () => () => {};

/** Only an app that was added to the home screen or the desktop has an icon. */
export const setBadgeForIcon: PushHost['setBadgeForIcon'] = (count) => {
  navigator.setAppBadge?.(count).catch(() => {});
};
