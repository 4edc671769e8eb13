import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { guid } from '@/core/util/ciphers';
import { phoneClock, SECOND } from '../time/clock';

/** 32 hexadecimal digits. Random: of two punches under one id the back end would drop the second. */
export const newPunchId = () => guid().replaceAll('-', '');

const OPEN = 'punch.open';
const SOON = 120 * SECOND;

interface OpenPunch {
  id: string;
  at: number;
}

const openPunch = () => keptAnswer<OpenPunch | null>(OPEN, '');

/**
 * For punches that can't wait on the phone. Who tries again soon after one that may have got through makes the same one,
 * so that it counts once.
 */
export function samePunchId(): string {
  const open = openPunch();
  const isAgain = open && Math.abs(phoneClock.now() - open.at) < SOON;
  return isAgain ? open.id : newPunchId();
}

/** Such a punch is on its way to the back end. */
export function beginPunch(id: string): void {
  if (openPunch()?.id !== id) keepAnswer(OPEN, '', { id, at: phoneClock.now() });
}

/** It is known what became of it. */
export const endPunch = (): void => keepAnswer(OPEN, '', null);
