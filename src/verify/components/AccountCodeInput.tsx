import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton } from '@/ui/layout/FormPage';
import { maskedNewPhone } from '../services/phoneTarget';
import { CodeEntry } from './CodeEntry';
import { ContactField, type ContactType, useNewContact } from './NewContact';
import { useSentCode } from './useSentCode';

/** What has just been added to the account, and the code that proved it. */
export interface Added {
  /** The number or the address. */
  value: string;
  areaCode: string;
  code: string;
}

interface Props {
  type: ContactType;
  navigation: Navigation;
  loginName: string;
  /** The button's. */
  title: string;
  /** Of the shortest code that is taken. */
  digits?: number;
  onAdded: (added: Added) => void;
}

/** Adds a phone or an e-mail address to the account that is signed in: typed here, and proved by a code. */
export function AccountCodeInput({ type, navigation, loginName, title, digits = 4, onAdded }: Props) {
  const { run } = useSubmit();
  const { value, areaCode, isTyped, proof, field } = useNewContact(type, loginName);
  const contact = `${areaCode} ${value}`;
  const [sentTo, setSentTo] = useState<string>();
  const sent = useSentCode({
    problem: proof.problem,
    async send() {
      await proof.send();
      setSentTo(contact);
    },
  });
  const { code, countdown } = sent;
  // The code belongs to what it was sent to: for anything else none has been sent.
  const isSent = sentTo === contact;
  const button = { ...countdown.button, tryagain: isSent && countdown.button.tryagain };
  const shown = { ...sent, countdown: { ...countdown, button }, field: { ...sent.field, ...button } };

  const add = async () => {
    if (await run(() => proof.check(code))) onAdded({ value, areaCode, code });
  };
  return (
    <>
      <ContactField {...field} editable={!countdown.running} navigation={navigation} />
      <View style={styles.code}>
        <CodeEntry
          account={type === 'phone' ? maskedNewPhone(areaCode, value) : proof.account}
          isHeldBack={!isTyped}
          sent={shown}
        />
      </View>
      <FormButton disabled={!isSent || code.length < digits} onPress={add} title={title} />
    </>
  );
}

const styles = StyleSheet.create({ code: { marginTop: 28 } });
