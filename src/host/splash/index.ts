/*
 * Holds the start picture until hideSplash or for ten seconds, so a start that hangs still
 * uncovers the app.
 */
import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { SplashHost } from './types';

const LONGEST_MS = 10000;

export const hideSplash: SplashHost['hideSplash'] = () => hide();

export const keepSplash: SplashHost['keepSplash'] = () => {
  preventAutoHideAsync().catch(() => {});
  setTimeout(hideSplash, LONGEST_MS);
};
