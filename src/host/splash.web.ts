import type { SplashHost } from './splash.types';

// A browser has no start picture; its page is as white as the launch screen.
export const keepSplash: SplashHost['keepSplash'] = () => {};
export const hideSplash: SplashHost['hideSplash'] = () => {};
