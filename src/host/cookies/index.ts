import { requireOptionalNativeModule } from 'expo';
import * as ReactNative from 'react-native';
import type { CookieHost } from './types';

// React Native exports it without a type.
const { Networking } = ReactNative as unknown as { Networking: { clearCookies(done: () => void): void } };

/** Android's web views share React Native's store. Those of iOS have another. */
const iPhone = requireOptionalNativeModule<{ clear(): Promise<void> }>('ZarnCookies');

export const clearCookies: CookieHost['clearCookies'] = () => {
  Networking.clearCookies(() => {});
  iPhone?.clear().catch(() => {});
};
