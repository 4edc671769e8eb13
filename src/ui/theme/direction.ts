import { Platform, type StyleProp, type ViewStyle } from 'react-native';

/** For a view that runs from left to right in every language, such as digits or pages to be swiped. */
export function leftToRight(style?: StyleProp<ViewStyle>): object {
  return Platform.OS === 'web' ? { dir: 'ltr', style } : { style: [style, { direction: 'ltr' }] };
}
