/*
 * Turns back-end replies into the rows, cells, shifts and hours of a scheduling grid. Each
 * exported function builds a query, awaits `get` and maps the reply; getGridFrame may first ask
 * for the days of a cycle. The cells that getCells returns are in turn the input of getDayDetail
 * and getShiftHours. Nothing is kept here between calls.
 */
import { getCompanyCode } from '@/core/common';
import { AppConfig } from '@/core/config';
import { type DayRange, datesOf } from '@/core/dates/days';
import { t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { encodeQuery, type Query, UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readNumber, readRows } from '@/core/read';
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import { companyAndVersion } from '../common/queryItems';
import { readShiftTimes, type ShiftTimes } from '../common/shiftTimes';
import { readDayDetail } from '../mine/ScheduleService';
import type { Cell, Person } from './cells';
import type { Period } from './periods';
import '../texts';

/**
 * setShift spreads a Shift whole into its request body, so a field added here is sent to the back
 * end as well.
 */
export interface Shift extends ShiftTimes {
  shiftId: string;
  shiftName: string;
  hours?: number;
}

/** Who is on the grid, and on which days. */
export interface GridFrame {
  dates: string[];
  persons: Person[];
  closesOnLeaving: boolean;
}

/**
 * A function rather than a constant, so that the session id and the company's version are read for
 * each request and not once at module load.
 */
const cloudItems = () => ({
  apiAddress: AppConfig.apiAddress,
  sessionId: sessionId(),
  zudFlag: new CompanyHelper().getBusinessSystemVersion(),
});

/**
 * Wraps a query in two layers: the items and the session id are encoded into the single string
 * `value`, which travels beside the company code and `ioname`. For { unitId }, the outer query has
 * three fields and unitId appears only inside `value`.
 */
const forwarded = (ioname: string, items: Query) => ({
  companyCode: getCompanyCode(),
  ioname,
  value: encodeQuery({ sessionId: sessionId(), ...items }),
});

/**
 * Looks only at the first and last entry, so the dates must be in ascending order and there must
 * be at least one.
 */
const rangeOf = (dates: readonly string[]): DayRange => ({ startDate: dates[0]!, endDate: dates.at(-1)! });

async function getCycleDates(type: number, tag: string): Promise<string[]> {
  const query = forwarded('Schedule/GetNowCircleDate', { type });
  const cycle = fieldsOf(await get(UrlCatalog.getNowCircleDate(query), tag));
  const dates = datesOf({ startDate: cycle.day('startDate'), endDate: cycle.day('endDate') });
  // rangeOf needs a first and a last date, so an empty cycle has to stop here, before getGridFrame
  // builds its query.
  if (dates.length === 0) throw new RequestError({ text: t('mobile.module.schedule.datesfailed') });
  return dates;
}

export async function getGridFrame(unitId: string, period: Period, tag: string): Promise<GridFrame> {
  // Days that are already known cost no request. A cycle number goes out as `type`; periodOf makes
  // it 0, -1 or 1.
  const dates = 'dates' in period ? period.dates : await getCycleDates(period.cycle, tag);
  const query = { ...cloudItems(), ...rangeOf(dates), ioname: 'Schedule/GetNeedSchedulePersons', unitId };
  const reply = fieldsOf(await get(UrlCatalog.getSchedulePersons(query), tag));
  const persons = reply.rows('detail', (row) => ({
    personId: row.text('personId'),
    empName: row.text('empName'),
    empId: row.text('empId'),
    entryDate: row.day('entryDate'),
    dimissionDate: row.day('dimissionDate'),
    isSupport: row.text('isSupport'),
    supportInfo: row.rows('supportInfo', (support) => ({
      startDate: support.day('effectDate'),
      endDate: support.day('failureDate'),
    })),
  }));
  // Only the exact text 'Y' gives true.
  return { dates, persons, closesOnLeaving: reply.text('value') === 'Y' };
}

export async function getCells(personId: string, dates: readonly string[], tag: string): Promise<Cell[]> {
  const query = { ...cloudItems(), ...rangeOf(dates), ioname: 'Schedule/GetBasedSchedulingByUnit', personId };
  // The personId comes from the argument and not from the row, so each cell belongs to the person
  // who was asked for. Likewise, only the text '1' makes a cell locked.
  return readRows(await get(UrlCatalog.getBasedSchedule(query), tag), (row) => ({
    ...readShiftTimes(row),
    personId,
    shiftDate: row.day('shiftDate'),
    shiftName: row.text('shiftName'),
    timeClassId: row.text('timeClassId'),
    hours: row.number('hours'),
    isLocked: row.text('isLocked') === '1',
    locker: row.text('locker'),
    dateCondition: row.text('dateCondition'),
    unableTimes: row.rows('unableTimes', (time) => ({
      startTime: time.text('startTime'),
      endTime: time.text('endTime'),
    })),
  }));
}

export async function getDayDetail({ personId, shiftDate: date }: Cell) {
  const query = { ...cloudItems(), ...companyAndVersion(), ...accrualFlags(), personId, date };
  return readDayDetail(fieldsOf(await get(UrlCatalog.getSchueduleDetailInfo(query))));
}

export async function getShifts(unitId: string): Promise<Shift[]> {
  const reply = await get(UrlCatalog.getDepTimeClass(forwarded('Schedule/GetDepTimeClass', { unitId })));
  return readRows(reply, (row) => ({
    ...readShiftTimes(row),
    shiftId: row.text('shiftId'),
    shiftName: row.text('shiftName'),
    hours: row.number('hours'),
  }));
}

/** 0 where the back end has no figure. */
export async function getShiftHours({ shiftDate, timeClassId }: Cell, times: ShiftTimes, tag: string) {
  // All four times are prefixed with the cell's own date. The numbering moves up by one on the
  // way: startTime1 is sent as startTime2, and endTime1 as endTime2.
  const query = {
    scheduleDate: shiftDate,
    startTime: `${shiftDate} ${times.startTime}`,
    startTime2: `${shiftDate} ${times.startTime1}`,
    endTime: `${shiftDate} ${times.endTime}`,
    endTime2: `${shiftDate} ${times.endTime1}`,
    timeClassId,
  };
  return readNumber(await get(UrlCatalog.getEmployeeCalendarHours(query), tag), 0);
}
