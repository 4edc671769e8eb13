import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { attempt } from '@/ui/attempt';
import { showMessage } from '@/ui/message';
import { AppText } from '@/ui/text';
import { setUserLoginRequest } from '../../services/logins';
import { AfterLogin, type AfterLoginHandle } from '../components/AfterLogin';
import { FormButton, FormPage } from '../components/FormPage';
import { PasswordField } from '../components/PasswordField';
import { changePassword, forgetPasswords, passwordProblem, rememberedUser } from '../services/passwords';
import '../texts';

/** A new password for whoever knows the old one. At the first login the person is signed in with it. */
export default function ChangePassword({ navigation, route }: ScreenProps<'ChangePassword'>) {
  const { staffId, isComing, atFirstLogin, loginPageFrom } = route.params;
  const [oldPassword, setOld] = useState('');
  const [newPassword, setNew] = useState('');
  const [repeated, setRepeated] = useState('');
  const [isShown, setShown] = useState(false);
  const afterLogin = useRef<AfterLoginHandle>(null);

  const toLogin = (userName: string | undefined) =>
    navigation.reset({
      index: 0,
      routes: [{ name: new CompanyHelper().getLoginRouteName(), params: { userName } }],
    });

  const submit = async () => {
    const form = { oldPassword, newPassword, repeated };
    const problem = passwordProblem(form);
    if (problem) return showMessage('error', t(problem));
    const loginName = atFirstLogin ? staffId : (rememberedUser()?.name ?? staffId);
    if (!(await attempt(() => changePassword(form, loginName, isComing)))) return;
    const tellDone = () => showMessage('success', t('mobile.module.login.updatepwdsuccess'));
    if (!atFirstLogin) {
      toLogin(forgetPasswords());
      return tellDone();
    }
    // The old password is gone, so after a failure this form leads nowhere any more.
    if (!(await attempt(() => setUserLoginRequest(staffId, newPassword)))) return toLogin(staffId);
    tellDone();
    await afterLogin.current?.goOn();
  };

  const eye = { isShown, onToggleShown: () => setShown(!isShown) };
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
      <AppText style={[styles.label, styles.second]}>{t('mobile.module.login.newpwd')}</AppText>
      <PasswordField
        {...eye}
        autoComplete="new-password"
        onChangeText={setNew}
        placeholder={t('mobile.module.login.newpwdhint')}
        value={newPassword}
      />
      <PasswordField
        autoComplete="new-password"
        isShown={isShown}
        onChangeText={setRepeated}
        placeholder={t('mobile.module.login.confimpwdhint')}
        value={repeated}
      />
      <FormButton onPressBtn={submit} title={t('mobile.module.common.ok')} />
      <AfterLogin loginPageFrom={loginPageFrom} navigation={navigation} ref={afterLogin} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 13, lineHeight: 18, color: '#7A808B' },
  second: { marginTop: 28 },
});
