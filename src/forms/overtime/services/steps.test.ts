/*
 * Exercises the form's logic without a server: raw replies go through the readers and step
 * functions, and the tests look at the resulting values, request bodies and first problem. Most
 * tests start from a form that has already had its preset, rule and hours, then enter something or
 * feed in another answer. The session is shared global state that `answered` sets anew on each
 * call. The order matters, because an entry can clear what earlier answers brought.
 */
import { t } from '@/core/i18n';
import { type LoginResponse, session } from '@/core/session';
import { createForm, firstProblem } from '@/forms/common/apply';
import { datedHoursBody, hoursBody, ruleQuery, submitBody } from './bodies';
import { checks } from './checks';
import { readHours, readPreset, readRule } from './replies';
import { afterHours, afterPreset, afterRule, change, filterMealTime } from './steps';
import { showsMealTime, startValues, type Values, type Variant } from './values';

/**
 * Has no `DayTypeId`, so the day code falls back to '0', and its numeric reason id is read as
 * text.
 */
const PRESET = {
  OTType: '5',
  OTName: 'Daily',
  StartTime: '18:00',
  ReasonList: [{ ReasonId: 7, ResonDesc: 'Stock' }],
};
const TYPED = { ManualMealModeVisable: true };
/**
 * The rows carry no tick of their own; `IsSelectedAllMeal` ticks both.
 */
const LISTED = {
  IsExistsMealType: true,
  MealTypeVisible: true,
  IsSelectedAllMeal: true,
  MealTypeList: [{ Id: 3 }, { Id: 5 }],
};
const BREAKS = { CustomMealVisable: true, CustomMealEnable: true };
/**
 * The labels are equal on purpose, so that only a comparison by id can tell the choices apart.
 */
const options = (...ids: string[]) => ids.map((value) => ({ value, label: 'Same label' }));
const choice = (id: string) => ({ id, label: 'Same label' });

interface Given {
  preset?: object;
  rule?: object;
  hours?: object;
  parameters?: object;
  isNewWorkflow?: boolean;
  isUsedAccrual?: boolean;
}

/** A form of 2024-05-01 that has had all three answers. */
function answered(variant: Variant, given: Given = {}) {
  // The session has to be filled before `startValues` runs, which reads from it while building the
  // form.
  const { isNewWorkflow = false, isUsedAccrual } = given;
  session.loginResponseData = {
    SysParaInfo: { IsShowOTType: '1', ...given.parameters },
  } as unknown as LoginResponse;
  session.companyResponseData = {
    verSeven: { isUsedAccrual },
    verEight: { workflowForm: [{ FormType: 'PROCESSOVERTIMEFORM', IsUseNewWorkflow: isNewWorkflow }] },
  };
  const form = createForm(startValues(variant), change);
  // These answers contain `due`, so `change` takes them as they are and works out no further
  // consequences.
  const rule = (wire = {}) => form.set(afterRule(form.values, readRule(wire)));
  const hours = (wire = {}) => form.set(afterHours(form.values, readHours({ TotalHours: '2.00', ...wire })));
  // Must come before the preset, because an entered date clears preset and span. The cloud form
  // starts with `showsReason` undefined, which the checks would report as a problem.
  form.set({ date: '2024-05-01', showsReason: true });
  form.set(afterPreset(form.values, readPreset({ ...PRESET, ...given.preset })));
  // With dates the end lies early on 1 May. It follows the start only if the preset moves that to
  // the day before; with the default preset it precedes 18:00, which a later case relies on.
  form.set({ end: form.values.hasDates ? '2024-05-01 01:00' : '20:00' });
  rule(given.rule);
  hours(given.hours);
  return { form, rule, hours };
}

