import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton } from '@/ui/layout/FormPage';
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
  onAdded: (added: Added) => void;
}

/** Adds a phone or an e-mail address to the account that is signed in: typed here, and proved by a code. */
export function AccountCodeInput({ type, navigation, loginName, title, onAdded }: Props) {
  const { run } = useSubmit();
  const { value, areaCode, isTyped, proof, field } = useNewContact(type, loginName);
  const [sentTo, setSentTo] = useState('');
  const sent = useSentCode({
    problem: proof.problem,
    async send() {
      await proof.send();
      setSentTo(proof.account);
    },
  });
  const { code } = sent;
  // The code belongs to what it was sent to.
  const editable = !sent.countdown.running;

  const add = async () => {
    if (await run(() => proof.check(code))) onAdded({ value, areaCode, code });
  };
  return (
    <>
      <ContactField {...field} editable={editable} navigation={navigation} />
      <View style={styles.code}>
        <CodeEntry account={sentTo} sent={sent} />
      </View>
      <FormButton disabled={!isTyped || code.length < 4} onPress={add} title={title} />
    </>
  );
}

const styles = StyleSheet.create({ code: { marginTop: 28 } });
