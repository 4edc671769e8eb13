/*
 * Collects a name and a card number, typed or read by the card scanner, and sends them to
 * verifyPersonIdentity. The fields hold the raw text; it is cleaned only for the check that
 * enables the button and again when it is sent. What the verification returns goes to onProved,
 * which the caller uses to move on. If it rejects, onProved isn't called.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { ABORT } from '@/core/net';
import { cleanName } from '@/core/validation';
import { ScanIdCardButton } from '@/esign/ScanIdCardButton';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage, Heading } from '@/ui/layout/FormPage';
import { textSize, vars } from '@/ui/theme';
import type { AuthenticationInfo } from '../services/faces';
import { verifyPersonIdentity } from '../services/identity';
import '../../texts';

interface Props {
  onBack: () => void;
  onProved: (identity: AuthenticationInfo) => void;
}

/** Has the person prove who he is, by the name and number of his ID card. */
export function IdentityCheck({ onBack, onProved }: Props) {
  const { run } = useSubmit();
  const [name, setName] = useState('');
  const [number, setNumber] = useState('');
  // Aborts a verification still under way when the page goes.
  useEffect(() => () => ABORT('verifyPersonIdentity'), []);

  // The number is put in capitals as well, so a final x typed small is sent as X. The fields
  // themselves keep what was typed.
  const next = () =>
    run(async () => onProved(await verifyPersonIdentity(cleanName(name), cleanName(number).toUpperCase())));
  // Each entry is spread over the TextField last, so what it sets wins over the common props;
  // autoCapitalize applies to the number alone.
  const fields = [
    { label: t('mobile.module.face.person.name'), value: name, onChangeText: setName },
    {
      label: t('mobile.module.face.person.authentication.ident'),
      value: number,
      onChangeText: setNumber,
      autoCapitalize: 'characters',
    },
  ] as const;
  return (
    <FormPage onBack={onBack} title={t('mobile.module.face.person.authentication')}>
      <Heading>{t('mobile.module.face.person.identify')}</Heading>
      <AppText style={styles.why}>{t('mobile.module.face.person.why')}</AppText>
      {fields.map((field) => (
        <TextField
          accessibilityLabel={field.label}
          key={field.label}
          maxLength={800}
          placeholder={field.label}
          returnKeyType="done"
          {...field}
        />
      ))}
      <ScanIdCardButton
        onRead={(card) => {
          // A scan replaces both fields. A value the card didn't yield empties its field, so a
          // name from one card can't stay beside the number of another, and the button stays
          // disabled until it is filled in.
          setName(card.name ?? '');
          setNumber(card.id_number ?? '');
        }}
      />
      <FormButton
        disabled={!cleanName(name) || !cleanName(number)}
        onPress={next}
        title={t('mobile.module.common.next')}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  why: {
    marginTop: -12,
    marginBottom: 24,
    fontSize: textSize.body,
    lineHeight: 22,
    color: vars.$quiet_text_color,
  },
});
