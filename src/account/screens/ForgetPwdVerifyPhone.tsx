/*
 * Runs the code check for a forgotten password and moves on to the new-password screen once it has
 * passed. isUsedPhonenum chooses between the phone and the e-mail proof, and contact fields absent
 * from the route become empty strings.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CodeCheck, emailProof, forgottenPhoneProof } from '@/verify';
import '../texts';

/** Whoever forgot the password proves the account by a code to its phone or address. */
export default function ForgetPwdVerifyPhone({ navigation, route }: ScreenProps<'ForgetPwdVerifyPhone'>) {
  const { userName, isUsedPhonenum, phoneNumber = '', areaCode = '', email = '' } = route.params;
  return (
    <CodeCheck
      onBack={() => navigation.goBack()}
      onPassed={(code, callback) => {
        // Only a phone check passes its number on; after an e-mail check the next screen gets
        // neither phoneNumber nor areaCode.
        const proved = isUsedPhonenum ? { phoneNumber, areaCode } : {};
        navigation.navigate('ForgetPwdNewPWD', { userName, ...proved, code: hold(code), callback });
      }}
      proof={isUsedPhonenum ? forgottenPhoneProof(areaCode, phoneNumber) : emailProof(email, userName)}
      title={t('mobile.module.login.resetpassword')}
    />
  );
}
