/*
 * Shows what a form's expense lines add up to in each currency, with the lines taken from the form
 * through useValues.
 */
import { t } from '@/core/i18n';
import { type Form, useValues } from '@/forms/common/apply';
import { type ExpenseLine, totalsOf } from './lines';
import { TotalsRow } from './TotalsRow';
import '../texts';

export function ExpenseTotalsPanel<V extends { lines: readonly ExpenseLine[] }>({ form }: { form: Form<V> }) {
  const lines = useValues(form, (values) => values.lines);
  return <TotalsRow title={t('mobile.module.onbusiness.summarytitletext')} totals={totalsOf(lines)} />;
}
