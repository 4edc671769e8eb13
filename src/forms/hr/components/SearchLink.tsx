/*
 * Draws a rounded field with a search icon and a text, all of it one touchable. It holds no input:
 * a press goes through `useSinglePress` to the caller's `onPress`. The text is also the
 * accessibility label.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Field } from '@/ui/forms/Field';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';

/** Looks like a search box, and opens the page that has one. */
export function SearchLink({ text, onPress }: { text: string; onPress(): void }) {
  return (
    <Touchable accessibilityLabel={text} onPress={useSinglePress(onPress)} style={styles.bar}>
      <Field style={styles.field}>
        <Icon color={vars.$quiet_text_color} name="search" size={18} />
        <AppText style={styles.text}>{text}</AppText>
      </Field>
    </Touchable>
  );
}

/**
 * The radius is half the minimum height of 40, which makes the ends round.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: 8, paddingHorizontal: vars.$page_horizontal_space },
  field: { minHeight: 40, marginBottom: 0, borderRadius: 20 },
  text: { marginStart: 8, fontSize: textSize.body, color: vars.$quiet_text_color },
});
