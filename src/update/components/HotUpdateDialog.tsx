/*
 * Shows how far a script package has come and, once it's there, a button that restarts the app
 * with it. The dialog keeps no state: `share` from the notice's payload chooses between bar and
 * button, and the person's choice goes back through the payload's `putOff` or `restart`.
 */
import { StyleSheet, View } from 'react-native';
import type { OverlayProps } from '@/core/events';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { StackedProgressBarSlim } from '@/ui/controls/progress';
import { AppText } from '@/ui/controls/text';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { withLoading } from '@/ui/overlays/waiting';
import { panelStyle, textSize, vars } from '@/ui/theme';
import '../texts';

/** Follows the download of a new script package. Nobody has to wait for it. */
export default function HotUpdateDialog({ notice: { payload }, close }: OverlayProps<'HOT_UPDATE'>) {
  // The event may carry undefined when the package can't be had after all, and then there is
  // nothing to show or to call.
  if (!payload) return null;
  const { share, putOff, restart } = payload;
  // The percentage is rounded down, so a share of 0.999 reads 99% and the bar doesn't claim to be
  // full too early. At 1 the button takes its place.
  const isReady = share >= 1;
  const title = t('mobile.module.hot.update.title');
  // The button and `onDismiss` share this, so neither closes the dialog without first leaving the
  // package to the next start.
  const later = () => {
    putOff();
    close();
  };
  // Where the app can't start itself anew, the next start does the same.
  const now = () => withLoading(restart).catch(close);
  return (
    <PromptBox backdropPressToClose={false} label={title} onDismiss={later}>
      <View style={styles.card}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <AppText accessibilityLiveRegion="polite" style={styles.text}>
          {t(`mobile.module.hot.update.${isReady ? 'completed' : 'download.msg'}`)}
        </AppText>
        {isReady ? (
          <Button onPress={now} style={styles.button} title={t('mobile.module.hot.update.immediately')} />
        ) : (
          <View style={styles.progress}>
            <StackedProgressBarSlim spacing={0} widthSecond={share} />
            <AppText style={styles.share}>{Math.floor(share * 100)}%</AppText>
          </View>
        )}
        <Button
          onPress={later}
          style={styles.later}
          title={t('mobile.module.hot.update.next')}
          variant="text"
        />
      </View>
    </PromptBox>
  );
}

const styles = StyleSheet.create({
  card: { ...panelStyle, paddingTop: 24, paddingBottom: 10 },
  title: {
    marginHorizontal: 22,
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { marginHorizontal: 22, marginTop: 10, fontSize: textSize.body, lineHeight: 22, textAlign: 'center' },
  progress: { marginHorizontal: 30, marginTop: 20, marginBottom: 4 },
  share: {
    marginTop: 8,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  button: { marginTop: 20, alignSelf: 'stretch', marginHorizontal: 18 },
  later: { marginTop: 6 },
});
