import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { on } from '@/core/events';
import { heldValue } from '@/core/held';
import { isSmsLogin } from '@/core/session/records';
import { judgeAreaCode } from '@/core/validation';
import { usePictureCheck, useSentCode } from '@/verify';
import type { LoginParams } from '../../params';
import type { PasswordEntry } from '../services/passwordEntry';
import { codePhoneProblem, sendLoginCode } from '../services/phoneCode';
import { formerUser, knownAccount } from '../services/prefill';

/** By then a field shows what the form has made of its text. */
const FOLLOWS_WITHIN = 500;

/** What the password form holds. It stays while the other form is on show. */
export function usePasswordEntry(params: LoginParams = {}) {
  const [entry, setEntry] = useState<PasswordEntry>(() => {
    const typed = heldValue(params.typed);
    if (typed) return { ...typed, isKept: false };
    const account = knownAccount(params.userName);
    return { ...account, isKept: account.password !== '' };
  });

  useEffect(() => {
    formerUser().then((name) => setEntry((now) => (now.name ? now : { ...now, name })));
  }, []);

  useEffect(() => {
    if (!entry.rest) return;
    const followed = setTimeout(() => setEntry((now) => ({ ...now, rest: undefined })), FOLLOWS_WITHIN);
    return () => clearTimeout(followed);
  }, [entry]);

  return { entry, setEntry, picture: usePictureCheck() };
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
