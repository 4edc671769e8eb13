/*
 * Holds what is typed for a new phone number or e-mail address and turns it into a proof for the
 * verification steps. The hook's `field` part is meant to be spread into the input component,
 * which picks the matching field by `type`.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/routes';
import { cleanName, judgeAreaCode } from '@/core/validation';
import { newEmailProof, newPhoneProof } from '../services/proofs';
import { EmailField } from './EmailField';
import { PhoneField } from './PhoneField';

export type ContactType = 'phone' | 'email';

/** A phone number or an e-mail address that somebody types to add it to the account. */
export function useNewContact(type: ContactType, loginName: string) {
  // The function itself is passed, so it runs for the first drawing and not again.
  const [areaCode, setAreaCode] = useState(judgeAreaCode);
  const [typed, setTyped] = useState('');
  // The input keeps the raw text, while the proof and the length check use the cleaned one.
  const value = cleanName(typed);
  return {
    value,
    areaCode,
    isTyped: value.length > 1,
    proof: type === 'phone' ? newPhoneProof(areaCode, value, loginName) : newEmailProof(value, loginName),
    field: { type, areaCode, setAreaCode, typed, setTyped },
  };
}

type Props = ReturnType<typeof useNewContact>['field'] & { navigation: Navigation; editable?: boolean };

export function ContactField({ type, areaCode, setAreaCode, typed, setTyped, ...rest }: Props) {
  return type === 'phone' ? (
    <PhoneField
      area={areaCode}
      autoFocus
      onChangeArea={setAreaCode}
      onChangePhone={setTyped}
      phone={typed}
      {...rest}
    />
  ) : (
    <EmailField editable={rest.editable} onChangeText={setTyped} value={typed} />
  );
}
