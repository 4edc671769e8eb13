/*
 * Takes the code that proves the account's phone, then leads on to BestSignRegister with that
 * number. A rejected check throws before the navigation, so the person stays here.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { phoneProof } from '@/verify';
import { CodePage } from '../steps/CodePage';
import '../texts';

export default function IdentitySmsCheckScreen({ navigation, route }: ScreenProps<'VerificationCode'>) {
  const { phoneCode = '', phoneNumber, backAct } = route.params ?? {};
  // An empty number falls back to the account's too. In that case `isSent` is false, as no earlier
  // page has sent a code.
  const phoneNum = phoneNumber || session.loginResponseData?.userInfo?.phoneNumber || '';
  const proof = phoneProof(phoneCode, phoneNum);
  return (
    <CodePage
      check={async (code) => {
        await proof.check(code);
        navigation.navigate('BestSignRegister', { phoneNum, backAct });
      }}
      isSent={Boolean(phoneNumber)}
      navigation={navigation}
      phone={phoneNum}
      send={proof.send}
      title={t('mobile.module.mine.identify.title')}
    />
  );
}
