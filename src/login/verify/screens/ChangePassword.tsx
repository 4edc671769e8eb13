/*
 * Changes a password once the form has passed its check, then takes one of two ways. At the first
 * login the person is signed in straight away with the new password. Otherwise the remembered
 * passwords are dropped and the app starts over at the company's login page. If the check or the
 * change fails, the screen stays with what was typed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { attempt } from '@/ui/attempt';
import { showMessage } from '@/ui/message';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { FormButton, FormPage } from '../components/FormPage';
import { NewPasswordFields } from '../components/NewPasswordFields';
import { PasswordField } from '../components/PasswordField';
import { changePassword, forgetPasswords, passwordProblem, rememberedUser } from '../services/passwords';
import { signInAnew } from '../services/signInAnew';
import '../texts';

/** A new password for whoever knows the old one. At the first login the person is signed in with it. */
export default function ChangePassword({ navigation, route }: ScreenProps<'ChangePassword'>) {
  const { staffId, isComing, atFirstLogin, loginPageFrom } = route.params;
  const [oldPassword, setOld] = useState('');
  const [chosen, setChosen] = useState({ newPassword: '', repeated: '' });

  const submit = async () => {
    const form = { oldPassword, ...chosen };
    const problem = passwordProblem(form);
    if (problem) return showMessage('error', t(problem));
    // At the first login only the route's `staffId` counts, whatever name is remembered. Later the
    // remembered name comes first, and `staffId` steps in when there is none.
    const loginName = atFirstLogin ? staffId : (rememberedUser()?.name ?? staffId);
    // Nothing below may run after a failed change, or passwords that still work would be
    // forgotten.
    if (!(await attempt(() => changePassword(form, loginName, isComing)))) return;
    if (atFirstLogin) return signInAnew(navigation, staffId, form.newPassword, loginPageFrom);
    const name = new CompanyHelper().getLoginRouteName();
    // `forgetPasswords` runs while the params are being built, and its result fills in the user
    // name on the login page. The reset leaves no page of the old session to go back to.
    navigation.reset({ index: 0, routes: [{ name, params: { userName: forgetPasswords() } }] });
    showMessage('success', t('mobile.module.login.updatepwdsuccess'));
  };

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.updatepwd')}>
      <AppText style={styles.label}>{t('mobile.module.mine.password.oldpwd')}</AppText>
      <PasswordField
        autoComplete="current-password"
        isShown={false}
        onChangeText={setOld}
        placeholder={t('mobile.module.mine.password.oldpwdholder')}
        value={oldPassword}
      />
      <View style={styles.new}>
        <NewPasswordFields onChange={setChosen} value={chosen} />
      </View>
      <FormButton onPressBtn={submit} title={t('mobile.module.common.ok')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 13, lineHeight: 18, color: vars.$quiet_text_color },
  new: { marginTop: 28 },
});
