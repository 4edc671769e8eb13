import { randomUUID } from 'node:crypto';
import { addDays, dateText } from '../data/times';
import { type State, shareOfState } from '../state';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { Intruder } from '../wire/gate';
import { aDate, aTime } from './checks';
import { datesOf, weekdayOf } from './dates';
import type { Worker } from './roster';
import { minutesOf } from './shifts';

interface Stated {
  Gid: string;
  date: string;
  StartTime: string;
  EndTime: string;
  /** 0 unavailable, 1 available, 2 preferred. */
  Type: number;
  Remark: string;
}

const KINDS = [0, 1, 2];
const REPEATED_FOR_DAYS = 56;

const books = shareOfState(() => new Map<string, Stated[]>());

function samples(): Stated[] {
  const on = (ahead: number, Type: number, StartTime: string, EndTime: string, Remark = '') => ({
    Gid: randomUUID(),
    date: addDays(dateText(new Date()), ahead),
    StartTime,
    EndTime,
    Type,
    Remark,
  });
  return [
    on(0, 0, '19:00', '22:00', 'Evening class'),
    on(0, 2, '09:00', '18:00'),
    on(1, 1, '08:00', '17:00'),
    on(3, 0, '06:00', '12:00', 'Dentist'),
  ];
}

function statedBy(state: State, { personId }: Worker): Stated[] {
  const known = books(state).get(personId);
  if (known) return known;
  const isEmployee = state.people.some((one) => one.personId === personId && one.loginName === 'employee');
  const stated = isEmployee && !state.scenario.empty ? samples() : [];
  books(state).set(personId, stated);
  return stated;
}

export const unableTimesOn = (state: State, worker: Worker, date: string) =>
  statedBy(state, worker)
    .filter((entry) => entry.date === date && entry.Type === 0)
    .map(({ StartTime, EndTime }) => ({ startTime: StartTime, endTime: EndTime }));

function repeatedDates(call: SignedInCall, first: string): string[] {
  if (text(call, 'isRepetition') !== '1') return [];
  const parts = (name: string) => text(call, name).split('|').filter(Boolean);
  const weekdays = parts('weekRepetiton').map(Number);
  if (weekdays.some((day) => !(day >= 0 && day <= 6))) throw new Intruder('Weekdays run from 0 to 6');
  return [
    ...datesOf(first, addDays(first, REPEATED_FOR_DAYS)).filter((date) => weekdays.includes(weekdayOf(date))),
    ...parts('dateRepetion').map((date) => aDate(date, 'dateRepetion')),
  ];
}

function submit(call: SignedInCall) {
  const body = fields(call.body);
  const first = aDate(body.date, 'date');
  const [StartTime, EndTime] = [aTime(body.startTime, 'startTime'), aTime(body.endTime, 'endTime')];
  const Type = KINDS.find((kind) => kind === body.type);
  if (Type === undefined) throw new Intruder('"type" is none of the offered kinds');
  if (minutesOf(EndTime) - minutesOf(StartTime) < 30) refuse('At least 30 minutes.', '至少30分钟。');

  const dates = new Set([first, ...repeatedDates(call, first)]);
  if ([...dates].some((date) => date <= dateText(call.at)))
    refuse('Availability can be stated from tomorrow on.', '只能提交明天及以后的可用时间。');
  const stated = statedBy(call.state, call.person);
  const clash = stated.find(
    (one) => dates.has(one.date) && one.StartTime < EndTime && StartTime < one.EndTime,
  );
  if (clash) refuse(`This overlaps your entry on ${clash.date}.`, `与${clash.date}已提交的时间重叠。`);
  for (const date of dates)
    stated.push({ Gid: randomUUID(), date, StartTime, EndTime, Type, Remark: text(call, 'remark') });
}

function remove({ state, person, query }: SignedInCall) {
  const stated = statedBy(state, person);
  const at = stated.findIndex(({ Gid }) => Gid === query.Gid);
  if (at < 0) refuse('This entry no longer exists.', '该记录已不存在。');
  stated.splice(at, 1);
}

export const availability: Endpoints<SignedInCall> = {
  'GET /workforce/Schedule/DateTypeList': ({ query }) =>
    datesOf(aDate(query.startDate, 'startDate'), aDate(query.endDate, 'endDate')).map((date) => ({
      date,
      type: String(weekdayOf(date)),
    })),
  'GET /scheduling/Schedule/AvailavbleTimeDetail': ({ state, person, query }) =>
    statedBy(state, person).filter(({ date }) => date === aDate(query.date, 'date')),
  'GET /scheduling/Schedule/DeleteEmpAvailableTime': remove,
  'GET /scheduling/Schedule/AppAvaiableTime': ({ state }) => (state.scenario.empty ? [] : KINDS),
  'POST /scheduling/Schedule/SubmitAvailableTime': filedOnce(submit),
};
