import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { DATE } from '@/core/dates';
import { useLatest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readRows } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { MONTH } from '@/ui/calendar/weeks';

/** How far the calendar goes where the tenant sets no limit. */
const MOST_MONTHS = 50;

/** The first and the last month ("YYYY-MM") that the punch history shows. */
export function monthRange(today: string): { first: string; last: string } {
  const [back, ahead] = session.companyResponseData?.verNine?.recordCalendarInfo ?? [-1, -1];
  const count = (months: number) => (months < 0 ? MOST_MONTHS : months);
  return {
    first: dayjs(today).subtract(count(back), 'month').format(MONTH),
    last: dayjs(today).add(count(ahead), 'month').format(MONTH),
  };
}

/** The month's days with a shift; undefined until they are known. */
export function useShiftDays(month: string): ReadonlySet<string> | undefined {
  const { data } = useLatest(month, {
    keepAs: 'punch.shiftDays',
    load: async (_, { tag }) => {
      const days = await get(
        UrlCatalog.GetEmployeeScheduleForFour({
          companyCode: new CompanyHelper().getCompanyCode(),
          appVersion: AppConfig.appVersion,
          beginDate: `${month}-01`,
          endDate: dayjs(`${month}-01`).endOf('month').format(DATE),
        }),
        tag,
      );
      return readRows(days, (day) => ((day.number('hours') ?? 0) > 0 ? day.day('shiftDate') : undefined));
    },
  });
  return data && new Set(data);
}
