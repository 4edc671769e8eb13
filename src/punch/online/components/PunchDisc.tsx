/*
 * Paints the round picture behind the punch button's words. The layers depend on their order:
 * spreading rings at the back, then the grounds of all three tones, then a running arc, and the
 * words on top. `tone` only decides which ground fades in, and `motion` which moving parts exist
 * at all, so the two can change independently.
 */
import { type ReactNode, useId } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { ButtonFace, Tone } from '@/punch/online/services/faces';
import { Circle, Defs, LinearGradient, Stop, Svg } from '@/ui/media/svg';
import { vars } from '@/ui/theme';
import { Endless } from './Endless';
import { useFade } from './useFade';

/** Light from above. */
const colors: Record<Tone, [top: string, bottom: string]> = {
  rest: ['#F0F2F5', '#E1E5EA'],
  normal: ['#1CC457', '#0B9C3A'],
  field: ['#F98F32', '#E26C0C'],
};

/** A part of a ring that runs round the disc. */
function Runner({ size, width, color, ms }: { size: number; width: number; color: string; ms: number }) {
  // A stroke lies half on each side of its circle. With size 232 and width 4 the radius is 114, so
  // the outer edge ends at 116, just inside the drawing.
  const radius = (size - width) / 2;
  // The gap is as long as the whole circle, so one dash of 28% is drawn and no second one can
  // follow it.
  const length = 2 * Math.PI * radius;
  return (
    <Endless movement="turn" ms={ms} style={[styles.centred, { width: size, height: size }]}>
      <Svg fill="none" height={size} viewBox={`0 0 ${size} ${size}`} width={size}>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          stroke={color}
          strokeDasharray={`${length * 0.28} ${length}`}
          strokeLinecap="round"
          strokeWidth={width}
        />
      </Svg>
    </Endless>
  );
}

/** The colour of one tone, coming and going. */
function Ground({ tone, size, isOn }: { tone: Tone; size: number; isOn: boolean }) {
  // Three grounds are mounted together, each with its own gradient; a shared id could make one
  // take another's colours.
  const id = useId();
  // The grounds stay mounted, so the old colour can fade out while the new one fades in.
  const opacity = useFade(isOn);
  const [top, bottom] = colors[tone];
  return (
    <Animated.View style={[styles.centred, { opacity }]}>
      <Svg height={size} viewBox="0 0 100 100" width={size}>
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            <Stop offset="0" stopColor={top} />
            <Stop offset="1" stopColor={bottom} />
          </LinearGradient>
        </Defs>
        <Circle cx="50" cy="50" fill={`url(#${id})`} r="50" />
      </Svg>
    </Animated.View>
  );
}

interface Props extends Pick<ButtonFace, 'tone' | 'motion'> {
  size: number;
  children: ReactNode;
}

/** The punch button's picture: its colour says what can be punched, its movement what goes on. */
export function PunchDisc({ tone, motion, size, children }: Props) {
  // The spreading rings start a little smaller than the disc, at 0.94, and so come out from behind
  // it in its lower colour.
  const round = { width: size, height: size, borderRadius: size / 2, backgroundColor: colors[tone][1] };
  return (
    <View style={[styles.disc, { width: size, height: size }]}>
      {motion === 'ready' && (
        <>
          <Endless movement="spread" ms={2600} style={[styles.centred, round]} />
          <Endless late movement="spread" ms={2600} style={[styles.centred, round]} />
        </>
      )}
      {(['rest', 'normal', 'field'] as const).map((one) => (
        <Ground isOn={one === tone} key={one} size={size} tone={one} />
      ))}
      {motion === 'searching' && (
        <Runner color={vars.$G_color_mainColorLight} ms={1300} size={size + 20} width={4} />
      )}
      {motion === 'sending' && <Runner color={vars.$G_color_white} ms={800} size={size - 18} width={5} />}
      {children}
    </View>
  );
}

/**
 * `centred` sets no offsets, so the alignment of `disc` centres each layer, even the searching
 * arc, which is 20 wider than the disc.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center' },
  // Rings reach beyond the disc, over what can be pressed beside it.
  centred: { position: 'absolute', pointerEvents: 'none' },
});
