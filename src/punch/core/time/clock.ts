import { getUtcOffset } from '@/host/locale';

export const SECOND = 1000;
export const HOUR = 3600 * SECOND;

/** Tests turn it. */
export const phoneClock = {
  /** Milliseconds since 1970, as far as the phone knows. */
  now: () => Date.now(),
  /** Milliseconds that only ever run on, whatever the clock is set to. */
  ticks: () => performance.now(),
};

/** Hours ahead of UTC, where the phone is. */
export const phoneOffset = () => getUtcOffset(phoneClock.now());

export interface WallTime {
  /** "YYYY-MM-DD" */
  date: string;
  /** "HH:mm:ss" */
  time: string;
}

/** What a clock shows that many milliseconds after 1970 began at its own place. */
export function wallTime(at: number): WallTime {
  const text = new Date(at).toISOString();
  return { date: text.slice(0, 10), time: text.slice(11, 19) };
}

/** A clock that shows that time now. Setting the phone's own doesn't touch it. */
export function runningFrom(at: number): () => WallTime {
  const begun = phoneClock.ticks();
  return () => wallTime(at + phoneClock.ticks() - begun);
}

/** Today, where the phone is: the date of a punch made without the back end. */
export const phoneDate = (): string => wallTime(phoneClock.now() + phoneOffset() * HOUR).date;

export const joined = ({ date, time }: WallTime) => `${date} ${time}`;

/** "20240305070809" */
export const digitsOf = (text: string) => text.replace(/\D/g, '').slice(0, 14);

/** The reverse of `wallTime`, for a date and time in whatever notation. NaN when that is incomplete. */
export function readWallTime(text: string): number {
  const [, year, month, day, hour, minute, second] =
    /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/.exec(digitsOf(text)) ?? [];
  return Date.parse(`${year}-${month}-${day}T${hour}:${minute}:${second}Z`);
}

const QUARTER = HOUR / 4;

/**
 * How far a clock elsewhere is ahead of the phone's UTC, by an answer with whole seconds that may have been slow.
 * Between clocks that are right lie quarters of an hour; anything else is the phone's fault.
 */
export function aheadBy(wallText: string, sent: number, received: number): number {
  const there = readWallTime(wallText);
  const [from, to] = [there - received, there + SECOND - sent];
  const zone = Math.round((from + to) / 2 / QUARTER) * QUARTER;
  return Math.min(Math.max(zone, from), to);
}
