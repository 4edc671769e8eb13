import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton } from '@/ui/layout/FormPage';
import { CodeEntry, maskedPhone, useSentCode } from '@/verify';
import type { Ending } from '../services/finishRegistration';
import type { Applicant } from '../services/registration';
import { useRegistration } from './useRegistration';
import '../texts';

interface Props extends Ending {
  applicant: Applicant;
  /** A code may be asked for. */
  isReady: boolean;
  /** The key of what is told in place of sending one. */
  problem?: string;
}

function Entry({ applicant, isReady, problem, ...ending }: Props) {
  const { send, check, hasCode } = useRegistration(applicant, ending);
  const sent = useSentCode({ send, problem: () => problem });
  const { run } = useSubmit();
  return (
    <View style={styles.entry}>
      <CodeEntry account={maskedPhone(applicant.phone)} isHeldBack={!isReady} sent={sent} />
      <FormButton
        disabled={!hasCode || sent.code.length < 6}
        onPress={() => run(() => check(sent.code))}
        title={t('mobile.module.bestsign.confirm')}
      />
    </View>
  );
}

/** The code on the form itself. It vouches for the data that it was asked for, so every edit starts it anew. */
export const RegistrationCodeView = (props: Props) => (
  <Entry key={JSON.stringify(props.applicant)} {...props} />
);

const styles = StyleSheet.create({ entry: { marginTop: 8 } });
