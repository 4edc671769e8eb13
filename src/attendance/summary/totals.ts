/*
 * Turns the back end's reply on attendance totals into sections of items, each item with its
 * counted days. Reading goes from the outside in, and what counts for nothing is dropped on the
 * way, so a section whose items have all gone disappears too.
 */
import { t } from '@/core/i18n';
import { type Fields, readRows } from '@/core/read';
import '../texts';

export interface CountedDay {
  date: string;
  shiftName: string;
  hours: string;
}

export interface AttendanceItem {
  key: number;
  name: string;
  count: string;
  days: CountedDay[];
}

export interface AttendanceSection {
  key: number;
  kind: string;
  items: AttendanceItem[];
}

const titles: Record<string, string | undefined> = {
  A: 'mobile.module.exception.leavetotal',
  D: 'mobile.module.exception.overtotal',
  F: 'mobile.module.clock.Myexception',
  L: 'mobile.module.exception.bussinesstotal',
  I: 'mobile.module.exception.worktimetotal',
  E: 'mobile.module.exception.goodtotal',
};

/**
 * A kind without an entry gives an empty title instead of showing its code.
 */
export function getAttendanceType(kind: string): string {
  const key = titles[kind];
  return key ? t(key) : '';
}

/** The number 0 means that the day doesn't count; the text "0" is an amount. */
const readCountedDay = (row: Fields): CountedDay | undefined =>
  row.raw('PAYHOURS')
    ? { date: row.day('TIMECARDDATE'), shiftName: row.text('CLASSNAME'), hours: row.text('PAYHOURS') }
    : undefined;

function readItem(row: Fields, key: number): AttendanceItem | undefined {
  // The comparison is strict: the text "0" drops the item along with its days, while the number 0
  // keeps it, with "0" as its count.
  if (row.raw('attendanceCount') === '0') return undefined;
  const days = row.rows('attendanceBranch', readCountedDay);
  return { key, name: row.text('attendanceName'), count: row.text('attendanceCount'), days };
}

/** Without the items and sections in which nothing was counted. */
export const readTotals = (reply: unknown): AttendanceSection[] =>
  readRows(reply, (row, key) => ({
    key,
    kind: row.text('titleType'),
    items: row.rows('children', readItem),
  })).filter(({ items }) => items.length > 0);
