import type { Text } from '../data/text';

/** From "HH:mm" to "HH:mm". An end that isn't after the start is on the next day. */
export type Span = [string, string];

export interface Shift {
  /** The id of its time class. */
  id: string;
  name: Text;
  /** Empty on a day off. */
  code: string;
  /** Two for a shift in two parts, none on a day off. */
  spans: Span[];
  /** Where a manager has overruled the hours that the spans give. */
  hours?: number;
  remark?: Text;
  tasks?: { name: Text; span: Span }[];
  support?: { code: string; name: Text };
}

export const timeClasses = {
  day: { id: 'TC1', name: { en: 'Day shift', zh: '白班' }, code: 'DAY', spans: [['09:00', '18:00']] },
  early: { id: 'TC2', name: { en: 'Early shift', zh: '早班' }, code: 'EARLY', spans: [['06:30', '14:30']] },
  late: { id: 'TC3', name: { en: 'Late shift', zh: '晚班' }, code: 'LATE', spans: [['13:00', '21:30']] },
  split: {
    id: 'TC4',
    name: { en: 'Split shift', zh: '两头班' },
    code: 'SPLIT',
    spans: [
      ['08:00', '12:00'],
      ['13:00', '17:00'],
    ],
  },
  night: { id: 'TC5', name: { en: 'Night shift', zh: '夜班' }, code: 'NIGHT', spans: [['22:00', '06:00']] },
  off: { id: 'TC0', name: { en: 'Day off', zh: '休息' }, code: '', spans: [] },
} satisfies Record<string, Shift>;

export const timeClass = (id: unknown): Shift | undefined =>
  Object.values<Shift>(timeClasses).find((shift) => shift.id === id);

export const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

/** Minutes since the midnight before the span begins. */
export function minuteRange([from, to]: Span): [number, number] {
  const [start, end] = [minutesOf(from), minutesOf(to)];
  return [start, end > start ? end : end + 1440];
}

export function lengthOf(span: Span): number {
  const [start, end] = minuteRange(span);
  return (end - start) / 60;
}

/** The paid stretches, in minutes: a span of more than six hours has an hour's break after the third. */
export const paidRanges = (spans: Span[]): [number, number][] =>
  spans.map(minuteRange).flatMap(([start, end]): [number, number][] =>
    end - start > 360
      ? [
          [start, start + 180],
          [start + 240, end],
        ]
      : [[start, end]],
  );

export function hoursOf(shift: Pick<Shift, 'spans' | 'hours'> | undefined): number {
  const minutes = paidRanges(shift?.spans ?? []).reduce((sum, [start, end]) => sum + end - start, 0);
  return shift?.hours ?? Math.round((minutes / 60) * 100) / 100;
}

/** `startTime1` is the end of the first part, `endTime1` the start of the second. */
export function timesOf(shift: Shift | undefined) {
  const [first, second] = shift?.spans ?? [];
  return {
    startTime: first?.[0] ?? '',
    endTime: (second ?? first)?.[1] ?? '',
    startTime1: (second && first?.[1]) ?? '',
    endTime1: second?.[0] ?? '',
  };
}
