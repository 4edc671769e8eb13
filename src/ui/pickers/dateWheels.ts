import dayjs, { type Dayjs } from 'dayjs';
import { DATE, DATE_TIME, parseWallTime } from '@/core/dates';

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
  /** The first and last value on offer, written like the value. */
  min?: string;
  max?: string;
}

/** Any leap year, so that a day without a year can be February 29. */
const LEAP_YEAR = 2024;

function wallTime(text: string): Dayjs | undefined {
  const date = parseWallTime(text);
  // A text with a zone comes back in the phone's.
  return date && (date.isUTC() ? date : date.utc(true));
}

/** The wheels work in UTC, which has every hour: the phone's zone lacks 02:30 on the day summer time begins. */
function read(value: string | undefined, mode: DatePickerMode): Dayjs | undefined {
  const text = (value ?? '').trim();
  if (!text) return undefined;
  const [first] = modes[mode].parts;
  if (first === 'year') return wallTime(text);
  const prefix = first === 'hour' ? `${LEAP_YEAR}-01-01 ` : `${LEAP_YEAR}-`;
  return wallTime(prefix + text) ?? wallTime(text);
}

const hasYear = (mode: DatePickerMode) => modes[mode].parts[0] === 'year';

/** Drops what the mode doesn't show, so that values and limits compare by their wheels alone. */
function shown(date: Dayjs, mode: DatePickerMode): Dayjs {
  const { parts } = modes[mode];
  const inYear = hasYear(mode) ? date : date.year(LEAP_YEAR);
  return (parts[0] === 'hour' ? inYear.month(0).date(1) : inYear).startOf(parts.at(-1)!);
}

function limitsOf({ mode, min, max, minYear, maxYear }: DateRules): [Dayjs, Dayjs] {
  const [first, last] = hasYear(mode) ? [minYear, maxYear] : [LEAP_YEAR, LEAP_YEAR];
  const end = read(max, mode);
  // A last day without a time includes all of it.
  const wholeEnd = max?.includes(':') ? end : end?.endOf('day');
  return [
    shown(read(min, mode) ?? dayjs.utc(`${first}-01-01`), mode),
    shown(wholeEnd ?? dayjs.utc(`${last}-12-31 23:59`), mode),
  ];
}

export function withinLimits(date: Dayjs, rules: DateRules): Dayjs {
  const [min, max] = limitsOf(rules);
  if (date.isBefore(min)) return min;
  return date.isAfter(max) ? max : date;
}

/** Where the wheels start: at the value as far as it can be read, else now; within what is on offer. */
export function startOf(value: string | undefined, rules: DateRules): Dayjs {
  const { mode, minYear, maxYear, minuteStep } = rules;
  const now = dayjs().utc(true);
  const date = read(value, mode) ?? now.minute(Math.floor(now.minute() / minuteStep) * minuteStep);
  const year = Math.min(maxYear, Math.max(minYear, date.year()));
  return withinLimits(shown(hasYear(mode) ? date.year(year) : date, mode), rules);
}

const range = (from: number, to: number, step = 1) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, i) => from + i * step);

const partOf = (date: Dayjs, part: DatePart) => (part === 'month' ? date.month() + 1 : date.get(part));

/** What one wheel offers. A minute between two steps that was chosen before stays on offer. */
function valuesOf(part: DatePart, date: Dayjs, start: Dayjs, rules: DateRules): number[] {
  const [min, max] = limitsOf(rules);
  if (part === 'year') return range(min.year(), max.year());
  const minutes = new Set([...range(0, 59, rules.minuteStep), start.minute(), date.minute()]);
  const all = {
    month: range(1, 12),
    date: range(1, date.daysInMonth()),
    hour: range(0, 23),
    minute: [...minutes].sort((a, b) => a - b),
  }[part];
  return all.filter((value) => {
    const turned = setPart(date, part, value);
    return !turned.isBefore(min, part) && !turned.isAfter(max, part);
  });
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
    chosen: partOf(date, part),
  }));
}

/** January 31 becomes the last day of February, not a day in March. */
export function setPart(date: Dayjs, part: DatePart, value: number): Dayjs {
  return date.set(part, part === 'month' ? value - 1 : value);
}

export const writeDate = (date: Dayjs, mode: DatePickerMode): string => date.format(modes[mode].format);
export const hasWeekday = (mode: DatePickerMode): boolean => hasYear(mode) && modes[mode].parts.length > 2;
