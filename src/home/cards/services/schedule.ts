import { listOf } from '@/core/common';
import { AppConfig } from '@/core/config';
import { DateUtils } from '@/core/dates';
import { withUnitLetter } from '@/core/i18n/units';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readList } from '@/core/read';
import { asDate, asFigure, asList, asRecord, asText, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { accrualFlags } from '@/core/session/requestFields';

/** Leave, overtime or a business trip on a day. */
interface DayEntry {
  type?: string;
  className?: string;
  startTime?: string;
  endTime?: string;
  hours?: number | string;
  /** "1" hours, "0" days. */
  unit?: string;
}

interface DayTask {
  taskName?: string;
  startTime?: string;
  endTime?: string;
  hours?: number | string;
}

interface Unit {
  supportUnitCode?: string;
  supportUnitName?: string;
}

/** A day's schedule as the back end answers it. An empty record is a day without one. */
export interface DayAnswer extends Unit {
  shiftDate?: string;
  shiftName?: string;
  ShiftName?: string;
  /** Empty on a day off. */
  classCode?: string;
  startTime?: string;
  endTime?: string;
  /** Of a shift in two parts: the end of the first and the start of the second. */
  startTime1?: string;
  endTime1?: string;
  hours?: number | string;
  remark?: string;
  list?: DayEntry[] | '' | null;
  taskList?: DayTask[] | '' | null;
  supports?: Unit[] | '' | null;
}

const unitTexts = texts('supportUnitCode', 'supportUnitName');
const timed = { ...texts('startTime', 'endTime'), hours: asFigure };
const asDay = asRecord({
  ...unitTexts,
  ...timed,
  shiftDate: asDate,
  ...texts('shiftName', 'ShiftName', 'classCode', 'startTime1', 'endTime1', 'remark'),
  list: asList(asRecord({ ...timed, ...texts('type', 'className', 'unit') })),
  taskList: asList(asRecord({ ...timed, taskName: asText })),
  supports: asList(asRecord(unitTexts)),
});

/** 0 is today, 1 tomorrow, 2 the day after. Without a schedule the answer is an empty record. */
export async function getScheduleInfo(dateEnum: 0 | 1 | 2, tag?: string): Promise<DayAnswer> {
  const query = {
    ...accrualFlags(),
    personId: session.loginResponseData?.PersonID,
    javaUrl: AppConfig.desScheduleAddress,
    dateEnum,
  };
  const [day] = readList(await get(UrlCatalog.GetScheduleInfo(query), tag), asDay);
  if (dateEnum === 0 && day?.shiftDate) session.serverTime = day.shiftDate;
  return day ?? {};
}

const minutesOf = (time: string) => {
  const [hours = 0, minutes = 0] = String(time).split(':').map(Number);
  return hours * 60 + minutes;
};

/** Hours from one time of day to another, which may be on the next day. */
export function timeDiff(from: string, to: string): number {
  const minutes = minutesOf(to) - minutesOf(from);
  return Number(((minutes < 0 ? minutes + 1440 : minutes) / 60).toFixed(2));
}

export const timeRange = (from = '', to = '') =>
  [from, to]
    .filter(Boolean)
    .map((time) => DateUtils.hourMinute(time))
    .join(' - ');

interface Span {
  time: string;
  hours: number | string;
}

/** The parts in which the day is worked. */
export function spansOf(day: DayAnswer): Span[] {
  const { startTime, endTime, startTime1, endTime1 } = day;
  if (!startTime || !endTime) return [];
  if (!startTime1 || !endTime1) return [{ time: timeRange(startTime, endTime), hours: day.hours ?? '' }];
  return [
    { time: timeRange(startTime, startTime1), hours: timeDiff(startTime, startTime1) },
    { time: timeRange(endTime1, endTime), hours: timeDiff(endTime1, endTime) },
  ];
}

type DayKind = 'none' | 'rest' | 'tasks' | 'shift';

export function kindOf(day: DayAnswer): DayKind {
  if (!(day.shiftName || day.ShiftName) && !day.startTime && !day.endTime) return 'none';
  if (!day.classCode) return 'rest';
  return listOf(day.taskList).length > 0 ? 'tasks' : 'shift';
}

const leaveTypes = ['A', 'B', 'C', 'J', 'K'];

/** The tenant may keep kinds of entries off the schedule, once it has decided on all of them. */
function whetherNoShowView({ type }: DayEntry): boolean {
  const { whetherShowLeaveInfo, whetherShowOvertimeInfo, whetherShowBusinessInfo } =
    session.companyResponseData?.verNine ?? {};
  const all = [whetherShowLeaveInfo, whetherShowOvertimeInfo, whetherShowBusinessInfo];
  if (!type || all.some((shown) => shown == null)) return false;
  if (leaveTypes.includes(type)) return !whetherShowLeaveInfo;
  if (type === 'D') return !whetherShowOvertimeInfo;
  return type === 'L' && !whetherShowBusinessInfo;
}

function isAllDay({ type = '', unit, hours }: DayEntry, day: DayAnswer): boolean {
  const whole = unit === '0' ? 1 : Number(day.hours);
  return leaveTypes.includes(type) && Number(hours) === whole;
}

/** The entries to show, each with its time and its amount. */
export function entriesOf(day: DayAnswer): { name: string; time: string; amount: string }[] {
  const hidesAllDay =
    session.companyResponseData?.originConfig?.isShowAllDayLeaveTime?.configEnable === false;
  return listOf(day.list)
    .filter((entry) => !whetherNoShowView(entry))
    .map((entry) => ({
      name: entry.className ?? '',
      time: hidesAllDay && isAllDay(entry, day) ? '' : timeRange(entry.startTime, entry.endTime),
      amount: withUnitLetter(entry.hours ?? '', entry.unit === '0' ? 'd' : 'h'),
    }));
}

/** The units that the person helps out in. */
export function supportsOf(day: DayAnswer): string[] {
  const own = listOf(day.supports);
  const units = own.length > 0 ? own : day.supportUnitName ? [day] : [];
  return units.map(({ supportUnitCode, supportUnitName }) =>
    [supportUnitCode, supportUnitName].filter(Boolean).join('-'),
  );
}
