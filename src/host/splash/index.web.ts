import type { SplashHost } from './types';

const picture = document.getElementById('start-picture');

// It comes with the page.
export const keepSplash: SplashHost['keepSplash'] = () => {};
export const hideSplash: SplashHost['hideSplash'] = () => picture?.remove();
