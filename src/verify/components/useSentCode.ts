import { useState } from 'react';
import { t } from '@/core/i18n';
import { ValidationUtils, withoutBlanks } from '@/core/validation';
import { useSubmit } from '@/ui/forms/useSubmit';
import type { VerifyCodeProps } from '@/ui/forms/verifyCode';
import { showMessage } from '@/ui/overlays/message';
import { type ResendCountdown, useResendCountdown } from './useResendCountdown';
import '../texts';

interface Sending {
  /** The key of what keeps the code from being sent, if anything. */
  problem?(): string | undefined;
  send(): Promise<unknown>;
}

export interface SentCode {
  code: string;
  setCode(text: string): void;
  countdown: ResendCountdown;
  /** True when the code is on its way; else the person has been told why not. */
  request(): Promise<boolean>;
  /** For `SmsCodeInput` and its sisters. */
  field: VerifyCodeProps;
}

/** The code field of a screen: sends a code, counts down to the next one, and takes digits only. */
export function useSentCode({ problem, send }: Sending): SentCode {
  const { run } = useSubmit();
  const [code, setCode] = useState('');
  const countdown = useResendCountdown();

  const request = async () => {
    const wrong = problem?.();
    if (wrong) {
      showMessage('error', t(wrong));
      return false;
    }
    const isSent = await run(send);
    if (isSent) countdown.start();
    return isSent;
  };

  return {
    code,
    setCode,
    countdown,
    request,
    field: {
      ...countdown.button,
      value: code,
      placeholder: t('mobile.module.quickexperience.authnumber'),
      keyboardType: 'number-pad',
      onChangeText: (typed) => {
        const text = withoutBlanks(typed);
        if (text === '' || ValidationUtils.isAllNumber(text)) setCode(text);
      },
      showButton: true,
      onPress: request,
    },
  };
}
