import { getNowDateFromValueType } from '@/core/dates';
import { decimalOf, readTypedAmount, toPlain, typingProblem } from '@/core/decimal';
import type { Change } from '@/forms/common/apply';
import { noCustomFields } from '@/forms/common/custom';
import type { Hours, Preset, Rule } from './replies';
import {
  askedType,
  dueFor,
  mealTimeProblem,
  noPreset,
  noSpan,
  type Step,
  type TimeType,
  typeOf,
  type Values,
} from './values';

function proposedBy(preset: Preset, { date, hasDates }: Values): Partial<Values> {
  const { dayTypeId, start, reasons } = preset;
  return {
    ...noSpan,
    dayTypeId,
    start: hasDates ? `${getNowDateFromValueType(date, dayTypeId)} ${start}` : start,
    reason: reasons[0],
  };
}

/** The cloud form asks for hours at once, for the sake of the choices that come with them. */
export const afterPreset = (values: Values, preset: Preset): Partial<Values> => ({
  ...proposedBy(preset, values),
  preset,
  custom: values.isCloud ? preset.custom : noCustomFields,
  ...(values.isCloud ? dueFor('hours') : { due: undefined }),
});

/** Nothing is asked about a meal time that is no number. */
export const hoursDue = (values: Values): Partial<Values> =>
  mealTimeProblem(values) ? { due: undefined, hours: undefined } : dueFor('hours');

export function afterRule(values: Values, rule: Rule): Partial<Values> {
  const meals = { rule, mealIds: rule.mealTypes?.ticked ?? [], deductsMeal: rule.deductsMeal };
  return { ...meals, ...hoursDue({ ...values, ...meals }), isRetyped: values.isRetyped };
}

/** The answer may bring another type than it was asked for: its hours aren't those of the new one. */
export function afterHours(values: Values, { total, ...offer }: Hours): Partial<Values> {
  const answered = {
    due: undefined,
    hours: total,
    isRetyped: false,
    offer: { ...offer, departments: offer.departments ?? values.offer?.departments },
  };
  const type = typeOf({ ...values, ...answered });
  if (!values.end || !type || type.id === askedType(values)) return answered;
  // Should it change each time, the person has to choose.
  if (values.isRetyped) return { ...answered, hours: undefined };
  return { ...answered, breaks: [], ...dueFor('rule'), isRetyped: true };
}

function converted(mealTime: string | undefined, to: TimeType): string | undefined {
  const amount = mealTime === undefined ? undefined : decimalOf(readTypedAmount(mealTime).amount);
  if (!amount) return mealTime && '';
  return to === 'minute' ? toPlain(amount.times(60), 0) : toPlain(amount.div(60), 2);
}

const isDue = ({ due }: Values, step: Step) => due?.step === step;

function consequences(next: Values, changed: Partial<Values>, before: Values): Partial<Values> {
  const touches = (...keys: (keyof Values)[]) => keys.some((key) => key in changed);
  if (touches('date')) return { ...noPreset, ...dueFor('preset') };
  if (!next.preset) return {};
  if (touches('pickedType') && !next.isCloud) return { ...proposedBy(next.preset, next), due: undefined };
  if (touches('pickedType', 'start', 'end')) {
    if (next.end) return { breaks: [], ...dueFor('rule') };
    return touches('pickedType') ? dueFor('hours') : {};
  }
  // The rule's answer asks for the hours anyway.
  if (isDue(next, 'rule')) return {};
  // They are asked for once the typing is over.
  if (next.mealTime !== before.mealTime) return { due: undefined, hours: undefined };
  if (next.timeType !== before.timeType) {
    const mealTime = converted(next.mealTime, next.timeType);
    return { mealTime, ...hoursDue({ ...next, mealTime }) };
  }
  return touches('mealIds', 'deductsMeal', 'breaks') ? hoursDue(next) : {};
}

/** What an entry undoes, and what has to be asked anew. An answer says itself what is due after it. */
export const change: Change<Values> = (next, changed, before) =>
  'due' in changed ? next : { ...next, ...consequences(next, changed, before) };

/** What the field holds after a key. */
export function filterMealTime(typed: string, { isCloud, timeType, mealTime }: Values): string | undefined {
  if (!isCloud) return typed;
  const isTaken =
    timeType === 'minute' ? /^\d*$/.test(typed) : !typingProblem(typed, { places: 2 }, mealTime);
  return isTaken ? typed : mealTime;
}
