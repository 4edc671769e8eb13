import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { logo, newYearLogo } from './pictures/logo';
import { Svg } from './svg';

/** Shapes of `@/ui/svg` on a 120 x 120 grid. */
type Drawing = ReactNode;

export const drawings: Record<string, Drawing> = {
  icon_logo: logo,
  icon_launcher: logo,
  AppIcon: logo,
  'default1024×1024': logo,
  china_new_year2019: newYearLogo,
  'chinaNewYear20191024×1024': newYearLogo,
};

/** Whoever shows a picture brings it, so that no screen loads another's. */
export function addPictures(more: Record<string, Drawing>): void {
  Object.assign(drawings, more);
}

interface PictureProps {
  name: string;
  size?: number;
  /** Only for a picture that says something the texts beside it don't. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

export function Picture({ name, size = 120, label, style }: PictureProps) {
  return (
    <View
      accessibilityLabel={label}
      accessibilityRole={label ? 'image' : undefined}
      aria-hidden={!label}
      style={[{ width: size, height: size }, style]}
    >
      <Svg fill="none" height={size} viewBox="0 0 120 120" width={size}>
        {drawings[name]}
      </Svg>
    </View>
  );
}
