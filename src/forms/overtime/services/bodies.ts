/*
 * Builds the query and body objects that the service sends for the preset, the rule, the hours and
 * the submission. These functions read the form's `Values` and the session and change neither. The
 * date and type come from one helper and the meals from another, so a submission states them as
 * the hours were asked for. Two spans occur, bare clock times and full moments, and `hasDates`
 * tells which one the form holds.
 */
import { accrualFlags, sessionId } from '@/core/session/requestFields';
import { customFieldsBody } from '@/forms/common/custom';
import { minutesOf } from '@/forms/common/mealBreaks';
import { askedType, departmentOf, isCompTime, typedMeal, type Values } from './values';

/**
 * Meaningful only for a full moment: "2024-04-30 22:00" gives "2024-04-30", so its callers are
 * used under `hasDates`.
 */
const dayOf = (moment: string) => moment.slice(0, 10);
/**
 * Counts from the end, so "22:00" and "2024-04-30 22:00" both give "22:00", and an empty end stays
 * empty.
 */
const clockOf = (moment: string) => moment.slice(-5);

const subject = (values: Values) => ({
  overTimeDate: values.date,
  overTimeType: askedType(values),
});

/** The hours and the application read the meals here, so that they can't differ. */
const meals = (values: Values) =>
  values.rule?.isMealTyped
    ? { mealId: '', mealHours: typedMeal(values) }
    : { mealId: values.mealIds.map((id) => `${id},`).join(''), mealHours: 0 };

/**
 * The flag's name differs between the two forms in its first letter only.
 */
export const presetQuery = ({ date, isCloud, isNewWorkflow }: Values) => ({
  overTimeDate: date,
  ...accrualFlags(),
  [isCloud ? 'IsUseNewWorkflow' : 'isUseNewWorkflow']: isNewWorkflow,
});

/**
 * Without an end the start is sent twice, as a span of no length, because the cloud form asks for
 * hours before an end is entered.
 */
export const ruleQuery = (values: Values) => ({
  ...subject(values),
  startTime: values.start,
  endTime: values.end || values.start,
  ...accrualFlags(),
});

export const datedHoursBody = (values: Values) => ({
  sessionId: sessionId(),
  ...subject(values),
  startDate: dayOf(values.start),
  endDate: dayOf(values.end),
  startTime: clockOf(values.start),
  endTime: clockOf(values.end),
  isDeductDine: Number(values.deductsMeal),
});

/**
 * An empty `mealId` is left out here, while the submission sends it as ''.
 */
export function hoursBody(values: Values) {
  const { mealId, mealHours } = meals(values);
  return {
    ...ruleQuery(values),
    mealHours,
    ...(mealId && { mealId }),
    ...(values.isCloud && {
      sessionId: sessionId(),
      timeType: values.timeType,
      isDineFixed: values.deductsMeal,
      MealPartList: values.breaks.map(({ startTime, endTime }) => ({ startTime, endTime })),
    }),
  };
}

const cloudFields = (values: Values) => ({
  MealPartList: values.breaks.map((one) => ({
    startTime: one.startTime,
    endTime: one.endTime,
    hours: minutesOf(one),
  })),
  isDineFixed: values.deductsMeal,
  customFields: customFieldsBody(values.custom, { emptyLevel: '&&' }),
  timeType: values.timeType,
  costDepartment: departmentOf(values)?.id ?? '',
});

const datedFields = ({ start, end, rule, deductsMeal }: Values) => ({
  actualStartDate: dayOf(start),
  actualEndDate: dayOf(end),
  toDinner: rule?.toDinner ?? null,
  isDeductDine: Number(deductsMeal),
});

/** All but the attachments. */
export function submitBody(values: Values) {
  // Cloud fields and dated fields don't meet in one body, since `hasDates` is set only for the
  // older form.
  const { isCloud, preset, offer } = values;
  return {
    sessionId: sessionId(),
    ...subject(values),
    overTimeCode: preset?.code,
    startTime: clockOf(values.start),
    endTime: clockOf(values.end),
    totalHours: values.hours,
    dayTypeId: values.dayTypeId,
    ...meals(values),
    isCompTime: isCloud || offer?.showsCompTime ? Number(isCompTime(values)) : offer?.compTimeAsSent,
    reasonId: (values.showsReason && values.reason?.id) || '',
    remark: preset?.showsRemark ? values.remark.trim() : '',
    ...accrualFlags(),
    isUseNewWorkflow: values.isNewWorkflow,
    ...(isCloud && cloudFields(values)),
    ...(values.hasDates && datedFields(values)),
  };
}
