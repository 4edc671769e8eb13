import { t } from '@/core/i18n';
import '../texts';

export interface RangeChoice {
  title: string;
  /** A preset is a number, a typed range a text. */
  value: number | string;
}

export const presetRanges = [300, 500, 800, 1000, 1500];

const NO_VALUE = -99;

export const rangeTitle = (value: RangeChoice['value']) => `${value}${t('mobile.module.checkinrules.meter')}`;

export const presetOf = (value: RangeChoice['value']) =>
  presetRanges.find((preset) => preset === Number(value));

/** What the custom row shows for the range that is set. */
export const customTextOf = (value: RangeChoice['value']) =>
  presetOf(value) !== undefined || Number(value) === NO_VALUE ? '' : String(value);

/** What the field is to show, or undefined for a key that is refused. Many keypads only have a decimal comma. */
export function typedRange(text: string): string | undefined {
  const withPoint = text.replace(',', '.');
  return /^((0|[1-9]\d{0,10})(\.\d?)?)?$/.test(withPoint) ? withPoint : undefined;
}

/** Undefined when there is no range: the number 0 is a point that never had one, while a typed 0 is meant. */
export function choiceOf(value: RangeChoice['value']): RangeChoice | undefined {
  if (value === 0 || value === '' || Number(value) === NO_VALUE) return undefined;
  const settled = typeof value === 'string' ? value.replace(/\.$/, '') : value;
  return { title: rangeTitle(settled), value: settled };
}
