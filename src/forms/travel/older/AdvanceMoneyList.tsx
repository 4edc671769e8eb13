/*
 * Shows one editable amount for each advance of the trip and writes what is typed back into the
 * form's advances.
 */
import { memo } from 'react';
import { type Form, useValues } from '@/forms/common/apply';
import { FormSection } from '@/ui/forms/FormSection';
import { ADVANCE_LENGTH, AmountRow } from '../expenses/AmountRow';
import type { Advance } from './advances';
import type { LegacyTrip } from './legacyTrip';

/**
 * The advance is spread into separate props, so memo can compare currency and amount: typing in
 * one row leaves the others undrawn.
 */
const AdvanceRow = memo(function AdvanceRow({
  form,
  currency,
  amount,
}: Advance & { form: Form<LegacyTrip> }) {
  // The currency is matched by identity, so the entry written back must carry the same currency
  // object, or the next change would find no match.
  const change = (typed: string) =>
    form.set({
      advances: form.values.advances.map((one) =>
        one.currency === currency ? { currency, amount: typed } : one,
      ),
    });
  return <AmountRow maxLength={ADVANCE_LENGTH} onChange={change} title={currency.label} value={amount} />;
});

export function AdvanceMoneyList({ form }: { form: Form<LegacyTrip> }) {
  const advances = useValues(form, (trip) => trip.advances);
  return (
    <FormSection title={form.values.offer.rows.advanceAllCost?.title}>
      {advances.map((advance) => (
        <AdvanceRow {...advance} form={form} key={`${advance.currency.id} ${advance.currency.label}`} />
      ))}
    </FormSection>
  );
}
