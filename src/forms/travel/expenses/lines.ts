/*
 * Holds the expense line of the travel forms: its shape, its empty start, its sums for each
 * currency and its checks. Amounts stay as typed in the line; sums read them through amountOf and
 * checks through amountProblem, so a text that the checks refuse adds nothing to a sum. Currencies
 * are matched by identity, so a line must take its currency from the choices it carries.
 */
import { sum, toFixed } from '@/core/decimal';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import type { Choice, Item } from '@/forms/common/apply';
import { amountOf, amountProblem } from './amounts';
import '../texts';

export interface ExpenseChoices {
  categories: readonly Choice[];
  currencies: readonly Choice[];
}

export interface Expense {
  choices: ExpenseChoices;
  /** Where the date pickers start. */
  tripStart: string;
  category?: Choice;
  startDate: string;
  endDate: string;
  agenda: string;
  flightNumber: string;
  /**
   * A line without a currency enters no total, since sumIn looks for the currencies of the list.
   */
  currency?: Choice;
  /** Both as typed. Only the newer form has an advance for each line. */
  amount: string;
  advance: string;
}

export type ExpenseLine = Item<Expense>;

export interface Total {
  currency: Choice;
  amount: string;
}

export const readExpenseChoices = (reply: Fields): ExpenseChoices => ({
  categories: reply.rows('CostCategory', (row) => ({
    id: row.text('CostCategoryId', 'Id'),
    label: row.text('CostCategory'),
  })),
  currencies: reply.rows('Currency', (row) => ({
    id: row.text('CurrenyId', 'CurrencyId', 'Id'),
    label: row.text('Currency'),
  })),
});

/**
 * The first currency is preselected; with an empty list it stays undefined.
 */
export const emptyExpense = (choices: ExpenseChoices, tripStart: string): Expense => ({
  choices,
  tripStart,
  startDate: '',
  endDate: '',
  agenda: '',
  flightNumber: '',
  currency: choices.currencies[0],
  amount: '',
  advance: '',
});

export const lineTitle = (number: number) => `${t('mobile.module.detail.reservefund')} ${number}`;

type Column = 'amount' | 'advance';

/**
 * "0.10", "1,234.5", an empty text and "0.2" in one currency give "1234.80". The sum is made by
 * the decimal helpers and not by adding numbers, which would bring in rounding errors.
 */
export const sumIn = (lines: readonly Expense[], currency: Choice, column: Column = 'amount'): string =>
  toFixed(sum(lines.filter((line) => line.currency === currency).map((line) => amountOf(line[column]))), 2);

/** In the order of the company's currencies; one that adds up to nothing is left out. */
export const totalsOf = (lines: readonly Expense[], column: Column = 'amount'): Total[] =>
  (lines[0]?.choices.currencies ?? [])
    .map((currency) => ({ currency, amount: sumIn(lines, currency, column) }))
    .filter(({ amount }) => Number(amount) !== 0);

/**
 * An unset date is neither before nor after another, so it passes. Comparing text puts dates in
 * order as long as both are written "YYYY-MM-DD".
 */
const isBefore = (first: string, second: string) => first !== '' && second !== '' && first < second;

interface Bounds {
  startDate: string;
  endDate: string;
  needsEndDate?: boolean;
}

/**
 * Returns at the first problem, so the order of the checks decides which message is seen when a
 * line has several.
 */
function problemOf(line: Expense, trip: Bounds): string | undefined {
  if (!line.category) return t('mobile.module.onbusiness.noexpensetypeprompttext');
  if (trip.needsEndDate && !line.endDate) return t('mobile.module.onbusiness.noapplyenddatetimeprompttext');
  if (isBefore(line.endDate, line.startDate))
    return t('mobile.module.onbusiness.applyformdateerrorprompttext');
  if (isBefore(line.startDate, trip.startDate))
    return t('mobile.module.onbusiness.applyfromstartdatelessthanstartdate');
  if (isBefore(trip.endDate, line.endDate))
    return t('mobile.module.onbusiness.applyformenddatemorethanenddate');
  // An empty amount passes, and so does the empty advance of a form that doesn't ask for one. The
  // advance is looked at only when the amount is in order.
  return amountProblem(line.amount) ?? amountProblem(line.advance);
}

export const problemAt = (title: string, problem: string) => t('mobile.travel.problemat', { title, problem });

/** What is wrong with the first faulty line, and which line it is. */
export function linesProblem(lines: readonly Expense[], trip: Bounds): string | undefined {
  for (const [at, line] of lines.entries()) {
    const problem = problemOf(line, trip);
    // Lines count from 1 for the reader, so the line at index 1 is reported as "Expense 2".
    if (problem) return problemAt(lineTitle(at + 1), problem);
  }
  return undefined;
}
