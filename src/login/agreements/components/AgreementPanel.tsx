import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets } from '@/ui/insets';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable, useSinglePress } from '@/ui/touchable';
import { WebPage } from '@/web/WebPage';
import { agreementPage } from '../services/page';
import '../texts';

interface Props {
  text: string;
  onRefuse: () => void;
  onAgree: () => Promise<void>;
}

/** An agreement to be answered. */
export function AgreementPanel({ text, onRefuse, onAgree }: Props) {
  const { top, bottom } = useInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 10, paddingBottom: bottom }]}>
      <WebPage
        source={{ html: agreementPage(text) }}
        style={styles.text}
        title={t('mobile.module.mine.aboutus.privacy')}
      />
      <View style={styles.answers}>
        <Answer onPress={onRefuse} title={t('mobile.module.common.refuse')} />
        <Answer main onPress={onAgree} title={t('mobile.module.common.agree')} />
      </View>
    </View>
  );
}

function Answer({ title, onPress, main }: { title: string; onPress: () => unknown; main?: boolean }) {
  const press = useSinglePress(() => onPress());
  return (
    <Touchable accessibilityLabel={title} onPress={press} style={[styles.answer, main && styles.main]}>
      <AppText style={[styles.answerText, main && styles.mainText]}>{title}</AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: vars.$G_color_white },
  text: { marginHorizontal: 10, marginBottom: 10 },
  answers: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: vars.$G_color_line,
  },
  answer: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
  main: { backgroundColor: vars.$G_button_background_normal },
  answerText: { fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  mainText: { color: vars.$G_color_white },
});
