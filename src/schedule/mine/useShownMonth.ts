/*
 * Holds the chosen month and builds the header that changes it.
 */
import { useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { monthOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { pickMonth } from '@/ui/pickers/pickDate';
import { getMonthName } from '../common/dayTexts';
import '../texts';

/** The month on show, and the title by which another is picked. */
export function useShownMonth() {
  // The clock is read at the first render only, so an open screen keeps its month.
  const [month, setMonth] = useState(() => monthOf(getNowFormatDate()));
  const header = {
    title: `${getMonthName(month)} ${t('mobile.module.myschedule.default.title')}`,
    // When the picker answers with nothing, the month stays as it was.
    onTitlePress: async () =>
      setMonth(
        (await pickMonth({ title: t('mobile.module.myschedule.picker.title'), value: month })) ?? month,
      ),
  };
  return { month, setMonth, header };
}
