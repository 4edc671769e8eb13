/*
 * Turns the exceptions that the timesheet derives for an employee into what the app shows: a
 * number for the badge, a count per kind and a list per kind. The counts and the lists share one
 * path, which checks the call, works out the period, and groups the exceptions by fault before
 * each reply picks its fields. Nothing is kept between calls, so an approved appeal shows at the
 * next request.
 */
import type { Person } from '../data/people';
import { addDays } from '../data/times';
import { checkOwner } from '../services/punchPlaces';
import type { State } from '../state';
import type { SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { exceptionKinds, exceptionTypes } from './catalogue';
import { isConfirmed, payPeriods, periodNumbered } from './periods';
import { type Exception, exceptionsIn } from './timesheet';

/**
 * An exception whose appeal still waits is counted too; it leaves the timesheet only once the
 * appeal is approved.
 */
export const exceptionBadge = (state: State, person: Person) =>
  exceptionsIn(state, person, payPeriods(state).current).length;

const controllers: Record<string, string | undefined> = {
  vornel: 'Exception_Vornel',
  brevik: 'Exception_Custom',
  tarvo: 'Exception_Custom',
};

export const exceptionController = (company: string) => controllers[company] ?? 'Exception';

/** The kinds that occur in the period that the call names. */
function kindsFor(call: SignedInCall, action: string) {
  const { state, person, tenant, query } = call;
  checkOwner(call);
  // The query has to name the tenant's own controller and the action of this very endpoint, such
  // as "Exception_Vornel/GetEmployeeExceptionList" for vornel. A company that the table doesn't
  // list uses plain "Exception".
  if (query.ioname !== `${exceptionController(tenant.code)}/${action}`) {
    throw new Intruder(`"${tenant.code}" has no ${query.ioname}`);
  }
  // The period is packed inside "value" as a query string of its own. If it is missing, get()
  // returns null and periodNumbered throws.
  const all = exceptionsIn(
    state,
    person,
    periodNumbered(state, new URLSearchParams(query.value).get('period')),
  );
  // The kinds keep the order of exceptionTypes, and those without a find are dropped, so a period
  // without exceptions gives an empty array.
  return exceptionTypes
    .map((type) => ({ ...exceptionKinds[type], found: all.filter(({ fault }) => fault === type) }))
    .filter(({ found }) => found.length > 0);
}

export const exceptionCounts = (call: SignedInCall) =>
  kindsFor(call, 'GetAttendanceStatistics').map(({ code, name, found }) => ({
    Count: found.length,
    Name: name[call.language],
    ClassID: code,
  }));

function record({ state, person, language }: SignedInCall, found: Exception) {
  // A planned time earlier than the shift's start lies past midnight: for a shift from 22:00 to
  // 06:00, the punch planned at 06:00 gets the next day as its PlanPunchDate, while ExceptionDate
  // stays on the day of the shift. The weekday is read in UTC because a bare date is parsed as
  // UTC; local time could shift it by a day.
  const { date, planned, actual, fault, shift, isAppealed } = found;
  const { id, code, name } = exceptionKinds[fault];
  return {
    ExceptionDate: date,
    CALENDARDATE: date,
    WeekName: `周${'日一二三四五六'[new Date(date).getUTCDay()]}`,
    PlanPunchDate: planned < shift.spans[0]![0] ? addDays(date, 1) : date,
    PlanPunchTime: planned,
    ActualPunchTime: actual,
    ExceptionId: id,
    ExceptionType: fault,
    ExceptionCode: code,
    ExceptionName: name[language],
    ExpectionForm: isAppealed ? '1' : '0',
    ExceptionVisible: isConfirmed(state, person, date) ? '0' : '1',
    ShiftName: shift.name[language],
  };
}

/**
 * Within a kind, the timesheet's order is turned round. The reverse works on the new array from
 * map, so the found exceptions keep their order.
 */
export const exceptionList = (call: SignedInCall) =>
  kindsFor(call, 'GetEmployeeExceptionList').map(({ code, name, found }) => ({
    ExceptionName: name[call.language],
    ExceptionCode: code,
    num: found.length,
    data: found.map((one) => record(call, one)).reverse(),
  }));
