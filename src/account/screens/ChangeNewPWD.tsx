/*
 * Runs the code check that comes before a new password or completes a phone binding. proof picks
 * one of four checks, by channel and by whether the session already holds a contact, and CodeCheck
 * calls goOn once the code has passed. goOn then branches on where the road began.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { CodeCheck, emailProof, newEmailProof, newPhoneProof, phoneProof } from '@/verify';
import '../texts';

/**
 * The code for whoever is signed in, or knows the password at least. An account with a phone or address proves that
 * one; another one gets what was typed on the screen before.
 */
export default function ChangeNewPWD({ navigation, route }: ScreenProps<'ChangeNewPWD'>) {
  const { isComing, staffId, isUsedPhonenum, phoneCode = '', phoneNumber = '', email = '' } = route.params;
  const { areaCode = '', userInfo } = session.loginResponseData ?? {};
  const isBinding = isComing === 'tabBind';
  // The session's number wins over the typed one and brings the session's area code along, so a
  // known number is not paired with a typed area code.
  const phone = userInfo?.phoneNumber
    ? { areaCode, phoneNumber: userInfo.phoneNumber }
    : { areaCode: phoneCode, phoneNumber };

  const proof = () => {
    if (!isUsedPhonenum) {
      return userInfo?.email ? emailProof(userInfo.email, staffId) : newEmailProof(email, staffId);
    }
    return userInfo?.phoneNumber
      ? phoneProof(phone.areaCode, phone.phoneNumber)
      : newPhoneProof(phone.areaCode, phone.phoneNumber, staffId);
  };
  const goOn = (code: string, callback: () => void) => {
    const proved = { userName: staffId, code: hold(code), callback };
    // A binding ends here without a new password. popToTop clears the entry screens first;
    // otherwise a step back from the success screen would return to the code check.
    if (isBinding) {
      navigation.popToTop();
      navigation.navigate('BindSuccess');
    } else if (!isUsedPhonenum) {
      // The e-mail road uses this one route for each start, and fromSafe tells the next screen
      // whether somebody is signed in.
      navigation.navigate('ForgetPwdNewPWD', { ...proved, fromSafe: isComing === 'Safe' });
    } else navigation.navigate(isComing === 'Safe' ? 'ChangePWD' : 'NewPWD', { ...proved, ...phone });
  };
  return (
    <CodeCheck
      onBack={() => navigation.goBack()}
      onPassed={goOn}
      proof={proof()}
      sendsAtOnce={isBinding}
      title={t(isBinding ? 'mobile.module.tab.homepage.bindphone' : 'mobile.module.login.updatepwd')}
    />
  );
}
