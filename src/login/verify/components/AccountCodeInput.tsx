import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '@/core/routes';
import { judgeAreaCode } from '@/core/util/validation';
import { attempt } from '@/ui/attempt';
import { FormButton } from '@/ui/FormPage';
import { newEmailProof, newPhoneProof } from '../services/proofs';
import { CodeEntry } from './CodeEntry';
import { EmailField } from './EmailField';
import { PhoneField } from './PhoneField';
import { useSentCode } from './useSentCode';

/** What has just been added to the account, and the code that proved it. */
export interface Added {
  /** The number or the address. */
  value: string;
  areaCode: string;
  code: string;
}

interface Props {
  type: 'phone' | 'email';
  navigation: Navigation;
  loginName: string;
  /** The button's. */
  title: string;
  onAdded: (added: Added) => void;
}

/** Adds a phone or an e-mail address to the account that is signed in: typed here, and proved by a code. */
export function AccountCodeInput({ type, navigation, loginName, title, onAdded }: Props) {
  const [areaCode, setAreaCode] = useState(judgeAreaCode);
  const [typed, setTyped] = useState('');
  const [sentTo, setSentTo] = useState('');
  const value = typed.trim();
  const proof =
    type === 'phone' ? newPhoneProof(areaCode, value, loginName) : newEmailProof(value, loginName);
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
    if (await attempt(() => proof.check(code))) onAdded({ value, areaCode, code });
  };
  return (
    <>
      {type === 'phone' ? (
        <PhoneField
          area={areaCode}
          autoFocus
          editable={editable}
          navigation={navigation}
          onChangeArea={setAreaCode}
          onChangePhone={setTyped}
          phone={typed}
        />
      ) : (
        <EmailField editable={editable} onChangeText={setTyped} value={typed} />
      )}
      <View style={styles.code}>
        <CodeEntry account={sentTo} sent={sent} />
      </View>
      <FormButton disabled={value.length < 2 || code.length < 4} onPressBtn={add} title={title} />
    </>
  );
}

const styles = StyleSheet.create({ code: { marginTop: 28 } });
