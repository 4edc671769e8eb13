import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { NavigationState } from '@/core/navigation';
import { RequestError } from '@/core/net/types';
import { isTaken, type Outcome, outcomeOfFailure, refused } from '@/core/outcome';
import { confirm } from '@/ui/overlays/confirm';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { takeCorrection } from './correction';
import '@/ui/texts';

export interface SubmitOptions<T> {
  /** Shown once it is accepted. */
  success?: string;
  /** Shown when the answer was lost: a whole sentence that says where to look before trying again. */
  unknown?: string;
  /** It was taken. Called even if the person has left: the place for events that refresh other screens. */
  onTaken?(data: T): void;
  /** The answer was lost: the place to refresh the lists in which the person will look. */
  onUnknown?(): void;
  /** It was taken and the screen is still on top: the place for `goBack`. */
  leave?(data: T): void;
}

const WARNING_MS = 10_000;

async function settle<T>(send: () => Promise<Outcome<T>>): Promise<Outcome<T>> {
  try {
    return await withLoading(send);
  } catch (error) {
    if (!(error instanceof RequestError)) localActionLog(`submit failed: ${String(error)}`);
    return outcomeOfFailure(error);
  }
}

function tell<T>(outcome: Outcome<T>, { success, unknown }: SubmitOptions<T>): void {
  if (outcome.is === 'accepted') showMessage('success', outcome.text ?? success);
  else if (outcome.is === 'warned') showMessage('warning', outcome.text, WARNING_MS);
  else if (outcome.is === 'refused') showMessage('error', outcome.text);
  else if (outcome.is === 'unknown')
    showMessage('error', outcome.text ?? unknown ?? t('mobile.ui.submit.unknown'));
}

/** One lock for all that a screen submits, held from the press to the answer. Leaving aborts nothing. */
export function useSubmit() {
  const [isSubmitting, setSubmitting] = useState(false);
  const own = useRef({ isLocked: false, isMounted: true }).current;
  useEffect(() => {
    own.isMounted = true;
    return () => {
      own.isMounted = false;
    };
  }, [own]);

  async function locked<R>(whenBusy: R, work: () => Promise<R>): Promise<R> {
    if (own.isLocked) return whenBusy;
    own.isLocked = true;
    setSubmitting(true);
    // What went wrong the last time is over.
    hideMessage();
    try {
      return await work();
    } finally {
      own.isLocked = false;
      setSubmitting(false);
    }
  }

  /** Tells the person the outcome and never rejects. A second press, and a "no" to a question, are silent refusals. */
  const submit = <T>(send: () => Promise<Outcome<T>>, options: SubmitOptions<T> = {}) =>
    locked<Outcome<T>>(refused(), async () => {
      const pressedOn = NavigationState.getCurrentRoute()?.key;
      const isOnTop = () => own.isMounted && NavigationState.getCurrentRoute()?.key === pressedOn;
      const correction = takeCorrection();
      let outcome: Outcome<T> = correction ? refused(correction) : await settle(send);
      while (outcome.is === 'ask') {
        const { text, title, confirmText, cancelText, proceed } = outcome;
        outcome = (await confirm({ title, message: text, confirmText, cancelText }))
          ? await settle(proceed)
          : refused();
      }
      tell(outcome, options);
      if (outcome.is === 'unknown') options.onUnknown?.();
      if (isTaken(outcome)) {
        options.onTaken?.(outcome.data);
        if (isOnTop()) options.leave?.(outcome.data);
      }
      return outcome;
    });

  /** For what does no harm when repeated, such as checking a code. False: it failed, and the person knows why. */
  const run = (work: () => Promise<unknown>) =>
    locked(false, async () => {
      try {
        await withLoading(work);
        return true;
      } catch (error) {
        showError(error);
        return false;
      }
    });

  return { submit, run, isSubmitting };
}
