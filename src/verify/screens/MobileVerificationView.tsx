import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CodeCheck } from '../components/CodeCheck';
import { phoneProof } from '../services/proofs';
import '../texts';

/** The second proof before a password login: a code to the phone on record. */
export default function MobileVerificationView({ navigation, route }: ScreenProps<'MobileVerificationView'>) {
  const { phoneCode, phoneNumber, VerificationViewBack } = route.params;
  const goOn = () => {
    navigation.goBack();
    VerificationViewBack?.();
  };
  return (
    <CodeCheck
      onBack={() => navigation.goBack()}
      onPassed={goOn}
      proof={phoneProof(phoneCode, phoneNumber)}
      title={t('mobile.module.login.safeCheck')}
    />
  );
}
