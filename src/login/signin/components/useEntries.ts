import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { on } from '@/core/events';
import { heldValue } from '@/core/held';
import { isSmsLogin } from '@/core/session/records';
import { judgeAreaCode } from '@/core/validation';
import { usePictureCheck, useSentCode } from '@/verify';
import type { LoginParams } from '../../params';
import { codePhoneProblem, sendLoginCode } from '../services/phoneCode';
import { type Account, formerUser, knownAccount } from '../services/prefill';

/** What the password form holds. It stays while the other form is on show. */
export function usePasswordEntry(params: LoginParams = {}) {
  // Read anew each time: a login that ends here may have the phone forget it.
  const known = knownAccount(params.userName);
  const [typed, setTyped] = useState<Account>(
    () => heldValue(params.typed) ?? { name: known.name, password: '' },
  );
  // A kept password belongs to its own account only.
  const isKept = known.password !== '' && typed.password === '' && typed.name === known.name;

  useEffect(() => {
    formerUser().then((name) => setTyped((now) => (now.name ? now : { ...now, name })));
  }, []);

  return { typed, setTyped, isKept, account: isKept ? known : typed, picture: usePictureCheck() };
}

const hearCallingCode = (changed: () => void) => on('CALLING_CODE_KNOWN', changed);

/** The same for the form with a code by SMS. */
export function useCodeEntry() {
  const [chosenArea, setArea] = useState<string>();
  const usualArea = useSyncExternalStore(hearCallingCode, judgeAreaCode);
  const area = chosenArea ?? usualArea;
  const [phone, setPhone] = useState(isSmsLogin);
  /** The account that the last code was for. */
  const owner = useRef('');
  const sent = useSentCode({
    problem: () => codePhoneProblem(area, phone),
    send: async () => {
      owner.current = await sendLoginCode(area, phone);
      // The code only holds for the number that it went to.
      setArea(area);
    },
  });
  const { running, button } = sent.countdown;
  return {
    area,
    phone,
    owner,
    sent,
    isSent: running || button.tryagain,
    field: { area, onChangeArea: setArea, phone, onChangePhone: setPhone },
  };
}