// Mostly it counts that a key was entered, not that its value differs: the same date or an empty
// list of breaks still triggers a question. A typed meal time drops the hours without asking. In
// the older form another type resets the span, so nothing is due until an end is entered.
test.each<[Variant, Partial<Values>, string | undefined, string | undefined]>([
  ['cloud', { date: '2024-05-01' }, 'preset', undefined],
  ['cloud', { start: '17:00' }, 'rule', undefined],
  ['cloud', { pickedType: choice('6') }, 'rule', undefined],
  ['older', { pickedType: choice('6') }, undefined, undefined],
  ['cloud', { mealIds: ['3'] }, 'hours', undefined],
  ['cloud', { deductsMeal: true }, 'hours', undefined],
  ['cloud', { breaks: [] }, 'hours', undefined],
  ['cloud', { mealTime: '1' }, undefined, undefined],
  ['cloud', { dayTypeId: '1', remark: 'x', pickedCompTime: true }, undefined, '2.00'],
])('the %s form after %j asks for: %s, and knows the hours: %s', (variant, entry, step, hours) => {
  const { form } = answered(variant);
  form.set(entry);
  expect([form.values.due?.step, form.values.hours]).toEqual([step, hours]);
});

// The remark survives because the values reset for a new date don't include it, while the meal
// time belongs to the span and goes.
test('nothing of the last date is left under a new one, but for what was written', () => {
  const { form } = answered('older', { rule: LISTED, preset: { DayTypeId: -1 } });
  form.set({ remark: 'Inventory', mealTime: '1' });
  form.set({ date: '2024-05-02' });
  expect(submitBody(form.values)).toMatchObject({
    overTimeType: '',
    endTime: '',
    totalHours: undefined,
    reasonId: '',
    dayTypeId: '0',
    mealId: '',
  });
  expect([form.values.remark, form.values.mealTime]).toEqual(['Inventory', undefined]);
});

test('on the new workflow the older form starts on the preset’s day and sends the dates apart', () => {
  const { form } = answered('older', {
    isNewWorkflow: true,
    preset: { DayTypeId: '-1', StartTime: '22:00' },
    rule: { ShowDeineFixed: true, IsDeneFixed: true, toDinner: { Key: 'K', Val: 30 } },
  });
  // Both bodies cut these clock times out of full moments. Day code '-1' puts the start on 30
  // April, so the span from 22:00 to 01:00 crosses midnight.
  const times = { startTime: '22:00', endTime: '01:00', isDeductDine: 1 };
  expect(ruleQuery(form.values)).toMatchObject({
    startTime: '2024-04-30 22:00',
    endTime: '2024-05-01 01:00',
  });
  expect(datedHoursBody(form.values)).toMatchObject({
    ...times,
    startDate: '2024-04-30',
    endDate: '2024-05-01',
  });
  // `overTimeDate` stays the date applied for, although the work starts the day before.
  expect(submitBody(form.values)).toMatchObject({
    ...times,
    overTimeDate: '2024-05-01',
    actualStartDate: '2024-04-30',
    actualEndDate: '2024-05-01',
    toDinner: 'K,30',
  });
});

test.each<Variant>(['older', 'cloud'])(
  'the %s form sends the meals that the hours were asked with',
  (variant) => {
    const { form, rule } = answered(variant, { rule: LISTED });
    // Gives the pair of meal id and meal hours, first as the hours are asked for, then as
    // submitted. An empty id is undefined in the first and '' in the second.
    const sent = () =>
      [hoursBody(form.values), submitBody(form.values)].map((body) => [body.mealId, body.mealHours]);
    expect(sent()).toEqual([
      ['3,5,', 0],
      ['3,5,', 0],
    ]);
    // The meals are still ticked, but a typed meal time takes precedence and their ids are no
    // longer sent.
    rule({ ...LISTED, ...TYPED });
    form.set({ mealTime: '2.5' });
    expect(sent()).toEqual([
      [undefined, '2.5'],
      ['', '2.5'],
    ]);
    // The typed 2.5 remains in the values, yet without `isMealTyped` it isn't read, and the number
    // 0 goes out instead of a string.
    rule({});
    expect(sent()).toEqual([
      [undefined, 0],
      ['', 0],
    ]);
  },
);

