import type { SplashHost } from './types';

// Tests look at the app itself.
export const keepSplash: SplashHost['keepSplash'] = () => {};
export const hideSplash: SplashHost['hideSplash'] = () => {};
