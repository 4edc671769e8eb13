/*
 * Repeats one movement on the native driver until the component goes. A single value runs from 0
 * to 1 in `ms`, and the chosen entry of `movements` turns it into a style.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isMotionReduced } from '@/ui/theme/motion';
import type { EndlessProps } from './Endless.types';

const movements = {
  turn: (at: Animated.AnimatedInterpolation<number>) => ({
    transform: [{ rotate: at.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }],
  }),
  // Opacity is 0 at both ends, which hides the jump from scale 1.32 back to 0.94.
  spread: (at: Animated.AnimatedInterpolation<number>) => ({
    transform: [{ scale: at.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1.32] }) }],
    opacity: at.interpolate({ inputRange: [0, 0.15, 1], outputRange: [0, 0.2, 0] }),
  }),
};

/** A movement that goes on for as long as it is on show. */
export const Endless = (({ movement, ms, late, style, children }) => {
  const [cycle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    const round = { toValue: 1, duration: ms, easing: Easing.linear, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(cycle, round));
    loop.start();
    return () => loop.stop();
  }, [cycle, ms]);
  // A late one reads (cycle + 0.5) modulo 1, so 0.7 becomes 0.2. Built once: `movement` and `late`
  // are fixed at mounting.
  const [moving] = useState(() =>
    movements[movement](late ? Animated.modulo(Animated.add(cycle, 0.5), 1) : cycle),
  );
  return <Animated.View style={[style, moving]}>{children}</Animated.View>;
}) satisfies ComponentType<EndlessProps>;
