import type { GestureResponderHandlers } from 'react-native';

export interface Swipe {
  canStart(): boolean;
  /** The finger has taken hold of the screen. */
  start(): void;
  /** How much of the screen is still in its place, 1 to 0. */
  move(rest: number): void;
  end(isBack: boolean): void;
}

/** Lets a screen be pushed away from the edge where it came in. */
export type SwipeBack = (swipe: Swipe) => Partial<GestureResponderHandlers>;
