/*
 * Stacks a picture, a heading and a button in one centred column, with room for a detail and the
 * page's own content between heading and button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import '@/ui/media/pictures';

interface Props {
  text: string;
  detail?: string;
  button: string;
  /**
   * Called without arguments, so a handler with optional parameters doesn't get the press event;
   * what it returns goes on to `Button`.
   */
  onPress: () => unknown;
  /** Between the text and its detail. */
  children?: ReactNode;
}

/** The body of the last page of something that has worked, for a `Screen` on white ground. */
export function Success({ text, detail, button, onPress, children }: Props) {
  return (
    <View style={styles.page}>
      <Picture name="success" size={160} />
      <AppText accessibilityRole="header" style={styles.text}>
        {text}
      </AppText>
      {children}
      {detail && <AppText style={styles.detail}>{detail}</AppText>}
      <Button onPress={() => onPress()} style={styles.button} title={button} />
    </View>
  );
}

/**
 * The gap adds to the margin: the button stands 10 + 28 = 38 below what precedes it.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingTop: 56 },
  text: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$title_text_color,
  },
  detail: { fontSize: textSize.body, lineHeight: 22, textAlign: 'center', color: vars.$quiet_text_color },
  button: { alignSelf: 'stretch', marginTop: 28 },
});
