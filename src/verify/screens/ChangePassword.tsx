/*
 * Checks the form, changes the password and then takes one of two ways. At the first login the
 * person is signed in directly with the new password; otherwise the stack is replaced by the login
 * page. Nothing after the request runs unless the change went through or a login has shown that
 * the new password holds.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FieldLabel, FormButton, FormPage } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { NewPasswordFields } from '../components/NewPasswordFields';
import { PasswordField } from '../components/PasswordField';
import { useNewPassword } from '../components/useNewPassword';
import { changePassword, forgetPasswords, lastUser, passwordProblem } from '../services/passwords';
import { signInAnew } from '../services/signInAnew';
import '../texts';

/** A new password for whoever knows the old one. At the first login the person is signed in with it. */
export default function ChangePassword({ navigation, route }: ScreenProps<'ChangePassword'>) {
  const { run } = useSubmit();
  const { staffId, isComing, atFirstLogin, loginPageFrom } = route.params;
  const [oldPassword, setOld] = useState('');
  // Remembers an unanswered password between tries, so the memory lasts as long as this screen
  // stays mounted.
  const setPassword = useNewPassword();
  const [chosen, setChosen] = useState({ newPassword: '', repeated: '' });

  const submit = async () => {
    const form = { oldPassword, ...chosen };
    const problem = passwordProblem(form);
    if (problem) return showMessage('error', t(problem));
    // The remembered user's name comes before `staffId`, except at the first login, where the
    // route's `staffId` is used directly.
    const loginName = atFirstLogin ? staffId : (lastUser()?.name ?? staffId);
    // Handed over as a function, since `setPassword` must start the request itself to tell a
    // refusal from a lost answer.
    const change = () => changePassword(form, loginName, isComing);
    if (!(await run(() => setPassword(loginName, form.newPassword, change)))) return;
    if (atFirstLogin) return signInAnew(navigation, staffId, form.newPassword, loginPageFrom);
    const name = new CompanyHelper().getLoginRouteName();
    // `forgetPasswords` runs while the parameters are being built, and what it returns fills in
    // the user name. The reset leaves a single route, so there is no way back to this form.
    navigation.reset({ index: 0, routes: [{ name, params: { userName: forgetPasswords() } }] });
    showMessage('success', t('mobile.module.login.updatepwdsuccess'));
  };

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.updatepwd')}>
      <FieldLabel>{t('mobile.module.mine.password.oldpwd')}</FieldLabel>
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
      <FormButton onPress={submit} title={t('mobile.module.common.ok')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ new: { marginTop: 28 } });
