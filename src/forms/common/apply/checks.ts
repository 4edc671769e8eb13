import { readTypedAmount, sum, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';
import { amountProblemText } from '@/ui/forms/amountProblemText';

/** Gives the text of what is wrong, or nothing. */
export type Check<V> = (values: V) => string | false | undefined;

/** Refuses with the text of `key` unless the condition holds. */
export const need =
  <V>(holds: (values: V) => unknown, key: string): Check<V> =>
  (values) =>
    !holds(values) && t(key);

export function firstProblem<V>(checks: readonly Check<V>[], values: V): string | undefined {
  for (const check of checks) {
    const problem = check(values);
    if (problem) return problem;
  }
  return undefined;
}

/** A typed amount above zero, with two decimals; undefined for every other text. */
export function positiveAmount(typed: string): string | undefined {
  const { amount } = readTypedAmount(typed, { places: 2, min: '0.01' });
  return amount && toFixed(amount, 2);
}

/** What is wrong with a typed text that is no such amount; `key` names the usual text. */
export function positiveAmountProblem(typed: string, key: string): string | undefined {
  if (positiveAmount(typed)) return undefined;
  return readTypedAmount(typed).problem === 'ambiguous' ? amountProblemText('ambiguous') : t(key);
}

/** Of the texts that are amounts. */
export const typedTotal = (typed: readonly string[]) =>
  sum(typed.map((text) => readTypedAmount(text).amount));
