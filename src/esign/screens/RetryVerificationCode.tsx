/*
 * Takes the code sent to a registered person's new phone and registers them again with it. The
 * page before has already sent the code, hence the fixed `isSent`. Without a held applicant
 * nothing is drawn.
 */
import { heldValue } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { phoneProof } from '@/verify';
import { finishRegistration } from '../services/finishRegistration';
import { userRegistretion } from '../services/registration';
import { CodePage } from '../steps/CodePage';
import '../texts';

export default function RetryVerificationCode({ navigation, route }: ScreenProps<'RetryVerificationCode'>) {
  const { phoneCode, backAct } = route.params;
  const applicant = heldValue(route.params.applicant);
  if (!applicant) return null;
  const proof = phoneProof(phoneCode, applicant.phone);
  return (
    <CodePage
      check={async (code) => {
        // The order matters: `userRegistretion` sends no proof of its own, so the code must pass
        // first, and a failure in either step keeps the success page from showing.
        await proof.check(code);
        await userRegistretion(applicant);
        finishRegistration(applicant, { navigation, backAct });
      }}
      isSent
      navigation={navigation}
      phone={applicant.phone}
      send={proof.send}
      title={t('mobile.module.mine.identify.title')}
    />
  );
}
