import { decimalOf, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';

/** "1234.5" as "1,234.50"; a text that is no number comes back as it is. */
export function formatAmount(amount: string | number | null | undefined): string {
  const text = String(amount ?? '').trim();
  const number = decimalOf(text);
  if (!number) return text;
  return toFixed(number, 2).replace(/\B(?=(\d{3})+\.)/g, ',');
}

export const format = formatAmount;

const HOURS_A_DAY = 8;

/** A leave balance in the other unit: "2 days" for 16 hours. */
export function timeTypeConversion(amount: string | number, isDays: boolean): string {
  const other = isDays ? Number(amount) * HOURS_A_DAY : Number(amount) / HOURS_A_DAY;
  return t(isDays ? 'mobile.consts.leave.hours' : 'mobile.consts.leave.days', {
    amount: Number(other.toFixed(2)),
  });
}
