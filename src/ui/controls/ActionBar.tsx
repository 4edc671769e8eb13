import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/ui/layout/insets';
import { vars } from '@/ui/theme';
import { ButtonLayout } from './Button';

interface Props {
  /** Buttons, which share the width; the main one last. */
  children: ReactNode;
  /** Above the buttons: a total, a hint, "select all". */
  above?: ReactNode;
}

/** The bar at the foot of a screen, clear of the home indicator. */
export function ActionBar({ children, above }: Props) {
  const { bottom } = useInsets();
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
      {above}
      <View style={styles.row}>
        <ButtonLayout value={styles.button}>{children}</ButtonLayout>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'stretch',
    gap: 8,
    paddingTop: 10,
    paddingHorizontal: vars.$page_horizontal_space,
    backgroundColor: vars.$G_color_white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: vars.$hairline_color,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  button: { flex: 1, paddingHorizontal: 10 },
});
