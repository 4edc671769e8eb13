/*
 * Draws a quiet full ring, a coloured arc over it for the share that is left, and the figure with
 * its caption in the middle. `gaugeOf` supplies the arc's percentage and colour; the other
 * measures follow from `size`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Circle, Svg } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import { gaugeOf, LeaveLimitNumberFormate } from '../services/leaveBalances';

interface Props {
  /** The figure, and the total that it is measured against. */
  title?: number | '';
  num?: number | '';
  titleName?: string;
  size?: number;
}

/** A ring that shows how much of a balance is left. */
export function LeaveGauge({ title = '', num = '', titleName = '', size = 80 }: Props) {
  // Its length also sets the font size: up to five characters take 0.22 of `size`, ten take 0.11,
  // so a long figure still fits inside the ring.
  const figure = LeaveLimitNumberFormate(title);
  // A blank title or total counts as 0 here.
  const { fill, color } = gaugeOf(Number(title), Number(num));
  const line = size / 10;
  // A stroke lies half on either side of its radius. At size 80 the line is 8 and the radius 36,
  // so the outer edge reaches 40 and isn't cut off.
  const radius = (size - line) / 2;
  // The way around the ring, about 226 at size 80. A fill of 25 draws a dash of about 57, and the
  // gap of a whole round keeps a second dash from showing.
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: line };
  return (
    <View style={{ width: size, height: size }}>
      <View aria-hidden style={styles.fromTop}>
        <Svg fill="none" height={size} width={size}>
          <Circle {...ring} stroke={vars.$quiet_color} />
          {fill > 0 && (
            <Circle
              {...ring}
              stroke={color}
              strokeDasharray={`${(fill / 100) * length} ${length}`}
              strokeLinecap={fill < 100 ? 'round' : 'butt'}
            />
          )}
        </Svg>
      </View>
      <View style={[StyleSheet.absoluteFill, styles.center]}>
        <AppText
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.figure, { fontSize: size * Math.min(0.22, 1.1 / figure.length) }]}
        >
          {figure}
        </AppText>
        <AppText allowFontScaling={false} numberOfLines={1} style={styles.caption}>
          {titleName}
        </AppText>
      </View>
    </View>
  );
}

/**
 * A circle's stroke begins at three o'clock; the quarter turn back makes the arc start at the top.
 */
const styles = StyleSheet.create({
  fromTop: { transform: [{ rotate: '-90deg' }] },
  center: { alignItems: 'center', justifyContent: 'center' },
  figure: { fontWeight: 'bold', color: vars.$title_text_color },
  caption: { fontSize: textSize.caption, color: vars.$quiet_text_color },
});
