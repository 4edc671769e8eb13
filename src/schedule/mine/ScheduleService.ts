/*
 * Asks the back end for the user's own schedule and turns the replies into typed days. The calls
 * add their query fields, fetch through `get`, and hand the rows to readers such as `readAgenda`
 * and `readDayDetail`. Two calls answer by date, for callers that look up single days; the others
 * keep the shape of a list or of one day. In the answers by date, the hours also carry the kind of
 * day, which `markOfDay` relies on.
 */
import { AppConfig } from '@/core/config';
import { addDays, type DayRange, rangeOfMonth } from '@/core/dates/days';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, fieldsOf, readRows } from '@/core/read';
import { accrualFlags, ownPersonId } from '@/core/session/requestFields';
import { entriesOf, kindOf } from '@/home/cards';
import type { DayAnswer } from '@/home/cards/services/schedule';
import { companyAndVersion } from '../common/queryItems';
import { readShiftTimes, type ShiftTimes } from '../common/shiftTimes';

export interface ScheduleMarkDay {
  /** -1: nothing is scheduled; 0: a day off; undefined: a shift whose hours are unknown. */
  hours?: number;
  hasEvent: boolean;
}

export interface AgendaDay extends ScheduleMarkDay {
  day: DayAnswer;
}

/**
 * The undefined in the type makes callers deal with a date that the reply left out.
 */
export type ByDate<T> = Record<string, T | undefined>;

export interface ScheduleDayDetail extends ShiftTimes {
  shiftDate: string;
  shiftName: string;
  /** Empty on a day off. */
  classCode: string;
  hours: string;
  list: (ShiftTimes & { className: string })[];
}

/** Under the back end's names, by which the leave forms read it. */
export interface ShiftDayRecord {
  ShiftDate: string;
  ShiftType: string;
  ShiftName: string;
  TimeFrom: string;
  TimeTo: string;
  TotalHours: string;
}

/**
 * Rows are found by their date and not by their position, so a missing day shifts no other. If a
 * date comes twice, the later row wins.
 */
const byDate = <T>(reply: unknown, read: (row: Fields) => T): ByDate<T> =>
  Object.fromEntries(readRows(reply, (row) => [row.day('shiftDate'), read(row)] as const));

export const readDayDetail = (row: Fields): ScheduleDayDetail => ({
  ...readShiftTimes(row),
  shiftDate: row.day('shiftDate'),
  shiftName: row.text('shiftName'),
  classCode: row.text('classCode'),
  hours: row.text('hours'),
  list: row.rows('list', (entry) => ({ ...readShiftTimes(entry), className: entry.text('className') })),
});

const readShiftDay = (row: Fields): ShiftDayRecord => ({
  ShiftDate: row.day('ShiftDate'),
  ShiftType: row.text('ShiftType'),
  ShiftName: row.text('ShiftName'),
  TimeFrom: row.time('TimeFrom'),
  TimeTo: row.time('TimeTo'),
  TotalHours: row.text('TotalHours'),
});

const hoursWithoutFigure = { none: -1, rest: 0, shift: undefined, tasks: undefined };

export const readAgenda = (reply: unknown): ByDate<AgendaDay> =>
  byDate(reply, (row) => {
    const whole = row.wire as DayAnswer;
    // `??` lets a stated 0 stand as a day off. Only missing hours are filled in by kind: a named
    // shift with a code and times but no figure stays undefined, which still counts as a working
    // day.
    const hours = row.number('hours') ?? hoursWithoutFigure[kindOf(whole)];
    // With nothing scheduled, only the entries and the remark are passed on, so no shift fields
    // reach the card.
    const day = hours === -1 ? { list: whole.list, remark: whole.remark } : whole;
    // The flag alone is not enough: when the settings hide the day's only entry, there must be no
    // dot.
    return { day, hours, hasEvent: row.flag('isEvent') && entriesOf(day).length > 0 };
  });

export const ScheduleService = {
  async getAgenda({ startDate, endDate }: DayRange, tag: string) {
    const query = {
      ...accrualFlags(),
      beginDate: startDate,
      endDate,
      personId: ownPersonId(),
      javaUrl: AppConfig.desScheduleAddress,
    };
    return readAgenda(await get(UrlCatalog.GetScheduleInfo(query), tag));
  },

  async GetEmployeeSchedule(month: string, tag: string): Promise<ByDate<ScheduleMarkDay>> {
    const { startDate: beginDate, endDate } = rangeOfMonth(month);
    const query = { ...companyAndVersion(), beginDate, endDate };
    // No kind is worked out here, so missing hours simply mean that nothing is scheduled.
    return byDate(await get(UrlCatalog.GetEmployeeScheduleForFour(query), tag), (row) => ({
      hours: row.number('hours') ?? -1,
      hasEvent: row.text('isEvent') !== 'N',
    }));
  },

  async GetAttendanceAndSchedule(date: string, tag: string) {
    const query = { ...companyAndVersion(), ...accrualFlags(), date };
    return readDayDetail(fieldsOf(await get(UrlCatalog.GetAttendanceAndSchedule(query), tag)));
  },

  async getNextSeven(beginDate: string, tag: string) {
    // Both ends count, so adding 6 gives seven days: 2024-02-01 to 2024-02-07.
    const query = { ...companyAndVersion(), ...accrualFlags(), beginDate, endDate: addDays(beginDate, 6) };
    return readRows(await get(UrlCatalog.GetEmployeeScheduleNextSeven(query), tag), (section) => ({
      month: section.text('key').slice(0, 7),
      days: section.rows('data', readDayDetail),
    }));
  },

  async getMonthSchedule(month: string, tag: string) {
    return readRows(
      await get(UrlCatalog.getEmployeeScheduleInfo({ ...rangeOfMonth(month) }), tag),
      readShiftDay,
    );
  },
};
