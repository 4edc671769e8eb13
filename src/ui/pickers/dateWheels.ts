import dayjs, { type Dayjs } from 'dayjs';
import { DATE, DATE_TIME, parseDate } from '@/core/dates';

/** The modes of the date picker. */
export const datePickerType = {
  dateMode: 1,
  timeMode: 2,
  dateTimeMode: 3,
  yearMonthMode: 4,
  monthDayMode: 5,
  hourMinuteMode: 6,
  dateHourMinuteMode: 7,
} as const;

export type DatePickerMode = (typeof datePickerType)[keyof typeof datePickerType];
export type DatePart = 'year' | 'month' | 'date' | 'hour' | 'minute';

const day: DatePart[] = ['year', 'month', 'date'];
const time: DatePart[] = ['hour', 'minute'];

const modes: Record<DatePickerMode, { parts: DatePart[]; format: string }> = {
  1: { parts: day, format: DATE },
  2: { parts: time, format: 'HH:mm' },
  3: { parts: [...day, ...time], format: DATE_TIME },
  4: { parts: ['year', 'month'], format: 'YYYY-MM' },
  5: { parts: ['month', 'date'], format: 'MM-DD' },
  6: { parts: time, format: 'HH:mm' },
  7: { parts: [...day, ...time], format: DATE_TIME },
};

export interface DateRules {
  mode: DatePickerMode;
  minYear: number;
  maxYear: number;
  /** Minutes from one choice to the next. */
  minuteStep: number;
}

/** Where the wheels start: at the value as far as it can be read, else now; within the years on offer. */
export function startOf(value: string | undefined, { mode, minYear, maxYear, minuteStep }: DateRules): Dayjs {
  const text = (value ?? '').trim();
  const { format } = modes[mode];
  const known = parseDate(text) ?? dayjs(text, format, true);
  const now = dayjs();
  const date = known.isValid() ? known : now.minute(Math.floor(now.minute() / minuteStep) * minuteStep);
  return setPart(date, 'year', Math.min(maxYear, Math.max(minYear, date.year()))).startOf('minute');
}

const range = (from: number, to: number, step = 1) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, i) => from + i * step);

/** What one wheel offers. A minute between two steps that was chosen before stays on offer. */
function valuesOf(part: DatePart, date: Dayjs, start: Dayjs, rules: DateRules): number[] {
  if (part === 'year') return range(rules.minYear, rules.maxYear);
  if (part === 'month') return range(1, 12);
  if (part === 'date') return range(1, date.daysInMonth());
  if (part === 'hour') return range(0, 23);
  const minutes = range(0, 59, rules.minuteStep);
  return [...new Set([...minutes, start.minute()])].sort((a, b) => a - b);
}

interface DateWheel {
  part: DatePart;
  values: number[];
  chosen: number;
}

export function wheelsFor(date: Dayjs, start: Dayjs, rules: DateRules): DateWheel[] {
  return modes[rules.mode].parts.map((part) => ({
    part,
    values: valuesOf(part, date, start, rules),
    chosen: part === 'month' ? date.month() + 1 : date.get(part),
  }));
}

/** January 31 becomes the last day of February, not a day in March. */
export function setPart(date: Dayjs, part: DatePart, value: number): Dayjs {
  return date.set(part, part === 'month' ? value - 1 : value);
}

export const writeDate = (date: Dayjs, mode: DatePickerMode): string => date.format(modes[mode].format);
export const hasWeekday = (mode: DatePickerMode): boolean =>
  modes[mode].parts[0] === 'year' && modes[mode].parts.length > 2;
