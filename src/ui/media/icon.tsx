import { type StyleProp, View, type ViewStyle } from 'react-native';
import { session } from '@/core/session';
import { vars } from '@/ui/theme';
import { type IconShape, shapes } from './iconShapes';
import { Path, Svg } from './svg';

/** Features bring the icons that only they use, when they are first opened. */
export function addIcons(more: Record<string, IconShape>): void {
  Object.assign(shapes, more);
}

interface IconProps {
  name: string;
  size?: number;
  color?: string;
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/** Decoration only: what it means belongs into the label of its button. Arrows turn round in right-to-left layout. */
export function Icon({ name, size = 24, color, strokeWidth = 2, style }: IconProps) {
  const shape = shapes[name];
  const stroke = color ?? shape?.color ?? vars.$main_text_color;
  const turned = shape?.turns && session.isRTL;
  return (
    <View
      aria-hidden
      style={[{ width: size, height: size }, turned && { transform: [{ scaleX: -1 }] }, style]}
    >
      {shape && (
        <Svg fill="none" height={size} viewBox="0 0 24 24" width={size}>
          <Path
            d={shape.d}
            fill={shape.solid ? stroke : 'none'}
            stroke={stroke}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={strokeWidth}
          />
          {shape.over && (
            <Path
              d={shape.over}
              fill="none"
              stroke="#fff"
              strokeLinecap="round"
              strokeLinejoin="round"
              strokeWidth={2}
            />
          )}
        </Svg>
      )}
    </View>
  );
}
