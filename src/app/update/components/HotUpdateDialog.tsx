/*
 * Shows how far the download of a script package has come, and offers a restart once it is
 * complete. The notice's payload brings the progress and the two actions. The dialog keeps no
 * state of its own, so the bar moves only when new props arrive. Below 1, `share` is drawn as a
 * bar with a percentage; from 1 on, the restart button takes their place. The button for later is
 * there in both phases.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { RoundSubmitButton } from '@/ui/buttons';
import { PromptBox } from '@/ui/PromptBox';
import { StackedProgressBarSlim } from '@/ui/progress';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import { withLoading } from '@/ui/waiting';
import type { OverlayProps } from '../../Overlays';
import '../texts';

/** Follows the download of a new script package. Nobody has to wait for it. */
export default function HotUpdateDialog({ notice: { payload }, close }: OverlayProps<'HOT_UPDATE'>) {
  // Without a payload there is nothing to draw, and the next line could not take it apart.
  if (!payload) return null;
  const { share, putOff, restart } = payload;
  // `share` is a fraction, and the percentage below is rounded down: 0.456 reads 45%, and 0.999
  // still reads 99%, so the display doesn't claim a finished download too early.
  const isReady = share >= 1;
  const title = t('mobile.module.hot.update.title');
  // Putting off also tells the sender of the notice through `putOff`. A restart that fails closes
  // the dialog without that call.
  const later = () => {
    putOff();
    close();
  };
  // Where the app can't start itself anew, the next start does the same.
  const now = () => withLoading(restart).catch(close);
  // The title serves twice, as the label of the box and as its visible heading. The polite live
  // region lets Android's screen reader announce the change from downloading to completed without
  // cutting off what it is saying.
  return (
    <PromptBox label={title}>
      <View style={styles.card}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <AppText accessibilityLiveRegion="polite" style={styles.text}>
          {t(`mobile.module.hot.update.${isReady ? 'completed' : 'download.msg'}`)}
        </AppText>
        {isReady ? (
          <RoundSubmitButton
            buttonStyle={styles.button}
            onPressBtn={now}
            title={t('mobile.module.hot.update.immediately')}
          />
        ) : (
          <View style={styles.progress}>
            <StackedProgressBarSlim spacing={0} widthSecond={share} />
            <AppText style={styles.share}>{Math.floor(share * 100)}%</AppText>
          </View>
        )}
        <Touchable
          accessibilityLabel={t('mobile.module.hot.update.next')}
          onPress={later}
          style={styles.later}
        >
          <AppText style={styles.laterText}>{t('mobile.module.hot.update.next')}</AppText>
        </Touchable>
      </View>
    </PromptBox>
  );
}

/**
 * The card is 310 wide but never more than 90% of its parent: within 320 it shrinks to 288.
 */
const styles = StyleSheet.create({
  card: {
    width: 310,
    maxWidth: '90%',
    paddingTop: 24,
    paddingBottom: 10,
    borderRadius: 16,
    backgroundColor: vars.$G_color_white,
  },
  title: { marginHorizontal: 22, fontSize: 18, lineHeight: 25, fontWeight: 'bold', textAlign: 'center' },
  text: { marginHorizontal: 22, marginTop: 10, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  progress: { marginHorizontal: 30, marginTop: 20, marginBottom: 4 },
  share: { marginTop: 8, fontSize: 13, lineHeight: 18, color: '#707682', textAlign: 'center' },
  button: { marginTop: 20, backgroundColor: vars.$G_button_background_normal },
  later: { minHeight: 44, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  laterText: { fontSize: 16, color: '#707682' },
});
