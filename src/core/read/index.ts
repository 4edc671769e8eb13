import { DATE, DATE_TIME, parseWallTime } from '@/core/dates';
import { decimalOf } from '@/core/decimal';

/** A record as a back end sent it: nothing is known about its fields. */
export type Wire = Readonly<Record<string, unknown>>;

export const isRecord = (value: unknown): value is Wire =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const readRecord = (value: unknown): Wire => (isRecord(value) ? value : {});

/** Numbers become texts; whatever else is no text gives the fallback. */
export function readText(value: unknown, fallback = ''): string {
  if (typeof value === 'string') return value;
  return typeof value === 'number' && Number.isFinite(value) ? String(value) : fallback;
}

/** An exact decimal as its plain text ("7.5"), for money and hours. */
export const readDecimal = (value: unknown): string | undefined => decimalOf(value)?.toFixed();

export function readNumber(value: unknown): number | undefined;
export function readNumber(value: unknown, fallback: number): number;
export function readNumber(value: unknown, fallback?: number): number | undefined {
  const number = Number(readDecimal(value));
  return Number.isFinite(number) ? number : fallback;
}

export function readFlag(value: unknown, fallback = false): boolean {
  if (typeof value === 'boolean') return value;
  const text = readText(value).trim();
  if (/^(1|true|y|yes)$/i.test(text)) return true;
  return /^(0|false|n|no)$/i.test(text) ? false : fallback;
}

/** No list is an empty one. Nulls are left out, as are the entries that `read` has no result for. */
export function readList(value: unknown): unknown[];
export function readList<T>(value: unknown, read: (entry: unknown, index: number) => T | undefined): T[];
export function readList(value: unknown, read = (entry: unknown, _: number) => entry): unknown[] {
  if (!Array.isArray(value)) return [];
  return value
    .filter((entry) => entry != null)
    .map(read)
    .filter((entry) => entry !== undefined);
}

export const readTexts = (value: unknown): string[] => readList(value, (one) => readText(one) || undefined);

/** The records of a list, each read by its fields. */
export const readRows = <T>(value: unknown, read: (row: Fields, index: number) => T | undefined): T[] =>
  readList(readList(value).filter(isRecord), (row, index) => read(fieldsOf(row), index));

/** Some back ends send JSON inside a text. Anything that is no text comes back as it is. */
export function readJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

export function readOneOf<const T extends string>(value: unknown, choices: readonly T[]): T | undefined {
  const text = readText(value);
  return choices.find((choice) => choice === text);
}

function readWallTime(value: unknown, format: string): string {
  // The day is the one that was written, whatever zone the phone is in.
  const text = readText(value)
    .trim()
    .replace(/(:\d\d(?:\.\d+)?)(?:Z|[+-]\d\d:?\d\d)$/, '$1');
  // "0001-01-01" is how some back ends say that there is no date.
  const isDay = /^\d{8}|^\d{4}\D\d{1,2}\D\d/.test(text) && !text.startsWith('0');
  return (isDay && parseWallTime(text)?.format(format)) || '';
}

/** "YYYY-MM-DD", or "" for what is no day. */
export const readDay = (value: unknown): string => readWallTime(value, DATE);

/** A day that is shown as it was sent, be it in words ("until further notice"). */
export const readDayText = (value: unknown): string =>
  readDay(value) || readText(value).replace(/^0001-.*/, '');

/** "YYYY-MM-DD HH:mm", or "". */
export const readDayTime = (value: unknown): string => readWallTime(value, DATE_TIME);

/** "HH:mm" of a time ("9:30", "09:30:00", "24:00") or of a day with a time, or "". */
export function readTime(value: unknown): string {
  const text = readText(value).trim();
  const bare = /^([01]?\d|2[0-3]|24(?=:00)):([0-5]\d)(?::[0-5]\d(?:\.\d+)?)?$/.exec(text);
  if (bare) return `${bare[1]!.padStart(2, '0')}:${bare[2]}`;
  return text.includes(':') ? readWallTime(text, 'HH:mm') : '';
}

type Names = [string, ...string[]];

/** The first of the spellings that holds something. Upper and lower case only count where both are there. */
function readField(record: unknown, ...names: Names): unknown {
  const wire = readRecord(record);
  const holds = (key: string) => wire[key] != null && wire[key] !== '';
  for (const name of names) {
    const key = Object.hasOwn(wire, name)
      ? name
      : Object.keys(wire).find((one) => one.toLowerCase() === name.toLowerCase() && holds(one));
    if (key !== undefined && holds(key)) return wire[key];
  }
  return undefined;
}

/** A record's fields, each asked for under one or more spellings. None of them throws. */
export class Fields {
  constructor(readonly wire: Wire) {}

  raw(...names: Names): unknown {
    return readField(this.wire, ...names);
  }
  has(...names: Names): boolean {
    return this.raw(...names) !== undefined;
  }
  text(...names: Names): string {
    return readText(this.raw(...names));
  }
  number(...names: Names): number | undefined {
    return readNumber(this.raw(...names));
  }
  decimal(...names: Names): string | undefined {
    return readDecimal(this.raw(...names));
  }
  flag(...names: Names): boolean {
    return readFlag(this.raw(...names));
  }
  day(...names: Names): string {
    return readDay(this.raw(...names));
  }
  dayText(...names: Names): string {
    return readDayText(this.raw(...names));
  }
  time(...names: Names): string {
    return readTime(this.raw(...names));
  }
  dayTime(...names: Names): string {
    return readDayTime(this.raw(...names));
  }
  texts(...names: Names): string[] {
    return readTexts(this.raw(...names));
  }
  record(...names: Names): Fields {
    return fieldsOf(this.raw(...names));
  }
  rows<T>(name: string | Names, read: (row: Fields, index: number) => T | undefined): T[] {
    return readRows(typeof name === 'string' ? this.raw(name) : this.raw(...name), read);
  }
}

export const fieldsOf = (value: unknown): Fields => new Fields(readRecord(value));
