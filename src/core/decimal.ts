import Big from 'big.js';
import { toLatinDigits } from './digits';

export { Big };

export type Decimal = Big | string | number;

const PLAIN = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d{1,2})?$/i;
const GROUPED = /^[+-]?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;

/** What a back end sent as a number or as the text of one; undefined for everything else. */
export function decimalOf(value: unknown): Big | undefined {
  if (value instanceof Big) return value;
  if (typeof value === 'number') return Number.isFinite(value) ? new Big(value) : undefined;
  if (typeof value !== 'string') return undefined;
  const text = GROUPED.test(value.trim()) ? value.trim().replaceAll(',', '') : value.trim();
  return PLAIN.test(text) ? new Big(text.replace(/^\+/, '')) : undefined;
}

/** What is missing counts as nothing. */
export const sum = (values: readonly (Decimal | null | undefined)[]): Big =>
  values.reduce<Big>((total, value) => total.plus(decimalOf(value) ?? 0), new Big(0));

/** Rounds half up: 1.005 is "1.01". */
export const toFixed = (value: Decimal, places: number): string =>
  new Big(value).round(places, Big.roundHalfUp).toFixed(places);

/** At most so many places, without zeros at the end: "7.5", "8". */
export const toPlain = (value: Decimal, places = 2): string =>
  new Big(value).round(places, Big.roundHalfUp).toFixed();

export interface AmountRules {
  /** Most digits after the point; 0 for whole numbers. */
  places?: number;
  /** 0 unless it is given. */
  min?: Decimal;
  max?: Decimal;
}

export type AmountProblem = 'empty' | 'notANumber' | 'ambiguous' | 'tooManyPlaces' | 'tooSmall' | 'tooLarge';

export type TypedAmount =
  { amount: string; problem?: undefined } | { amount?: undefined; problem: AmountProblem };

/** "1,234" and "1.234" are a thousand and more to some people, and little more than one to others. */
const AMBIGUOUS = /^[1-9]\d{0,2}[.,]\d{3}$/;

/** "1,2000" was hardly meant as 1.2, so its zeros count as decimals too. */
const MISGROUPED = /^[1-9]\d{0,2}[.,](\d{4,})$/;

function plainDigits(text: string): string | undefined {
  if (/^(\d+\.?\d*|\.\d+)$/.test(text)) return text;
  if (/^(\d+,\d*|,\d+)$/.test(text)) return text.replace(',', '.');
  if (/^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/.test(text)) return text.replaceAll(',', '');
  if (/^[1-9]\d{0,2}((\.\d{3})+,\d*|(\.\d{3}){2,})$/.test(text))
    return text.replaceAll('.', '').replace(',', '.');
  // Blanks, apostrophes and the Arabic mark only ever stand between thousands.
  if (/^[1-9]\d{0,2}([\s'’٬])\d{3}(\1\d{3})*([.,]\d*)?$/.test(text))
    return text.replace(/[\s'’٬]/g, '').replace(',', '.');
  return undefined;
}

/** An amount as a person typed it: read as it was meant or refused, never cut or rounded. */
export function readTypedAmount(typed: string, { places, min = 0, max }: AmountRules = {}): TypedAmount {
  const text = toLatinDigits(typed).trim();
  if (!text) return { problem: 'empty' };
  const unsigned = text.replace(/^[+-]/, '');
  if (AMBIGUOUS.test(unsigned) && !(places !== undefined && places > 2)) return { problem: 'ambiguous' };
  const digits = plainDigits(unsigned);
  if (digits === undefined) return { problem: 'notANumber' };
  const amount = new Big(text.startsWith('-') ? `-${digits}` : digits);
  const misgrouped = MISGROUPED.exec(unsigned)?.[1]?.length ?? 0;
  if (places !== undefined && (misgrouped > places || !amount.round(places).eq(amount)))
    return { problem: 'tooManyPlaces' };
  if (amount.lt(min)) return { problem: 'tooSmall' };
  if (max !== undefined && amount.gt(max)) return { problem: 'tooLarge' };
  return { amount: amount.toFixed() };
}

/** With one kind of separator after one to three digits, what follows may still become thousands. */
const MAYBE_THOUSANDS = /^[1-9]\d{0,2}([.,])\d*(\1\d*)*$/;

/**
 * Why a field doesn't take a change of its text. Separators are for `readTypedAmount` to judge, since they stand in
 * wrong places while a digit between them is replaced; for that, whatever is shorter than `before` is taken too.
 */
export function typingProblem(
  typed: string,
  { places = Number.POSITIVE_INFINITY, max }: Omit<AmountRules, 'min'> = {},
  before = '',
): AmountProblem | undefined {
  const text = toLatinDigits(typed);
  if (!/^[\d.,\s'’٬]*$/.test(text)) return 'notANumber';
  if (typed.length < before.length) return undefined;
  const decimals = /[.,](\d*)$/.exec(text)?.[1] ?? '';
  if (decimals.length > places && !MAYBE_THOUSANDS.test(text)) return 'tooManyPlaces';
  return readTypedAmount(text, { max }).problem === 'tooLarge' ? 'tooLarge' : undefined;
}
