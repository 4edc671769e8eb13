/*
 * Shows a scrolling notice with a heading, two paragraphs and one button. It keeps no state and
 * doesn't navigate: a press goes straight to `onConfirm`, so the caller decides where it leads.
 * `../texts` is imported without a name, just for what loading it does.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useInsets } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import '../texts';

/** What refusing an agreement means, and the way back to it. */
export function RefusalNotice({ onConfirm }: { onConfirm: () => void }) {
  // The insets go into the content's padding, so the white page still fills the area behind them:
  // a top inset of 47 gives 97, a bottom one of 34 gives 58.
  const { top, bottom } = useInsets();
  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingTop: top + 50, paddingBottom: bottom + 24 }]}
      style={styles.page}
    >
      <AppText accessibilityRole="header" style={styles.title}>
        {t('mobile.module.new.privacy.rejected.title.one')}
      </AppText>
      <AppText style={styles.text}>{t('mobile.module.new.privacy.rejected.title.two')}</AppText>
      <AppText style={styles.text}>{t('mobile.module.new.privacy.rejected.title.three')}</AppText>
      <Button onPress={onConfirm} style={styles.button} title={t('mobile.module.common.confirm')} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: vars.$G_color_white },
  content: { paddingHorizontal: 20 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: 'bold' },
  text: { marginTop: 12, fontSize: textSize.large, lineHeight: 24 },
  button: { marginTop: 24, alignSelf: 'stretch' },
});
