/*
 * Gives the browser the same two movements as CSS keyframes, with the length and the offset of a
 * round added for each use. No timer or effect is needed here.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/ui/theme/motion';
import type { EndlessProps } from './Endless.types';

const endless = { animationIterationCount: 'infinite', animationTimingFunction: 'linear' };

/** Keyframes are the browser's own; by script each frame would cost the page work. */
const movements = StyleSheet.create({
  turn: {
    ...endless,
    animationKeyframes: {
      from: { transform: 'rotate(0deg)' },
      to: { transform: 'rotate(360deg)' },
    },
  },
  spread: {
    ...endless,
    opacity: 0,
    animationKeyframes: {
      '0%': { transform: 'scale(0.94)', opacity: 0 },
      '15%': { opacity: 0.2 },
      '100%': { transform: 'scale(1.32)', opacity: 0 },
    },
  },
} as Record<EndlessProps['movement'], ViewStyle>);

/**
 * With reduced motion only the caller's own style is left, without the starting opacity of
 * `spread`.
 */
export const Endless = (({ movement, ms, late, style, children }) => {
  // A negative delay starts at once in mid-round: 2600 ms gives -1300ms.
  const round = { animationDuration: `${ms}ms`, animationDelay: late ? `${-ms / 2}ms` : '0ms' } as ViewStyle;
  return <View style={[style, !isMotionReduced() && [movements[movement], round]]}>{children}</View>;
}) satisfies ComponentType<EndlessProps>;
