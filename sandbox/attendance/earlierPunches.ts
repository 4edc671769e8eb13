import type { Person } from '../data/people';
import { addDays, daysFrom } from '../data/times';
import { itemsOf } from '../forms/book';
import { entriesOn, shiftOn } from '../schedule/roster';
import { minuteRange, minutesOf } from '../schedule/shifts';
import { type State, shareOfState } from '../state';
import type { ExceptionType } from './catalogue';
import { exception } from './kind';
import { payPeriods, type Range } from './periods';

/** In, out, and for a shift in two parts in and out again. */
export const plannedTimes = (state: State, person: Person, date: string): string[] =>
  shiftOn(state, person, date)?.spans.flat() ?? [];

/** The planned times that approved leave or a trip covers: nobody has to punch then. */
export function excusedTimes(
  state: State,
  person: Person,
  date: string,
  entries = entriesOn(state, person, date),
): string[] {
  const away = entries.filter(({ type }) => type !== 'D').map(({ span }) => minuteRange(span));
  return plannedTimes(state, person, date).filter((time) =>
    [minutesOf(time), minutesOf(time) + 1440].some((at) => away.some(([from, to]) => from <= at && at <= to)),
  );
}

const slips: Record<'current' | 'last', ExceptionType[]> = {
  current: ['M', 'F'],
  last: ['F', 'G', 'H', 'F'],
};

/** What went wrong on which day: the punches that the person's appeals miss, and a few more on other working days. */
function slipsFor(state: State, person: Person): Map<string, ExceptionType> {
  const days = new Map<string, ExceptionType>(
    itemsOf(state, exception, person).map(({ data }) => [data.date, 'M']),
  );
  const latest = addDays(state.startedOn, -4);
  const isFree = (date: string) =>
    !days.has(date) &&
    plannedTimes(state, person, date).length > 0 &&
    excusedTimes(state, person, date).length === 0;
  function spread([from, to]: Range, types: ExceptionType[]) {
    const free = daysFrom(from, to < latest ? to : latest)
      .filter(isFree)
      .reverse();
    for (const [nth, type] of types.entries()) {
      const date = free[nth * 2];
      if (date) days.set(date, type);
    }
  }
  spread(payPeriods(state).current, slips.current);
  spread(payPeriods(state).last, slips.last);
  return days;
}

const slipsByPerson = shareOfState(() => new Map<Person, Map<string, ExceptionType>>());

/** Settled when first asked for: the past doesn't move when a form is filed. */
function slipOn(state: State, person: Person, date: string): ExceptionType | undefined {
  const known = slipsByPerson(state);
  if (!known.has(person)) known.set(person, slipsFor(state, person));
  return known.get(person)?.get(date);
}

const clock = (minutes: number) => new Date(minutes * 60_000).toISOString().slice(11, 16);

/** "HH:mm:ss" of a day before the start: some minutes before and after each part of the shift, but for the odd slip. */
export function earlierPunchesOn(
  state: State,
  person: Person,
  date: string,
  excused = excusedTimes(state, person, date),
): string[] {
  if (date >= state.startedOn) return [];
  const slip = slipOn(state, person, date);
  const some = (Number(date.slice(8)) % 7) + 2;
  return plannedTimes(state, person, date).flatMap((time, nth, all) => {
    const [isIn, isLast] = [nth % 2 === 0, nth === all.length - 1];
    if (excused.includes(time) || slip === 'H' || (slip === 'M' && isLast)) return [];
    const isOff = (slip === 'F' && nth === 0) || (slip === 'G' && isLast);
    const inside = isOff ? 15 + some : -some;
    return `${clock(minutesOf(time) + (isIn ? inside : -inside))}:${isIn ? 1 : 4}${some}`;
  });
}
