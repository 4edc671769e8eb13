import { useEffect, useReducer } from 'react';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { useLatest } from '@/core/latest';
import { session } from '@/core/session';
import { getUserVerifyInformation } from '@/esign';

/** What the e-signature service has on record, for those who hold that feature. */
export function useSignatureStatus() {
  const [round, askAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const all = new Disposer();
    for (const event of [
      'BestSignRegisterSuccess',
      'BestSignRegisterRefresh',
      'switchTenant',
      'changeLanguage',
    ] as const) {
      all.add(on(event, () => askAgain()));
    }
    return () => all.dispose();
  }, []);
  const isHeld = session.isRealVerification;
  const status = useLatest(isHeld ? round : undefined, {
    load: (_, { tag }) => getUserVerifyInformation(tag),
  });
  return {
    isHeld,
    known: status.data,
    reload: () => askAgain(),
    /** For a press. Rejects with the reason when it can't be had. */
    async current() {
      const answer = await status.settled();
      if (answer) return answer;
      askAgain();
      return getUserVerifyInformation();
    },
  };
}
