/*
 * Sets a new password after a code check, on several routes that share this form. submit checks
 * the two entries, sends the change through setNewPassword, and then takes one of three ends: a
 * fresh sign-in, a sign-out for somebody already signed in, or a reset to the login screen. If the
 * code is refused, the person is led away to get another.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { heldValue } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { endSession } from '@/login';
import { logout } from '@/mine';
import { AppText } from '@/ui/controls/text';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize } from '@/ui/theme';
import {
  forgetSMSValidation,
  NewPasswordFields,
  newPasswordProblem,
  signInAnew,
  useNewPassword,
} from '@/verify';
import { PasswordPolicyPanel } from '../components/PasswordPolicyPanel';
import { isCodeRefused, maySignIn, type NewPasswordRoute, setNewPassword } from '../services/newPassword';
import '../texts';

/** Nobody sees the blank that a keyboard has put after a word. */
const withoutBlanks = (text: string) => text.replace(/^ +| +$/g, '');

/** The new password of somebody who has proved the account by a code. */
export default function NewPassword({ navigation, route }: ScreenProps<NewPasswordRoute>) {
  const { name: road, params } = route;
  const { userName, phoneNumber = '', areaCode, callback } = params;
  // Reads the held code for the initial state and keeps it, so later renders and a second submit
  // use the same value. If there is none, the screen says that the phone is already validated.
  const [code] = useState(() => heldValue(params.code));
  const [form, setForm] = useState({ newPassword: '', repeated: '' });
  const setPassword = useNewPassword();
  // ChangePWD implies a signed-in person, and the forgotten-password routes say so by fromSafe.
  // NewPWD counts as not signed in.
  const isSignedIn = road === 'ChangePWD' || ('fromSafe' in params && params.fromSafe);

  const back = () => {
    navigation.goBack();
    callback?.();
  };
  useOwnWayBack(navigation, back);
  const askForAnotherCode = () => {
    // Without a code of its own the screen relied on the remembered SMS check. After a refusal
    // that has to be forgotten, or the next attempt would lean on it again.
    if (!code) forgetSMSValidation();
    // replace puts VerifyPhone in this screen's place, so a step back from there does not return
    // to the form with the refused code.
    if ('from' in params && params.from) {
      navigation.replace('VerifyPhone', { userName, phoneNumber, areaCode });
    } else back();
  };

  // A changed password ends the session on this phone, whatever the back end says to that.
  const signOut = () => withLoading(logout).catch(endSession);
  const submit = async () => {
    hideMessage();
    // ' abc ' becomes 'abc', while blanks inside stay. Both entries are trimmed alike, so a
    // trailing blank in one of them does not make them differ.
    const newPassword = withoutBlanks(form.newPassword);
    const problem = newPasswordProblem({ newPassword, repeated: withoutBlanks(form.repeated) });
    if (problem) return showMessage('error', t(problem));
    try {
      // code comes after the spread so that the plain value takes the place of the held one in
      // params.
      const change = () => setNewPassword(road, { ...params, code }, newPassword);
      await withLoading(() => setPassword(userName, newPassword, change));
    } catch (error) {
      if (isCodeRefused(error)) askForAnotherCode();
      return showError(error);
    }
    // signInAnew takes over from here, so the reset and the success message below are skipped.
    if (!isSignedIn && maySignIn(params)) return signInAnew(navigation, userName, newPassword);
    if (isSignedIn) await signOut();
    else {
      const name = new CompanyHelper().getLoginRouteName();
      // Resetting leaves the login screen as the only route, so nobody can step back into the
      // form. The user name goes along as a param.
      navigation.reset({ index: 0, routes: [{ name, params: { userName } }] });
    }
    showMessage('success', t('mobile.module.login.updatepwdsuccess'));
  };

  return (
    <FormPage onBack={back} title={t('mobile.module.forgetpsd.newpwd')}>
      {!code && <AppText style={styles.proved}>{t('mobile.module.login.validated.sms')}</AppText>}
      <NewPasswordFields onChange={setForm} onSubmit={submit} value={form} />
      <FormButton disabled={!form.newPassword} onPress={submit} title={t('mobile.module.common.submit')} />
      <PasswordPolicyPanel />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  proved: {
    marginBottom: 24,
    padding: 12,
    borderRadius: 8,
    fontSize: textSize.small,
    lineHeight: 20,
    color: '#1F5FBF',
    backgroundColor: '#EAF2FD',
  },
});
