/*
 * Holds the rules for a trip's period. withChange repairs what can be repaired as a part changes,
 * and periodProblem words what is left, which in practice is mostly a flexible end that isn't
 * after its start.
 */
import { t } from '@/core/i18n';
import '../texts';

/** As the back end numbers them. */
export const Mode = { fullDay: 0, firstHalf: 1, secondHalf: 2, flexible: 3 } as const;
export type Mode = (typeof Mode)[keyof typeof Mode];

/**
 * Dates and times are compared as plain strings, so they need the year first and leading zeros.
 */
export interface Period {
  mode: Mode;
  startDate: string;
  startTime: string;
  endDate: string;
  endTime: string;
}

export const isHalfDay = ({ mode }: Period) => mode === Mode.firstHalf || mode === Mode.secondHalf;

/**
 * Seconds are cut off, so "09:30:00" and "09:30" give the same moment.
 */
export const momentOf = (period: Period, side: 'start' | 'end') =>
  `${period[`${side}Date`]} ${period[`${side}Time`].slice(0, 5)}`;

/** Half a day lies within one day, and whole days never end before they start. */
export function withChange(before: Period, change: Partial<Period>): Period {
  const period = { ...before, ...change };
  // Whole days from 2024-05-10 to 2024-05-08 end on 2024-05-10 instead. A flexible end stays where
  // it is.
  const isEndMoved = isHalfDay(period) || (period.mode === Mode.fullDay && period.endDate < period.startDate);
  return isEndMoved ? { ...period, endDate: period.startDate } : period;
}

export function periodProblem(period: Period): string | undefined {
  // Equal moments are a problem here, whereas whole days may start and end on the same date.
  if (period.mode === Mode.flexible)
    return momentOf(period, 'start') < momentOf(period, 'end')
      ? undefined
      : t('mobile.module.leaveapply.leaveapplystarttimeoverendtime');
  return period.endDate < period.startDate
    ? t('mobile.module.leaveapply.leaveapplysatrtdateoverenddate')
    : undefined;
}
