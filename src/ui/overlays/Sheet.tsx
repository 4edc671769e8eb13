/*
 * Puts its children in a white panel at the lower edge of a ModalBox, whose other props,
 * `position` included, the caller can still set.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useInsets } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { ModalBox, type ModalBoxProps } from './ModalBox';

/** A dialog that comes up from below, as wide as the screen. */
export function Sheet({
  children,
  panelStyle,
  ...box
}: ModalBoxProps & { panelStyle?: StyleProp<ViewStyle> }) {
  const { bottom } = useInsets();
  // The inset is padding inside the panel, so the background reaches down behind it: an inset of
  // 34 gives 12 + 34 = 46.
  return (
    <ModalBox position="bottom" {...box}>
      <View style={[styles.panel, { paddingBottom: 12 + bottom }, panelStyle]}>{children}</View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    flexShrink: 1,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: vars.$G_color_white,
  },
});
