const two = (value: number) => String(value).padStart(2, '0');

export const dateText = (at: Date) => `${at.getFullYear()}-${two(at.getMonth() + 1)}-${two(at.getDate())}`;
export const timeText = (at: Date) => `${two(at.getHours())}:${two(at.getMinutes())}:${two(at.getSeconds())}`;
export const dateTimeText = (at: Date) => `${dateText(at)} ${timeText(at)}`;

export function dayAfter(date: Date, days: number): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);
}

/** Hours ahead of UTC, where the sandbox runs. */
export const utcOffset = (at: Date) => -at.getTimezoneOffset() / 60;

/** Whole days from one date to another, both as "YYYY-MM-DD". */
export function daysBetween(from: string, to: string): number {
  return Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000);
}

export const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * 86_400_000).toISOString().slice(0, 10);

/** At most two months, whatever is asked for. */
export function daysFrom(begin: string, end: string): string[] {
  const count = Math.min(62, daysBetween(begin, end) + 1);
  return Array.from({ length: Math.max(0, count) || 0 }, (_, day) => addDays(begin, day));
}
