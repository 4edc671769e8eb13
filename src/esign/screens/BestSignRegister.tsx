/*
 * Collects name and ID number, typed or scanned, and registers them with the phone number from the
 * route's parameters. Both ways of entry fill the same state, so a scanned value can still be
 * corrected by hand. The button stays disabled until there is a name and the number passes
 * CheckIdCard.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { EntryField, IdNumberField } from '../components/fields';
import { ScanIdCardButton } from '../ScanIdCardButton';
import { CheckIdCard } from '../services/CheckIdCard';
import { reportScan } from '../services/cards';
import { finishRegistration } from '../services/finishRegistration';
import { userRegistretion } from '../services/registration';
import { returnTo } from '../steps/returning';
import '../texts';

/** Name and ID number of somebody whose phone has just been proved. */
export default function BestSignRegister({ navigation, route }: ScreenProps<'BestSignRegister'>) {
  const { phoneNum: phone, backAct } = route.params;
  const [name, setName] = useState('');
  const [identity, setIdentity] = useState('');
  const { run } = useSubmit();
  const next = async () => {
    const applicant = { name, identity, phone };
    // Finishing needs a truthy result from the registration. Otherwise the page stays open with
    // its entries, ready for another try.
    if (await run(() => userRegistretion(applicant))) finishRegistration(applicant, { navigation, backAct });
  };
  return (
    <FormPage onBack={() => returnTo(navigation)} title={t('mobile.module.mine.identify.title')}>
      <EntryField label={t('mobile.module.quickexperience.namenull')} onChangeText={setName} value={name} />
      <IdNumberField
        label={t('mobile.module.bestsign.inputIdcard')}
        onChangeText={setIdentity}
        value={identity}
      />
      <ScanIdCardButton
        onRead={(card) => {
          // A scan may yield only one of the two. What it lacks is skipped, so that it does not
          // erase what has been typed.
          if (card.name) setName(card.name);
          if (card.id_number) setIdentity(card.id_number);
        }}
        onRecognized={reportScan}
      />
      <FormButton
        disabled={!name || !CheckIdCard(identity).flag}
        onPress={next}
        title={t('mobile.module.common.next')}
      />
    </FormPage>
  );
}