test('own choices outlast a new answer while they are offered, and are told apart by id', () => {
  const offer = {
    CompTimeVisible: true,
    IsAllowedToModifyCompTime: true,
    IsCompTime: '0',
    CanEditOvertimeType: true,
    OverTimeTypeList: options('5', '6'),
    costDepartmentList: options('A', 'B', 'C'),
    costDepartment: 'A',
    costDepartmentLabel: 'Same label',
  };
  // Without this parameter `departmentOf` gives nothing, and the cost department would be sent as
  // ''.
  const { form, hours } = answered('cloud', { hours: offer, parameters: { showCostDepartment: true } });
  form.set({
    pickedCompTime: true,
    pickedDepartment: choice('B'),
    pickedType: choice('6'),
    dayTypeId: '1',
  });
  // The pick of type 6 had dropped the hours; the repeated answer brings them back and must leave
  // the picks alone.
  hours(offer);
  expect(submitBody(form.values)).toMatchObject({
    isCompTime: 1,
    costDepartment: 'B',
    overTimeType: '6',
    dayTypeId: '1',
  });
  // Each pick now loses its ground. Time off falls back to the answer's '0' and the department to
  // the usual 'A', but the type gets no substitute: 5 is on offer, yet the check asks the person
  // to choose.
  hours({
    ...offer,
    IsAllowedToModifyCompTime: false,
    costDepartmentList: options('A'),
    OverTimeTypeList: options('5'),
  });
  expect(submitBody(form.values)).toMatchObject({ isCompTime: 0, costDepartment: 'A' });
  expect(firstProblem(checks, form.values)).toBe(t('mobile.module.overtime.overtimeapply.type'));
});

const types = (...ids: string[]) => ({ CanEditOvertimeType: true, OverTimeTypeList: options(...ids) });

test('hours that were asked for another type than the answer brings are asked for again', () => {
  // The first hours were asked for type 5 from the preset, but the answer offers only 6. That
  // total is discarded and the rule is due again.
  const { form, rule, hours } = answered('cloud', { hours: types('6') });
  expect([form.values.due?.step, form.values.hours]).toEqual(['rule', undefined]);
  // Asking for the rule again keeps the mark that this is a repeat. The next answer agrees with
  // type 6, so its 4.00 hours stand.
  rule();
  expect(hoursBody(form.values).overTimeType).toBe('6');
  hours({ ...types('6'), TotalHours: '4.00' });
  expect(submitBody(form.values)).toMatchObject({ overTimeType: '6', totalHours: '4.00' });

  // Type 6 is picked but the answer offers only 5, so no type is left and requests fall back to
  // the preset's 5. When 6 returns to the list the pick holds again, and the hours asked for 5 no
  // longer fit.
  form.set({ pickedType: choice('6') });
  rule();
  hours(types('5'));
  form.set({ start: '17:00' });
  rule();
  expect(hoursBody(form.values).overTimeType).toBe('5');
  hours(types('5', '6'));
  expect([submitBody(form.values).overTimeType, form.values.hours]).toEqual(['6', undefined]);
});

test('a list of types that changes with each question isn’t asked for without end', () => {
  // The first answer turns 5 into 6 and causes one repeat. The second turns 6 into 5, and since it
  // already is a repeat, nothing more is due. The hours stay unknown, so the checks hold the form
  // back.
  const { form, rule, hours } = answered('cloud', { hours: types('6') });
  rule();
  hours(types('5'));
  expect([form.values.due, form.values.hours]).toEqual([undefined, undefined]);
});

// The string '1' shows that the raw value is passed on; a choice made in the form would be sent as
// a number.
test('without a choice of time off the older form sends back what came', () => {
  const { form } = answered('older', { hours: { CompTimeVisible: false, IsCompTime: '1' } });
  expect(submitBody(form.values).isCompTime).toBe('1');
});

// The comma is turned into a point only when the amount is read for a request; the field keeps
// what was typed.
test.each<[string | undefined, string]>([
  [undefined, '0'],
  ['2,5', '2.5'],
  ['30', '30'],
])('a meal time of %p is sent as %p', (mealTime, sent) => {
  const { form } = answered('cloud', { rule: TYPED });
  expect(form.values.mealTime).toBeUndefined();
  form.set({ mealTime });
  expect([hoursBody(form.values).mealHours, submitBody(form.values).mealHours]).toEqual([sent, sent]);
});

