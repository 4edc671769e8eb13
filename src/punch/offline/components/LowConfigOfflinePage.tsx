/*
 * Fills the page with a notice and two ways on: leaving the app, or asking again whether the back
 * end is there. useReturn does the asking and tells through isTrying that it is under way. An
 * entry in the action log marks the arrival on this page and another the departure.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { Navigation } from '@/core/routes';
import { exitApp } from '@/host/app';
import { Button } from '@/ui/controls/Button';
import { Header } from '@/ui/layout/Header';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { useReturn } from '../services/useReturn';
import { useWayOut } from '../services/useWayOut';
import '../../texts';

/** In place of the punches, where none of the company's ways to punch works without the back end. */
export function LowConfigOfflinePage({ navigation }: { navigation: Navigation }) {
  // No punch can be under way on this page, so it gives useReturn no reason to put off the new
  // start of the app.
  const { isTrying, tryNow } = useReturn(navigation, 'none');
  // Gets the same exitApp as the button below, so that both ways out end alike.
  useWayOut(navigation, exitApp);
  // With no dependencies this runs at mounting and its cleanup at unmounting. The renders in
  // between, as when isTrying changes, write nothing to the log.
  useEffect(() => {
    localActionLog('离线打卡-进入低配离线打卡');
    return () => localActionLog('离线打卡-退出低配离线打卡');
  }, []);
  // While a try is running the retry is faded and disabled, so a second press can't start another.
  return (
    <View style={styles.page}>
      <Header title={t('mobile.module.clock.offline.title')} />
      <View style={styles.notice}>
        <Picture name="network_error" size={120} />
        <AppText style={styles.text}>{t('mobile.module.lowpunch.tip1')}</AppText>
        <Button onPress={exitApp} style={styles.mainButton} title={t('mobile.module.common.back')} />
        <Touchable aria-busy={isTrying} disabled={isTrying} onPress={tryNow} style={styles.retry}>
          <AppText style={[styles.retryText, isTrying && styles.trying]}>
            {t('mobile.module.clock.offline.retry')}
          </AppText>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  notice: { flex: 1, paddingHorizontal: 24, paddingTop: 72, alignItems: 'center' },
  retry: { minHeight: 44, paddingHorizontal: 24, justifyContent: 'center' },
  retryText: { fontSize: textSize.large, fontWeight: '600', color: vars.$G_button_background_active },
  trying: { opacity: 0.5 },
  text: { marginTop: 24, fontSize: textSize.large, lineHeight: 24, textAlign: 'center' },
  mainButton: { alignSelf: 'stretch', marginHorizontal: 18, marginTop: 40, marginBottom: 18 },
});
