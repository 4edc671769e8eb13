import { addDays, daysBetween } from '../data/times';
import { datesOf } from '../schedule/dates';
import { hoursOn, hoursWithin, shiftOn } from '../schedule/roster';
import { paidRanges } from '../schedule/shifts';
import { refuse, type SignedInCall } from '../wire/endpoint';
import type { Period } from './leave';
import type { Mode } from './types';

export interface Span {
  startDate: string;
  endDate: string;
  startTime: string;
  endTime: string;
}

export interface Wish extends Span {
  mode: Mode;
  /** Of a late start or an early leave, on all days together; an hour a day unless given. */
  hours?: number;
  /** A range that means the same hours on each of its days. */
  isDaily?: boolean;
}

type Caller = Pick<SignedInCall, 'state' | 'person'>;

export const momentAt = (date: string, minutes: number) =>
  new Date(Date.parse(date) + minutes * 60_000).toISOString().slice(0, 16).replace('T', ' ');

/** The moments between which the day's paid minutes `first` to `last` lie. */
function paidStretch({ state, person }: Caller, date: string, first: number, last: number) {
  const ranges = paidRanges(shiftOn(state, person, date)?.spans ?? []);
  const minutes = ranges.flatMap(([start, end]) =>
    Array.from({ length: end - start }, (_, at) => start + at),
  );
  const taken = minutes.slice(Math.max(0, Math.round(first)), Math.round(last));
  return taken.length > 0
    ? [{ from: momentAt(date, taken[0]!), to: momentAt(date, taken.at(-1)! + 1), hours: taken.length / 60 }]
    : [];
}

function rangePeriod({ state, person }: Caller, from: string, to: string): Period {
  const period = { from, to, hours: 0, days: 0 };
  // A night shift of the day before may reach into the range.
  for (const date of datesOf(addDays(from.slice(0, 10), -1), to.slice(0, 10))) {
    const hours = hoursWithin(state, person, date, from, to);
    period.hours += hours;
    period.days += hours && hours / hoursOn(state, person, date);
  }
  return period;
}

/** What the wish takes out of the roster. Days off cost nothing, and have no period. */
export function periodsFor(call: Caller, wish: Wish): Period[] {
  const { mode, startDate, endDate, startTime, endTime } = wish;
  if (daysBetween(startDate, endDate) > 360) refuse('Leave lasts 360 days at most.', '请假最长360天。');
  const dates = datesOf(startDate, endDate);
  if (mode === 'range') {
    const ends = wish.isDaily ? dates.map((date) => [date, date]) : [[startDate, endDate]];
    return ends
      .map(([first, last]) => rangePeriod(call, `${first} ${startTime}`, `${last} ${endTime}`))
      .filter(({ hours }) => hours > 0);
  }
  const worked = dates.filter((date) => hoursOn(call.state, call.person, date) > 0);
  const share = wish.hours === undefined ? 60 : (wish.hours * 60) / worked.length;
  return worked.flatMap((date) => {
    const paid = hoursOn(call.state, call.person, date) * 60;
    const parts: Record<typeof mode, [number, number]> = {
      day: [0, paid],
      firstHalf: [0, paid / 2],
      secondHalf: [paid / 2, paid],
      lateStart: [0, share],
      earlyLeave: [paid - share, paid],
    };
    return paidStretch(call, date, ...parts[mode]).map((part) => ({
      ...part,
      days: (part.hours * 60) / paid,
    }));
  });
}

/** The wish with the times that the roster gives it. */
export function settledSpan({ mode, startDate, endDate, startTime, endTime }: Wish, periods: Period[]): Span {
  if (mode === 'range') return { startDate, endDate, startTime, endTime };
  return {
    startDate,
    endDate,
    startTime: periods[0]?.from.slice(11) ?? '00:00',
    endTime: periods.at(-1)?.to.slice(11) ?? '23:59',
  };
}

/** The wish, and again right after itself: `count` times in all, or until a date. Days off don't count. */
export function repeated(call: Caller, wish: Wish, { count, until }: { count?: number; until?: string }) {
  const isOvernight = wish.mode === 'range' && wish.endTime <= wish.startTime;
  const step = daysBetween(wish.startDate, wish.endDate) + (isOvernight ? 0 : 1);
  const rounds: Period[][] = [];
  for (let days = 0; days <= 730 && rounds.length !== count; days += step) {
    const startDate = addDays(wish.startDate, days);
    if (until && startDate > until) break;
    const periods = periodsFor(call, { ...wish, startDate, endDate: addDays(wish.endDate, days) });
    if (periods.length > 0) rounds.push(periods);
  }
  return rounds.flat();
}
