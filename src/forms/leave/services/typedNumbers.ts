import { readTypedAmount } from '@/core/decimal';
import { t } from '@/core/i18n';
import { amountProblemText } from '@/ui/forms/amountProblemText';
import '../texts';

export const MOST_REPEATS = 365;

/** What a field holds after a keystroke, and why that isn't what was typed. */
export interface Corrected {
  text: string;
  problem?: string;
}

export function typedRepeatCount(typed: string): Corrected {
  if (typed === '') return { text: '' };
  if (!/^\d+$/.test(typed))
    return { text: '1', problem: t('mobile.module.leaveapply.leaveapplyisrepeattimestypeerr') };
  if (Number(typed) === 0)
    return { text: '1', problem: t('mobile.module.leaveapply.leaveapplyisrepeattimesnumerr') };
  return { text: String(Math.min(MOST_REPEATS, Number(typed))) };
}

/** Up to 9999 with two decimals; a keystroke beyond that is ignored. */
export function typedHours(typed: string, before: string, problem: string): Corrected {
  // Many keyboards only have a decimal comma.
  const text = typed.replace(',', '.');
  if (text === '') return { text };
  const [, whole, fraction] = /^(\d+)(\.\d*)?$/.exec(text) ?? /^(\d+)[^.\d]*$/.exec(text) ?? [];
  if (whole === undefined) return { text: '', problem };
  if (readTypedAmount(text).problem === 'ambiguous')
    return { text: before, problem: amountProblemText('ambiguous') };
  const isTooLong = Number(whole) > 9999 || (fraction?.length ?? 0) > 3;
  return { text: isTooLong ? before : `${Number(whole)}${fraction ?? ''}` };
}
