/*
 * Joins the mark and its label into one pressable row, so a tap on either counts. The state
 * belongs to the parent: `onChange` asks for a value, and the mark changes when `checked` does.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { textSize } from '@/ui/theme';
import { CheckMark } from './CheckMark';
import { AppText } from './text';
import { Touchable } from './touchable';

interface Props {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  variant?: 'checkbox' | 'radio';
  /** Only screen readers get the label. */
  hideLabel?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Checkbox({
  label,
  checked,
  onChange,
  variant = 'checkbox',
  hideLabel,
  disabled,
  style,
}: Props) {
  // A checkbox asks for the opposite of `checked`, a radio for true in either state, so pressing a
  // chosen radio can't clear it. Clearing the others of a group is up to the parent.
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole={variant}
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onChange(variant === 'radio' || !checked)}
      style={[styles.row, hideLabel && styles.alone, disabled && styles.off, style]}
    >
      <CheckMark checked={checked} variant={variant} />
      {!hideLabel && <AppText style={styles.label}>{label}</AppText>}
    </Touchable>
  );
}

/**
 * Without its label the row still keeps a width of 44 points, as the mark alone is 22.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, gap: 10, flexDirection: 'row', alignItems: 'center' },
  alone: { minWidth: 44, justifyContent: 'center' },
  off: { opacity: 0.45 },
  label: { flexShrink: 1, fontSize: textSize.body, lineHeight: 21 },
});