test('beside the fixed deduction no typed meal time is taken off', () => {
  const { form, rule } = answered('cloud', { rule: TYPED });
  form.set({ mealTime: '1' });
  // The typed 1 is still held but hidden by the fixed deduction. The result is the string '0', as
  // the rule still has typed meals.
  rule({ ...TYPED, ShowDeineFixed: true, IsDeneFixed: true });
  expect(showsMealTime(form.values)).toBe(false);
  expect(hoursBody(form.values)).toMatchObject({ isDineFixed: true, mealHours: '0' });
});

test('the meal time keeps its length in the other unit', () => {
  const { form } = answered('cloud', { rule: TYPED });
  // 1.5 hours times 60 gives 90. Changing the unit also makes the hours due, which typing alone
  // doesn't.
  form.set({ mealTime: '1.5' });
  form.set({ timeType: 'minute' });
  expect(hoursBody(form.values)).toMatchObject({ mealHours: '90', timeType: 'minute' });
  expect(form.values.due?.step).toBe('hours');
});

// Refused input leaves the earlier "1" standing. Minutes take digits only, so "1." is refused,
// while an empty entry passes and lets the field be cleared.
test.each([
  ['hour', '0.256', '1'],
  ['hour', '1.256', '1.256'],
  ['hour', '1a5', '1'],
  ['hour', '2,5', '2,5'],
  ['minute', '1.', '1'],
  ['minute', '', ''],
] as const)('as %ss, "%s" typed over "1" leaves "%s"', (timeType, typed, shown) => {
  expect(filterMealTime(typed, { ...startValues('cloud'), timeType, mealTime: '1' })).toBe(shown);
});

/**
 * Both flags are needed before details are demanded; the last case below sets only the second and
 * finds no problem.
 */
const required = { ShowFormDetail: true, IsDetailRequired: true };

// Only the first problem in the order of the checks is reported. A new end or a mistyped meal time
// also drops the hours, but the mistyped time is named because its check comes before the one for
// hours. The older form shows no break editor, so it can't be asked for a break.
test.each<[string, Variant, Given, Partial<Values>, string | undefined]>([
  ['no end', 'older', {}, { end: '' }, 'overtime.overtimeapplyt'],
  ['"0" hours', 'older', { hours: { TotalHours: '0' } }, {}, 'overtime.overtimeapplyl'],
  ['hours of another span', 'cloud', {}, { end: '22:00' }, 'overtime.overtimeapplyl'],
  ['an end before the start', 'older', { isNewWorkflow: true }, {}, 'revoke.starttimelow'],
  ['accruals without types', 'older', { isUsedAccrual: true }, {}, 'overtime.overtimeapply.type'],
  ['a typing error', 'older', { rule: TYPED }, { mealTime: '2x5' }, 'overtime.overtimeapplyinput'],
  ['too many decimals', 'cloud', { rule: TYPED }, { mealTime: '1,2345' }, 'overtime.overtimeapplyinput'],
  ['no meal time', 'cloud', { rule: TYPED }, { mealTime: '' }, 'overtime.overtimeapplym'],
  [
    'no break',
    'cloud',
    { rule: BREAKS, parameters: { IsNeedMealType: '1' } },
    {},
    'overtime.meal.must.prompt',
  ],
  ['no break editor', 'older', { rule: BREAKS, parameters: { IsNeedMealType: '1' } }, {}, undefined],
  ['blanks as details', 'cloud', { preset: required }, { remark: '  ' }, 'exception.reasondetailshint'],
  ['hidden details', 'older', { preset: { IsDetailRequired: true } }, {}, undefined],
])('%s in the %s form', (_, variant, given, entry, key) => {
  const { form } = answered(variant, given);
  form.set(entry);
  expect(firstProblem(checks, form.values)).toBe(key && t(`mobile.module.${key}`));
});
