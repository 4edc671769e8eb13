/*
 * Lays out one agreement over the full page: its text as a web page, the two answers below. It
 * decides nothing itself; the owner handles the presses and shows the next agreement by passing
 * another `text`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useInsets } from '@/ui/layout/insets';
import { DialogActions } from '@/ui/overlays/DialogActions';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import { agreementPage } from '../services/page';
import '../texts';
import '../../texts';

interface Props {
  text: string;
  onRefuse: () => void;
  /**
   * The modal's `agree` turns a failed recording into a message, so that its promise doesn't
   * reject for it.
   */
  onAgree: () => Promise<void>;
}

/** An agreement to be answered. */
export function AgreementPanel({ text, onRefuse, onAgree }: Props) {
  // The panel reaches the edges of the screen: with a `top` of 44 the text starts 54 below the
  // edge.
  const { top, bottom } = useInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 10, paddingBottom: bottom }]}>
      <WebPage
        source={agreementPage(text)}
        style={styles.text}
        title={t('mobile.module.mine.aboutus.privacy')}
      />
      <View style={styles.answers}>
        <DialogActions
          cancel={{ title: t('mobile.module.common.refuse'), onPress: onRefuse }}
          confirm={{ title: t('mobile.module.login.consent.agree'), onPress: onAgree }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: vars.$G_color_white },
  text: { marginHorizontal: 10, marginBottom: 10 },
  answers: {
    padding: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: vars.$hairline_color,
  },
});
