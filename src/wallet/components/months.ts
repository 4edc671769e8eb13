/*
 * Lets the person pick a recent month from linked lists of years and months, and names months by
 * year and month joined with a dash. That text is both what comes in as the selection and what
 * goes out as the result.
 */
import { getCurrentMonth, getCurrentYear } from '@/core/dates';
import { createDateDataForSalary } from '@/core/dates/months';
import { t } from '@/core/i18n';
import { pickLinked } from '@/ui/pickers/pickLinked';
import '../texts';

/**
 * Worked out at each call and not kept, so an app left open past the end of a month gets the new
 * one.
 */
export const thisMonth = () => `${getCurrentYear()}-${getCurrentMonth()}`;

/** One of this month and so many before it, as "YYYY-MM". */
export async function pickRecentMonth(selected: string, monthsBack: number): Promise<string | undefined> {
  const months = createDateDataForSalary(monthsBack);
  // The years are object keys that look like integers, so JavaScript lists them in ascending
  // order, 2023 before 2024, however the object was filled.
  const picked = await pickLinked({
    title: t('mobile.module.salary.salarymonthlabel'),
    options: Object.keys(months),
    // A year without an entry gives an empty list instead of an error.
    childrenOf: (year) => months[year] ?? [],
    isSelected: (year, month) => `${year}-${month}` === selected,
  });
  // ["2024", "03"] becomes "2024-03"; a picker closed without a choice gives `undefined`, which
  // callers must tell apart from a month.
  return picked?.join('-');
}
