import { guid } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { t } from '@/core/i18n';
import { keepAnswer, keptAnswer } from '@/core/keptAnswers';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { joined, phoneClock, SECOND, type WallTime } from '../time/clock';
import { punchMoment } from '../time/punchMoment';
import '../../texts';

/** 32 hexadecimal digits. Random: of two punches under one id the back end would drop the second. */
export const newPunchId = () => guid().replaceAll('-', '');

const OPEN = 'punch.open';
/** Longer than the wait for an answer that never comes. */
export const SOON = 240 * SECOND;
/** So long a punch page that opens reminds of it. */
const RECENTLY = 1800 * SECOND;

interface OpenPunch {
  id: string;
  at: number;
  /** The back end knows a repeat by its id. */
  countsOnce?: boolean;
  /** Where the person can see what a back end without ids has taken; a start without it couldn't tell. */
  records?: 'times' | 'list';
  /** The time of the press, until the person has learned how it went. */
  untold?: string;
  /** The same after that, where nobody knows it, until the next press. */
  unclear?: string;
  /** Since when that is so: hours after the press, where the phone had stopped the app. */
  since?: number;
}

/** What a phone without room can't keep; undefined while it has kept all. */
let unkept: OpenPunch | null | undefined;
/** The last one since the login, whose outcome the person is told anyway. */
let begun = '';
whenUserLeaves(() => {
  unkept = undefined;
  begun = '';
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

function recordsPage(): OpenPunch['records'] {
  if (new CompanyHelper().hasOlderPunchPage()) return 'times';
  return session.companyResponseData?.verSeven?.showPunchLogEntry ? 'list' : undefined;
}

/** Such a punch is on its way to the back end, perhaps not for the first time. */
export function beginPunch(id: string, pressed: WallTime, countsOnce: boolean): void {
  begun = id;
  const records = countsOnce ? undefined : recordsPage();
  keepOpenPunch({ id, at: phoneClock.now(), countsOnce, records, untold: joined(pressed) });
}

export function punchWasTold(id: string, isUnclear = false): void {
  const open = openPunch();
  if (open?.id !== id || !open.untold) return;
  const unclear = isUnclear ? open.untold : undefined;
  keepOpenPunch({ ...open, untold: undefined, unclear, since: phoneClock.now() });
}

/** Ends the warning about the last punch as the next one begins. If that one comes to nothing, `recall` restores it. */
export function forgetUnclear(): { recall(): void } {
  const open = openPunch();
  if (open?.unclear) keepOpenPunch({ ...open, unclear: undefined });
  return {
    recall() {
      if (open?.unclear && !open.countsOnce) keepOpenPunch(open);
    },
  };
}

export interface UnclearPunch {
  id: string;
  /** What the person is to do about it. */
  text: string;
  /** Milliseconds for which a new press makes the same punch. */
  countsOnceFor: number;
  /** Comes before the next punch; empty where the back end knows a repeat. */
  question: string;
  /** Too long for anybody to repeat it. */
  isLongAgo: boolean;
}

const isRecent = (at: number) => Math.abs(phoneClock.now() - at) < RECENTLY;

function unclearAt(time: string, { id, at, countsOnce, records }: OpenPunch): UnclearPunch {
  const countsOnceFor = countsOnce && punchIdAgain() ? at + SOON - phoneClock.now() : 0;
  // A clock that has been set back since can't tell.
  const isLongAgo = phoneClock.now() - at >= RECENTLY;
  const advice = isLongAgo ? 'longago' : countsOnceFor > 0 ? 'again' : (records ?? 'look');
  const moment = { 0: punchMoment(time) };
  const text = t(`mobile.module.clock.punch.interrupted.${advice}`, moment);
  const question = countsOnce || isLongAgo ? '' : t('mobile.module.clock.punch.repeat', moment);
  return { id, text, countsOnceFor, question, isLongAgo };
}

/** The punch that was under way when the app last ended. */
function interruptedPunch(): UnclearPunch | undefined {
  const open = openPunch();
  return open?.untold && open.id !== begun ? unclearAt(open.untold, open) : undefined;
}

/** The last punch, if nobody knows how it went. Where a page still speaks of it, that has to stay true for longer. */
export function unclearPunch(isOnShow = false): UnclearPunch | undefined {
  const open = openPunch();
  return open?.unclear && (isOnShow || isRecent(open.since ?? open.at))
    ? unclearAt(open.unclear, open)
    : interruptedPunch();
}

/** The back end has it. A refusal may be about this try alone, while an earlier one got through. */
export function endPunch(id: string): void {
  if (openPunch()?.id === id) keepOpenPunch(null);
}
