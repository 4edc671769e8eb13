import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf, readFlag } from '@/core/read';
import type { Duration } from './draft';
import { readLeaveReasons, readLeaveTypes } from './records';
import { endingByClock, onOneDay, type Span } from './span';
import { tenant } from './tenant';

export type Query = Record<string, string | number | boolean | undefined>;

export const getLeaveTypes = async (tag: string, query?: Query) =>
  readLeaveTypes(await get(UrlCatalog.getLeaveApplyType(tenant.getPrefix(), query), tag));

export const getLeaveReasons = async (tag: string) =>
  readLeaveReasons(await get(UrlCatalog.getEmployeeLeaveReasonList(tenant.getPrefix()), tag));

/** Seconds are kept: the end of a whole day goes back as it came. */
const timeOf = (reply: Fields, name: string) =>
  /^\d\d:\d\d:\d\d$/.test(reply.text(name)) ? reply.text(name) : reply.time(name);

/** The older service settles the times only, and may leave them empty. */
export async function getOlderDuration(query: Query, tag: string) {
  const reply = fieldsOf(await get(UrlCatalog.getLeaveApplyLast(tenant.getPrefix(), query), tag));
  return {
    amount: reply.number('TotalAmt') ?? 0,
    startTime: timeOf(reply, 'StartTime'),
    endTime: timeOf(reply, 'EndTime'),
  };
}

/** What the answer leaves out of the span stays as in `held`. */
export async function getDuration(query: Query, held: Span, tag: string): Promise<Duration> {
  const reply = fieldsOf(await get(UrlCatalog.getLeaveApplyLastDD(tenant.getPrefix(), query), tag));
  return {
    amount: reply.number('hour') ?? 0,
    hours: reply.number('hours') ?? 0,
    span: {
      startDate: reply.day('startDate') || held.startDate,
      endDate: reply.day('endDate') || held.endDate,
      startTime: timeOf(reply, 'startTime') || held.startTime,
      endTime: timeOf(reply, 'endTime') || held.endTime,
    },
  };
}

/** The span of the shift on its first day: the planned one, else the default one, else the whole day. */
export async function getShiftSpan(span: Span, byDefaultShift: boolean, tag: string): Promise<Span> {
  const day = fieldsOf(await get(UrlCatalog.getDefaultWorkingModel({ calendarDate: span.startDate }), tag));
  const planned = { startTime: day.time('BeginTime'), endTime: day.time('EndTime') };
  const usual = { startTime: day.time('DefaultStartTime'), endTime: day.time('DefaultEndTime') };
  const times = (byDefaultShift ? [usual] : [planned, usual]).find((one) => one.startTime && one.endTime);
  return times
    ? endingByClock({ ...span, ...times })
    : onOneDay({ ...span, startTime: '00:00', endTime: '23:59' });
}

export const meetsLeaveHours = async (typeName: string, startDate: string) =>
  readFlag(await get(UrlCatalog.getIsNeedToast(typeName, startDate)), true);
