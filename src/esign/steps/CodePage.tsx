import { useEffect, useEffectEvent } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { CodeEntry, maskedPhone, useSentCode } from '@/verify';
import '../texts';

interface Props {
  navigation: Navigation;
  title: string;
  /** Without its area code. */
  phone: string;
  /** The page before has sent the first code. */
  isSent?: boolean;
  minLength?: number;
  send(): Promise<unknown>;
  /** Leads on, or rejects a wrong code. */
  check(code: string): Promise<unknown>;
}

/** A code by SMS as one step of something longer. */
export function CodePage({ navigation, title, phone, isSent, minLength = 4, send, check }: Props) {
  const sent = useSentCode({ send });
  const { run } = useSubmit();
  const open = useEffectEvent(() => (isSent ? sent.countdown.start() : sent.request()));
  useEffect(() => void open(), []);

  const isComplete = sent.code.length >= minLength;
  const next = () => isComplete && run(() => check(sent.code));
  return (
    <FormPage onBack={() => navigation.goBack()} title={title}>
      <KnownRow label={t('mobile.module.bestsign.phoneNum')} value={maskedPhone(phone)} />
      <CodeEntry account={maskedPhone(phone)} autoFocus onSubmit={next} sent={sent} />
      <FormButton disabled={!isComplete} onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
