import { addDays, dateText, daysBetween } from '../data/times';
import { type Endpoints, type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { unableTimesOn } from './availability';
import { aDate, aList, aTime } from './checks';
import { datesOf, inMonth } from './dates';
import { dayRecord } from './dayRecord';
import { plan, shiftOn } from './roster';
import { hoursOf, minuteRange, type Shift, type Span, timeClass, timeClasses, timesOf } from './shifts';
import { checkManager, forManagers, type Member, memberOf, membersOf, units } from './staff';

/** "0" open; "1" locked for the time sheets; "2" closed by payroll. */
function conditionOf({ at }: SignedInCall, date: string): string {
  const age = daysBetween(date, dateText(at));
  if (age > 31) return '2';
  return age > 9 ? '1' : '0';
}

const isEmployed = ({ joined = '', leaves }: Member, date: string) =>
  date >= joined && (!leaves || date < leaves);

function mayChange(call: SignedInCall, member: Member, date: string): boolean {
  const locker = member.locks?.[date] ?? call.person.personId;
  return conditionOf(call, date) === '0' && isEmployed(member, date) && locker === call.person.personId;
}

function checkOpen(call: SignedInCall, member: Member, date: string): void {
  if (!mayChange(call, member, date))
    refuse(`${date} can no longer be changed.`, `${date}的排班已不可修改。`);
}

/** People read their own days; a manager everybody's. */
function readable(call: SignedInCall): Member {
  const { personId = call.person.personId } = call.query;
  if (personId !== call.person.personId) checkManager(call);
  return memberOf(call, personId);
}

function cells(call: SignedInCall) {
  const { state, query, language, at } = call;
  const member = readable(call);
  if (state.scenario.empty && !query.ioname) return [];
  const { startDate = dateText(at), endDate = startDate } = query;
  return datesOf(startDate, endDate).map((date) => ({
    ...dayRecord(state, member, date, language),
    personId: member.personId,
    timeClassId: shiftOn(state, member, date)?.id ?? '',
    isLocked: member.locks?.[date] ? '1' : '0',
    locker: member.locks?.[date] ?? '',
    dateCondition: conditionOf(call, date),
    shiftCondition: '0',
    unableTimes: unableTimesOn(state, member, date),
  }));
}

function persons(call: SignedInCall) {
  const { unitId = '' } = call.query;
  const detail = membersOf(call, unitId).map((member) => ({
    personId: member.personId,
    empName: member.name[call.language],
    empId: member.employeeId,
    entryDate: member.joined ?? '2020-01-01',
    dimissionDate: member.leaves ?? '',
    isSupport: member.department === unitId ? 'N' : 'Y',
    supportInfo: member.lent ? [{ effectDate: member.lent.from, failureDate: member.lent.to }] : [],
  }));
  return { value: 'Y', detail };
}

function searchUnits({ query: { searchValue = '', unitId = '' }, language }: SignedInCall) {
  const found = units.filter(({ name, parent }) =>
    searchValue ? name[language].toLowerCase().includes(searchValue.toLowerCase()) : parent === unitId,
  );
  return { list: found.map(({ id, name }) => ({ unitId: id, unitName: name[language] })) };
}

/** Cycles run from the 26th to the 25th. */
function cycle({ query, at }: SignedInCall) {
  if (!['-1', '0', '1'].includes(query.type ?? '')) throw new Intruder('"type" is none of -1, 0 and 1');
  const months = Number(query.type) - (at.getDate() < 26 ? 1 : 0);
  const today = dateText(at);
  return { startDate: inMonth(today, months, 26), endDate: addDays(inMonth(today, months + 1, 26), -1) };
}

const shiftOf = (id: unknown): Shift => timeClass(id) ?? refuse('No such shift.', '该班次不存在。');

const datesIn = (group: Fields) =>
  aList(group.dateList, 'dateList').map((entry) => aDate(fields(entry).date, 'date'));

function setShift(call: SignedInCall) {
  const body = fields(call.body);
  const shift = shiftOf(body.shiftId);
  return aList(body.shiftDetail, 'shiftDetail').map((group) => {
    const member = memberOf(call, fields(group).personId);
    const clashes = (date: string) =>
      unableTimesOn(call.state, member, date).some(({ startTime, endTime }) => {
        const [from, to] = minuteRange([startTime, endTime]);
        return shift.spans.map(minuteRange).some(([start, end]) => start < to && from < end);
      });
    const dates = datesIn(fields(group));
    const refused = dates.filter((date) => clashes(date) || !mayChange(call, member, date));
    for (const date of dates) if (!refused.includes(date)) plan(call.state, member, date, shift);
    return { dateList: refused, type: refused.some(clashes) ? '1' : '0' };
  });
}

function spansOf(start: unknown, end: unknown, firstEnd: unknown, secondStart: unknown): Span[] {
  const [from, to] = [aTime(start, 'start'), aTime(end, 'end')];
  if (!firstEnd && !secondStart) return [[from, to]];
  return [
    [from, aTime(firstEnd, 'end of the first part')],
    [aTime(secondStart, 'start of the second part'), to],
  ];
}

function calendarHours({ query }: SignedInCall) {
  const date = aDate(query.scheduleDate, 'scheduleDate');
  const [start, end, firstEnd, secondStart] = ['startTime', 'endTime', 'startTime2', 'endTime2'].map(
    (name) => {
      if (!query[name]?.startsWith(`${date} `)) throw new Intruder(`"${name}" does not start with the date`);
      return query[name].slice(11);
    },
  );
  return hoursOf({ spans: spansOf(start, end, firstEnd, secondStart) });
}

function changeTime(call: SignedInCall) {
  const body = fields(call.body);
  const [member, date] = [memberOf(call, body.PersonId), aDate(body.ScheduleDate, 'ScheduleDate')];
  checkOpen(call, member, date);
  const hours = Number(body.Hours);
  if (!(hours >= 0 && hours <= 24)) refuse('A shift has at most 24 hours.', '班次工时不能超过24小时。');
  const spans = spansOf(body.StartTime, body.Endtime, body.StartTime1, body.Endtime1);
  plan(call.state, member, date, { ...shiftOf(body.TimeClassId), spans, hours });
}

function swap(call: SignedInCall) {
  const [first, second, ...more] = aList(fields(call.body).EmployeeShiftInfo, 'EmployeeShiftInfo').map(
    (item) => {
      const { PersonId, ShiftDate, TimeClassId, SwRest } = fields(item);
      const [member, date] = [memberOf(call, PersonId), aDate(ShiftDate, 'ShiftDate')];
      checkOpen(call, member, date);
      const shift = shiftOn(call.state, member, date);
      if (shift?.id !== TimeClassId)
        refuse('The schedule has changed meanwhile.', '排班已变更，请刷新后重试。');
      if (SwRest !== (hoursOf(shift) === 0 ? 1 : 0)) throw new Intruder('"SwRest" does not fit the shift');
      return { member, date, shift };
    },
  );
  if (!first || !second || more.length > 0) throw new Intruder('A swap takes two shifts');
  plan(call.state, first.member, first.date, second.shift);
  plan(call.state, second.member, second.date, first.shift);
}

function remove(call: SignedInCall) {
  const member = memberOf(call, fields(call.body).personId);
  const dates = datesIn(fields(call.body));
  for (const date of dates) checkOpen(call, member, date);
  for (const date of dates) plan(call.state, member, date);
}

export const grid: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v1/schedule/getBasedSchedulingByUnit': cells,
  'GET /interfacecloud/api/v1/schedule/getScheduleAndLeave': (call) =>
    dayRecord(call.state, readable(call), aDate(call.query.date, 'date'), call.language),
  'GET /workforce/StatisticsForm/GetStairDepartmentSearchInfo': searchUnits,
  ...forManagers({
    'GET /interfacecloud/api/v1/schedule/getEmployeeList': persons,
    'GET /workforce/Schedule/GetEmployeeCalendarHours': calendarHours,
    'POST /interfacecloud/api/v1/schedule/getSingleSchedule': changeTime,
    'POST /interfacecloud/api/v1/schedule/quickShifts': swap,
    'POST /interfacecloud/api/v1/schedule/deleteSchedule': remove,
  }),
};

export const forwardedGrid = forManagers({
  'GET Schedule/GetNowCircleDate': cycle,
  'GET Schedule/GetDepTimeClass': ({ language }) =>
    Object.values<Shift>(timeClasses).map((shift) => ({
      shiftId: shift.id,
      shiftName: shift.name[language],
      hours: hoursOf(shift),
      ...timesOf(shift),
    })),
  'POST Schedule/SubmitScheduleInfo': setShift,
});
