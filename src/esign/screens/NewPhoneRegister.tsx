/*
 * Collects the details of the person to be registered, by phone or by bank card, in a single
 * `applicant` state. That state also tells the way: `bankCard` is undefined for the phone and a
 * text, even an empty one, for the card. Once `isComplete` agrees, the older layout passes the
 * applicant on to NewVerificationCode, while the NewUI route has RegistrationCodeView take the
 * code below the fields.
 */
import { useState } from 'react';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormButton, FormPage, Heading } from '@/ui/layout/FormPage';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { EntryField, IdNumberField, MainlandPhoneField, QuestionLink } from '../components/fields';
import { RegistrationCodeView } from '../components/RegistrationCodeView';
import { type Applicant, isComplete } from '../services/registration';
import { returnTo } from '../steps/returning';
import '../texts';

/**
 * Text keys for each way. `other` names the way to switch to, not the current one: the phone's
 * entry holds the text that offers the bank card.
 */
const ways = {
  phone: {
    heading: 'mobile.module.bestsign.byphone',
    name: 'mobile.module.quickexperience.namenull',
    identity: 'mobile.module.bestsign.inputIdcard',
    phone: 'mobile.module.bestsign.phoneplacehodler',
    question: 'mobile.module.bestsign.newPhone',
    other: 'mobile.module.bestsign.bankVeryModalText',
  },
  card: {
    heading: 'mobile.module.bestsign.bycard',
    name: 'mobile.module.bestsign.inputCardName',
    identity: 'mobile.module.bestsign.inputCardIdcard',
    phone: 'mobile.module.bestsign.phoneCardplacehodler',
    question: 'mobile.module.bestsign.newCard',
    other: 'mobile.module.bestsign.phoneVeryModalText',
  },
};

/**
 * Without a `bankCard`, so the form opens on the phone way and `isComplete` asks for no card
 * number.
 */
const nobody: Applicant = { name: '', identity: '', phone: '' };

/** The real-name form. The newer layout takes the code on the same page. */
/** Two of the prompts are whole sentences, which don't do as a label above the field. */
const labels: Record<string, string | undefined> = {
  [ways.phone.name]: 'mobile.module.common.name',
  [ways.phone.phone]: 'mobile.module.bestsign.phoneNum',
};

export default function NewPhoneRegister({
  navigation,
  route,
}: ScreenProps<'NewPhoneRegister' | 'NewPhoneRegisterNewUI'>) {
  const [applicant, setApplicant] = useState(nobody);
  const backAct = route.params?.backAct;
  const isNew = route.name === 'NewPhoneRegisterNewUI';
  // Compares with undefined because the card number is still empty right after a switch; a test
  // for emptiness would throw the form back to the phone way.
  const isPhoneVery = applicant.bankCard === undefined;
  const texts = isPhoneVery ? ways.phone : ways.card;

  // Gives a field its label, value and setter. In the newer layout the phone way's name prompt
  // becomes 'mobile.module.common.name', while keys without an entry in `labels`, such as all
  // those of the card way, are shown as they are.
  const field = (name: keyof Applicant, key: string) => ({
    label: t((isNew && labels[key]) || key),
    isLabelled: isNew,
    value: applicant[name] ?? '',
    // Builds on the latest state, so that two fields filled in before the next render, as autofill
    // may do, don't undo each other.
    onChangeText: (text: string) => setApplicant((now) => ({ ...now, [name]: text })),
  });
  const changeWay = async () => {
    if (!(await actionSheet({ actions: [{ key: 'other', title: t(texts.other) }] }))) return;
    // Starts over with empty fields, as the phone asked for differs between the ways. The empty
    // `bankCard` is what turns this into the card form, and leaving it out turns it back.
    setApplicant(isPhoneVery ? { ...nobody, bankCard: '' } : nobody);
  };

  return (
    <FormPage onBack={() => returnTo(navigation)} title={t('mobile.module.mine.identify.title')}>
      <Heading>{t(texts.heading)}</Heading>
      {!isPhoneVery && (
        <EntryField {...field('bankCard', 'mobile.module.bestsign.cardNum')} keyboardType="number-pad" />
      )}
      <EntryField {...field('name', texts.name)} />
      <IdNumberField {...field('identity', texts.identity)} />
      <MainlandPhoneField {...field('phone', texts.phone)} />
      {isNew ? (
        <RegistrationCodeView
          applicant={applicant}
          backAct={backAct}
          isReady={isComplete(applicant)}
          navigation={navigation}
        />
      ) : (
        <FormButton
          disabled={!isComplete(applicant)}
          onPress={() => navigation.navigate('NewVerificationCode', { applicant: hold(applicant), backAct })}
          title={t('mobile.module.common.next')}
        />
      )}
      <QuestionLink
        link={t('mobile.module.bestsign.changeWay')}
        onPress={changeWay}
        question={t(texts.question)}
      />
    </FormPage>
  );
}
