import { addDays } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { weekOf } from '@/ui/calendar/weeks';
import '../texts';

const labels = [
  'mobile.module.hours.thisweek',
  'mobile.module.hours.lastweek',
  'mobile.module.schedule.nextweek',
  'mobile.module.home.nowdate',
  'mobile.module.schedule.lastmonth',
  'mobile.module.schedule.nextmonth',
  'mobile.module.schedule.specificdate',
] as const;

/** Three weeks and three scheduling cycles, each in the order this, last, next; then days of one's own choice. */
export const periodOptions = [0, 1, 2, 3, 4, 5, 6] as const;
export type PeriodOption = (typeof periodOptions)[number];
export const SPECIFIC_DATES = 6;

export const periodLabel = (option: PeriodOption) => t(labels[option]);

/** The days of the grid, or the cycle whose days the back end knows. */
export type Period = { option: PeriodOption } & ({ dates: string[] } | { cycle: number });

export function periodOf(option: PeriodOption, today: string): Period {
  const step = [0, -1, 1][option % 3]!;
  return option < 3 ? { option, dates: weekOf(addDays(today, step * 7), 1) } : { option, cycle: step };
}
