/*
 * Answers what the overtime form asks before it is handed in: the preset for a date, the meal rule
 * for a stretch, the hours that remain after deductions, and whether to show the reason. Nothing
 * here changes the state. The hours come from the same overtimeHours and mealsIn that the
 * submission uses, so a form that sends back the quoted total passes the comparison there.
 */
import { addDays } from '../data/times';
import { shiftOn } from '../schedule/roster';
import { timesOf } from '../schedule/shifts';
import { decrypt } from '../wire/ciphers';
import { type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { offeredFields } from './customFields';
import { mealTypesWithin, overtimeHours, type Stretch, stretchOn } from './hours';
import { hoursInMonth } from './kind';
import { checkAccrual, checkWorkflow, dateIn, mealsIn, timeIn, typeIn, usesAccrual } from './requests';
import {
  BREAK_UNIT,
  costDepartments,
  FIXED_MEAL,
  hasFixedMeal,
  type Named,
  overtimeTypes,
  policyOf,
  reasons,
  SAFE_LIMIT,
} from './rules';

/**
 * Sent with the preset; the submission has to return the same code.
 */
export const OVERTIME_CODE = 'OT1';

/**
 * Proposes overtime that starts when the day's shift ends. A day whose shift gives no end time
 * gets 09:00.
 */
export function preset(call: SignedInCall) {
  checkAccrual(call);
  checkWorkflow(call);
  const { state, person, language } = call;
  const date = dateIn(call, 'overTimeDate');
  const { hasExtras } = policyOf(call.tenant);
  const { approved, applying } = hoursInMonth(state, person, date);
  // Zero-padded clock times compare correctly as strings. A shift from 22:00 to 06:00 ends before
  // it starts, so DayTypeId becomes 1 and the proposed 06:00 lies on the next day.
  const { startTime, endTime } = timesOf(shiftOn(state, person, date));
  const usual = overtimeTypes[0]!;
  return {
    OTType: usual.id,
    OTName: usual.name[language],
    OTCode: OVERTIME_CODE,
    OTTypeInfos: usesAccrual(call)
      ? overtimeTypes.map(({ id, name }) => ({ OTType: id, OTName: name[language] }))
      : [],
    StartTime: endTime || '09:00',
    EndTime: '',
    DayType: 'shift',
    DayTypeId: endTime < startTime ? '1' : '0',
    ShowStartDate: hasExtras,
    ShowBeforeDay: false,
    ShowActualDay: true,
    ShowNextDay: true,
    BeforeDayDesc: addDays(date, -1),
    ActualDayDesc: date,
    NextDayDesc: addDays(date, 1),
    ReasonList: reasons.map(({ id, name }) => ({ ReasonId: id, ResonDesc: name[language] })),
    ShowFormDetail: true,
    IsDetailRequired: hasExtras,
    ApprovedOTHours: approved,
    ApplyingOTHours: applying,
    SecurityOTHours: SAFE_LIMIT,
    OTModel: 0,
    CustomFields: hasExtras ? offeredFields(language) : [],
  };
}

/**
 * For callers that send one date and two clock times; an end before the start rolls over to the
 * next day.
 */
const clockStretch = (call: SignedInCall) =>
  stretchOn(dateIn(call, 'overTimeDate'), timeIn(call, 'startTime'), timeIn(call, 'endTime'));

export function rule(call: SignedInCall) {
  checkAccrual(call);
  // Called only for its refusal of an unknown type; the result isn't needed.
  typeIn(call);
  const policy = policyOf(call.tenant);
  const [from, to] = [text(call, 'startTime'), text(call, 'endTime')];
  // The form sends either full dates with times or bare clock times. A space in the start tells
  // them apart; bare times need overTimeDate as well.
  const stretch: Stretch = from.includes(' ') ? { from, to } : clockStretch(call);
  const isListed = policy.meals === 'listed';
  // Meal types are looked up only where the company lists them. Under the other rules the list
  // stays empty and IsExistsMealType is false.
  const meals = isListed ? mealTypesWithin(stretch) : [];
  return {
    ManualMealModeVisable: policy.meals === 'typed',
    IsExistsMealType: meals.length > 0,
    MealTypeVisible: isListed,
    IsSelectedAllMeal: false,
    IsAllowedToModifyMealType: true,
    MealTypeList: meals.map(({ id, name }) => ({ Id: id, MealName: name[call.language], IsChecked: false })),
    ShowDeineFixed: hasFixedMeal(policy),
    IsDeneFixed: hasFixedMeal(policy),
    DineMealEnable: policy.meals === 'fixed',
    toDinner: hasFixedMeal(policy) ? FIXED_MEAL : null,
    CustomMealVisable: isListed,
    CustomMealEnable: isListed,
    MealTimeLimit: isListed ? BREAK_UNIT : 0,
  };
}

/**
 * The total goes out as text with two decimals, such as 7.50. The submission turns it back into a
 * number before comparing, so the trailing zero does no harm. Time off is proposed from the chosen
 * type alone.
 */
const hoursReply = (call: SignedInCall, stretch: Stretch) => ({
  TotalHours: overtimeHours(stretch, mealsIn(call)).toFixed(2),
  CompTimeVisible: true,
  IsCompTime: typeIn(call).id === 'TOIL' ? '1' : '0',
  IsAllowedToModifyCompTime: true,
});

/**
 * Takes a date for each end, so no rollover is guessed from the clock times.
 */
export const datedHours = (call: SignedInCall) =>
  hoursReply(call, {
    from: `${dateIn(call, 'startDate')} ${timeIn(call, 'startTime')}`,
    to: `${dateIn(call, 'endDate')} ${timeIn(call, 'endTime')}`,
  });

export function clockHours(call: SignedInCall) {
  checkAccrual(call);
  const options = (list: Named[]) => list.map(({ id, name }) => ({ value: id, label: name[call.language] }));
  // The first cost department is the one preselected, so the order of that list matters. It is
  // sent only to companies with extras.
  const [own] = options(costDepartments);
  return {
    ...hoursReply(call, clockStretch(call)),
    CanEditOvertimeType: true,
    OverTimeTypeList: options(overtimeTypes),
    ...(policyOf(call.tenant).hasExtras && {
      costDepartmentList: options(costDepartments),
      costDepartment: own!.value,
      costDepartmentLabel: own!.label,
    }),
  };
}

/** Comes through the cloud's relay, which names the resource in a header. */
export function reasonSwitch({ headers, query }: SignedInCall) {
  // A missing header or an address that can't be deciphered gives undefined here, which fails the
  // test just as a wrong value does.
  if (!headers.url?.startsWith('/attendance/overtime-show-required?')) {
    throw new Intruder(`The relay has no ${headers.url}`);
  }
  if (!decrypt(query.forwardUrl)?.endsWith('/attendancepages/')) {
    throw new Intruder('"forwardUrl" is not the enciphered address of the attendance service');
  }
  return { showReason: true };
}
