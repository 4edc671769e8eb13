/*
 * Answers the managers' requests about the schedules of whole units: the preview by month, week or
 * day, the choice of weeks, and the schedules that wait for approval. The shifts are asked from
 * the roster on each call, so a change there shows up in the next answer. Only the schedules
 * handed in and the decisions on them are kept here, with the state. An approval goes from the
 * list through the calendar to a single day and ends in a decision, after which the schedule can
 * no longer be opened.
 */
import type { Person } from '../data/people';
import { addDays, dateText, dateTimeText, dayAfter } from '../data/times';
import { type State, shareOfState } from '../state';
import { fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { aDate } from './checks';
import { datesOf, inMonth, mondayOf } from './dates';
import { entriesOn, shiftOn, wasChanged } from './roster';
import { hoursOf, timesOf } from './shifts';
import { forManagers, type Member, membersOf, units } from './staff';

const NOT_SCHEDULED = '未排班';
const stores = units.filter(({ id }) => ['D100', 'S07', 'D200', 'D300'].includes(id));

/**
 * A day off still counts as scheduled, because it is a shift without spans: its times are empty.
 * Only a day without any plan has isSchedule false. Of the entries, overtime and trips are left
 * out.
 */
function previewRow({ state, language }: SignedInCall, member: Member, date: string) {
  const shift = shiftOn(state, member, date);
  const { startTime, endTime } = timesOf(shift);
  const leave = entriesOn(state, member, date).filter(({ type }) => type === 'A');
  return {
    shiftDate: date,
    empName: member.name[language],
    isSchedule: shift !== undefined,
    shiftType: shift?.name[language] ?? '',
    shiftTimeFrom: startTime,
    shiftTimeTo: endTime,
    isLeaveEvent: leave.length > 0,
    leaveEventInfo: leave.map(({ name, span }) => ({
      leaveName: name[language],
      startTime: span[0],
      endTime: span[1],
    })),
  };
}

/** A month comes by person and in pages, a week by day, a day by the start of the shifts. */
function preview(call: SignedInCall) {
  const { unitId = '', type, pageIndex, pageSize } = call.query;
  const members = call.state.scenario.empty ? [] : membersOf(call, unitId);
  const dates = datesOf(aDate(call.query.startDate, 'startDate'), aDate(call.query.endDate, 'endDate'));
  const rowsOn = (date: string) => members.map((member) => previewRow(call, member, date));
  if (members.length === 0) return { totalPage: 0, data: [] };
  if (type === '0') {
    // A page has at most four people, whatever is asked for, and the number of pages follows from
    // the same size: ten members with a pageSize of 20 give three pages, and page 2 holds the
    // fifth to the eighth. Pages count from 1.
    const size = Math.min(4, Number(pageSize));
    const data = members.slice((Number(pageIndex) - 1) * size, Number(pageIndex) * size).map((member) => ({
      key: member.name[call.language],
      data: dates.map((date) => previewRow(call, member, date)),
    }));
    return { totalPage: Math.ceil(members.length / size), data };
  }
  if (type === '1') return { totalPage: 1, data: dates.map((date) => ({ key: date, data: rowsOn(date) })) };
  // The groups by start time have no date of their own, so they make sense for a single day only.
  if (type !== '2' || dates.length !== 1) throw new Intruder('"type" does not fit the dates');
  const rows = dates.flatMap(rowsOn);
  // A day off has no start time either, so it falls into the same group as a day without a plan.
  const keyOf = (row: (typeof rows)[number]) => row.shiftTimeFrom || NOT_SCHEDULED;
  // Times in "HH:mm" sort correctly as text, and the Chinese label sorts after all digits, so
  // those without a start time come last.
  const keys = [...new Set(rows.map(keyOf))].sort();
  return { totalPage: 1, data: keys.map((key) => ({ key, data: rows.filter((row) => keyOf(row) === key) })) };
}

const weeks = ({ at }: SignedInCall) =>
  Array.from({ length: 13 }, (_, index) => {
    // Six weeks back, this one and six ahead: index 0 starts 42 days before this week's Monday,
    // index 6 on it.
    const startDate = addDays(mondayOf(dateText(at)), (index - 6) * 7);
    return { startDate, endDate: addDays(startDate, 6), isCurrentWeek: index === 6 ? '1' : '0' };
  });

/** Schedules handed in for approval, and those that each company has decided on. */
const approvalsOf = shareOfState(({ scenario }) => {
  const today = dateText(new Date());
  // Next week's Monday, so that SA2 covers a whole week that has not begun yet.
  const monday = addDays(mondayOf(today), 7);
  const handedIn = [
    { id: 'SA1', unit: 'D100', startDate: inMonth(today, 1, 16), endDate: inMonth(today, 2, 15) },
    { id: 'SA2', unit: 'D200', startDate: monday, endDate: addDays(monday, 6) },
  ];
  return { handedIn: scenario.empty ? [] : handedIn, decided: new Set<string>() };
});

export function schedulesToApprove(state: State, person: Person) {
  const { handedIn, decided } = approvalsOf(state);
  // The companies in a state share the schedules but not the decisions: the key holds the tenant,
  // so what one company has decided on still waits in another.
  return person.manager ? handedIn.filter(({ id }) => !decided.has(`${person.tenant} ${id}`)) : [];
}

/**
 * An unknown id gets the same refusal as one that was decided on, since both are missing from the
 * list.
 */
const waiting = (call: SignedInCall, id: string) =>
  schedulesToApprove(call.state, call.person).find((one) => one.id === id) ??
  refuse('This schedule has already been decided on.', '该排班已审批。');

function dayOf(call: SignedInCall, unit: string, date: string) {
  const list = membersOf(call, unit).flatMap((member, at) => {
    const shift = shiftOn(call.state, member, date);
    // Leaves out those without a plan and those with a day off, whose code is empty.
    if (!shift?.code) return [];
    const { startTime, endTime, startTime1, endTime1 } = timesOf(shift);
    // The first member of the unit also counts as changed on the 8th, 18th and 28th. The position
    // is counted before anybody is left out, so nobody is marked in this way if that member is
    // off.
    const isChanged = wasChanged(call.state, member, date) || (at === 0 && date.endsWith('8'));
    return {
      name: member.name[call.language],
      employeeId: member.employeeId,
      timeClassName: shift.name[call.language],
      hours: hoursOf(shift),
      beginTime: startTime,
      endTime,
      breakBeginTime: startTime1,
      breakEndTime: endTime1,
      state: isChanged ? '1' : '0',
    };
  });
  // Two day shifts and an early one give a personCount of 3, a classCount of 2 and 8 + 8 + 7 = 23
  // hours.
  return {
    date,
    personCount: list.length,
    scheduleTimeCount: list.reduce((sum, { hours }) => sum + hours, 0),
    classCount: new Set(list.map(({ timeClassName }) => timeClassName)).size,
    state: list.some(({ state }) => state === '1') ? '1' : '0',
    list,
  };
}

function approvalList(call: SignedInCall) {
  const [page, size] = [Number(call.query.page), Number(call.query.pageSize)];
  const all = schedulesToApprove(call.state, call.person);
  const list = all.slice((page - 1) * size, page * size).map(({ id, unit, startDate, endDate }) => {
    const days = datesOf(startDate, endDate).map((date) => dayOf(call, unit, date));
    // Here personCount is everybody in the unit, working or not, and classCount the number of
    // shifts over all days, whereas a single day counts its different classes under that name.
    return {
      id,
      title: units.find((one) => one.id === unit)?.name[call.language],
      startDate,
      endDate,
      personCount: membersOf(call, unit).length,
      classCount: days.reduce((sum, day) => sum + day.personCount, 0),
      scheduleTimeCount: days.reduce((sum, day) => sum + day.scheduleTimeCount, 0).toFixed(2),
      applicationTime: dateTimeText(dayAfter(call.at, -1)),
    };
  });
  return { totalCount: all.length, list };
}

function approvalCalendar(call: SignedInCall) {
  const { unit, startDate, endDate } = waiting(call, text(call, 'id'));
  // The calendar needs only the totals; the people of a day come with a request of their own.
  const list = datesOf(startDate, endDate).map((date) => ({ ...dayOf(call, unit, date), list: undefined }));
  return { startDate, endDate, list };
}

function decide(call: SignedInCall) {
  // Looked up among those still waiting, so a second decision on the same schedule is refused.
  const { id } = waiting(call, text(call, 'ids'));
  const { type, reason } = fields(call.body);
  // Compared strictly: the text "1" is turned away like any other value.
  if (type !== 0 && type !== 1) throw new Intruder('"type" is neither 0 nor 1');
  if (type === 0 && !reason) refuse('A refusal needs a comment.', '拒绝时必须填写意见。');
  // Refused or approved, the schedule is only marked as decided; the roster stays as it is.
  approvalsOf(call.state).decided.add(`${call.person.tenant} ${id}`);
}

export const storeSchedules = forManagers({
  'GET /interfacecloud/api/v1/schedule/getEmployeeBranchInfo': ({ state, language }) =>
    (state.scenario.empty ? [] : stores).map(({ id, name }) => ({
      unitId: id,
      unitCode: id,
      unitName: name[language],
    })),
  'GET /interfacecloud/api/v2/schedule/getEmployeeStandardScheduleInfoNew': preview,
  'GET /workforce/Schedule/WeekSelect': weeks,
  'GET /interfacecloud/api/v2/schedule/getEmployeeBranchInfo': approvalList,
  'GET /scheduling/Schedule/ScheduleApproval/calendar/detail': approvalCalendar,
  'GET /interfacecloud/api/v1/schedule/getUserInfoOneDay': (call) =>
    dayOf(call, waiting(call, text(call, 'id')).unit, aDate(call.query.date, 'date')),
  'GET /scheduling/Schedule/GetScheduleParameter': ({ query }) =>
    query.ParameterCode === 'SS1046' ? [{ parameterValue: '1' }] : [],
  'POST /scheduling/Schedule/ScheduleApproval/approve': decide,
});
