/*
 * Asks a registered person for another phone number and sends the rest of the record, bank card
 * included, through registration again. `Form` needs that record, so it is mounted only from
 * within WhenRegistered. The applicant is worked out anew on each render from the record and the
 * typed text. The code is then taken on this page in the newer layout, or on
 * NewRetryVerificationCode in the older one.
 */
import { useState } from 'react';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ValidationUtils } from '@/core/validation';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { MainlandPhoneField } from '../components/fields';
import { RegistrationCodeView } from '../components/RegistrationCodeView';
import { WhenRegistered } from '../components/WhenRegistered';
import { withNewPhone } from '../services/registration';
import { registeredPhone, type VerifyStatus } from '../services/status';
import '../texts';

type Props = ScreenProps<'NewRetryBindPhone' | 'NewRetryBindPhoneNewUI'>;

function Form({ navigation, route, status }: Props & { status: VerifyStatus }) {
  const [typed, setTyped] = useState('');
  const backAct = route.params?.backAct;
  const isNew = route.name === 'NewRetryBindPhoneNewUI';
  // Blanks around the number are cut here, while the field keeps what was typed. An empty
  // `bankCard` on record becomes undefined, which selects the phone way.
  const applicant = withNewPhone(status, typed.trim());
  const isReady = ValidationUtils.isValidPhoneNumber(applicant.phone);
  // Compares with the number that counts for the way used: the one reserved with the bank card if
  // there is a card, or `mobile` if there is none or no reserved number is recorded.
  const problem =
    applicant.phone === registeredPhone(status) ? 'mobile.module.bestsign.samePhoneNum' : undefined;
  // The unchanged number doesn't disable the button, so that a press can tell what is wrong with
  // it.
  const next = () => {
    if (problem) showMessage('error', t(problem));
    else navigation.navigate('NewRetryVerificationCode', { applicant: hold(applicant), backAct });
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.mine.identify.title')}>
      <MainlandPhoneField
        autoFocus
        isLabelled={isNew}
        label={t('mobile.module.bestsign.phoneplacehodler')}
        onChangeText={setTyped}
        value={typed}
      />
      {isNew ? (
        <RegistrationCodeView
          applicant={applicant}
          backAct={backAct}
          isReady={isReady}
          navigation={navigation}
          problem={problem}
          successRoute={status.bankCard ? 'BestSignRegisterSuccess' : 'BestSignRegisterSuccessNewUI'}
        />
      ) : (
        <FormButton disabled={!isReady} onPress={next} title={t('mobile.module.common.next')} />
      )}
    </FormPage>
  );
}

/** Registers the same person again, with another phone number. */
export default function NewRetryBindPhone(props: Props) {
  return (
    <WhenRegistered navigation={props.navigation}>
      {(status) => <Form {...props} status={status} />}
    </WhenRegistered>
  );
}
