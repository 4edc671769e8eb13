/*
 * Turns two month counts from the company's settings into the range of days open to the agenda.
 */
import { type DayRange, monthOf, sameDayIn } from '@/core/dates/days';
import { readNumber } from '@/core/read';
import { session } from '@/core/session';
import { addMonths } from '@/ui/calendar/weeks';

const UNLIMITED_MONTHS = 50;

/** The first and the last day that the tenant lets people see. */
export function agendaReach(today: string): DayRange {
  const [back, ahead] = session.companyResponseData?.verNine?.scheduleCalendarInfo ?? [];
  const limit = (setting: unknown, direction: number) => {
    const months = readNumber(setting, -1);
    // Zero is a real limit: on 2024-01-31, counts of 0 and 1 give 2024-01-31 to 2024-02-29.
    return sameDayIn(addMonths(monthOf(today), direction * (months < 0 ? UNLIMITED_MONTHS : months)), today);
  };
  return { startDate: limit(back, -1), endDate: limit(ahead, 1) };
}
