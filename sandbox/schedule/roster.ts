import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { addDays, dateText, daysBetween } from '../data/times';
import { type State, shareOfState } from '../state';
import {
  hoursOf,
  lengthOf,
  minutesOf,
  paidRanges,
  type Shift,
  type Span,
  timeClasses,
  timesOf,
} from './shifts';

/** Anybody who can be scheduled, with or without an account. */
export type Worker = Pick<Person, 'personId' | 'manager' | 'worksAtNight'> & {
  /** Where in the rotation the worker is today. */
  offset?: number;
  /** Has shifts only where a manager sets them. */
  isOnCall?: true;
};

const { day, early, late, split, night, off } = timeClasses;

/** Everybody works through this rotation, each in an order of their own, starting with the first today. */
const rotation: Shift[] = [
  {
    ...day,
    remark: {
      en: 'A delivery comes at 10:00. Please check the cold chain labels before you sign for it.',
      zh: '10:00有货送达，签收前请检查冷链标签。',
    },
  },
  {
    ...split,
    tasks: [
      { name: { en: 'Till 3', zh: '3号收银' }, span: ['08:00', '12:00'] },
      { name: { en: 'Fresh produce', zh: '生鲜补货' }, span: ['13:00', '15:00'] },
      { name: { en: 'Price tags', zh: '更换价签' }, span: ['15:00', '17:00'] },
    ],
  },
  off,
  { ...late, support: { code: 'S07', name: { en: 'Lakeside store', zh: '湖畔店' } } },
  day,
  early,
  off,
];

/** A night shift ends on the first day, which is off: the punch out belongs to the day before. */
const nights: Shift[] = [off, night, night];

const rosterOf = shareOfState(() => ({
  /** By person and date; undefined where the day was cleared. */
  changes: new Map<string, Shift | undefined>(),
}));

const keyOf = (worker: Worker, date: string) => `${worker.personId} ${date}`;

/** Undefined: nothing is planned. A day off is a shift without spans. */
export function shiftOn(state: State, worker: Worker, date: string): Shift | undefined {
  const { changes } = rosterOf(state);
  if (changes.has(keyOf(worker, date))) return changes.get(keyOf(worker, date));
  if (state.scenario.empty || worker.isOnCall) return undefined;
  if (worker.worksAtNight) return nights[((daysBetween(state.startedOn, date) % 3) + 3) % 3];
  const stride = worker.manager ? -1 : ((Number(worker.personId.slice(-3)) + 5) % 6) + 1;
  const shift =
    rotation[(((daysBetween(state.startedOn, date) * stride + (worker.offset ?? 0)) % 7) + 7) % 7];
  // However long the sandbox runs, there is something to punch for.
  return shift === off && date === dateText(new Date()) ? day : shift;
}

/** Without a shift, the day is cleared. */
export function plan(state: State, worker: Worker, date: string, shift?: Shift): void {
  rosterOf(state).changes.set(keyOf(worker, date), shift);
}

export const wasChanged = (state: State, worker: Worker, date: string) =>
  rosterOf(state).changes.has(keyOf(worker, date));

/** Paid hours. */
export const hoursOn = (state: State, worker: Worker, date: string) => hoursOf(shiftOn(state, worker, date));

/** The paid hours of one day's shift that lie between two moments, "YYYY-MM-DD HH:mm". */
export function hoursWithin(state: State, worker: Worker, date: string, from: string, to: string): number {
  const minute = (moment: string) =>
    daysBetween(date, moment.slice(0, 10)) * 1440 + minutesOf(moment.slice(11));
  const minutes = paidRanges(shiftOn(state, worker, date)?.spans ?? []).map(([start, end]) =>
    Math.max(0, Math.min(end, minute(to)) - Math.max(start, minute(from))),
  );
  return minutes.reduce((sum, part) => sum + part, 0) / 60;
}

/** The paid hours between two moments, "YYYY-MM-DD HH:mm": what leave over that time costs. */
export function hoursBetween(state: State, worker: Worker, from: string, to: string): number {
  let hours = 0;
  // A night shift of the day before may reach into the range.
  for (let date = addDays(from.slice(0, 10), -1); date <= to.slice(0, 10); date = addDays(date, 1)) {
    hours += hoursWithin(state, worker, date, from, to);
  }
  return Math.round(hours * 100) / 100;
}

/** Leave ("A"), overtime ("D") or a business trip ("L") on one day. */
export interface Entry {
  type: 'A' | 'D' | 'L';
  name: Text;
  span: Span;
  hours: number;
}

/** An approved form, from one moment to another: "YYYY-MM-DD HH:mm". */
export interface Booking extends Pick<Entry, 'type' | 'name'> {
  from: string;
  to: string;
  /** Of overtime, where meals make it less than its length. */
  hours?: number;
}

type BookingSource = (state: State, worker: Worker) => Booking[];
const sources: BookingSource[] = [];

/** The roster keeps no copy of the forms: it asks each source, so revoked leave is gone from it at once. */
export function showInRoster(source: BookingSource): void {
  sources.push(source);
}

/** Overtime belongs to the day on which it starts; leave and trips to every shift that they touch. */
function entryOf(state: State, worker: Worker, date: string, booking: Booking): Entry[] {
  const { type, name, from, to } = booking;
  if (type === 'D') {
    const span: Span = [from.slice(11, 16), to.slice(11, 16)];
    const { hours = Math.round(lengthOf(span) * 100) / 100 } = booking;
    return from.startsWith(date) ? [{ type, name, span, hours }] : [];
  }
  const hours = Math.round(hoursWithin(state, worker, date, from, to) * 100) / 100;
  if (hours === 0) return [];
  const { startTime, endTime } = timesOf(shiftOn(state, worker, date));
  const end = `${endTime > startTime ? date : addDays(date, 1)} ${endTime}`;
  const span: Span = [
    from > `${date} ${startTime}` ? from.slice(11, 16) : startTime,
    to < end ? to.slice(11, 16) : endTime,
  ];
  return [{ type, name, span, hours }];
}

export function entriesOn(state: State, worker: Worker, date: string): Entry[] {
  // A night shift ends on the next day.
  const beyond = addDays(date, 2);
  return sources
    .flatMap((source) => source(state, worker))
    .filter(({ from, to }) => to >= date && from < beyond)
    .flatMap((booking) => entryOf(state, worker, date, booking));
}
