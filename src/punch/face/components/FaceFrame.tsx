import { StyleSheet, View } from 'react-native';
import { useScreenSize } from '@/ui/layout/insets';
import { Path, Svg } from '@/ui/media/svg';
import { vars } from '@/ui/theme';

/** As large as a face should be, a little above the middle: below it lies the bar. */
function ovalIn(width: number, height: number): string {
  const ry = Math.min(height * 0.24, width * 0.55);
  const rx = ry * 0.76;
  const [x, y] = [width / 2, height * 0.46];
  return `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
}

/** Shows where the face belongs; green while it does what it should. */
export function FaceFrame({ isGood }: { isGood?: boolean }) {
  const { width, height } = useScreenSize();
  const oval = ovalIn(width, height);
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg height={height} width={width}>
        <Path d={`M0 0H${width}V${height}H0z${oval}`} fill="#000" fillOpacity={0.5} fillRule="evenodd" />
        <Path
          d={oval}
          fill="none"
          stroke={isGood ? vars.$G_color_mainColorLight : '#fff'}
          strokeWidth={isGood ? 5 : 3}
        />
      </Svg>
    </View>
  );
}
