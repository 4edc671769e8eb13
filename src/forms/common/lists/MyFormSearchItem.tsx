/*
 * Draws a button in the shape of a search field, which takes no input itself and leaves it to the
 * caller's onPress to open the real search. The same text is shown and read out by screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';

/** Looks like a search field, and leads to one. */
export function MyFormSearchItem({ text, onPress }: { text: string; onPress(): void }) {
  // The text is held to one line, and the inner arrow function keeps the press event from reaching
  // onPress, which takes no arguments.
  return (
    <View style={styles.bar}>
      <Touchable accessibilityLabel={text} onPress={useSinglePress(() => onPress())} style={styles.field}>
        <Icon color={vars.$quiet_text_color} name="search" size={18} />
        <AppText numberOfLines={1} style={styles.text}>
          {text}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 4,
    paddingHorizontal: vars.$page_horizontal_space,
    backgroundColor: vars.$G_color_white,
  },
  field: {
    minHeight: 40,
    paddingHorizontal: 12,
    gap: 8,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$quiet_color,
  },
  text: { flex: 1, fontSize: textSize.body, color: vars.$quiet_text_color },
});
