/*
 * Fades its children to 0.45 and back until it is unmounted, unless motion is reduced.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isMotionReduced } from '@/ui/theme/motion';
import type { PulseType } from './Pulse.types';

/** Breathes while what it stands for is on its way. */
export const Pulse = (({ children, style }) => {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (isMotionReduced()) return;
    const to = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: 700,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      });
    // Each breath takes twice 700 ms and ends at 1, where the next begins, so the loop doesn't
    // jump.
    const breath = Animated.loop(Animated.sequence([to(0.45), to(1)]));
    breath.start();
    return () => breath.stop();
  }, [opacity]);
  return (
    <Animated.View aria-hidden style={[style, { opacity }]}>
      {children}
    </Animated.View>
  );
}) satisfies PulseType;
