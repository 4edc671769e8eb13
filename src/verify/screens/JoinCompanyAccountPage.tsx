import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { enterCompany, setUserLoginRequest } from '@/login';
import { openPrivacyPolicy } from '@/login/agreements';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FieldLabel, FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { panelStyle, vars } from '@/ui/theme';
import { AfterLogin, type AfterLoginHandle } from '../components/AfterLogin';
import { PasswordField } from '../components/PasswordField';
import { type PrivacyConsentHandle, PrivacyConsentModal } from '../components/PrivacyConsentModal';
import '../texts';

/** Joins a company by signing in with the account that its attendance system knows. */
export default function JoinCompanyAccountPage({ navigation, route }: ScreenProps<'InputEmployeeAccount'>) {
  const { run } = useSubmit();
  const { companyCode } = route.params;
  const [number, setNumber] = useState('');
  const [password, setPassword] = useState('');
  const [isExplained, setExplained] = useState(false);
  const hint = useRef<ModalHandle>(null);
  const consent = useRef<PrivacyConsentHandle<object>>(null);
  const afterLogin = useRef<AfterLoginHandle>(null);

  useEffect(() => hint.current?.open(), []);

  const confirm = () => {
    if (!number.trim()) return showMessage('error', t('mobile.module.join.number'));
    if (!password) return showMessage('error', t('mobile.module.join.password'));
    consent.current?.open('join');
  };
  const join = async () => {
    let isSignedIn = false;
    await run(async () => {
      const way = await enterCompany(companyCode);
      const ownLogin = new CompanyHelper().getLoginRouteName();
      // Companies with a sign-in of their own, or with a second proof, have it on their own page.
      if (way.name !== ownLogin || session.multipleLoginType?.twoFactorValidation === 'Y') {
        const params = way.name === ownLogin ? { ...way.params, userName: number.trim() } : way.params;
        return navigation.reset({ index: 0, routes: [{ name: way.name, params }] });
      }
      await setUserLoginRequest(number.trim(), password);
      isSignedIn = true;
    });
    if (isSignedIn) await afterLogin.current?.goOn();
  };

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.join.title')}>
      <KnownRow label={t('mobile.module.join.company')} value={companyCode.toUpperCase()} />
      <FieldLabel>{t('mobile.module.join.account')}</FieldLabel>
      <View style={[styles.fields, !isExplained && styles.marked]}>
        <TextField
          autoCapitalize="none"
          clearButtonMode="always"
          onChangeText={setNumber}
          placeholder={t('mobile.module.join.number')}
          value={number}
        />
        <PasswordField
          onChangeText={setPassword}
          placeholder={t('mobile.module.join.password')}
          value={password}
        />
      </View>
      <FormButton onPress={confirm} title={t('mobile.module.common.confirm')} />

      <ModalBox label={t('mobile.module.join.hint')} onClosed={() => setExplained(true)} ref={hint}>
        <View style={styles.hint}>
          <AppText style={styles.hintText}>{t('mobile.module.join.hint')}</AppText>
          <FormButton onPress={() => hint.current?.close()} title={t('mobile.module.join.known')} />
        </View>
      </ModalBox>
      <PrivacyConsentModal
        onPressAgree={join}
        onPressServiceAgreement={() => navigation.navigate('ServiceAgreement')}
        onPressWebPrivacyAct={() => openPrivacyPolicy(navigation)}
        ref={consent}
      />
      <AfterLogin navigation={navigation} ref={afterLogin} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  /** The frame lies around the fields, which stay in line with the rest of the page. */
  fields: {
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 24,
    marginHorizontal: -13,
    paddingHorizontal: 12,
    paddingTop: 12,
  },
  marked: { borderColor: vars.$G_color_mainColorLight },
  hint: { ...panelStyle, padding: 24, paddingBottom: 6 },
  hintText: { fontSize: 16, lineHeight: 25, textAlign: 'center' },
});
