import type { Choice } from '@/forms/common/apply';
import { amountOf } from '../expenses/amounts';
import { type ExpenseLine, sumIn } from '../expenses/lines';

export interface Advance {
  currency: Choice;
  /** The sum of the currency's expenses, or what was typed over it. */
  amount: string;
}

const amountsIn = (lines: readonly ExpenseLine[], currency: Choice) =>
  lines
    .filter((line) => line.currency === currency)
    .map(({ amount }) => amountOf(amount) ?? '0.00')
    .join();

/** One advance for each currency in use. It is proposed anew whenever that currency's amounts change. */
export function followLines(
  advances: readonly Advance[],
  before: readonly ExpenseLine[],
  lines: readonly ExpenseLine[],
): Advance[] {
  const used = lines.flatMap(({ currency }) => currency ?? []);
  const inOrder = new Set([...advances.map(({ currency }) => currency), ...used]);
  return [...inOrder]
    .filter((currency) => used.includes(currency))
    .map((currency) => {
      const isUntouched = amountsIn(before, currency) === amountsIn(lines, currency);
      const kept = isUntouched && advances.find((advance) => advance.currency === currency);
      return kept || { currency, amount: sumIn(lines, currency) };
    });
}
