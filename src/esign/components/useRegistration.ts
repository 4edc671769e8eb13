import { useState } from 'react';
import { type Ending, finishRegistration, isForPoints } from '../services/finishRegistration';
import { type Applicant, register, sendRegistrationCode } from '../services/registration';

/** Keeps the key of the last code. The applicant must stay the same for as long as it is mounted. */
export function useRegistration(applicant: Applicant, ending: Ending) {
  const [key, setKey] = useState('');
  return {
    hasCode: key !== '',
    send: async () => setKey(await sendRegistrationCode(applicant)),
    async check(vcode: string) {
      await register(applicant, {
        key,
        vcode,
        type: isForPoints(ending.backAct) ? 'integration' : undefined,
      });
      finishRegistration(applicant, ending);
    },
  };
}
