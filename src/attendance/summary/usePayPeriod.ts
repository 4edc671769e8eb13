import { useState } from 'react';
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { Loadable } from '@/ui/layout/LoadState';
import { pick } from '@/ui/pickers/pick';
import { PERIODS, type Period, periodName } from '../periods';
import { fetchExceptionStatistics, type PeriodStatistics } from './AttendanceStatisticsService';
import '../texts';

export const payPeriodTitle = (period: Period) =>
  period === 1 ? t('mobile.module.exception.currentpayperiod') : periodName(period);

export type PayPeriod = ReturnType<typeof usePayPeriod>;

/** The period that a tab shows. Each tab has its own. */
export function usePayPeriod() {
  const [period, setPeriod] = useState<Period>(1);
  // Every answer has the dates of both periods: the picker keeps them while another is under way, or has failed.
  const [known, setKnown] = useState<PeriodStatistics['ranges']>();
  const statistics = useLatest(period, {
    load: fetchExceptionStatistics,
    onData: ({ ranges }) => setKnown(ranges),
  });
  const range = statistics.data?.ranges[period];

  function datesOf(option: Period) {
    const dates = known?.[option];
    const to = t('mobile.module.salary.salaryto');
    return dates && `${getYYYYMMDDFormat(dates.startDate)} ${to} ${getYYYYMMDDFormat(dates.endDate)}`;
  }

  return {
    period,
    range,
    statistics,

    /** Choosing the period on show loads it again. */
    async choose(reload: () => unknown): Promise<void> {
      const chosen = await pick({
        title: t('mobile.module.exception.choosepayperiod'),
        options: PERIODS,
        label: payPeriodTitle,
        detail: datesOf,
        isSelected: (option) => option === period,
      });
      if (chosen === period) void reload();
      else if (chosen) setPeriod(chosen);
    },

    /** What is loaded for the period's dates, as one state with them. A period without dates is empty. */
    stateOf<T>(content: Loadable<T>): Loadable<T | null> {
      return {
        data: statistics.data && !range ? null : content.data,
        error: statistics.error ?? content.error,
        isLoading: statistics.isLoading || content.isLoading,
        reload: () => Promise.all([statistics.reload(), content.reload()]),
      };
    },
  };
}
