import { Networking } from 'react-native';
import type { CookieHost } from './types';

/** Android's web views share this store. Those of iOS have another, whose session cookies last until the app ends. */
export const clearCookies: CookieHost['clearCookies'] = () => Networking.clearCookies(() => {});
