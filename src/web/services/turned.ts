import type { LayoutRectangle, ViewStyle } from 'react-native';

/** Turned by a quarter, it still fills its place. */
export const turned = ({ width, height }: LayoutRectangle): ViewStyle => ({
  position: 'absolute',
  width: height,
  height: width,
  left: (width - height) / 2,
  top: (height - width) / 2,
  transform: [{ rotate: '90deg' }],
});
