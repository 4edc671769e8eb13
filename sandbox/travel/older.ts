/*
 * Serves the older trip form: its types, the duration of a planned trip, and the submission.
 * Duration and submission both go through `measure`, which reads the same fields from a query or
 * from a body, so a client is held to the amounts it was told. Submission then checks the photo
 * and the rows that the tenant shows, and files the trip. An overlap with another trip only adds a
 * warning to the reply.
 */
import { filesFrom } from '../files';
import { file, itemsOf } from '../forms/book';
import { periodsFor, settledSpan } from '../leave/duration';
import { bare, type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';
import {
  advancesIn,
  choiceLists,
  expensesIn,
  fieldOf,
  matching,
  oneOf,
  optionalText,
  periodIn,
  requiredText,
  wrong,
} from './bodies';
import { olderTrip, rowSettings } from './kinds';
import { costOwners, olderTypes, projects, showsRow } from './offer';

/**
 * The position in this list is the mode number, and `modes` below has to keep the same order: 3 is
 * FlexibleTimeAvailable here and 'range' there.
 */
const modeFlags = ['FullDayAvailable', 'FirstHalfAvailable', 'SecondHalfAvailable', 'FlexibleTimeAvailable'];
const modes = ['day', 'firstHalf', 'secondHalf', 'range'] as const;

export function typeList(call: SignedInCall) {
  if (call.state.scenario.empty) return [];
  const { customers, categories, currencies } = choiceLists(call);
  // The flags follow from the type's modes, so a course with [0, 1, 2] gets Y, Y, Y and N.
  // OVERDRAWN is 0 both for no photo and for always a photo; IsNeedAttchment tells the two apart.
  const TravelType = olderTypes.map((type) => ({
    LeaveId: type.id,
    LeaveType: type.name[call.language],
    LeaveDescription: type.description[call.language],
    LeaveModeUnit: type.isInDays ? '0' : '1',
    ...Object.fromEntries(modeFlags.map((flag, mode) => [flag, type.modes.includes(mode) ? 'Y' : 'N'])),
    IsNeedAttchment: type.proofAbove === undefined ? 'N' : 'Y',
    OVERDRAWN: type.proofAbove ?? 0,
  }));
  return [
    {
      TravelType,
      TravelDetailData: rowSettings(call, call.person),
      CustomerList: customers,
      CostCategory: categories,
      Currency: currencies,
    },
  ];
}

/**
 * Gives the amount twice in the type's unit: `hour` as measured and `hours` as charged, which is
 * rounded up for types in hours. An errand of 2.5 hours has 2.5 and 3; an official trip of 1.5
 * days has 1.5 for both.
 */
function measure(call: SignedInCall, record: Fields) {
  const type = oneOf(olderTypes, record, 'leaveId');
  const mode = Number(matching(record, 'leaveMode', /^[0-3]$/));
  if (!type.modes.includes(mode)) wrong('leaveMode');
  // The unit has to be that of the chosen type, so an amount in days cannot pass for one in hours.
  if (fieldOf(record, 'LeaveUnit') !== (type.isInDays ? '0' : '1')) wrong('LeaveUnit');
  const { from, to } = periodIn(record);
  // Relies on the single space between date and time: both moments joined by another space split
  // into exactly four parts.
  const [startDate = '', startTime = '', endDate = '', endTime = ''] = `${from} ${to}`.split(' ');
  const wish = { mode: modes[mode]!, startDate, startTime, endDate, endTime };
  const periods = periodsFor(call, wish);
  const total = periods.reduce((sum, period) => sum + (type.isInDays ? period.days : period.hours), 0);
  // Rounding to two decimals removes the residue of adding fractions, such as 0.1 + 0.2, which
  // would otherwise fail the exact comparison on submission.
  const hour = Math.round(total * 100) / 100;
  return {
    type,
    mode,
    span: settledSpan(wish, periods),
    hour,
    hours: type.isInDays ? hour : Math.ceil(hour),
  };
}

export function duration(call: SignedInCall) {
  const { span, hour, hours } = measure(call, call.query);
  return { ...span, hour, hours };
}

const overlapWarning = {
  en: 'Handed in. It overlaps another trip of yours.',
  zh: '已提交，与您的另一次出差时间重叠。',
};

export function submitOlderTrip(call: SignedInCall) {
  const body = fields(call.body);
  const shows = (key: string) => showsRow(call.tenant.code, key);
  const { type, mode, span, hour, hours } = measure(call, body);
  // A day counts as 8 hours, so 1.5 days are 12.
  const inHours = type.isInDays ? hour * 8 : hour;
  // Where a threshold decides on the photo, phones send days as hours.
  const expected = type.proofAbove ? inHours : hour;
  // An official trip of 2 days must send 16 as TotalHour but 2 as TotalHours. A course has the
  // threshold 0, which counts as false above, but its `hour` is in hours already. Both values are
  // compared as numbers, so "2" and "2.00" are equal.
  if (hour === 0 || Number(body.TotalHour) !== expected || Number(body.TotalHours) !== hours) {
    refuse('The duration does not match your schedule.', '出差时长与排班不符。');
  }
  const files = filesFrom(call, body.AttachmentList);
  // Zero is a real threshold, hence the test for undefined: any course needs a file. The
  // comparison is strict, so exactly 16 hours of an official trip pass without one.
  if (type.proofAbove !== undefined && inHours > type.proofAbove && files.length === 0)
    wrong('AttachmentList');

  // Built from the settled span and not from the times sent, so the filed trip has the same times
  // that `duration` reports.
  const period = periodIn({ ...span });
  const advances = advancesIn(body);
  // A tenant without the advance row may send an empty list, but no advance.
  if (advances.length > 0 && !shows('advanceAllCost')) wrong('TravelAdvanceList');
  // A project or cost owner is not even read where its row is hidden. Remark is read in any case,
  // and is required only where the customerRelevant row shows.
  const data = {
    ...period,
    type,
    mode,
    duration: hour,
    destination: requiredText(body, 'Destination'),
    itinerary: requiredText(body, 'TripDescription'),
    remark: (shows('customerRelevant') ? requiredText : optionalText)(body, 'Remark'),
    project: shows('projectCodeId') ? oneOf(projects, body, 'CustId') : undefined,
    costOwner: shows('costBelong') ? oneOf(costOwners, body, 'costBelong') : undefined,
    expenses: expensesIn(body, period),
    advances,
  };
  // Looked up before filing, so that the new trip cannot overlap itself. The times compare
  // correctly as text because they run from year to minute in fixed widths. Both comparisons are
  // strict: a trip that ends at 12:00 does not overlap one that starts at 12:00.
  const overlaps = itemsOf(call.state, olderTrip, call.person).some(
    (other) =>
      ['ACTIVE', 'COMPLETED'].includes(other.status) &&
      other.data.from < data.to &&
      data.from < other.data.to,
  );
  const { number } = file(call, olderTrip, { data, files });
  return bare({ result: true, data: number, ...(overlaps && { warnMsg: overlapWarning[call.language] }) });
}
