/*
 * Frames a summary row for totals, reducing each total's currency to its label, the one part of it
 * that is shown.
 */
import { RowFrame } from '@/ui/forms/RowFrame';
import type { Total } from './lines';
import { MoneySummaryRow } from './MoneySummaryRow';

export function TotalsRow({ title, totals }: { title: string; totals: readonly Total[] }) {
  return (
    <RowFrame>
      <MoneySummaryRow
        amounts={totals.map(({ amount, currency }) => ({ amount, currency: currency.label }))}
        title={title}
      />
    </RowFrame>
  );
}
