import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Star } from './required';
import { rowStyles } from './rowStyles';
import { useSkin } from './skin';

export interface RowProps {
  title?: string;
  isRequired?: boolean;
  /** An explanation under the row. */
  note?: string;
  /** A `FormSection` hides the line of its first row. */
  topLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The line above a row and the note below it. */
export function RowFrame({ topLine = true, note, style, children }: RowProps & { children: ReactNode }) {
  const styles = rowStyles[useSkin()];
  return (
    <View style={style}>
      {topLine && <View style={styles.line} />}
      {children}
      {note ? <AppText style={styles.note}>{note}</AppText> : null}
    </View>
  );
}

export function RowTitle({ title, isRequired, onPress }: RowProps & { onPress?: () => void }) {
  const styles = rowStyles[useSkin()];
  if (!title) return null;
  return (
    <AppText accessibilityRole="none" onPress={onPress} style={styles.title}>
      {title}
      {isRequired && <Star />}
    </AppText>
  );
}
