import { getHHmmFormat } from '@/core/dates';
import type { Fields } from '@/core/read';

/** A split shift runs from `startTime` to `startTime1`, and from `endTime1` to `endTime`. */
export interface ShiftTimes {
  startTime: string;
  startTime1: string;
  endTime1: string;
  endTime: string;
}

export type Part = [from: string, to: string];

export const readShiftTimes = (row: Fields): ShiftTimes => ({
  startTime: row.time('startTime'),
  startTime1: row.time('startTime1'),
  endTime1: row.time('endTime1'),
  endTime: row.time('endTime'),
});

export function partsOf({ startTime, startTime1, endTime1, endTime }: ShiftTimes): Part[] {
  if (!startTime || !endTime) return [];
  if (!startTime1 || !endTime1) return [[startTime, endTime]];
  return [
    [startTime, startTime1],
    [endTime1, endTime],
  ];
}

export const rangeText = (from: string, to: string) =>
  from && to ? `${getHHmmFormat(from)}-${getHHmmFormat(to)}` : '';

export const timesText = (times: ShiftTimes, between = ', ') =>
  partsOf(times)
    .map((part) => rangeText(...part))
    .join(between);

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

/** Negative when `to` is the earlier time of day. */
export const minutesBetween = (from: string, to: string) => minutesOf(to) - minutesOf(from);

/** A part that doesn't end after its start ends on the next day. */
export function hoursOfPart([from, to]: Part): number {
  const minutes = minutesBetween(from, to);
  return Number(((minutes > 0 ? minutes : minutes + 1440) / 60).toFixed(2));
}
