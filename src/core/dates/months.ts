import dayjs from 'dayjs';

/** The months from `count` months ago to this one, by year: `{ 2023: ['11', '12'], 2024: ['01'] }`. At most 36 back. */
export function createTwelveMonths(count: number | string): Record<string, string[]> {
  const back = Math.min(36, Math.max(0, Number.parseInt(String(count), 10) || 0));
  const months: Record<string, string[]> = {};
  for (let ago = back; ago >= 0; ago--) {
    const month = dayjs().startOf('month').subtract(ago, 'month');
    const year = month.format('YYYY');
    months[year] = [...(months[year] ?? []), month.format('MM')];
  }
  return months;
}

/** What the payslip's month picker offers. */
export const createDateDataForSalary = createTwelveMonths;
