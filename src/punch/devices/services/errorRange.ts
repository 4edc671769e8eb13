import { readTypedAmount, type TypedAmount, typingProblem } from '@/core/decimal';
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

export const RULES = { places: 1, max: '99999999999.9' };

const START = /^(0(?!\d)|[1-9])/;

/** Whether the field takes the key that led to this text. */
export const takesRange = (text: string, before: string) =>
  (text.length < before.length || START.test(text)) && !typingProblem(text, RULES, before);

export const readRange = (text: string): TypedAmount =>
  START.test(text) ? readTypedAmount(text, RULES) : { problem: 'notANumber' };

/** Undefined when there is no range: the number 0 is a point that never had one, while a typed 0 is meant. */
export const choiceOf = (value: RangeChoice['value']): RangeChoice | undefined =>
  value === 0 || value === '' || Number(value) === NO_VALUE ? undefined : { title: rangeTitle(value), value };
