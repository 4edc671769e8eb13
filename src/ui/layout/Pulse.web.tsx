/*
 * Fades its children through a style alone, without state or effects; with reduced motion the
 * style is left out.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/ui/theme/motion';
import type { PulseType } from './Pulse.types';

/** Keyframes of the browser's own cost the page that is loading nothing. */
export const Pulse = (({ children, style }) => (
  <View aria-hidden style={[style, !isMotionReduced() && styles.breath]}>
    {children}
  </View>
)) satisfies PulseType;

/**
 * 1400 ms match the two native steps of 700. The cast is needed because `ViewStyle` doesn't know
 * the animation properties.
 */
const styles = StyleSheet.create({
  breath: {
    animationDuration: '1400ms',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
    animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: 0.45 }, '100%': { opacity: 1 } },
  } as ViewStyle,
});
