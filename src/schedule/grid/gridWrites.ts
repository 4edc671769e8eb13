/*
 * Sends shift changes to the back end and turns each answer into an Outcome. Setting and deleting
 * work on one employee's group and share bodyOf, while swapping takes a plain list of cells and a
 * change of times a single cell. setShift also looks inside the answer for days that were left
 * out. Field names differ in spelling and capitals from one request to the next, so they cannot be
 * shared freely.
 */
import { getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { postAnswer } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf, warned } from '@/core/outcome';
import { fieldsOf, readDay, readList } from '@/core/read';
import { sessionId } from '@/core/session/requestFields';
import type { ShiftTimes } from '../common/shiftTimes';
import type { Cell, Person } from './cells';
import type { Shift } from './gridReads';
import '../texts';

/** One employee's share of a selection. */
export interface Group {
  person: Person;
  /** The employee's place in the grid. */
  sessionKey: string;
  cells: Cell[];
}

/**
 * Gives one entry for each cell, repeating the group's sessionKey on every day and handing back
 * the unable times that were read with the cell.
 */
const bodyOf = ({ person, sessionKey, cells }: Group) => ({
  personId: person.personId,
  dateList: cells.map(({ shiftDate, unableTimes }) => ({ date: shiftDate, sessionKey, unableTimes })),
});

/** The back end takes the days that it can, and lists the others. */
export async function setShift(shift: Shift, group: Group): Promise<Outcome> {
  const body = { sessionId: sessionId(), ...shift, shiftDetail: [bodyOf(group)] };
  const answer = await postAnswer(UrlCatalog.getSubmitScheduleInfo(), body);
  // One group was sent, so only the first entry of the answer's list matters.
  const left = fieldsOf(readList(answer.data)[0]);
  // A date that cannot be read is kept as it came. Dropping it could empty the list and hide that
  // a day was left out.
  const dates = left.texts('dateList').map((date) => getYYYYMMDDFormat(readDay(date)) || date);
  if (dates.length === 0) return outcomeOf(answer);
  const sentences = [
    t('mobile.module.schedule.daysrefused', { dates: dates.join(t('mobile.module.schedule.separator')) }),
    left.text('type') === '1' && t('mobile.module.schedule.unable'),
    answer.warnMsg,
  ];
  // A warning rather than a refusal, because the remaining days may have been taken. The filter
  // removes the sentences that do not apply.
  return warned(sentences.filter(Boolean).join(' '), undefined);
}

export const deleteShifts = async (group: Group): Promise<Outcome> =>
  outcomeOf(await postAnswer(UrlCatalog.deleteSchedule(), { SessionId: sessionId(), ...bodyOf(group) }));

export async function swapShifts(cells: readonly Cell[]): Promise<Outcome> {
  // SwRest is 1 only where the hours are exactly 0: 8 hours give 0, and so does a cell without a
  // figure.
  const EmployeeShiftInfo = cells.map((cell) => ({
    PersonId: cell.personId,
    ShiftDate: cell.shiftDate,
    TimeClassId: cell.timeClassId,
    TimeClassName: cell.shiftName,
    TimeFrom: cell.startTime,
    TimeTo: cell.endTime,
    StartTime1: cell.startTime1,
    EndTime1: cell.endTime1,
    Hours: cell.hours,
    SwRest: cell.hours === 0 ? 1 : 0,
  }));
  return outcomeOf(
    await postAnswer(UrlCatalog.changePersonSchedule(), { SessionId: sessionId(), EmployeeShiftInfo }),
  );
}

export async function changeShiftTime(cell: Cell, times: ShiftTimes, hours: string): Promise<Outcome> {
  // Day, person and shift stay those of the cell; only the times and hours are new.
  const body = {
    SessionId: sessionId(),
    ScheduleDate: cell.shiftDate,
    TimeClassId: cell.timeClassId,
    PersonId: cell.personId,
    StartTime: times.startTime,
    Endtime: times.endTime,
    StartTime1: times.startTime1,
    Endtime1: times.endTime1,
    Hours: hours,
  };
  return outcomeOf(await postAnswer(UrlCatalog.changeSinglePersonScheduleTime(), body));
}
