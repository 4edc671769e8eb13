import { type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { Path, Svg, SvgText } from '@/ui/media/svg';
import '../texts';

/** A whole number from `from` up to, but not including, `to`. */
const randomNum = (from: number, to: number) => from + Math.floor(Math.random() * (to - from));

const classes = ['ABCDEFGHIJKLMNOPQRSTUVWXYZ', 'abcdefghijklmnopqrstuvwxyz', '0123456789'];

export function randomCode(length = 4): string {
  return Array.from({ length }, () => {
    const from = classes[randomNum(0, 3)]!;
    return from[randomNum(0, from.length)];
  }).join('');
}

const randomColor = (from: number, to: number) =>
  `rgb(${randomNum(from, to)},${randomNum(from, to)},${randomNum(from, to)})`;

const fonts = ['PingFang SC', 'Heiti SC', 'Arial', 'Arial Rounded MT Bold'];

function drawCode(code: string): ReactNode[] {
  const letters = [...code].map((letter, i) => {
    const size = randomNum(20, 25);
    // Text stands on its point, so the point lies one letter lower.
    const place = `translate(${i === 0 ? 10 : 25 * i} ${randomNum(-5, 10) + size}) rotate(${randomNum(-10, 20)})`;
    return (
      <SvgText
        fill="none"
        fontFamily={fonts[randomNum(0, fonts.length)]}
        fontSize={size}
        // biome-ignore lint/suspicious/noArrayIndexKey: letters may repeat, their places don't change
        key={i}
        stroke={randomColor(0, 256)}
        strokeWidth={randomNum(1, 3)}
        transform={place}
      >
        {letter}
      </SvgText>
    );
  });
  const noise = Array.from({ length: 50 }, (_, i) => {
    const [x, y] = [randomNum(1, 130), randomNum(1, 50)];
    const line = `M${x} ${y}L${randomNum(x - 5, x + 5)} ${randomNum(y - 5, y + 5)}`;
    // biome-ignore lint/suspicious/noArrayIndexKey: drawn once
    return <Path d={line} key={`noise${i}`} stroke={randomColor(0, 255)} strokeWidth={1} />;
  });
  return [...letters, ...noise];
}

/** The code, drawn so that a person can read it; drawn anew only when it changes. */
export function GraphicCodePicture({ code, onPress }: { code: string; onPress: () => void }) {
  const drawing = useMemo(() => drawCode(code), [code]);
  return (
    <Touchable
      accessibilityLabel={t('mobile.module.verify.picture.renew')}
      onPress={onPress}
      style={styles.picture}
    >
      <Svg height={40} viewBox="0 0 100 40" width={100}>
        {drawing}
      </Svg>
    </Touchable>
  );
}

const styles = StyleSheet.create({ picture: { width: 100, height: 40, overflow: 'hidden' } });
