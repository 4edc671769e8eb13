/*
 * Reads the schedules that await approval and posts the decisions on them. Each reader turns
 * loosely typed reply fields into the shapes the screens use, with the totals and the date range
 * read in one place for all of them. Screens go from the waiting list to a period, and from there
 * to a single day or a decision. Approval and refusal share one address and differ in the type
 * they send.
 */
import { getCompanyCode } from '@/core/common';
import type { DayRange } from '@/core/dates/days';
import { get, postAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { type Fields, fieldsOf, readRows } from '@/core/read';

export interface Totals {
  personCount: number;
  classCount: number;
  /**
   * Kept as decimal text, not a number; Shoplists splits it at the point.
   */
  hours: string;
}

export interface WaitingSchedule extends DayRange, Totals {
  id: string;
  title: string;
  submittedOn: string;
}

export interface ScheduleDay extends Totals {
  date: string;
  isChanged: boolean;
}

export interface SchedulePeriod extends DayRange {
  /** Only the days on which somebody is scheduled. */
  list: ScheduleDay[];
}

/**
 * Absent totals become zero, so callers need not handle a missing value.
 */
const readTotals = (row: Fields): Totals => ({
  personCount: row.number('personCount') ?? 0,
  classCount: row.number('classCount') ?? 0,
  hours: row.decimal('scheduleTimeCount') ?? '0',
});

const readRange = (row: Fields): DayRange => ({
  startDate: row.day('startDate'),
  endDate: row.day('endDate'),
});

export async function getWaitingSchedules(page: number, tag: string) {
  const reply = fieldsOf(
    await get(UrlCatalog.getVerifyShoplists({ code: 'S010140', pageSize: 20, page }), tag),
  );
  const rows = reply.rows(
    'list',
    (row): WaitingSchedule => ({
      ...readRange(row),
      ...readTotals(row),
      id: row.text('id'),
      title: row.text('title'),
      submittedOn: row.day('applicationTime'),
    }),
  );
  return { rows, total: reply.number('totalCount') };
}

export async function getSchedulePeriod(id: string, tag: string): Promise<SchedulePeriod> {
  const reply = fieldsOf(await get(UrlCatalog.getScheduleApprove({ id }), tag));
  // Entries without a person count and those flagged isAdded give undefined and do not become
  // days. This is what lets the calendar treat a missing day as one without shifts.
  const list = reply.rows('list', (row) =>
    row.has('personCount') && !row.flag('isAdded')
      ? { ...readTotals(row), date: row.day('date'), isChanged: row.text('state') === '1' }
      : undefined,
  );
  return { ...readRange(reply), list };
}

/** 1: a refusal needs a comment. */
export async function getCommentRule(tag: string): Promise<number> {
  const query = { tenant: getCompanyCode(), ParameterCode: 'SS1046' };
  const reply = await get(UrlCatalog.getScheduleParameter(query), tag);
  // Only the first row counts. Without a row or a value the rule is 0, so the comment is optional.
  return readRows(reply, (row) => row.number('parameterValue'))[0] ?? 0;
}

export async function getScheduleDay(id: string, date: string, tag: string) {
  const reply = fieldsOf(
    await get(UrlCatalog.getUserInfoOneDay({ id, date, tenant: getCompanyCode() }), tag),
  );
  // The times run in the order of the shift: start, start of the break, end of the break, end.
  const people = reply.rows('list', (row) => ({
    name: row.text('name'),
    employeeId: row.text('employeeId'),
    shiftName: row.text('timeClassName'),
    hours: row.text('hours'),
    isChanged: row.text('state') === '1',
    startTime: row.time('beginTime'),
    startTime1: row.time('breakBeginTime'),
    endTime1: row.time('breakEndTime'),
    endTime: row.time('endTime'),
  }));
  // The totals come from the reply itself and are not added up from the people.
  return { ...readTotals(reply), people };
}

export const approveSchedule = async (ids: string) =>
  outcomeOf(await postAnswer(UrlCatalog.scheduleApprove(), { ids, type: 1 }));

/**
 * Type 0 refuses, where approveSchedule sends 1. An empty reason goes out as null, not as an empty
 * text.
 */
export const refuseSchedule = async (ids: string, reason: string) =>
  outcomeOf(await postAnswer(UrlCatalog.scheduleApprove(), { ids, type: 0, reason: reason || null }));
