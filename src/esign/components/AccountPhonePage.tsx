/*
 * Takes a phone number with its calling code, checks it, and requests a code for it. Number and
 * area go to onSent only when that request has succeeded, and the caller decides what comes next.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { PhoneField, phoneProblem, smsTarget, UserCenterService } from '@/verify';
import '../texts';

interface Props {
  navigation: Navigation;
  firstArea: string;
  /** The number that it has to differ from. */
  recorded?: string;
  onSent(phone: string, area: string): void;
}

/** Asks for a number in any country, and has the user centre send a code there. */
export function AccountPhonePage({ navigation, firstArea, recorded, onSent }: Props) {
  const [area, setArea] = useState(firstArea);
  const [typed, setTyped] = useState('');
  const { run } = useSubmit();
  const next = async () => {
    const phone = typed.trim();
    // The comparison with the recorded number is made only when phoneProblem returns null or
    // undefined. Without a recorded number it is false, so problem is false and the request goes
    // ahead. The number is trimmed before both checks, so blanks around it cannot hide a match.
    const problem =
      phoneProblem(area, phone) ?? (phone === recorded && 'mobile.module.bestsign.samePhoneNum');
    if (problem) return showMessage('error', t(problem));
    const { number, msgType } = smsTarget(area, phone);
    if (await run(() => UserCenterService.SendSMS(number, msgType, 1, area))) onSent(phone, area);
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.mine.identify.title')}>
      <PhoneField
        area={area}
        autoFocus
        navigation={navigation}
        onChangeArea={setArea}
        onChangePhone={setTyped}
        phone={typed}
      />
      <FormButton disabled={typed.length < 2} onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
