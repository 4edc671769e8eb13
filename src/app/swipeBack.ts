/*
 * Turns a drag from the screen's edge into a swipe back, reported through `start`, `move` and
 * `end`. `inward` mirrors all distances where the reading direction is from right to left.
 */
import { PanResponder } from 'react-native';
import { isRTL } from '@/host/app';
import { screenSize } from '@/host/device';
import type { SwipeBack } from './swipeBack.types';

const EDGE = 50;
const STIR = 8;
/** In screen widths per second; a quick flick needs no half of the way. */
const FLICK = 0.9;

export const swipeBack: SwipeBack = ({ canStart, start, move, end }) => {
  const inward = isRTL() ? -1 : 1;
  // Held between 0 and 1: 100 of a width of 400 gives 0.25, so `move` hears 0.75. A drag outward
  // gives 0.
  const part = (distance: number) => Math.min(1, Math.max(0, (inward * distance) / screenSize().width));
  return PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { x0, dx, dy }) => {
      const fromEdge = inward === 1 ? x0 : screenSize().width - x0;
      // `canStart` comes last, so it is asked only about drags that are clearly sideways.
      return fromEdge <= EDGE && inward * dx > STIR && Math.abs(dx) > 2 * Math.abs(dy) && canStart();
    },
    onPanResponderGrant: start,
    onPanResponderMove: (_, { dx }) => move(1 - part(dx)),
    // `vx` counts per millisecond: 0.4 on a width of 400 is one screen per second, which is enough
    // even after a short way.
    onPanResponderRelease: (_, { dx, vx }) =>
      end(part(dx) > 0.5 || (inward * vx * 1000) / screenSize().width > FLICK),
    onPanResponderTerminate: () => end(false),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;
};
