/*
 * Answers the app's questions about worked time: totals, calendar marks, punch times and the
 * details of a day, all derived from the timesheet at each call. A day is first broken into named
 * amounts, which the totals group over a range and the day's details list one by one. Confirming a
 * pay period is the one thing here that changes state: it adds the person to the shared set of
 * confirmations, after the same checks that the status query makes.
 */
import type { Language, Text } from '../data/text';
import { aDate } from '../schedule/checks';
import { hoursOf } from '../schedule/shifts';
import { checkOwner } from '../services/punchPlaces';
import { refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { exceptionKinds } from './catalogue';
import { confirmations, payPeriods, periodNumbered } from './periods';
import { type Day, rounded, timesheet } from './timesheet';

const daysAsked = ({ state, person, query }: SignedInCall) =>
  timesheet(state, person, [aDate(query.beginDate, 'beginDate'), aDate(query.endDate, 'endDate')]);

export function statistics({ state, person, query }: SignedInCall) {
  // A day counts as worked as soon as any hours remain, so half a day adds a full 1, while an
  // absence, a full day of leave or a day that isn't counted yet adds nothing. Both periods are
  // returned, whichever one was asked for.
  const days = timesheet(state, person, periodNumbered(state, query.period));
  const { current, last } = payPeriods(state);
  return {
    WorkDays: days.filter(({ workedHours }) => workedHours > 0).length,
    ExceptionCurrentPeriod: current,
    ExceptionLastPeriod: last,
  };
}

/**
 * One amount that one day adds to a section. It is in hours or a plain count, and the name tells
 * which.
 */
interface Code {
  section: string;
  name: Text;
  amount: number;
}

/**
 * Fixes the order of the sections in the reply. An amount whose section isn't listed here would
 * not show up in the totals.
 */
const sections = ['I', 'A', 'D', 'L', 'F', 'E'];
const inHours = ({ en, zh }: Text): Text => ({ en: `${en} (h)`, zh: `${zh}（小时）` });

/** What a day adds to the totals. */
function codesOf({ shift, entries, exceptions, isCounted, workedHours }: Day): Code[] {
  const planned = hoursOf(shift);
  // The check for exceptions is needed beside the one for hours: a missed punch costs 0 hours, so
  // a day of 8 planned hours can have 8 worked hours and still not be a full day.
  const isFaultless = isCounted && planned > 0 && workedHours === planned && exceptions.length === 0;
  return [
    { section: 'I', name: inHours({ en: 'Scheduled', zh: '排班' }), amount: planned },
    { section: 'I', name: inHours({ en: 'Worked', zh: '出勤' }), amount: workedHours },
    ...entries.map(({ type, name, hours }) => ({ section: type, name: inHours(name), amount: hours })),
    ...exceptions.map(({ fault }) => ({ section: 'F', name: exceptionKinds[fault].name, amount: 1 })),
    { section: 'E', name: { en: 'Full days', zh: '全勤天数' }, amount: Number(isFaultless) },
  ];
}

export function totals(call: SignedInCall) {
  const { language } = call;
  // Each amount keeps its day, because the reply lists the days behind every sum.
  const counted = daysAsked(call).flatMap((day) => codesOf(day).map((code) => ({ ...code, day })));
  // Every section is returned, if need be with no children. Inside, amounts are grouped by their
  // name in the caller's language, so equal names within a section add up: two late arrivals on
  // one day give a count of 2 and two rows with the same date.
  return sections.map((titleType) => {
    const own = counted.filter(({ section }) => section === titleType);
    const children = [...new Set(own.map(({ name }) => name[language]))].map((attendanceName) => {
      const days = own.filter(({ name }) => name[language] === attendanceName);
      return {
        attendanceName,
        attendanceCount: String(rounded(days.reduce((sum, { amount }) => sum + amount, 0))),
        attendanceBranch: days.map(({ day, amount }) => ({
          TIMECARDDATE: day.date,
          CLASSNAME: day.shift?.name[language],
          PAYHOURS: amount,
        })),
      };
    });
    return { titleType, children };
  });
}

const yesOrNo = (value: boolean) => (value ? 'Y' : 'N');

/**
 * An exception marks its day even while an appeal waits. Only entries of type A count as leave;
 * others, such as overtime, leave the mark at N.
 */
export const calendar = (call: SignedInCall) =>
  daysAsked(call).map(({ date, exceptions, entries }) => ({
    shiftDate: date,
    isExceptionEvent: yesOrNo(exceptions.length > 0),
    isLeaveEvent: yesOrNo(entries.some(({ type }) => type === 'A')),
  }));

/** The "second" punches are those around the break. */
function punchFields({ slots }: Day) {
  const [first, last] = [slots[0], slots.at(-1)];
  // The middle punches exist only if the shift asks for four: slots 1 and 2 are then the way out
  // and the way back. With two slots, all the "second" fields stay empty.
  const [out, back] = slots.length === 4 ? slots.slice(1, 3) : [];
  return {
    TimeFrom: first?.actual ?? '',
    FromType: first?.fault ?? '',
    TimeSecondFrom: out?.actual ?? '',
    FromSecondType: out?.fault ?? '',
    TimeSecondTo: back?.actual ?? '',
    ToSecondType: back?.fault ?? '',
    TimeTo: last?.actual ?? '',
    ToType: last?.fault ?? '',
    FourCardType: slots.length === 4,
  };
}

export const punchTimes = (call: SignedInCall) =>
  daysAsked(call)
    .filter(({ shift }) => shift)
    .map((day) => ({ CALENDARDATE: day.date, ...punchFields(day) }));

/**
 * Lowers just the first letter, so FourCardType becomes fourCardType. A key must not be empty.
 */
const inCamelCase = (record: object) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key[0]!.toLowerCase() + key.slice(1), value]),
  );

/**
 * A day with neither a punch nor a fault, such as one still to come, has an empty punchRecord
 * instead of a record full of blanks.
 */
const eventsOf = (day: Day, language: Language) => ({
  attendanceCode: codesOf(day).map(({ name, amount }) => ({ name: name[language], value: String(amount) })),
  punchRecord: day.slots.some(({ actual, fault }) => actual || fault) ? [inCamelCase(punchFields(day))] : [],
});

export function dayEvents({ state, person, query, language }: SignedInCall) {
  const date = aDate(query.attendanceDate, 'attendanceDate');
  // A range that starts and ends on the same date yields exactly one day.
  return eventsOf(timesheet(state, person, [date, date])[0]!, language);
}

/** 0: not yet, 1: it can be confirmed, 2: it is. */
export function confirmationOf(call: SignedInCall): 0 | 1 | 2 {
  const { state, person } = call;
  checkOwner(call);
  if (!text(call, 'personId')) throw new Intruder('"personId" is missing');
  const { current, last } = payPeriods(state);
  // The two dates must match the bounds of a period exactly; a range within a period is turned
  // down. The current period answers 0 before the set of confirmations is looked at.
  const named = [text(call, 'startDate'), text(call, 'endDate')].join();
  if (named === current.join()) return 0;
  if (named !== last.join()) throw new Intruder(`${named} is no pay period`);
  return confirmations(state).has(person) ? 2 : 1;
}

export function confirmPeriod(call: SignedInCall): boolean {
  // confirmationOf also checks the owner and the dates, so it has to run before anything is added.
  // Confirming twice changes nothing, since a set holds each person once. From then on, exceptions
  // up to the end of the last period are reported as not visible.
  if (confirmationOf(call) === 0) refuse('This period is not over yet.', '该周期尚未结束。');
  confirmations(call.state).add(call.person);
  return true;
}
