/*
 * Lays out a phone number field above a field for the texted code; the parent holds the values and
 * the sending state.
 */
import type { Navigation } from '@/core/routes';
import { Field } from '@/ui/forms/Field';
import { SmsCodeInput } from '@/ui/forms/verifyCode';
import { PhoneField, type SentCode } from '@/verify';

interface Props {
  navigation: Navigation;
  area: string;
  onChangeArea: (area: string) => void;
  phone: string;
  onChangePhone: (phone: string) => void;
  sent: SentCode;
  onSubmit: () => void;
}

/**
 * What remains in `field` goes to `PhoneField` unchanged. It takes the focus only while no number
 * is filled in.
 */
export function CodeForm({ sent, onSubmit, ...field }: Props) {
  return (
    <>
      <PhoneField {...field} autoFocus={!field.phone} />
      <Field>
        <SmsCodeInput {...sent.field} onSubmitEditing={onSubmit} style={{ flex: 1 }} />
      </Field>
    </>
  );
}
