/*
 * Turns the fields of an overtime form into label and value rows for three layouts: a form with
 * its own history, a child in a batch and the only child of a reply. Small builders read one part
 * each, and the exported functions put their results in display order. A part that is switched off
 * leaves false in the list instead of a row. The closing rows are a list of their own because the
 * custom fields are drawn in between.
 */
import { getHHmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { type Fields, readFlag } from '@/core/read';
import { type Lines, yesOrNo } from '@/forms/common/detail/batch/childLines';
import { showsOvertimeType } from '@/forms/common/kinds/attendance';
import { dateOf, systemParameter, vornelKey } from '@/forms/common/kinds/formFields';
import { detailReason, line, period } from '@/forms/common/kinds/lines';
import { joinWords } from '@/ui/forms/joinWords';
import { actualDayName } from '../services/actualDay';
import '../texts';

/**
 * Meal hours, breaks, meal types and time off are read from this nested record together with the
 * flags that show them. `ShowStartDate` and `ShowDeineFixed` sit on the form itself.
 */
const choicesOf = (form: Fields) => form.record('OTSubInfo');

const times = (form: Fields) => period(form, 'ActualStartDate', 'ActualEndDate');

function days(form: Fields): Lines {
  // Two things can leave out the second row: the flag is off, or the offset has no day name. An
  // offset of -1 gives 'The day before', while 2 gives no row.
  const actual = form.flag('ShowStartDate') && actualDayName(form.text('ActualOverTimeDate'));
  return [
    line(vornelKey('mobile.module.overtime.overtimeapplydate2'), dateOf(form, 'OverTimeDate')),
    Boolean(actual) && line(vornelKey('mobile.module.overtime.overtimeapplyactualdate'), String(actual)),
  ];
}

/**
 * The fixed deduction wins: with `ShowDeineFixed` on, the row says yes or no and the meal hours
 * aren't looked at, even if they are marked visible.
 */
function mealDeduction(form: Fields) {
  if (form.flag('ShowDeineFixed'))
    return line('mobile.module.verify.deductmealtime', yesOrNo(form.flag('IsDineFixed')));
  const choices = choicesOf(form);
  // Only '0' means minutes; every other unit, a missing one included, reads as hours. Thus 30 with
  // unit '0' becomes '30 minutes', and blank meal hours count as 0.
  const unit =
    choices.text('MealUnit') === '0' ? 'mobile.module.overtime.minute' : 'mobile.module.common.hour';
  return (
    choices.flag('MealHoursIsVisable') &&
    line('mobile.module.overtime.overtimeapplymealhour', joinWords(choices.text('MealHours') || '0', t(unit)))
  );
}

const hours = (form: Fields) =>
  line(vornelKey('mobile.module.myform.overtime.hours'), form.text('TotalHours'));

/** Two to a line. */
function breaks(form: Fields) {
  const choices = choicesOf(form);
  // The separator goes before a span, so none is left over at the end. Index 1 gets '; ' and index
  // 2 a semicolon with a line break, which puts the third break on a new line.
  const text = choices
    .rows('MealPartlist', (one) => `${one.text('startTime')} - ${one.text('endTime')}`)
    .map((span, nth) => (nth === 0 ? span : `;${nth % 2 === 0 ? '\n' : ' '}${span}`))
    .join('');
  return choices.flag('CustomMealVisable') && line('mobile.module.overtime.mealpart', text);
}

/**
 * Visibility and answer are separate flags: where the choice is offered but not taken, the row
 * stays and says no.
 */
const compTime = (form: Fields) =>
  choicesOf(form).flag('CompTimeIsVisable') &&
  line(
    vornelKey('mobile.module.overtime.overtimeapplyturnoff', 'mobile.module.verify.overtime.comptime.vornel'),
    yesOrNo(choicesOf(form).flag('IsCompTime')),
  );

/** `none`: what stands for no meal; without it the row is left out then. */
function mealTypes(form: Fields, none = '') {
  const choices = choicesOf(form);
  const ticked = choices.rows('MealTypeList', (meal) => {
    const span = ['MealTimeFrom', 'MealTimeTo'].map((end) => getHHmmFormat(meal.time(end))).join(' - ');
    return meal.flag('IsChecked') ? `${meal.text('MealName')}: ${span}` : undefined;
  });
  // Without a ticked meal the joined text is empty and `none` decides: '--' keeps the row on a
  // full form, while the default '' drops it from a batch child.
  const text = ticked.join('\n') || none;
  return (
    choices.flag('MealTypeVisible') && text !== '' && line('mobile.module.verify.overtime.meallist', text)
  );
}

const reason = (form: Fields) =>
  line(
    vornelKey('mobile.module.verify.overtimereason', 'mobile.module.myform.overtime.reason.vornel'),
    form.text('Reason'),
  );

/** Of one form with a workflow history, down to its custom fields. */
export const formLines = (form: Fields, showsReason: boolean): Lines => [
  ...days(form),
  ...times(form),
  mealDeduction(form),
  hours(form),
  breaks(form),
  compTime(form),
  mealTypes(form, '--'),
  showsReason && reason(form),
  readFlag(systemParameter('showCostDepartment')) &&
    form.has('costDepartmentLabel') &&
    line('mobile.module.overtime.overtimeapplydepatment', form.text('costDepartmentLabel')),
];

/**
 * Differs from a full form in that it starts with the employee number, adds the overtime type and
 * has no row for the meal breaks.
 */
export const batchChildLines = (form: Fields, showsReason: boolean): Lines => [
  line('mobile.module.storesupport.employeeid', form.text('EmployeeId')),
  ...days(form),
  showsOvertimeType(true) &&
    line(vornelKey('mobile.module.overtime.overtimeapplytype'), form.text('OverTimeName')),
  ...times(form),
  mealDeduction(form),
  hours(form),
  compTime(form),
  mealTypes(form),
  showsReason && reason(form),
];

/** Below the custom fields. */
export const closingLines = (form: Fields): Lines => [
  ...form.rows('ConfigurateDetial', (item) => ({
    label: item.text('FieldName'),
    value: item.text('FieldValue'),
  })),
  (form.wire.ShowFormDetail == null || form.flag('ShowFormDetail')) && detailReason(form),
];

/** Of the only child form in a reply of the shape `list`. */
export const onlyChildLines = (form: Fields, child: Fields, showsReason: boolean): Lines => [
  line('mobile.module.overtime.overtimeapplydate2', dateOf(child, 'SchduleDate')),
  ...times(child),
  choicesOf(child).flag('MealHoursIsVisable') &&
    line('mobile.module.overtime.overtimeapplymealhour', child.text('Hours')),
  hours(form),
  compTime(child),
  line('mobile.module.verify.deductmealtime', yesOrNo(choicesOf(child).flag('IsDeductDine'))),
  showsReason && reason(child),
  detailReason(child),
];
