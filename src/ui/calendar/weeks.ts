import dayjs from 'dayjs';
import { DATE, spellDate } from '@/core/dates';

export const MONTH = 'YYYY-MM';

export const addMonths = (month: string, count: number) => dayjs(month).add(count, 'month').format(MONTH);

/** The month's dates in weeks, with empty texts before the first and after the last. Sunday is day 0. */
export function weeksOf(month: string, firstDay = 0): string[][] {
  const first = dayjs(`${month}-01`);
  const days = Array.from({ length: first.daysInMonth() }, (_, i) => first.add(i, 'day').format(DATE));
  const cells = [...Array<string>((first.day() - firstDay + 7) % 7).fill(''), ...days];
  while (cells.length % 7 > 0) cells.push('');
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(week * 7, week * 7 + 7));
}

/** The seven dates of the week that has this one. */
export function weekOf(date: string, firstDay = 0): string[] {
  const day = dayjs(date);
  const first = day.subtract((day.day() - firstDay + 7) % 7, 'day');
  return Array.from({ length: 7 }, (_, i) => first.add(i, 'day').format(DATE));
}

/** "March 2026" in the app's language. */
export const monthTitle = (month: string): string => spellDate(month, { year: 'numeric', month: 'long' });
