import { Big, readTypedAmount, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';
import { amountProblemText } from './amountProblemText';
import '../texts';

export interface NumberRules {
  /** Makes the text a number, written with so many decimals once the row is left. */
  keepPoint?: number;
  /** A larger number is brought down to this one, with a message. */
  maxNum?: number;
  maxLength?: number;
}

interface Settled {
  settled: string;
  problem?: string;
  /** Why it is another number than the typed one. */
  correction?: string;
}

/** What a row shows after editing. An empty text stays empty, and one that is no number stays as it was typed. */
export function settleNumber(text: string, rules: NumberRules): Settled {
  const { keepPoint, maxNum, maxLength = Number.POSITIVE_INFINITY } = rules;
  if (keepPoint === undefined && maxNum === undefined) return { settled: text };
  const { amount, problem } = readTypedAmount(text);
  if (problem === 'empty') return { settled: '' };
  if (problem) return { settled: text, problem: amountProblemText(problem) };
  if (maxNum !== undefined && new Big(amount).gt(maxNum)) {
    const tooLarge = amountProblemText('tooLarge', { max: maxNum });
    return { settled: String(maxNum), problem: tooLarge, correction: tooLarge };
  }
  const settled = keepPoint === undefined ? amount : toFixed(amount, keepPoint);
  if (settled.length > maxLength)
    return { settled: amount, problem: t('mobile.ui.amount.toolong', { length: maxLength }) };
  if (new Big(amount).eq(settled)) return { settled };
  return { settled, correction: amountProblemText('tooManyPlaces', { places: keepPoint }) };
}
