/*
 * Shows the release that dueUpdate finds, with a button to the store and, where the rule allows
 * it, one to wait. Waiting goes through saveDelayTime, whose row keeps isNeedAlert quiet for that
 * version until the deadline. The page also closes by itself when checkForForcedUpdate finds
 * nothing due and emits UPDATE_NOT_DUE.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { dueUpdate, saveDelayTime } from '../forcedUpdate';
import { openStore } from '../store';
import '../texts';

/** Leads to the store where the company wants a newer release. Only while it can wait is there a way past. */
export default function ForcedUpdate({ navigation }: ScreenProps<'ForcedUpdate'>) {
  const { run } = useSubmit();
  // React calls dueUpdate for the first render only, so a configuration that changes meanwhile
  // doesn't swap the version or link under the person.
  const [update] = useState(dueUpdate);
  // With nothing due the page still offers the way back, so nobody is stuck on it.
  const [canWait, setCanWait] = useState(update?.canWait ?? true);
  const { bottom } = useInsets();
  useEffect(() => {
    // Without this a swipe would lead past an update that can't wait.
    navigation.setOptions({ gestureEnabled: false });
    // The function that on returns ends the subscription, and React calls it as the effect's
    // cleanup.
    return on('UPDATE_NOT_DUE', () => navigation.goBack());
  }, [navigation]);

  const { version = '', link = '', text } = update ?? {};
  const download = () =>
    run(async () => {
      // A rejection, as on Android when the list of stores fails and there is no link, skips the
      // lines below: the person can try again, but gets no way past.
      if (await openStore(link)) return;
      localActionLog('强制更新：无法打开应用商店');
      showMessage('error', t('mobile.module.tab.forcedUpdate.link'));
      // This changes the page only, not the rule: update.canWait stays false, so the next
      // isNeedAlert asks again even after a date has been saved.
      setCanWait(true);
    });
  const wait = () => {
    // The row is named after the version, so putting off 5.2 doesn't silence 5.3.
    if (update) saveDelayTime(update);
    navigation.goBack();
  };
  return (
    <View style={styles.page}>
      <Header title={t('mobile.module.tab.forcedUpdate')} />
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Picture name="icon_logo" size={88} />
        <AppText accessibilityRole="header" style={styles.title}>
          {t('mobile.module.tab.forcedUpdate.version', { version })}
        </AppText>
        <AppText style={styles.text}>
          {text || t(`mobile.module.tab.forcedUpdate.${canWait ? 'later' : 'now'}`)}
        </AppText>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
        <Button onPress={download} style={styles.button} title={t('mobile.module.guide.download')} />
        {canWait && (
          <Touchable accessibilityLabel={t('mobile.module.guide.wait')} onPress={wait} style={styles.wait}>
            <AppText style={styles.waitText}>{t('mobile.module.guide.wait')}</AppText>
          </Touchable>
        )}
        <AppText style={styles.own}>
          {t('mobile.module.tab.forcedUpdate.own', { version: AppConfig.appVersion })}
        </AppText>
      </View>
    </View>
  );
}

/**
 * In content, flexGrow centres a short text in the free space, while a long one can still scroll
 * above the buttons.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  title: { marginTop: 28, fontSize: 22, lineHeight: 30, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 12, fontSize: textSize.large, lineHeight: 24, textAlign: 'center' },
  foot: { alignItems: 'center', paddingTop: 12, paddingHorizontal: 28 },
  button: { alignSelf: 'stretch' },
  wait: { minHeight: 44, minWidth: 120, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
  waitText: { fontSize: textSize.large, color: '#707682' },
  own: { marginTop: 12, fontSize: textSize.note, lineHeight: 18, color: '#707682', textAlign: 'center' },
});
