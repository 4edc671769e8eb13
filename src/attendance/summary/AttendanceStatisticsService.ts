/*
 * Fetches the attendance figures of a pay period and of single days, and submits the person's
 * confirmation. fetchExceptionStatistics comes first in the flow, since its reply holds the day
 * ranges that the period's other requests take. The loaders accept a Call and pass its tag to the
 * request, so they can be given to useLatest as they are.
 */
import { getNowFormatDate } from '@/core/dates';
import type { DayRange } from '@/core/dates/days';
import type { Call } from '@/core/latest';
import { get, postAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { fieldsOf, readDay, readList, readRows } from '@/core/read';
import { accrualFlags, ownPersonId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import type { Period } from '../periods';
import { readPunches } from './punches';
import { readTotals } from './totals';

/**
 * Shared by the requests below, which ask it for the prefix or company code each time instead of
 * keeping a copy.
 */
const tenant = new CompanyHelper();

export interface PeriodStatistics {
  /** Of the period that was asked for. */
  workDays: string;
  /**
   * Both periods are read from each reply, whichever one was asked for; undefined marks a period
   * without a complete range.
   */
  ranges: Record<Period, DayRange | undefined>;
}

function readRange(dates: unknown): DayRange | undefined {
  // Only the first two dates count, and if either is missing there is no range at all.
  const [startDate, endDate] = readList(dates, readDay);
  return startDate && endDate ? { startDate, endDate } : undefined;
}

export async function fetchExceptionStatistics(period: Period, { tag }: Call): Promise<PeriodStatistics> {
  const url = UrlCatalog.getAttendanceStatistics(tenant.getPrefix(), { period, ...accrualFlags() });
  const reply = fieldsOf(await get(url, tag));
  return {
    workDays: reply.decimal('WorkDays') ?? '0',
    ranges: {
      1: readRange(reply.raw('ExceptionCurrentPeriod')),
      [-1]: readRange(reply.raw('ExceptionLastPeriod')),
    },
  };
}

const rangeQuery = ({ startDate, endDate }: DayRange) => ({
  beginDate: startDate,
  endDate,
  ...accrualFlags(),
});

export const getAttendanceTotals = async (range: DayRange, { tag }: Call) =>
  readTotals(await get(UrlCatalog.getEmployeeAttendanceDataNew(rangeQuery(range)), tag));

/** Up to today. */
export async function fetchPunchTimeInfo({ startDate, endDate }: DayRange, { tag }: Call) {
  const today = getNowFormatDate();
  // Days written year first compare correctly as text, so this takes the earlier one. A period
  // ending 2024-03-31, seen on 2024-03-04, is asked for up to 2024-03-04.
  const query = rangeQuery({ startDate, endDate: endDate < today ? endDate : today });
  const reply = await get(UrlCatalog.getEmployeePunchTimeInfo(tenant.getPrefix(), query), tag);
  return readRows(reply, (row, key) => ({ key, date: row.day('CALENDARDATE'), punches: readPunches(row) }));
}

export type Confirmation = 'unavailable' | 'open' | 'confirmed';

export async function fetchAttendanceState(range: DayRange, { tag }: Call): Promise<Confirmation> {
  const reply = await get(UrlCatalog.getAttendanceState({ ...range, personId: ownPersonId() }), tag);
  // Just 1 and 2 have a meaning here; any other value, or none, comes out as unavailable.
  const state = fieldsOf(reply).number('isComfirmed');
  if (state === 2) return 'confirmed';
  return state === 1 ? 'open' : 'unavailable';
}

/**
 * Sends the same range and person that fetchAttendanceState asks about, so both concern the same
 * confirmation.
 */
export const submitAttendanceState = async (range: DayRange) =>
  outcomeOf(await postAnswer(UrlCatalog.submitAttendance(), { ...range, personId: ownPersonId() }));

/**
 * The calendar looks marks up by date, so a day that has no row in the reply is drawn without
 * dots.
 */
export interface CalendarMark {
  date: string;
  hasException: boolean;
  hasLeave: boolean;
}

export const getAttendanceCalendar = async (range: DayRange, { tag }: Call): Promise<CalendarMark[]> =>
  readRows(await get(UrlCatalog.getCalendarAttendance(rangeQuery(range)), tag), (row) => ({
    date: row.day('shiftDate'),
    hasException: row.flag('isExceptionEvent'),
    hasLeave: row.flag('isLeaveEvent'),
  }));

/**
 * Codes with an empty value or '0' are left out. The request is for a single day, so only the
 * first punchRecord row is used, and a day without one gives an empty list.
 */
export async function getAttendanceEventDetail(attendanceDate: string, { tag }: Call) {
  const reply = fieldsOf(
    await get(UrlCatalog.getAttendanceEvent({ attendanceDate, ...accrualFlags() }), tag),
  );
  return {
    codes: reply
      .rows('attendanceCode', (row, key) => ({ key, name: row.text('name'), value: row.text('value') }))
      .filter(({ value }) => value !== '' && value !== '0'),
    punches: reply.rows('punchRecord', readPunches)[0] ?? [],
  };
}

/** The punches of a day as the devices took them. */
export async function getOriginPunchRecord(punchDateStart: string, { tag }: Call) {
  // One page of up to 1000 punches is requested, counted from page 0, and no further page is
  // fetched.
  const query = { personId: ownPersonId(), punchDateStart, pageSize: 1000, pageNum: 0 };
  const reply = fieldsOf(await get(UrlCatalog.getOriginCard(query, tenant.getCompanyCode()), tag));
  // The reply groups punches by person. Only the person's own id was sent, so the first group is
  // the one wanted, and no group means no punches.
  const [own = []] = reply.rows('data', (person) =>
    person.rows('punchRecordList', (row, key) => ({
      key,
      time: row.text('punchTime'),
      machine: row.text('machineCode'),
      address: row.text('punchAddress'),
    })),
  );
  return own;
}
