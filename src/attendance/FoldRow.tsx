/*
 * Draws a pressable row with a title, an optional subtitle and value, and an arrow that shows
 * whether a section is open. It keeps no state of its own: the parent passes `isOpen`, changes it
 * in `onPress` and renders the section's content itself.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';

interface Props {
  title: string;
  subtitle?: string;
  value?: string;
  /**
   * Sets both the arrow and `aria-expanded`, so sight and screen reader agree.
   */
  isOpen: boolean;
  onPress(): void;
}

/** The head of a section that opens and closes. */
export function FoldRow({ title, subtitle, value, isOpen, onPress }: Props) {
  // Absent parts drop out of the label: a title "Late" and a value "3" without a subtitle give
  // "Late, 3". `Boolean()` keeps an empty string from becoming a child of the view, where React
  // Native expects no bare text.
  return (
    <Touchable
      accessibilityLabel={[title, subtitle, value].filter(Boolean).join(', ')}
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        {Boolean(subtitle) && <AppText style={styles.subtitle}>{subtitle}</AppText>}
      </View>
      {Boolean(value) && <AppText style={styles.value}>{value}</AppText>}
      <Icon color={vars.$quiet_text_color} name={isOpen ? 'ic_arrow_up' : 'ic_arrow_down'} size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 12,
    gap: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: textSize.large, lineHeight: 22, fontWeight: 'bold', color: vars.$title_text_color },
  subtitle: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  value: { fontSize: textSize.body, color: vars.$title_text_color },
});
