/*
 * A push service for tests: calls are recorded in the shared `push` object, and the app's
 * listeners are put there too, so that a test can call `open` or `arrive` to play the phone.
 */
import type { PushHost } from './types';

/** What the app has asked of the phone. */
export const push = {
  started: 0,
  permissionAsked: 0,
  badge: 0,
  /** Opens a notice. */
  open: (_payload: unknown) => {},
  /** A notice comes while the app runs. */
  arrive: () => {},
};

export const initialSDK: PushHost['initialSDK'] = () => {
  push.started += 1;
};

export const RegistrationId: PushHost['RegistrationId'] = async () =>
  push.started ? 'test-registration' : '';

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {
  push.permissionAsked += 1;
};

export const registJPushToken: PushHost['registJPushToken'] = async () => 'test-registration';

export const stopJPushService: PushHost['stopJPushService'] = async () => {};

/**
 * Holds one listener at a time, a later one replacing the earlier. After removal a no-op takes its
 * place, so a test can still call `open`.
 */
export const onNotificationOpened: PushHost['onNotificationOpened'] = (listener) => {
  push.open = listener;
  return () => {
    push.open = () => {};
  };
};

export const onNotificationReceived: PushHost['onNotificationReceived'] = (listener) => {
  push.arrive = listener;
  return () => {
    push.arrive = () => {};
  };
};

export const setBadgeForIcon: PushHost['setBadgeForIcon'] = (count) => {
  push.badge = count;
};
