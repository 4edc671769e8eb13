import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { cardStyle, textSize, vars } from '@/ui/theme';

interface Props {
  title?: string;
  /** At the end of the title's line: a tag, an amount. */
  end?: ReactNode;
  onPress?: () => unknown;
  /** What screen readers call a pressable card; by default they read its texts. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white, padded card with its margins on the page. */
export function Card({ title, end, onPress, label, style, children }: Props) {
  const press = useSinglePress(() => onPress?.());
  const content = (
    <>
      {Boolean(title || end) && (
        <View style={[styles.head, Boolean(children) && styles.above]}>
          <AppText accessibilityRole={onPress ? undefined : 'header'} style={styles.title}>
            {title}
          </AppText>
          {end}
        </View>
      )}
      {children}
    </>
  );
  return onPress ? (
    <Touchable accessibilityLabel={label} activeOpacity={0.7} onPress={press} style={[styles.card, style]}>
      {content}
    </Touchable>
  ) : (
    <View style={[styles.card, style]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, marginTop: 12, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  above: { marginBottom: 8 },
  title: {
    flex: 1,
    fontSize: textSize.title,
    lineHeight: 23,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
});
