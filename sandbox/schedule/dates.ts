import { addDays, daysBetween } from '../data/times';

/** 0 is Sunday. */
export const weekdayOf = (date: string) => new Date(date).getUTCDay();

export const mondayOf = (date: string) => addDays(date, -((weekdayOf(date) + 6) % 7));

/** Both ends count; a year at most. */
export const datesOf = (from: string, to: string): string[] =>
  Array.from({ length: Math.min(366, daysBetween(from, to) + 1) }, (_, at) => addDays(from, at));

/** A day of the month that lies some months from that of `date`. */
export const inMonth = (date: string, months: number, day: number) =>
  new Date(Date.UTC(Number(date.slice(0, 4)), Number(date.slice(5, 7)) - 1 + months, day))
    .toISOString()
    .slice(0, 10);
