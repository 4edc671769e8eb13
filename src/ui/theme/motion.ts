import { AccessibilityInfo, Animated, Platform } from 'react-native';

let reduced = false;
AccessibilityInfo.isReduceMotionEnabled().then((on) => {
  reduced = on;
});
AccessibilityInfo.addEventListener('reduceMotionChanged', (on) => {
  reduced = on;
});

/** Endless movements stand still for these people. */
export const isMotionReduced = () => reduced;

/** Moves a value in time; at once for people who asked their phone for less motion. */
export function glide(
  value: Animated.Value,
  toValue: number,
  ms: number,
  layout = false,
  easing?: (t: number) => number,
) {
  const duration = reduced ? 0 : ms;
  // Lengths and the browser are animated by script.
  return Animated.timing(value, {
    toValue,
    duration,
    easing,
    useNativeDriver: !layout && Platform.OS !== 'web',
  });
}
