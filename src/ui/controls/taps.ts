import { createContext, use, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** What browsers and phones tell of a press, if anything. */
interface Press {
  timestamp?: number;
  pageX?: number;
  pageY?: number;
  detail?: number;
}

export type PressHandler = (event: GestureResponderEvent) => unknown;

export const DOUBLE_TAP_MS = 400;

/** How far apart the taps of a double tap may land; neighbours on a keypad are further from each other. */
const SPREAD = 30;

interface Tap {
  at: number;
  x: number;
  y: number;
  target: object;
}

let last: Tap | undefined;

/** When the finger was there. A busy phone handles a press, and stamps its event, much later. */
export function momentOf(event: GestureResponderEvent | undefined): number | undefined {
  return event?.nativeEvent?.timestamp ?? event?.timeStamp;
}

/**
 * Whether a press belongs to a double tap that began on something else. What it hits has only just come under
 * the finger: a dialog or screen that the first tap opened, or what lay below the one it closed.
 */
function isStray(event: GestureResponderEvent | undefined, target: object): boolean {
  const at = momentOf(event);
  const { pageX: x, pageY: y, detail }: Press = event?.nativeEvent ?? {};
  // Keys and screen readers press without a place, or with the browser's count of clicks at 0.
  if (at === undefined || x === undefined || y === undefined || detail === 0) return false;
  const isSecond =
    last !== undefined &&
    Math.abs(at - last.at) < DOUBLE_TAP_MS &&
    Math.hypot(x - last.x, y - last.y) < SPREAD;
  // A third tap is no more meant for it than the second.
  last = { at, x, y, target: isSecond ? last!.target : target };
  return last.target !== target;
}

/** Makes one target of many, where the next one moves under the finger on purpose. */
export const TapTarget = createContext<object | undefined>(undefined);

/** For what takes touches by itself: whether one was not meant for it. */
export function useStrayTaps(): (event: GestureResponderEvent | undefined) => boolean {
  const own = useRef(null);
  const target = use(TapTarget) ?? own;
  return (event) => isStray(event, target);
}

/** Keeps the later taps of a double tap from what was not there at the first. */
export function useTap(onPress: PressHandler | null | undefined): PressHandler {
  const isStrayTap = useStrayTaps();
  return (event) => (isStrayTap(event) ? undefined : onPress?.(event));
}
