import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '@/ui/theme/motion';

const FADE_MS = 220;

/** 1 while it is on, and on its way there and back in between. */
export function useFade(isOn: boolean): Animated.Value {
  const [value] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    const movement = glide(value, isOn ? 1 : 0, FADE_MS);
    movement.start();
    return () => movement.stop();
  }, [value, isOn]);
  return value;
}
