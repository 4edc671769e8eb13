import type { Person } from '../data/people';
import type { Punch } from '../data/punches';
import { addDays, dateText, daysFrom, timeText } from '../data/times';
import { itemsOf } from '../forms/book';
import { type Entry, entriesOn, shiftOn } from '../schedule/roster';
import { hoursOf, minuteRange, minutesOf, type Shift } from '../schedule/shifts';
import type { State } from '../state';
import type { ExceptionType } from './catalogue';
import { earlierPunchesOn, excusedTimes, plannedTimes } from './earlierPunches';
import { exception } from './kind';
import type { Range } from './periods';

/** One punch that the shift asks for, and what was counted for it. */
export interface Slot {
  planned: string;
  /** Empty: there was none. */
  actual: string;
  fault?: ExceptionType;
}

export interface Exception extends Required<Slot> {
  date: string;
  shift: Shift;
  /** The working time that it costs. */
  hours: number;
  /** An appeal waits for its approval. */
  isAppealed: boolean;
}

export interface Day {
  date: string;
  shift?: Shift;
  slots: Slot[];
  entries: Entry[];
  exceptions: Exception[];
  /** Days are counted overnight, so today has no exceptions and no worked hours yet. */
  isCounted: boolean;
  workedHours: number;
}

export const rounded = (hours: number) => Math.round(hours * 100) / 100;

/** Minutes from one time of day to the other, the shorter way round the clock. */
const gap = (from: string, to: string) => ((minutesOf(to) - minutesOf(from) + 2160) % 1440) - 720;

/** Each punch belongs to the nearest planned time. Of several, the first way in and the last way out count. */
function matched(planned: string[], punches: string[]): string[] {
  const nearest = (punch: string) =>
    planned.reduce((best, time) => (Math.abs(gap(time, punch)) < Math.abs(gap(best, punch)) ? time : best));
  return planned.map((time, nth) => {
    const own = punches
      .filter((punch) => nearest(punch) === time)
      .sort((a, b) => gap(time, a) - gap(time, b));
    return own.at(nth % 2 === 0 ? 0 : -1)?.slice(0, 5) ?? '';
  });
}

function faultOf(planned: string, actual: string, isIn: boolean): ExceptionType | undefined {
  if (!actual) return 'M';
  if (isIn) return gap(planned, actual) > 0 ? 'F' : undefined;
  return gap(planned, actual) < 0 ? 'G' : undefined;
}

/** The day that a moment counts for: the one before, until some hours after that day's night shift has ended. */
function workingDayOf(state: State, person: Person, { date, time }: Pick<Punch, 'date' | 'time'>): string {
  const before = addDays(date, -1);
  const last = shiftOn(state, person, before)?.spans.at(-1);
  const [next = '24:00'] = plannedTimes(state, person, date);
  const end = last ? minuteRange(last)[1] - 1440 : -1;
  return end >= 0 && minutesOf(time) < Math.min(end + 240, (end + minutesOf(next)) / 2) ? before : date;
}

/** Worked out anew at every call from the roster, the punches and the book of forms. */
export function timesheet(state: State, person: Person, [from, to]: Range): Day[] {
  const now = new Date();
  const today = workingDayOf(state, person, { date: dateText(now), time: timeText(now) });
  const appeals = itemsOf(state, exception, person);
  const taken = state.punches.of(person);

  return daysFrom(from, to).map((date) => {
    const isCounted = date < today;
    const shift = shiftOn(state, person, date);
    const planned = plannedTimes(state, person, date);
    const entries = entriesOn(state, person, date);
    const excused = excusedTimes(state, person, date, entries);
    const actuals = matched(planned, [
      ...earlierPunchesOn(state, person, date, excused),
      ...taken.filter((punch) => workingDayOf(state, person, punch) === date).map(({ time }) => time),
    ]);
    const isAbsent = excused.length === 0 && !actuals.some(Boolean);
    // An absence is one exception, known by the start of the shift.
    const appealOf = (time: string, status: string) =>
      appeals.find(
        (item) =>
          item.status === status &&
          item.data.date === date &&
          item.data.planned === (isAbsent ? planned[0] : time),
      )?.data;

    const slots = planned.map((time, nth): Slot => {
      const actual = actuals[nth] ?? '';
      const granted = appealOf(time, 'COMPLETED');
      if (granted)
        return { planned: time, actual: granted.planned === time ? granted.corrected.slice(-5) : time };
      if (!isCounted || excused.includes(time)) return { planned: time, actual };
      return { planned: time, actual, fault: isAbsent ? 'H' : faultOf(time, actual, nth % 2 === 0) };
    });
    const exceptions = slots.slice(0, isAbsent ? 1 : undefined).flatMap(({ fault, ...slot }): Exception[] => {
      if (!fault || !shift) return [];
      const minutes = slot.actual ? Math.abs(gap(slot.planned, slot.actual)) : 0;
      const hours = fault === 'H' ? hoursOf(shift) : rounded(minutes / 60);
      return [{ ...slot, fault, date, shift, hours, isAppealed: Boolean(appealOf(slot.planned, 'ACTIVE')) }];
    });

    const lost = [...exceptions, ...entries.filter(({ type }) => type === 'A')];
    const worked = lost.reduce((left, { hours }) => left - hours, hoursOf(shift));
    const workedHours = isCounted ? rounded(Math.max(0, worked)) : 0;
    return { date, shift, slots, entries, exceptions, isCounted, workedHours };
  });
}

export const exceptionsIn = (state: State, person: Person, range: Range): Exception[] =>
  timesheet(state, person, range).flatMap(({ exceptions }) => exceptions);
