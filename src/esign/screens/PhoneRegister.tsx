/*
 * Has the account's phone entered, starting from the area that `judgeAreaCode` gives, and once a
 * code is sent passes number, `phoneCode` and `backAct` on to VerificationCode.
 */
import type { ScreenProps } from '@/core/routes';
import { judgeAreaCode } from '@/core/validation';
import { AccountPhonePage } from '../components/AccountPhonePage';

export default function PhoneRegister({ navigation, route }: ScreenProps<'PhoneRegister'>) {
  return (
    <AccountPhonePage
      firstArea={judgeAreaCode()}
      navigation={navigation}
      onSent={(phoneNumber, phoneCode) =>
        navigation.navigate('VerificationCode', { phoneNumber, phoneCode, backAct: route.params?.backAct })
      }
    />
  );
}
