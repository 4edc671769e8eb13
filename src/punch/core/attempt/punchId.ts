import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { guid } from '@/core/util/ciphers';
import { phoneClock, SECOND } from '../time/clock';

const OPEN = 'punch.open';
const SOON = 120 * SECOND;

interface OpenPunch {
  id: string;
  at: number;
}

const openPunch = () => keptAnswer<OpenPunch | null>(OPEN, '');

/**
 * 32 hexadecimal digits. Random: of two punches under one id the back end would drop the second. That is what should
 * happen when somebody tries again soon after a punch that may have got through.
 */
export function newPunchId(): string {
  const open = openPunch();
  const isAgain = open && Math.abs(phoneClock.now() - open.at) < SOON;
  return isAgain ? open.id : guid().replaceAll('-', '');
}

/** A punch that the phone can't keep is on its way to the back end. */
export const beginPunch = (id: string): void => keepAnswer(OPEN, '', { id, at: phoneClock.now() });

/** It is known what became of it, or the phone keeps it. */
export function endPunch(): void {
  if (openPunch()) keepAnswer(OPEN, '', null);
}
