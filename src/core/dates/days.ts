// Days are "YYYY-MM-DD" and months "YYYY-MM". Counting in UTC keeps summer time out of it.
const DAY_MS = 86_400_000;

export interface DayRange {
  startDate: string;
  endDate: string;
}

const textOf = (time: number) => new Date(time).toISOString().slice(0, 10);

export const addDays = (date: string, days: number) => textOf(Date.parse(date) + days * DAY_MS);

export const daysBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / DAY_MS;

/** Both ends count. */
export const datesOf = ({ startDate, endDate }: DayRange): string[] =>
  Array.from({ length: daysBetween(startDate, endDate) + 1 }, (_, at) => addDays(startDate, at));

/** 0 is Sunday. */
export const weekdayOf = (date: string) => new Date(date).getUTCDay();

export const monthOf = (date: string) => date.slice(0, 7);

export const dayOfMonth = (date: string) => Number(date.slice(8));

export function rangeOfMonth(month: string): DayRange {
  const endDate = textOf(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5)), 0));
  return { startDate: `${month}-01`, endDate };
}

export const monthsOf = (range: DayRange): string[] => [...new Set(datesOf(range).map(monthOf))];

export function clampDay(date: string, { startDate, endDate }: DayRange): string {
  if (date < startDate) return startDate;
  return date > endDate ? endDate : date;
}

/** The day with the same number in another month, or that month's last. */
export const sameDayIn = (month: string, date: string) =>
  clampDay(`${month}${date.slice(7)}`, rangeOfMonth(month));
