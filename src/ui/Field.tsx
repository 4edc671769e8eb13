/*
 * Draws the frame round an input and changes its colours while something inside has the focus.
 * Focus and blur events rise from the children to this view, so the input itself needs no handlers
 * for it.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { vars } from './theme';

/** The box round an input and the buttons beside it. Whoever types sees where. */
export function Field({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const [isFocused, setFocused] = useState(false);
  // `style` comes last: a border or background colour given there also replaces the focused look.
  return (
    <View
      onBlur={() => setFocused(false)}
      onFocus={() => setFocused(true)}
      style={[styles.field, isFocused && styles.focused, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 52,
    marginBottom: 12,
    paddingStart: 12,
    paddingEnd: 4,
    borderWidth: 1.5,
    borderColor: vars.$quiet_color,
    borderRadius: 14,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$quiet_color,
  },
  focused: { borderColor: vars.$G_color_mainColorLight, backgroundColor: vars.$G_color_white },
});
