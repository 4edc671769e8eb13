import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { glide, isMotionReduced } from '@/ui/motion';

/** Runs from 0 to 1 again and again. */
export function useCycle(isOn: boolean, ms: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn || isMotionReduced()) return;
    value.setValue(0);
    const useNativeDriver = Platform.OS !== 'web';
    const turn = Animated.loop(
      Animated.timing(value, { toValue: 1, duration: ms, easing: Easing.linear, useNativeDriver }),
    );
    turn.start();
    return () => turn.stop();
  }, [value, isOn, ms]);
  return value;
}

/** 1 while it is on, and on its way there and back in between. */
export function useFade(isOn: boolean, ms = 220, easing = Easing.out(Easing.quad)): Animated.Value {
  const [value] = useState(() => new Animated.Value(isOn ? 1 : 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: how it moves doesn't start a movement
  useEffect(() => {
    const movement = glide(value, isOn ? 1 : 0, ms, false, easing);
    movement.start();
    return () => movement.stop();
  }, [value, isOn]);
  return value;
}
