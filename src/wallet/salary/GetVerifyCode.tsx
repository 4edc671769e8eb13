/*
 * Asks for a code sent to the phone number on record and, once it is accepted, resets the gesture
 * password and returns to the payslip entrance.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CodePage } from '@/esign/steps';
import { phoneProof } from '@/verify';
import { phoneOnRecord } from '../pass/passAccount';
import { resetGesturePwd } from './gesture';
import '../texts';

export default function GetVerifyCode({ navigation }: ScreenProps<'GetVerifyCode'>) {
  const { areaCode, phone } = phoneOnRecord();
  const proof = phoneProof(areaCode, phone);
  return (
    <CodePage
      check={async (code) => {
        // A rejected check ends the function here, so nothing is reset without an accepted code.
        await proof.check(code);
        await resetGesturePwd();
        navigation.replace('MySalary');
      }}
      navigation={navigation}
      phone={phone}
      send={proof.send}
      title={t('mobile.module.salary.forget')}
    />
  );
}
