/*
 * Asks for a yes or no to a sign-in on a web page and sends the answer with the `UID` of the
 * scanned code. Both buttons go through `answer`, which returns to the first screen once the
 * answer has been accepted. With `showExpired` there is nothing to answer: the page says so and
 * its button leads back to the previous screen.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { ABORT } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { answerWebLogin, CHECK } from '../services/qrLogin';
import '../pictures';
import '../texts';

/** Asks whether the person wants to be signed in on the page whose code he has scanned. */
export default function CheckQRLoginScreen({ navigation, route }: ScreenProps<'CheckQRLogin'>) {
  const { run } = useSubmit();
  const { UID, showExpired } = route.params;
  const { bottom } = useInsets();
  // The effect does nothing on mounting and just returns its clean-up. With the empty list of
  // dependencies, `ABORT(CHECK)` runs when the screen goes away and not between renders.
  useEffect(() => () => ABORT(CHECK), []);

  const answer = (isAccepted: boolean) =>
    run(async () => {
      // A falsy result shows the error and leaves the screen open, so the person can answer again.
      // After a successful refusal the screen closes without a message, since the success text is
      // meant for a sign-in.
      if (!(await answerWebLogin(UID, isAccepted))) {
        return showMessage('error', t('mobile.module.login.servererror'));
      }
      if (isAccepted) showMessage('success', t('mobile.module.mine.qr.done'));
      navigation.popToTop();
    });
  const accept = () => answer(true);
  // Without login data the empty object keeps this from throwing. `||` is used for the name below
  // so that an empty `EmpName` also gives way to `LoginName`, which `??` would not do.
  const { EmpName, LoginName } = session.loginResponseData?.userInfo ?? {};
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.mine.qr.title')} />
      <View style={styles.content}>
        <Picture name={showExpired ? 'qrcode_failure' : 'qr_determine'} size={132} />
        <AppText accessibilityRole="header" style={styles.title}>
          {showExpired
            ? t('mobile.module.mine.qr.expired')
            : t('mobile.module.mine.qr.determine', { name: EmpName || LoginName || '' })}
        </AppText>
        {!showExpired && <AppText style={styles.hint}>{t('mobile.module.mine.qr.determine.hint')}</AppText>}
      </View>
      <View style={{ paddingBottom: 16 + bottom }}>
        {showExpired ? (
          <Button
            onPress={() => navigation.goBack()}
            style={styles.mainButton}
            title={t('mobile.module.temporaryauth.scan.retry')}
          />
        ) : (
          <>
            <Button onPress={accept} style={styles.mainButton} title={t('mobile.module.login.login')} />
            <Button
              onPress={() => answer(false)}
              style={styles.second}
              title={t('mobile.module.mine.qr.cancel')}
              variant="text"
            />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  content: { flex: 1, padding: 32, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 28, fontSize: 19, lineHeight: 27, fontWeight: 'bold', textAlign: 'center' },
  hint: {
    marginTop: 10,
    fontSize: textSize.body,
    lineHeight: 22,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  second: { marginTop: 8 },
  mainButton: { alignSelf: 'stretch', marginHorizontal: 18 },
});
