/*
 * Never calls the listener, and the remover it returns does nothing.
 */
import type { ScreenshotsHost } from './types';

export const onScreenshot: ScreenshotsHost['onScreenshot'] = () => () => {};
