import { t } from '@/core/i18n';
import '../texts';

/** "Please enter Seats". Where a language has the verb at the end, the field's title goes first. */
export const missingText = (hint: string, title: string): string =>
  t('mobile.ui.form.missing', { hint, title });
