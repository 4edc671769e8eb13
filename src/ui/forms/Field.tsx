/*
 * Draws a rounded box that lights up while something inside it has the focus, and a ready-made
 * text line for it.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { textSize, vars } from '@/ui/theme';
import { AppTextInput, type AppTextInputProps, OnField } from './inputs';

/** The box round an input and the buttons beside it. Whoever types sees where. */
export function Field({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  // In a browser, moving from the input to a button in the same box sends blur first and then
  // focus, so the box ends up lit.
  const [isFocused, setFocused] = useState(false);
  return (
    <View
      onBlur={() => setFocused(false)}
      onFocus={() => setFocused(true)}
      style={[styles.field, isFocused && styles.focused, style]}
    >
      <OnField value={true}>{children}</OnField>
    </View>
  );
}

/** The usual content of one: a line of text, and buttons after it. */
export function TextField({ children, style, ...input }: AppTextInputProps) {
  return (
    <Field>
      <AppTextInput {...input} style={[styles.input, !children && styles.alone, style]} />
      {children}
    </Field>
  );
}

/**
 * The border is there at rest too, in the background's colour, so focus changes colours but moves
 * nothing. Without buttons, `alone` adds 8 to the padding of 4, which matches the 12 at the start.
 */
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
  input: { flex: 1, minWidth: 0, marginEnd: 0, fontSize: textSize.title },
  alone: { marginEnd: 8 },
  focused: { borderColor: vars.$G_color_mainColorLight, backgroundColor: vars.$G_color_white },
});
