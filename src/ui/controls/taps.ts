import { createContext, use, useLayoutEffect, useRef } from 'react';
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

/** Nobody stops a tap sooner after seeing a change. Practised people press what they know to lie below soon after. */
const REACTION_MS = 300;

/** How far apart the taps of a double tap may land; neighbours on a keypad are further from each other. */
const SPREAD = 30;

interface Tap {
  at: number;
  x: number;
  y: number;
  /** What it was meant for, if anything. */
  target?: object;
}

let last: Tap | undefined;

/**
 * How far the clock of `performance` is ahead of the touches'. Each tap shows that, but with the time that it had to
 * wait for a busy phone, so the smallest counts.
 */
let clockGap = 0;

/** Taps hardly wait for so long. Beyond it, the touches' clock has stood still while the phone slept. */
const JUMP_MS = 2000;

/** When a dialog or screen last made room for what lies below it. */
let uncoveredAt = 0;

/** When the finger was there. A busy phone handles a press, and stamps its event, much later. */
export function momentOf(event: GestureResponderEvent | undefined): number | undefined {
  return event?.nativeEvent?.timestamp ?? event?.timeStamp;
}

function tapOf(event: GestureResponderEvent | undefined): Tap | undefined {
  const at = momentOf(event);
  const { pageX: x, pageY: y, detail }: Press = event?.nativeEvent ?? {};
  // Keys and screen readers press without a place, or with the browser's count of clicks at 0.
  if (at === undefined || x === undefined || y === undefined || detail === 0) return undefined;
  const gap = performance.now() - at;
  if (gap < clockGap || gap > clockGap + JUMP_MS) clockGap = gap;
  return { at, x, y };
}

const isSamePlace = (one: Tap, other: Tap) => Math.hypot(one.x - other.x, one.y - other.y) < SPREAD;

const isShort = (ms: number) => Math.abs(ms) < DOUBLE_TAP_MS;

/**
 * Whether a press was meant for something else: it belongs to a double tap that began there, or repeats an earlier
 * tap on what has only just come under the finger. That is a dialog or screen that the first tap opened, perhaps
 * after a while, or what lay below the one it closed.
 */
function isStray(event: GestureResponderEvent | undefined, target: object, shownAt: number): boolean {
  const tap = tapOf(event);
  if (!tap) return false;
  const moment = tap.at + clockGap;
  const isUnseen = moment - shownAt < DOUBLE_TAP_MS || moment - uncoveredAt < REACTION_MS;
  const isRepeated =
    last !== undefined &&
    isSamePlace(tap, last) &&
    ((last.target !== undefined && isShort(tap.at - last.at)) || isUnseen);
  // A third tap is no more meant for it than the second.
  last = { ...tap, target: isRepeated ? (last!.target ?? {}) : target };
  return last.target !== target;
}

/** For what only lies in the way of taps. What was there before it may well be meant, what comes up after it isn't. */
export function noteTap(event: GestureResponderEvent): void {
  const tap = tapOf(event);
  if (!tap) return;
  const isRepeated = last !== undefined && isSamePlace(tap, last) && isShort(tap.at - last.at);
  last = { ...tap, target: isRepeated ? last!.target : undefined };
}

/** After a drag nobody repeats a tap, though the rows that it brought have only just come up. */
export function forgetTap(): void {
  last = undefined;
}

/** For a dialog or screen. When it goes, what lay below is as new to the finger as if it had only just come up. */
export function useCover(isOver: boolean): void {
  useLayoutEffect(() => {
    if (!isOver) return;
    return () => {
      uncoveredAt = performance.now();
    };
  }, [isOver]);
}

/** Makes one target of many, where the next one moves under the finger on purpose. */
export const TapTarget = createContext<object | undefined>(undefined);

/** The button for another try goes while that is made. Whoever taps it again as it comes back means it. */
export const anotherTry = {};

/** For what takes touches by itself: whether one was not meant for it. */
export function useStrayTaps(): (event: GestureResponderEvent | undefined) => boolean {
  const shownAt = useRef(0);
  const target = use(TapTarget) ?? shownAt;
  useLayoutEffect(() => {
    shownAt.current = performance.now();
  }, []);
  return (event) => isStray(event, target, shownAt.current);
}

/** Keeps the later taps of a double tap from what was not there at the first. */
export function useTap(onPress: PressHandler | null | undefined): PressHandler {
  const isStrayTap = useStrayTaps();
  return (event) => (isStrayTap(event) ? undefined : onPress?.(event));
}
