import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getConfig, setConfig, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { canEvaluatePolicy } from '@/host/safety';
import { openPrivacyPolicy } from '@/login/agreements';
import { withRecord } from '@/login/withRecord';
import { AppText } from '@/ui/controls/text';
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

function Safe({ navigation, route }: ScreenProps<'Safe' | 'SafeNewUI'>) {
  const { LoginName, phoneNumber, email } = session.loginResponseData?.userInfo ?? {};
  const rules = securityRules();
  const sensor = useLatest(rules.allowsFingerprint || undefined, { load: () => canEvaluatePolicy() });
  const [usesFinger, setUsesFinger] = useState(() => getConfig('touchIDEnable')?.enable ?? false);
  const [isDeletionShown, setDeletionShown] = useState(false);
  const layout = route.name === 'Safe' ? '' : 'NewUI';
  const unbound = t('mobile.module.forgetpsd.nobind');

  const gotoPhone = () =>
    phoneNumber
      ? navigation.navigate(`ChangePhone${layout}`)
      : navigation.navigate(`BindPhone${layout}`, { from: 'bind' });
  const gotoEmail = () =>
    email ? navigation.navigate('ChangeEmail') : navigation.navigate('BindEmail', { from: 'bind' });
  const gotoChangePassword = async () => {
    const way = wayToChangePassword();
    if (!('error' in way)) navigation.navigate(way.name, way.params);
    else if (way.error !== NO_EMAIL) showMessage('error', t(way.error));
    else await inform({ title: t('mobile.module.login.email.unmaintained'), message: t(NO_EMAIL) });
  };
  const switchFinger = (enable: boolean) =>
    writeCopy(() => setConfig('touchIDEnable', { enable })) && setUsesFinger(enable);
  const readPolicy = () => {
    setDeletionShown(false);
    void openPrivacyPolicy(navigation);
  };

  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.contact.account')}>
      <Section>
        <ListRow title={t('mobile.module.login.username')} value={LoginName} />
        {rules.showsPhone && (
          <ListRow
            onPress={gotoPhone}
            title={t('mobile.module.forgetpsd.phone')}
            value={phoneNumber ? shownPhone(phoneNumber) : unbound}
          />
        )}
        {rules.showsEmail && (
          <ListRow
            onPress={rules.mayChangeEmail ? gotoEmail : undefined}
            title={t('mobile.module.forgetpsd.email')}
            value={email ? shownEmail(email) : unbound}
          />
        )}
        {rules.showsPassword && (
          <ListRow onPress={gotoChangePassword} title={t('mobile.module.login.updatepwd')} />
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

/** Account and security. */
export default withRecord('contact', () => t('mobile.module.mine.contact.account'), Safe);

const styles = StyleSheet.create({ link: { color: vars.$link_text_color } });
