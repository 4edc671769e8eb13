/*
 * Checks the code for a password reset and passes the identity it yields to the page for the new
 * password.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CodePage } from '@/esign/steps';
import { phoneOnRecord } from '../pass/passAccount';
import { checkResetCode, sendResetCode } from './resetCode';
import '../texts';

export default function VerificationCodeForgetPwd({
  navigation,
  route,
}: ScreenProps<'VerificationCodeForgetPwd' | 'ForgetPwdVerificationCode'>) {
  const own = phoneOnRecord();
  const { phoneNumber, phoneCode = own.areaCode, fromAct = 'Tab', isForgetPsw } = route.params ?? {};
  // `||` also replaces an empty number with the one on record. `isSent` below is then false, as no
  // code went out to a given number.
  const phone = phoneNumber || own.phone;
  const wallet = isForgetPsw ? 'payment' : 'points';
  return (
    <CodePage
      check={async (code) => {
        const identity = await checkResetCode(wallet, phoneCode, phone, code);
        // Without an identity, `FirstForgetSetPwd` treats the entry as a points password.
        navigation.replace('FirstForgetSetPwd', { fromAct, identity: identity ? hold(identity) : undefined });
      }}
      isSent={Boolean(phoneNumber)}
      navigation={navigation}
      phone={phone}
      send={() => sendResetCode(wallet, phoneCode, phone)}
      title={t('mobile.module.login.forgetpw')}
    />
  );
}
