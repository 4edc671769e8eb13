/*
 * Puts the leave endpoints together and lends approved leave to the roster. A duration request
 * runs through readRequest, periodsFor and settledSpan, and the outcome is then worded for the
 * older or the newer service. Balances, lists and submitting are delegated to their own modules
 * and merely bound to routes here.
 */
import { hoursOn, shiftOn, showInRoster } from '../schedule/roster';
import { timeClasses, timesOf } from '../schedule/shifts';
import { refuse, type SignedInCall, text } from '../wire/endpoint';
import type { Service } from '../wire/service';
import { creditRecords, plainBalances, takenLeave } from './balances';
import { type Generation, isDate, readRequest } from './dialects';
import { periodsFor, settledSpan } from './duration';
import { amountOf, HOURS_A_DAY, rounded } from './leave';
import { reasonList, typeList } from './lists';
import { submit } from './submit';
import { leaveTypes } from './types';

// Runs when this module is loaded. The roster is handed a callback because the balances import the
// roster themselves, and an import the other way would close a circle. Revoked parts are already
// gone from takenLeave, so a leave with its middle revoked shows as two entries.
showInRoster((state, { personId }) => {
  const person = state.people.find((one) => one.personId === personId);
  return (person ? takenLeave(state, person) : []).map(({ item, from, to }) => ({
    type: 'A',
    name: item.data.type.name,
    from,
    to,
  }));
});

/** Of one round, where the leave repeats. */
const duration = (generation: Generation) => (call: SignedInCall) => {
  const { unit, wish } = readRequest(call, generation, 'query');
  const periods = periodsFor(call, wish);
  const span = settledSpan(wish, periods);
  const hours = amountOf(periods, 'H');
  // The newest form is told the converted duration in the type's own unit.
  const converted = unit === 'D' && 'IsReplaceClass' in call.query ? rounded(hours / HOURS_A_DAY) : hours;
  // In the newer shape `hour` is in the unit of the request, so it holds days for a type counted
  // in days, while `hours` holds hours unless converted above. The older shape has the one amount
  // and no dates.
  return generation === 'newer'
    ? { ...span, hour: amountOf(periods, unit), hours: converted }
    : { TotalAmt: amountOf(periods, unit), StartTime: span.startTime, EndTime: span.endTime };
};

function dateOf(call: SignedInCall, name: string): string {
  return isDate(text(call, name)) ? text(call, name) : refuse('The date is wrong.', '日期有误。');
}

function workingModel(call: SignedInCall) {
  const planned = timesOf(shiftOn(call.state, call.person, dateOf(call, 'calendarDate')));
  const usual = timesOf(timeClasses.day);
  return {
    BeginTime: planned.startTime,
    EndTime: planned.endTime,
    DefaultStartTime: usual.startTime,
    DefaultEndTime: usual.endTime,
  };
}

/** Vornel wants people to know when they take leave from a short shift. */
function meetsHours(call: SignedInCall) {
  // The request gives the type by its name in the caller's language, not by an id. The type is
  // only checked to exist and has no influence on the answer.
  if (!leaveTypes.some(({ name }) => name[call.language] === text(call, 'leaveType'))) {
    refuse('There is no such type of leave.', '假别不存在。');
  }
  // True from 8 rostered hours upwards; a day of 7.5 hours gives false.
  return hoursOn(call.state, call.person, dateOf(call, 'startDate')) >= 8;
}

const at = '/workforce/Leave:prefix';

export const leaveService: Service = {
  signedIn: {
    [`GET ${at}/GetEmployeeCanApplyLeaveTypeListAddCustom`]: typeList,
    [`GET ${at}/GetEmployeeLeaveReasonList`]: reasonList,
    [`GET ${at}/GetEmployeeLeaveTime`]: duration('older'),
    [`GET ${at}/GetEmployeeLeaveTimeNew`]: duration('newer'),
    // One path with two shapes: the tenant decides which, so a change to either record affects
    // different clients.
    [`GET ${at}/GetEmployeeLeaveBalance`]: (call) =>
      call.tenant.code === 'vornel' ? plainBalances(call) : creditRecords(call),
    [`GET ${at}/GetEmployeeLeaveBalanceNew`]: creditRecords,
    [`POST ${at}/SubmitEmployeeLeaveFormRequest`]: submit('plain'),
    [`POST ${at}/SubmitEmployeeLeaveFormRequestAddCustom`]: submit('uploaded'),
    [`POST ${at}/SubmitEmployeeLeaveFormRequest_Customer`]: submit('learning'),
    'GET /workforce/Leave_Vornel/IsMeetLeaveHours': meetsHours,
    'GET /workforce/Schedule/GetDefaultWorkingModel': workingModel,
  },
  forwarded: { 'GET Leave/GetEmployeeLeaveBalanceNew': creditRecords },
};
