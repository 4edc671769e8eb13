/*
 * Shows the start, end and amount of a period as rows, and a notice when the amount couldn't be
 * had. Pressing an end opens the picker and reports the value to the parent, which owns the period
 * and asks for the new amount. That answer comes back through `amount`, `isLoading` and `asked`.
 */
import { getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Found } from '@/core/latest';
import { RequestError } from '@/core/net';
import { OptionCard } from '@/ui/forms/OptionCard';
import { Notice } from '@/ui/layout/Notice';
import { pickDateTime } from '@/ui/pickers/pickDate';
import type { Span } from '../services/records';
import '../texts';

/**
 * The rows appear in this order. `as const` keeps "start" and "end" as literal types, so they can
 * index a `Span`.
 */
const sides = [
  ['start', 'mobile.module.common.startTime'],
  ['end', 'mobile.module.common.endTime'],
] as const;

interface Props {
  span: Span;
  /** Where the picker of an empty row opens. */
  opensAt?: string;
  onPick(side: keyof Span, value: string): void;
  /** Undefined while it isn't known. */
  amount?: string;
  isLoading: boolean;
}

/** Start, end and amount, for a `FormSection`. */
export function SpanRows({ span, opensAt, onPick, amount, isLoading }: Props) {
  const pick = async (side: keyof Span, title: string) => {
    // `||` and not `??`, so an empty string also falls back to `opensAt`.
    const value = await pickDateTime({ title, value: span[side] || opensAt });
    // A picker that yields no value leaves the period as it was.
    if (value) onPick(side, value);
  };
  // The last row shows the amount if there is one, the calculating text while it loads, and
  // otherwise a dash. It has no `onPress`, as the amount follows from the two ends.
  return (
    <>
      {sides.map(([side, key]) => (
        <OptionCard
          detailText={getYYYYMMDDhhmmFormat(span[side])}
          key={side}
          onPress={() => pick(side, t(key))}
          title={t(key)}
        />
      ))}
      <OptionCard
        detailText={amount ?? (isLoading ? t('mobile.revocation.calculating') : '–')}
        title={t('mobile.module.revoke.leavenum')}
      />
    </>
  );
}

/** Says why an amount is missing, and asks again. */
export function AmountNotice({
  asked: { error, reload },
}: {
  asked: Found<unknown> & { reload(): unknown };
}) {
  if (error === undefined) return null;
  // The text that came with a `RequestError` is preferred. Other errors, and an empty text, get
  // the general message.
  return (
    <Notice
      action={{ title: t('mobile.ui.screen.retry'), onPress: () => reload() }}
      text={(error instanceof RequestError && error.text) || t('mobile.revocation.amountunknown')}
      tone="danger"
    />
  );
}
