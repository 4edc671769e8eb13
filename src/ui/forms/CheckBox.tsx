/*
 * Shows a tick box and its label as one pressable row. It keeps no state: a press hands the
 * opposite of `isChecked` to `onChange`, and the tick changes once the owner passes the new value
 * back.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';

interface CheckBoxProps {
  label: string;
  /** Where the label alone doesn't say what is ticked. */
  accessibilityLabel?: string;
  isChecked: boolean;
  numberOfLines?: number;
  onChange(isChecked: boolean): void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The role `checkbox` also makes `Touchable` answer the space bar.
 */
export function CheckBox({ label, isChecked, onChange, ...props }: CheckBoxProps) {
  return (
    <Touchable
      accessibilityLabel={props.accessibilityLabel ?? label}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      onPress={() => onChange(!isChecked)}
      style={[styles.row, props.style]}
    >
      <Icon name={isChecked ? 'checkbox_selected' : 'checkbox_common'} size={22} />
      <AppText numberOfLines={props.numberOfLines} style={styles.label}>
        {label}
      </AppText>
    </Touchable>
  );
}

/**
 * `flexShrink` lets a long label wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: vars.$title_text_color },
});
