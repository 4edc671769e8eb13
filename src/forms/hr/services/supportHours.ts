/*
 * Reads hours typed as text and turns them into a problem message or fixed-place text, with one
 * set of limits behind both the row's settings and the check.
 */
import { readTypedAmount, toFixed } from '@/core/decimal';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import '../texts';

const RULES = { places: 2, max: 24 };

export const hoursRow = {
  title: 'mobile.module.storesupport.hours',
  required: true,
  keepPoint: RULES.places,
  maxNum: RULES.max,
};

export function hoursProblem(typed: string): string | undefined {
  const { problem } = readTypedAmount(typed, RULES);
  // The same limits go into the message, so it can't disagree with the check.
  return problem && amountProblemText(problem, RULES);
}

/** "7.50" of a text that has no problem. */
export const hoursText = (typed: string) => toFixed(readTypedAmount(typed).amount!, RULES.places);
