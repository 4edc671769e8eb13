/*
 * Answers the calls with which employees revoke leave, in two ways. In the first the app lists the
 * records, asks for the amount of a part and hands in records by payId. In the second it names a
 * stretch of time, asks for its hours and hands in the stretch. Both start from what revocable
 * finds at that moment, and nothing is kept between the calls.
 */
import { unitCode } from '../leave/balances';
import { amountOf } from '../leave/leave';
import { fields, type SignedInCall, text } from '../wire/endpoint';
import { filedOnce } from '../wire/filedOnce';
import { Intruder } from '../wire/gate';
import type { Service } from '../wire/service';
import { commands } from './commands';
import {
  amountIn,
  endPartOf,
  isInDays,
  partsWithin,
  payIdOf,
  recordOf,
  revocable,
  smallestAmount,
  stretchOf,
} from './revocable';
import { submitRange, submitRecords } from './submit';

/**
 * payHours is in the unit that leaveUnit names, so leave counted in days shows days there. The
 * same amount has to come back as "count" when the record is handed in.
 */
const list = (call: SignedInCall) =>
  revocable(call).map((period) => ({
    payId: payIdOf(period),
    payHours: amountIn(period),
    leaveUnit: unitCode(isInDays(period) ? 'D' : 'H'),
    minHour: smallestAmount(period),
    scheduleOnTimecard: true,
    startDTM: period.from,
    endDTM: period.to,
    timeCardDate: period.from.slice(0, 10),
    className: period.item.data.type.name[call.language],
  }));

const listByDay = (call: SignedInCall) =>
  list(call).map((record) => ({
    TIMECARDDATE: record.timeCardDate,
    STIME: record.startDTM.slice(11),
    ETIME: record.endDTM.slice(11),
    ENDDTM: record.endDTM,
    PAYHOURS: record.payHours,
    LIMIT_UNIT: record.leaveUnit,
    CLASSNAME: record.className,
  }));

/**
 * Works out the amount through endPartOf, as the handing in of a part does, so the two can't
 * disagree about what may be cut off.
 */
function amountOfPart(call: SignedInCall) {
  const { payId, startDTM, endDTM, clearPart } = fields(call.body);
  if (clearPart !== true) throw new Intruder('"clearPart" is not true');
  const part = endPartOf(call, recordOf(call, payId), stretchOf(startDTM, endDTM));
  return { hours: amountIn(part), startDTM: part.from, endDTM: part.to };
}

/**
 * Always counts in hours, even for leave counted in days, because submitRange compares the sent
 * hours with the same sum. The fields are called "begin" here and "start" there.
 */
function hoursOfRange(call: SignedInCall) {
  const moment = (side: string) => `${text(call, `${side}Date`)} ${text(call, `${side}Time`)}`;
  return { hours: amountOf(partsWithin(call, stretchOf(moment('begin'), moment('end'))), 'H') };
}

const at = '/workforce/LeaveDecline';

/**
 * Two of these paths differ by a single letter: "Submit" takes a list of records, "Submint" a
 * stretch of time. Both spellings are needed, as each leads to its own handler.
 */
export const revocationService: Service = {
  signedIn: {
    [`GET ${at}/GetEmployeeLeaveDeclineList`]: list,
    [`POST ${at}/GetHours`]: amountOfPart,
    [`POST ${at}/SubmitLeaveDeclineForm`]: filedOnce(submitRecords),
    [`GET ${at}/GetEmployeeLeaveInfoByDay`]: listByDay,
    [`GET ${at}/GetEmployeeLeaveDeclineHours`]: hoursOfRange,
    [`POST ${at}/SubmintLeaveDeclineForm`]: filedOnce(submitRange),
  },
  commands,
};
