import { readTypedAmount, toFixed } from '@/core/decimal';
import { amountProblemText } from '@/ui/forms/amountProblemText';

// A refund is a negative line.
const rules = { places: 2, min: '-999999999999.99', max: '999999999999.99' };

/** Money has two decimals at most, so the comma of "1,234" can only group thousands. */
const read = (typed: string) =>
  readTypedAmount(typed.replace(/^(\s*-?[1-9]\d{0,2}),(\d{3}\s*)$/, '$1$2'), rules);

/** With two decimals; undefined for an empty box, and for a text that is no amount. */
export function amountOf(typed: string): string | undefined {
  const { amount } = read(typed);
  return amount && toFixed(amount, 2);
}

/** An empty box is in order. */
export function amountProblem(typed: string): string | undefined {
  const { problem } = read(typed);
  return problem && problem !== 'empty' ? amountProblemText(problem, rules) : undefined;
}
