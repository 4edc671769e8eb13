import type { SwipeBack } from './swipeBack.types';

/** Browsers have a gesture of their own for it. */
export const swipeBack: SwipeBack = () => ({});
