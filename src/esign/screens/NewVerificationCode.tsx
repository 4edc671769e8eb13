/*
 * Takes the code for an applicant filled in on the page before, for first registrations and
 * repeats alike. `useRegistration` supplies both sending and checking, and the route name sets the
 * shortest code: 4 characters for a first registration, 6 for a repeat.
 */
import { heldValue } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { useRegistration } from '../components/useRegistration';
import type { Applicant } from '../services/registration';
import { CodePage } from '../steps/CodePage';
import '../texts';

type Props = ScreenProps<'NewVerificationCode' | 'NewRetryVerificationCode'>;

function Page({ navigation, route, applicant }: Props & { applicant: Applicant }) {
  const { send, check } = useRegistration(applicant, { navigation, backAct: route.params.backAct });
  return (
    <CodePage
      check={check}
      minLength={route.name === 'NewVerificationCode' ? 4 : 6}
      navigation={navigation}
      phone={applicant.phone}
      send={send}
      title={t('mobile.module.mine.identify.title')}
    />
  );
}

/**
 * Kept apart from `Page` because hooks can't be called conditionally: `Page` is mounted only when
 * the applicant is still held, and otherwise nothing is drawn.
 */
export default function NewVerificationCode(props: Props) {
  const applicant = heldValue(props.route.params.applicant);
  return applicant ? <Page {...props} applicant={applicant} /> : null;
}
