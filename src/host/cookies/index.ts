import * as ReactNative from 'react-native';
import type { CookieHost } from './types';

// React Native exports it without a type.
const { Networking } = ReactNative as unknown as { Networking: { clearCookies(done: () => void): void } };

/** Android's web views share this store. Those of iOS have another, whose session cookies last until the app ends. */
export const clearCookies: CookieHost['clearCookies'] = () => Networking.clearCookies(() => {});
