import type { PushHost } from './push.types';

// A browser tab gets no push notices: it reads them when it is open.
export const initialSDK: PushHost['initialSDK'] = () => {};

export const RegistrationId: PushHost['RegistrationId'] = async () => '';

export const requestNotificationPermission: PushHost['requestNotificationPermission'] = async () => {};
