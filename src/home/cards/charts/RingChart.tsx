/*
 * Draws a ring of slices with a total in the middle and a pressable label for each slice at the
 * sides. The sizes follow from the width; slicesOf turns them and the values into arcs, leader
 * lines and label heights, matched to the slices by index. Svg draws the shapes, while the labels
 * are ordinary views laid over it, so both must use the same measures. The whole chart fades and
 * scales in once when it mounts.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Path, Svg } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { textEnd } from '@/ui/theme/platform';
import { slicesOf } from './ring';

/**
 * The name is used as a key, so no two slices of a chart may share one.
 */
export interface Slice {
  /**
   * Only its share of the sum matters, and a very small share is drawn larger than it is.
   */
  value: number;
  name: string;
  /** The value as people read it. */
  amount: string;
  color: string;
  /**
   * Without it the label is disabled and announced as text, not as a button.
   */
  onPress?: () => void;
}

interface Props {
  width: number;
  slices: Slice[];
  /** What stands in the middle. */
  total: string;
  caption: string;
}

/**
 * Used for the layout and for the style alike; if the two differed, labels could overlap or miss
 * their leader lines.
 */
const LABEL = 50;

/** Shares of a total. A slice and its label lead to the same place. */
export function RingChart({ width, slices, total, caption }: Props) {
  const [grown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growth = glide(grown, 1, 350, false, Easing.out(Easing.cubic));
    growth.start();
    return () => growth.stop();
  }, [grown]);

  // A width of 358 gives an outer radius of about 64 and an inner one of 43, and leaves about 91
  // for the labels at each side.
  const outer = width * 0.18;
  const ring = {
    width,
    height: outer * 2 + 48,
    inner: outer * 0.67,
    outer,
    side: width / 2 - outer - 24,
    label: LABEL,
  };
  // The height may exceed the one asked for: four labels on one side need 200. The view and the
  // drawing must take this result, or the lowest labels would fall outside.
  const { height, slices: places } = slicesOf(
    ring,
    slices.map(({ value }) => value),
  );
  const scale = grown.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });

  return (
    <Animated.View style={{ width, height, opacity: grown, transform: [{ scale }] }}>
      <View aria-hidden style={session.isRTL && styles.mirrored}>
        <Svg fill="none" height={height} width={width}>
          {slices.map(({ name, color, onPress }, i) => (
            <Path
              d={places[i]!.arc}
              key={name}
              {...({ onPress } as object)}
              stroke={color}
              strokeWidth={ring.outer - ring.inner}
            />
          ))}
          {slices.map(({ name }, i) => (
            <Path d={places[i]!.leader} key={name} stroke="#C0C0C0" />
          ))}
        </Svg>
      </View>
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.center]}>
        <AppText allowFontScaling={false} style={styles.total}>
          {total}
        </AppText>
        <AppText allowFontScaling={false} style={styles.caption}>
          {caption}
        </AppText>
      </View>
      {slices.map(({ name, amount, onPress }, i) => {
        // The y is the middle of the label, hence the half height taken off below.
        const { isAtEnd, y } = places[i]!;
        const side = !isAtEnd && styles.towardsRing;
        return (
          <Touchable
            accessibilityLabel={`${name}, ${amount}`}
            accessibilityRole={onPress ? 'button' : 'text'}
            disabled={!onPress}
            key={name}
            onPress={onPress}
            style={[
              styles.label,
              isAtEnd ? styles.end : styles.start,
              { top: y - LABEL / 2, width: ring.side },
            ]}
          >
            <AppText allowFontScaling={false} numberOfLines={1} style={[styles.amount, side]}>
              {amount}
            </AppText>
            <AppText allowFontScaling={false} numberOfLines={2} style={[styles.name, side]}>
              {name}
            </AppText>
          </Touchable>
        );
      })}
    </Animated.View>
  );
}

/**
 * Start and end follow the direction of the text by themselves, but the drawing does not, so it is
 * mirrored to keep slices on the side of their labels.
 */
const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  center: { alignItems: 'center', justifyContent: 'center' },
  total: { fontSize: 22, lineHeight: 27, fontWeight: 'bold', color: vars.$title_text_color },
  caption: { fontSize: textSize.caption, color: vars.$quiet_text_color },
  label: { position: 'absolute', height: LABEL, justifyContent: 'center' },
  start: { start: 0 },
  end: { end: 0 },
  towardsRing: { textAlign: textEnd },
  amount: { fontSize: textSize.body, lineHeight: 19, fontWeight: 'bold', color: vars.$title_text_color },
  name: { fontSize: textSize.caption, lineHeight: 15, color: vars.$quiet_text_color },
});
