import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { hideMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';

/** Leads elsewhere from among the buttons of a form. */
export function TextLink({ title, onPress }: { title: string; onPress: () => void }) {
  const leave = () => {
    // What went wrong here is of no interest there.
    hideMessage();
    onPress();
  };
  return (
    <Touchable accessibilityLabel={title} onPress={leave} style={styles.link}>
      <AppText style={styles.title}>{title}</AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, flexShrink: 1, justifyContent: 'center' },
  title: { fontSize: textSize.body, lineHeight: 20, color: vars.$link_text_color },
});
