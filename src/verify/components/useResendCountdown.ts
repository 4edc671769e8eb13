import { useLayoutEffect, useState } from 'react';
import { Disposer } from '@/core/disposer';
import { t } from '@/core/i18n';
import { withUnitLetter } from '@/core/i18n/units';
import { onForeground } from '@/host/app';
import '../texts';

/** The last second of the minute shows a 0. */
const WAIT_MS = 61_000;

export interface ResendCountdown {
  running: boolean;
  /** Right after a code was sent. */
  start(): void;
  /** For the button of a code field. */
  button: { buttonDisabled: boolean; buttonTitle?: string; tryagain: boolean };
}

/**
 * How long the person has to wait for the next code. It goes by the clock, so time in the background counts,
 * and ends with the screen that uses it.
 */
export function useResendCountdown(): ResendCountdown {
  const [deadline, setDeadline] = useState<number>();
  const [left, setLeft] = useState(0);
  const [tryagain, setTryagain] = useState(false);
  const running = deadline !== undefined;

  // Before it is drawn: the first look is already at the right second.
  useLayoutEffect(() => {
    if (deadline === undefined) return;
    const tick = () => {
      const rest = deadline - Date.now();
      // The phone's clock was set back.
      if (rest > WAIT_MS) return setDeadline(Date.now() + WAIT_MS);
      if (rest > 0) return setLeft(Math.ceil(rest / 1000) - 1);
      setTryagain(true);
      setDeadline(undefined);
    };
    tick();
    const all = new Disposer();
    all.interval(tick, 1000);
    all.add(onForeground(tick));
    return () => all.dispose();
  }, [deadline]);

  return {
    running,
    start: () => setDeadline(Date.now() + WAIT_MS),
    button: {
      buttonDisabled: running,
      buttonTitle: running ? `${t('mobile.module.forgetpsd.sent')}(${withUnitLetter(left, 's')})` : undefined,
      tryagain,
    },
  };
}
