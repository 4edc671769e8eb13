import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Section } from '@/ui/layout/Section';

/** A card of form rows. Each row draws the line above it, so rows may be wrapped, and may come and go. */
export function FormSection({ children, ...props }: ComponentProps<typeof Section>) {
  return (
    <Section {...props}>
      <View style={styles.rows}>{children}</View>
    </Section>
  );
}

const styles = StyleSheet.create({
  // Clips the line above whichever row comes first.
  rows: { marginTop: -1 },
});
