import { readTypedAmount, toFixed } from '@/core/decimal';
import { amountProblemText } from '@/ui/forms/amountProblemText';

// A refund is a negative line.
const rules = { places: 2, min: '-999999999999.99', max: '999999999999.99' };

/** With two decimals; undefined for an empty box, and for a text that is no amount. */
export function amountOf(typed: string): string | undefined {
  const { amount } = readTypedAmount(typed, rules);
  return amount && toFixed(amount, 2);
}

/** An empty box is in order. */
export function amountProblem(typed: string): string | undefined {
  const { problem } = readTypedAmount(typed, rules);
  return problem && problem !== 'empty' ? amountProblemText(problem, rules) : undefined;
}
