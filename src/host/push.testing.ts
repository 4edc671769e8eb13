/*
 * A push service for tests that only counts calls in `push`; a registration exists once
 * `initialSDK` has run.
 */
import type { PushHost } from './push.types';

/** What the app has asked of the phone. */
export const push = { started: 0, permissionAsked: 0 };

export const initialSDK: PushHost['initialSDK'] = () => {
  push.started += 1;
};

export const RegistrationId: PushHost['RegistrationId'] = async () =>
  push.started ? 'test-registration' : '';

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {
  push.permissionAsked += 1;
};
