/*
 * Turns touches, arrow keys and screen reader actions into a whole number that the parent owns.
 * All three end in `set`, which rounds, keeps the range and drops what changes nothing. The one
 * piece of state is the measured width, without which a touch can't be turned into a value.
 */
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { isRTL } from '@/host/app';
import { vars } from '@/ui/theme';
import { useStrayTaps } from './taps';

interface Props {
  label: string;
  /** Whole numbers from 0 to `max`. */
  value: number;
  max: number;
  onChange: (value: number) => void;
}

/**
 * Shared by the style and the touch arithmetic, which would disagree if one of them had its own
 * number.
 */
const THUMB = 28;

/** A track with a thumb that snaps to steps; also moved by arrow keys and screen readers. */
export function StepSlider({ label, value, max, onChange }: Props) {
  const [width, setWidth] = useState(0);
  const isStrayTap = useStrayTaps();
  const set = (wanted: number) => {
    // With a `max` of 4, a wanted 5.2 becomes 4 and -1 becomes 0.
    const next = Math.min(max, Math.max(0, Math.round(wanted)));
    // A drag sends many events within one step, and this keeps them from calling the parent again.
    if (next !== value) onChange(next);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // The width is 0 until the first layout, and at exactly `THUMB` the next line would divide by
    // zero.
    if (width <= THUMB) return;
    // The thumb's centre travels from 14 to `width - 14`. In a width of 228, a touch at 64 gives
    // (64 - 14) / 200 = 0.25, which is step 1 of 4, or step 3 from right to left.
    const share = (nativeEvent.locationX - THUMB / 2) / (width - THUMB);
    set((isRTL() ? 1 - share : share) * max);
  };
  const ahead = isRTL() ? -1 : 1;
  // Left and right swap with the reading direction, up and down don't. A key that isn't listed
  // adds 0, which `set` ignores.
  const steps: Record<string, number> = { ArrowUp: 1, ArrowDown: -1, ArrowRight: ahead, ArrowLeft: -ahead };
  // Only browsers know it.
  const keyboard: object = { onKeyDown: ({ key }: { key: string }) => set(value + (steps[key] ?? 0)) };
  return (
    <View
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      accessibilityLabel={label}
      accessibilityRole="adjustable"
      accessible
      aria-valuemax={max}
      aria-valuemin={0}
      aria-valuenow={value}
      onAccessibilityAction={({ nativeEvent }) =>
        set(value + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={(event) => !isStrayTap(event)}
      style={styles.slider}
      tabIndex={0}
      {...keyboard}
    >
      <View style={styles.parts}>
        <View style={[styles.track, styles.passed, { flex: value }]} />
        <View style={styles.thumb} />
        <View style={[styles.track, { flex: max - value }]} />
      </View>
    </View>
  );
}

/**
 * `pointerEvents: 'none'` keeps the parts from becoming the touch target: `locationX` is measured
 * from the target, and on the thumb it would start again at 0.
 */
const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: 'center' },
  parts: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  track: { height: 6, borderRadius: 3, backgroundColor: vars.$hairline_color },
  passed: { backgroundColor: vars.$G_color_mainColorLight },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 3,
    borderColor: vars.$G_color_mainColorLight,
    backgroundColor: vars.$G_color_white,
  },
});
