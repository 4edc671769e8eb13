/*
 * Reads the overtime fields of a call and checks them before anything is calculated or filed.
 * Input that the form itself wouldn't send throws an Intruder, while choices that a person can
 * make wrongly are refused with a message in both languages. mealsIn brings the three ways of
 * deducting a meal into one Meals value and holds it against the company's policy.
 */
import { configurationOf } from '../data/tenants';
import { usesNewWorkflow } from '../forms/settings';
import type { Span } from '../schedule/shifts';
import { fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { type Meals, spanMinutes } from './hours';
import { BREAK_UNIT, hasFixedMeal, type Named, OVERTIME, overtimeTypes, policyOf } from './rules';

function matching(call: SignedInCall, name: string, form: RegExp): string {
  const value = text(call, name);
  if (!form.test(value)) throw new Intruder(`"${name}" is malformed: "${value}"`);
  return value;
}

/**
 * The fixed widths matter beyond this check: other code cuts dates and times at positions 10 and
 * 11 and compares them as strings.
 */
export const dateIn = (call: SignedInCall, name: string) => matching(call, name, /^\d{4}-\d\d-\d\d$/);
export const timeIn = (call: SignedInCall, name: string) => matching(call, name, /^\d\d:\d\d$/);

export const typeIn = (call: SignedInCall): Named =>
  overtimeTypes.find(({ id }) => id === text(call, 'overTimeType')) ??
  refuse('There is no such type of overtime.', '没有此加班类型。');

/**
 * Only a literal true in the configuration counts; a missing setting means false.
 */
export const usesAccrual = ({ tenant }: SignedInCall) =>
  fields(configurationOf(tenant, '').verSeven).isUsedAccrual === true;

export function checkAccrual(call: SignedInCall): void {
  if (text(call, 'isUsedAccrual') !== String(usesAccrual(call))) {
    throw new Intruder('"isUsedAccrual" is not what the company has set');
  }
}

export function checkWorkflow(call: SignedInCall): void {
  // The field comes in two spellings; the second is read when the first is empty.
  const sent = text(call, 'isUseNewWorkflow') || text(call, 'IsUseNewWorkflow');
  if (sent !== String(usesNewWorkflow(call.tenant, OVERTIME))) {
    throw new Intruder('"isUseNewWorkflow" is not what the company has set');
  }
}

function breaksIn(call: SignedInCall): Span[] {
  const list = fields(call.body).MealPartList ?? [];
  if (!Array.isArray(list)) throw new Intruder('"MealPartList" is no list');
  return list.map((body) => {
    // Each entry takes the place of the body, so that timeIn can read it like a call of its own.
    const span: Span = [timeIn({ ...call, body }, 'startTime'), timeIn({ ...call, body }, 'endTime')];
    // Despite its name, hours holds minutes. It may be left out, but if sent it has to equal the
    // length of the span.
    const { hours = spanMinutes(span) } = fields(body);
    if (hours !== spanMinutes(span)) throw new Intruder('"hours" of a break is not its length in minutes');
    // Zero needs its own test because 0 is a multiple of 30. A break from 23:45 to 00:30 has 45
    // minutes and is refused.
    if (hours === 0 || spanMinutes(span) % BREAK_UNIT !== 0) {
      refuse(
        `Breaks are taken in steps of ${BREAK_UNIT} minutes.`,
        `休息时长须为${BREAK_UNIT}分钟的整数倍。`,
      );
    }
    return span;
  });
}

/** Refuses deductions that the company's rule doesn't offer. */
export function mealsIn(call: SignedInCall): Meals {
  const policy = policyOf(call.tenant);
  // An empty field is allowed and counts as 0.
  const typed = Number(matching(call, 'mealHours', /^(\d+(\.\d+)?)?$/));
  // Ids arrive with a comma after each, so "3,5," gives 3 and 5, and an empty field gives none. A
  // typed 1.5 becomes 90 minutes unless timeType says that it already is in minutes.
  const meals: Meals = {
    deductsMeal: text(call, 'isDineFixed') === 'true' || text(call, 'isDeductDine') === '1',
    mealIds: matching(call, 'mealId', /^(\w+,)*$/)
      .split(',')
      .filter(Boolean),
    mealMinutes: Math.round(text(call, 'timeType') === 'minute' ? typed : typed * 60),
    breaks: breaksIn(call),
  };
  // Each kind of deduction is tied to one rule; ticked meals and own breaks both need the listed
  // one.
  const isOffered =
    (!meals.deductsMeal || hasFixedMeal(policy)) &&
    (meals.mealMinutes === 0 || policy.meals === 'typed') &&
    (meals.mealIds.length + meals.breaks.length === 0 || policy.meals === 'listed');
  if (!isOffered) throw new Intruder('The company’s rule has no such meal deduction');
  return meals;
}
