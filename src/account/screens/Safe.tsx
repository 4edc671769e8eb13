/*
 * Shows the account's name and contacts, and leads to changing them, the password, the deletion
 * notice and the fingerprint switch. The session supplies the contacts and securityRules decides
 * which of their rows appear. Rows that depend on the contact record stay disabled until it is
 * known, and useLatest loads it if needed. A contact row then opens the display screen for an
 * existing contact or the binding screen for a first one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getConfig, setConfig, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { canEvaluatePolicy } from '@/host/safety';
import { isRecordKnown, knownRecord } from '@/login';
import { openPrivacyPolicy } from '@/login/agreements';
import { AppText } from '@/ui/controls/text';
import { withReason } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { SwitchRow } from '@/ui/lists/SwitchRow';
import { inform } from '@/ui/overlays/confirm';
import { Dialog } from '@/ui/overlays/Dialog';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { NO_EMAIL } from '@/verify';
import { securityRules, shownEmail, shownPhone, wayToChangePassword } from '../services/security';
import '../texts';

/** Account and security. */
export default function Safe({ navigation, route }: ScreenProps<'Safe' | 'SafeNewUI'>) {
  const { LoginName, phoneNumber, email } = session.loginResponseData?.userInfo ?? {};
  const rules = securityRules();
  // An empty phone number or address means "none" only once this record is known. Without the
  // flag, a person could start binding a first number while the existing one has not arrived yet.
  const isContactKnown = isRecordKnown('contact');
  // The key is given only while the record is not known; with the record at hand it stays
  // undefined.
  const contact = useLatest(isContactKnown ? undefined : 'contact', { load: () => knownRecord('contact') });
  // Here the key depends on the rules. The switch row needs a truthy answer, so it is absent while
  // the answer is pending and on a device that cannot check a fingerprint.
  const sensor = useLatest(rules.allowsFingerprint || undefined, { load: () => canEvaluatePolicy() });
  // Reads the stored setting for the initial state; one that was never saved counts as off.
  const [usesFinger, setUsesFinger] = useState(() => getConfig('touchIDEnable')?.enable ?? false);
  const [isDeletionShown, setDeletionShown] = useState(false);
  // Safe leads to ChangePhone or BindPhone, SafeNewUI to ChangePhoneNewUI or BindPhoneNewUI. The
  // e-mail routes have no second layout and go without the suffix.
  const layout = route.name === 'Safe' ? '' : 'NewUI';
  const unbound = isContactKnown ? t('mobile.module.forgetpsd.nobind') : '';
  // A row without a contact has three texts: the loading text during a load, "not bound" once the
  // record is known, and a blank after a failed load, when the notice at the top gives the reason.
  const noContact = contact.isLoading ? t('mobile.module.home.functions.loading') : unbound;

  // mayChangePhone is not asked here, since BoundContact leaves out its change button by that
  // rule. The e-mail row differs: without mayChangeEmail it gets no press handler at all.
  const gotoPhone = () =>
    phoneNumber
      ? navigation.navigate(`ChangePhone${layout}`)
      : navigation.navigate(`BindPhone${layout}`, { from: 'bind' });
  const gotoEmail = () =>
    email ? navigation.navigate('ChangeEmail') : navigation.navigate('BindEmail', { from: 'bind' });
  const gotoChangePassword = async () => {
    // The answer comes at once, with a route or an error key, so no loading state is needed. Only
    // the missing e-mail address gets a dialog with a title; other errors appear as a message.
    const way = wayToChangePassword();
    if (!('error' in way)) navigation.navigate(way.name, way.params);
    else if (way.error !== NO_EMAIL) showMessage('error', t(way.error));
    else await inform({ title: t('mobile.module.login.email.unmaintained'), message: t(NO_EMAIL) });
  };
  // The switch moves only if writeCopy reports success, so after a failed write it keeps showing
  // the earlier state.
  const switchFinger = (enable: boolean) =>
    writeCopy(() => setConfig('touchIDEnable', { enable })) && setUsesFinger(enable);
  const readPolicy = () => {
    // Closes the dialog first, so that it does not stay open over the policy.
    setDeletionShown(false);
    void openPrivacyPolicy(navigation);
  };

  // A failed load adds a notice with a retry and leaves the page standing, because the user name,
  // the deletion row and the fingerprint switch do not wait for the contact record.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.contact.account')}>
      {contact.error !== undefined && (
        <Notice
          action={{ title: t('mobile.ui.screen.retry'), onPress: () => contact.reload() }}
          text={withReason(t('mobile.ui.screen.loadfailed'), contact.error)}
        />
      )}
      <Section>
        <ListRow title={t('mobile.module.login.username')} value={LoginName} />
        {rules.showsPhone && (
          <ListRow
            disabled={!isContactKnown}
            onPress={gotoPhone}
            title={t('mobile.module.forgetpsd.phone')}
            value={phoneNumber ? shownPhone(phoneNumber) : noContact}
          />
        )}
        {rules.showsEmail && (
          <ListRow
            disabled={!isContactKnown}
            onPress={rules.mayChangeEmail ? gotoEmail : undefined}
            title={t('mobile.module.forgetpsd.email')}
            value={email ? shownEmail(email) : noContact}
          />
        )}
        {rules.showsPassword && (
          <ListRow
            disabled={!isContactKnown}
            onPress={gotoChangePassword}
            title={t('mobile.module.login.updatepwd')}
          />
        )}
        <ListRow
          onPress={() => setDeletionShown(true)}
          title={t('mobile.module.mine.account.deletion.title')}
        />
      </Section>
      <Section>
        {sensor.data && (
          <SwitchRow
            isOn={usesFinger}
            onChange={switchFinger}
            subtitle={t('mobile.module.mine.contact.safe')}
            title={t('mobile.module.mine.contact.hand')}
          />
        )}
      </Section>
      <Dialog
        confirm={{ title: t('mobile.module.common.ok'), onPress: () => setDeletionShown(false) }}
        message={
          <>
            {t('mobile.module.mine.account.deletion.msg1')}
            <AppText accessibilityRole="link" onPress={readPolicy} style={styles.link}>
              {t('mobile.module.loginpage.privacy')}
            </AppText>
            {t('mobile.module.mine.account.deletion.msg2')}
          </>
        }
        title={t('mobile.module.mine.account.deletion.tip')}
        visible={isDeletionShown}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ link: { color: vars.$link_text_color } });
