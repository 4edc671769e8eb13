/*
 * Turns the leave request of a client, from a query or a body, into one common Request that the
 * duration and submit code can use. The type is found first, because the modes on offer depend on
 * it; then the mode, the dates and the times are checked in turn. Tables for each client translate
 * its codes into modes, and whatever doesn't fit is refused in both languages.
 */
import { minutesOf } from '../schedule/shifts';
import { refuse, type SignedInCall, text } from '../wire/endpoint';
import { momentAt, type Wish } from './duration';
import { codeOf, type LeaveType, type Mode, typesAt, wireIdOf } from './types';

/** The newer service speaks alike to everybody; the older one has a dialect for each client. */
export type Generation = 'older' | 'newer';

type Modes = Record<string, Mode | undefined>;

const numbered: Modes = { 0: 'day', 1: 'firstHalf', 2: 'secondHalf', 3: 'range' };
const breastfeeding: Modes = { 4: 'lateStart', 5: 'earlyLeave' };
const named: Modes = {
  WholeDay: 'day',
  FirstHalfDay: 'firstHalf',
  EndHalfDay: 'secondHalf',
  DelayWork: 'lateStart',
  AdvanceWork: 'earlyLeave',
  CustomTime: 'range',
};
/**
 * The same code can differ between clients: brevik's 4 is a range, while the common table has 3
 * for that. A client's table replaces the common one as a whole.
 */
const clientModes: Record<string, Modes | undefined> = {
  vornel: named,
  tarvo: named,
  brevik: { 4: 'range', 5: 'lateStart', 6: 'earlyLeave' },
};

export interface Request {
  type: LeaveType;
  unit: 'D' | 'H';
  wish: Wish;
}

const DATE = /^\d{4}-\d\d-\d\d$/;
const TIME = /^([01]\d|2[0-3]):[0-5]\d(:\d\d)?$/;

/**
 * The pattern fixes the shape, and parsing then rules out dates such as 2024-13-01.
 */
export const isDate = (date: string) => DATE.test(date) && !Number.isNaN(Date.parse(date));

/** A query's fields begin with a small letter, a body's with a capital. */
export function readRequest(call: SignedInCall, generation: Generation, from: 'query' | 'body'): Request {
  const { tenant } = call;
  const field = (name: string) => text(call, from === 'body' ? name[0]!.toUpperCase() + name.slice(1) : name);
  const type =
    typesAt(tenant).find((one) => wireIdOf(one, tenant) === field('leaveId')) ??
    refuse('There is no such type of leave.', '假别不存在。');
  // On the newer service this stays undefined, even for a client that has a table of its own.
  const own = generation === 'older' ? clientModes[tenant.code] : undefined;
  if (own && from === 'query' && tenant.code !== 'vornel' && field('leaveCode') !== codeOf(type)) {
    refuse('The leave type’s code is missing.', '缺少假别代码。');
  }

  // For a type with birthdays, code 3 is no range: a second field then tells a late start (4) from
  // an early leave (5).
  const mode =
    type.birthdays && field('leaveMode') === '3'
      ? breastfeeding[text(call, 'breastfeedingLeaveModel')]
      : (own ?? numbered)[field('leaveMode')];
  // Clients with named modes aren't held to type.modes; they are just denied a range for leaveId
  // 1.
  const isOffered =
    own === named ? !(field('leaveId') === '1' && mode === 'range') : mode && type.modes.includes(mode);
  if (!mode || !isOffered) return refuse('This type can’t be taken in this way.', '该假别不支持此请假方式。');

  const [startDate, endDate] = [field('startDate'), field('endDate')];
  // Dates in this form sort as text in the order of time, so a plain comparison is enough.
  if (!isDate(startDate) || !isDate(endDate) || endDate < startDate) {
    refuse('The dates of the leave are wrong.', '请假日期有误。');
  }
  if (mode.endsWith('Half') && endDate !== startDate)
    refuse('Half a day has one date.', '半天假只能选择一天。');
  const wish: Wish = {
    mode,
    startDate,
    endDate,
    startTime: field('startTime').slice(0, 5),
    endTime: field('endTime').slice(0, 5),
    isDaily: generation === 'older' && field('isFixedPeriod') === '1',
  };
  if (own === named) wish.hours = Number(text(call, from === 'body' ? 'TotalHour' : 'hours'));

  if (mode === 'range') {
    if (!TIME.test(field('startTime')) || !TIME.test(field('endTime')))
      refuse('The times of the leave are wrong.', '请假时间有误。');
    // Tarvo names the start and the hours, and is told the end.
    if (own && tenant.code === 'tarvo' && from === 'query') {
      // Capped at 1439 minutes, which is 23:59. From 20:00, six hours would come to 1560 minutes,
      // or 02:00 of the next day, and the slice below drops the date that would show it.
      const end = Math.min(minutesOf(wish.startTime) + (wish.hours ?? 0) * 60, 1439);
      wish.endTime = momentAt(startDate, end).slice(11);
    } else if (`${startDate} ${wish.startTime}` > `${endDate} ${wish.endTime}`) {
      refuse('The leave ends before it begins.', '结束时间早于开始时间。');
    }
  }
  return { type, wish, unit: own === named ? 'H' : type.unit };
}
