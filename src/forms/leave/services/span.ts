import { DATE, getNowDateFromValueType, getNowFormatDate, parseWallTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { fieldsOf, readDay } from '@/core/read';
import type { LeaveParams } from '../params';
import '../texts';

/** Dates are "YYYY-MM-DD", times "HH:mm"; the end of a whole day may have seconds. */
export interface Span {
  startDate: string;
  endDate: string;
  startTime: string;
  endTime: string;
}

export const wholeDay = { startTime: '00:00', endTime: '23:59:59' };
export const midnight = { startTime: '00:00', endTime: '00:00' };

export const withoutSeconds = (time: string) => time.slice(0, 5);
export const startOf = ({ startDate, startTime }: Span) => `${startDate} ${withoutSeconds(startTime)}`;
export const endOf = ({ endDate, endTime }: Span) => `${endDate} ${withoutSeconds(endTime)}`;
export const isForward = (span: Span) => startOf(span) < endOf(span);

export const onOneDay = (span: Span): Span => ({ ...span, endDate: span.startDate });

export const withDatesInOrder = (span: Span): Span => (span.endDate < span.startDate ? onOneDay(span) : span);

const nextDay = (date: string) => getNowDateFromValueType(date, '1');

/** An end that isn't after the start on the clock is on the next day. */
export const endingByClock = (span: Span): Span => ({
  ...span,
  endDate: span.startTime < withoutSeconds(span.endTime) ? span.startDate : nextDay(span.startDate),
});

/** `picked` is a date, or a date and a time. */
export function withEnd(span: Span, end: 'start' | 'end', picked: string): Span {
  const [date = '', time = span[`${end}Time`]] = picked.split(' ');
  return { ...span, [`${end}Date`]: date, [`${end}Time`]: time };
}

/** The shift that the form was opened for. A night shift ends on the next day. */
export function shiftOf(params: LeaveParams | undefined): Span | undefined {
  const shift = fieldsOf(params?.data);
  const date = shift.day('ShiftDate');
  if (!date) return undefined;
  const [startTime, endTime] = [shift.time('TimeFrom') || '00:00', shift.time('TimeTo') || '00:00'];
  return { startDate: date, endDate: endTime < startTime ? nextDay(date) : date, startTime, endTime };
}

export function firstDay(params: LeaveParams | undefined, times = midnight): Span {
  const date = shiftOf(params)?.startDate || readDay(params?.ExceptionDate) || getNowFormatDate();
  return { startDate: date, endDate: date, ...times };
}

/** Past midnight it wraps. */
export const hoursAfter = ({ startDate, startTime }: Span, hours: string): string =>
  parseWallTime(`${startDate} ${startTime}`)
    ?.add(Number(hours) * 60, 'minute')
    .format('HH:mm') ?? startTime;

export function repeatEndProblem({ startDate }: Span, until: string): string | undefined {
  if (until <= startDate) return t('mobile.module.leaveapply.leaverepeat.datecheck');
  const latest = parseWallTime(startDate)?.add(1, 'year').format(DATE) ?? until;
  return until > latest ? t('mobile.module.leaveapply.leaverepeat.datespacecheck') : undefined;
}
