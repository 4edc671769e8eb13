import { StyleSheet } from 'react-native';
import { textSize, vars } from '@/ui/theme';

/** What the cards of all message lists share. */
export const textStyles = StyleSheet.create({
  list: { paddingBottom: 32 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: {
    flex: 1,
    fontSize: textSize.large,
    lineHeight: 22,
    fontWeight: '600',
    color: vars.$title_text_color,
  },
  body: { fontSize: textSize.body, lineHeight: 21, color: vars.$main_text_color },
  quiet: { fontSize: textSize.caption, lineHeight: 17, color: vars.$quiet_text_color },
});
