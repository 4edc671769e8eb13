import { dateText, dayAfter, daysFrom } from '../data/times';
import { type Endpoints, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { dayRecord } from './dayRecord';
import { shiftOn } from './roster';
import { hoursOf, type Shift, timesOf } from './shifts';

const recordOf = ({ state, person, language }: SignedInCall, date: string) =>
  dayRecord(state, person, date, language);

function daysAskedFor({ state, query, at }: SignedInCall): string[] {
  if (state.scenario.empty) return [];
  const { beginDate = query.startDate ?? dateText(at), endDate = beginDate } = query;
  return daysFrom(beginDate, endDate);
}

const ownDays = (call: SignedInCall) => daysAskedFor(call).map((date) => recordOf(call, date));

/** A range of days, or one day counted from today. */
function scheduleInfo(call: SignedInCall) {
  if (text(call, 'personId') !== call.person.personId)
    throw new Intruder('"personId" is not the one signed in');
  if (call.query.beginDate || call.state.scenario.empty) return ownDays(call);
  return [recordOf(call, dateText(dayAfter(call.at, Number(call.query.dateEnum ?? 0))))];
}

function byMonth(call: SignedInCall) {
  const days = ownDays(call);
  const months = [...new Set(days.map(({ shiftDate }) => shiftDate.slice(0, 7)))];
  return months.map((month) => ({
    key: `${month}-01`,
    data: days.filter(({ shiftDate }) => shiftDate.startsWith(month)),
  }));
}

/** A shift as the older schedule service and the shift pool name it. */
export function shiftRecord(shift: Shift, date: string, { language }: Pick<SignedInCall, 'language'>) {
  const { startTime, endTime } = timesOf(shift);
  return {
    ShiftDate: date,
    ShiftType: shift.code ? '1' : '2',
    ShiftName: shift.name[language],
    TimeFrom: startTime,
    TimeTo: endTime,
    TotalHours: hoursOf(shift),
  };
}

export const mine: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v2/schedule/getScheduleInfo': scheduleInfo,
  'GET /workforce/Schedule/GetEmployeeScheduleForFour': ownDays,
  'GET /workforce/Schedule/GetBasedSchedulingByUnit': ownDays,
  'GET /workforce/Schedule/GetAttendanceAndSchedule': (call) =>
    recordOf(call, call.query.date ?? dateText(call.at)),
  'GET /workforce/Schedule/EmployeeScheduleNextSeven': byMonth,
  'GET /workforce/Schedule/GetEmployeeScheduleInfo': (call) =>
    daysAskedFor(call).flatMap((date) => {
      const shift = shiftOn(call.state, call.person, date);
      return shift ? [shiftRecord(shift, date, call)] : [];
    }),
};
