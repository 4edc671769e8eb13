import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { cardStyle, vars } from '@/ui/theme';
import { ROW_INSET } from './rowStyles';

interface FormSectionProps {
  title?: string;
  /** Stands at the end of the title's line. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card of rows that belong together. */
export function FormSection({ title, action, style, children }: FormSectionProps) {
  return (
    <View style={[styles.section, style]}>
      {title ? (
        <View style={styles.head}>
          <AppText accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
          {action}
        </View>
      ) : null}
      <View style={styles.card}>
        <View style={styles.rows}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 12 },
  head: {
    minHeight: 36,
    paddingHorizontal: vars.$page_horizontal_space + ROW_INSET,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1, fontSize: 14, fontWeight: '600', color: vars.$quiet_text_color },
  card: { ...cardStyle, overflow: 'hidden' },
  // Clips the line above whichever row comes first; rows come and go.
  rows: { marginTop: -1 },
});
