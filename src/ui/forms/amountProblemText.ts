/*
 * Turns the reason why an amount was refused into a translated sentence, with the limit that was
 * broken filled in; a reason without a case of its own gets the general text.
 */
import type { AmountProblem, AmountRules } from '@/core/decimal';
import { t } from '@/core/i18n';
import '@/ui/texts';

/** Why `readTypedAmount` refused, for the person who typed it. */
export function amountProblemText(
  problem: AmountProblem,
  { places, min = 0, max }: AmountRules = {},
): string {
  switch (problem) {
    case 'ambiguous':
      return t('mobile.ui.amount.ambiguous');
    case 'tooManyPlaces':
      // Both 0 and undefined take the text that names no number of places.
      return places ? t('mobile.ui.amount.places', { places }) : t('mobile.ui.amount.whole');
    case 'tooSmall':
      return t('mobile.ui.amount.min', { min: String(min) });
    case 'tooLarge':
      return t('mobile.ui.amount.max', { max: String(max) });
    default:
      return t('mobile.ui.amount.invalid');
  }
}
