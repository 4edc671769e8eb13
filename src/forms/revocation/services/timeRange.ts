/*
 * Serves revoking by time range: it lists leaves to fill the range from, asks how many hours of
 * leave a range holds, checks the form and hands it in. A moment is one text in the app but a
 * separate date and time on the wire, so requests split it at the blank. `rangeProblem` has to
 * pass before the form is submitted, because an empty side has no time to split off.
 */
import { AppConfig } from '@/core/config';
import { getNowDateFromValueType } from '@/core/dates';
import { handIn } from '@/core/handIn';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { type Fields, fieldsOf, readRows } from '@/core/read';
import { type Span, withUnit } from './records';
import '../texts';

export interface LeaveOfDay extends Span {
  typeName: string;
  /** With its unit letter. */
  amount: string;
}

/**
 * An end given by the back end wins. Otherwise it is built from the day, and a time earlier than
 * the start belongs to the next day: 22:00 to 06:00 on 2024-05-06 ends at 2024-05-07 06:00.
 */
export function readLeaveOfDay(row: Fields): LeaveOfDay {
  const [day, from, to] = [row.day('TIMECARDDATE'), row.time('STIME'), row.time('ETIME')];
  return {
    start: `${day} ${from}`,
    end: row.dayTime('ENDDTM') || `${to < from ? getNowDateFromValueType(day, '1') : day} ${to}`,
    typeName: row.text('CLASSNAME'),
    amount: withUnit(row.text('PAYHOURS'), row.text('LIMIT_UNIT') !== '1'),
  };
}

export const getEmployeeLeaveInfoByDay = async (tag: string): Promise<LeaveOfDay[]> =>
  readRows(await get(UrlCatalog.getEmployeeLeaveInfoByDay(), tag), readLeaveOfDay);

export async function getEmployeeLeaveDeclineHours({ start, end }: Span, tag: string): Promise<number> {
  const [[beginDate, beginTime], [endDate, endTime]] = [start.split(' '), end.split(' ')];
  const query = { beginDate, endDate, beginTime, endTime, isCheckFixedTime: 0 };
  const hours = fieldsOf(await get(UrlCatalog.getEmployeeLeaveDeclineHours(query), tag)).number('hours');
  // Zero is a valid answer and is returned; a reply without hours counts as a failure.
  if (hours === undefined) throw new RequestError();
  return hours;
}

export interface RangeForm extends Span {
  remark: string;
  /** Undefined while it isn't known for this range. */
  hours?: number;
}

/** The key of the first thing that is wrong. */
export function rangeProblem({ start, end, remark, hours }: RangeForm): string | undefined {
  if (!start) return 'mobile.module.revoke.starttimeempty';
  if (!end) return 'mobile.module.revoke.endtimeempty';
  if (!remark.trim()) return 'mobile.module.exception.reasondetailshint';
  if (start > end) return 'mobile.module.revoke.starttimelow';
  // Has to come before the comparison below, which is false for undefined too and would report
  // unknown hours as no leave.
  if (hours === undefined) return 'mobile.revocation.amountunknown';
  return hours > 0 ? undefined : 'mobile.module.revoke.hourscannotempty';
}

export async function submitLeaveDeclineForm({ start, end, hours, remark }: RangeForm): Promise<Outcome> {
  const [[startDate, startTime], [endDate, endTime]] = [start.split(' '), end.split(' ')];
  const body = {
    sessionId: AppConfig.sessionId,
    startDate,
    endDate,
    startTime,
    endTime,
    hours,
    remark,
    isCheckFixedTime: 0,
  };
  return outcomeOf(await handIn(UrlCatalog.submitLeaveDeclineForm(), body));
}
