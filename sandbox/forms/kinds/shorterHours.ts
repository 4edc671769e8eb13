/*
 * Defines the request for shorter working hours over a span of whole days.
 */
import type { Text } from '../../data/text';
import { defineKind, inEveryState } from '../kind';

export const shorterHours = defineKind<{ from: string; to: string; reason: Text }>({
  type: 'ShorteningHoursForm',
  name: { en: 'Shorter working hours', zh: '缩短工时' },
  prefix: 'SH',
  record: 'history',
  fields: ({ data }, { language }) => ({
    StartDate: data.from,
    EndDate: data.to,
    Reason: data.reason[language],
  }),
  // Counting both ends, a sample covers 30 days and the next starts right after it: 70 to 99, then
  // 100 to 129.
  seeds: ({ day }) =>
    inEveryState((nth) => ({
      from: day(70 + nth * 30),
      to: day(99 + nth * 30),
      reason: { en: 'Child care', zh: '育儿' },
    })),
});
