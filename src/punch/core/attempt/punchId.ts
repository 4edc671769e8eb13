import { guid } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { whenUserLeaves } from '@/core/session';
import { phoneClock, SECOND } from '../time/clock';

/** 32 hexadecimal digits. Random: of two punches under one id the back end would drop the second. */
export const newPunchId = () => guid().replaceAll('-', '');

const OPEN = 'punch.open';
/** Longer than the wait for an answer that never comes. */
const SOON = 240 * SECOND;

interface OpenPunch {
  id: string;
  at: number;
}

/** What a phone without room can't keep; undefined while it has kept all. */
let unkept: OpenPunch | null | undefined;
whenUserLeaves(() => {
  unkept = undefined;
});

const openPunch = () => (unkept === undefined ? keptAnswer<OpenPunch | null>(OPEN, '') : unkept);

function keepOpenPunch(open: OpenPunch | null): void {
  unkept = keepAnswer(OPEN, '', open) ? undefined : open;
}

/**
 * For the press that follows one that may have got through, and of which the phone keeps no punch to upload: both make
 * the same punch, so that it counts once.
 */
export function punchIdAgain(): string | undefined {
  const open = openPunch();
  if (!open || Math.abs(phoneClock.now() - open.at) > SOON) return undefined;
  // By now the phone may have one of that id to upload.
  const isKept = LocalStore.all('CardRecord').some(({ offlinedata }) => offlinedata.includes(open.id));
  return isKept ? undefined : open.id;
}

/** Such a punch is on its way to the back end, perhaps not for the first time. */
export const beginPunch = (id: string): void => keepOpenPunch({ id, at: phoneClock.now() });

/** The back end has it. A refusal may be about this try alone, while an earlier one got through. */
export function endPunch(id: string): void {
  if (openPunch()?.id === id) keepOpenPunch(null);
}
