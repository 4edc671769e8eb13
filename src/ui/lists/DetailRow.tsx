import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { type Tone, textSize, tones, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';

interface Props {
  label: string;
  value?: string | number | null;
  /** In place of the value: a tag, a link, pictures. */
  children?: ReactNode;
  /** Puts the value below the label, for long texts. */
  stacked?: boolean;
  /** Leaves the row out when it has no value, where it would show a dash. */
  optional?: boolean;
  tone?: Tone;
}

/** A label and its value, inside a `Card`. */
export function DetailRow({ label, value, children, stacked, optional, tone }: Props) {
  const text = String(value ?? '');
  if (optional && !text && !children) return null;
  return (
    <View style={[styles.row, !stacked && styles.inLine]}>
      <AppText style={[styles.label, !stacked && styles.labelInLine]}>{label}</AppText>
      {children ?? (
        <AppText style={[styles.value, !stacked && styles.valueInLine, tone && { color: tones[tone].color }]}>
          {text || '–'}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 5, gap: 4 },
  inLine: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 16 },
  label: { fontSize: textSize.small, lineHeight: 21, color: vars.$quiet_text_color },
  labelInLine: { maxWidth: '50%' },
  value: { fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
  valueInLine: { flex: 1, textAlign: textEnd },
});
