import type { Text } from '../data/text';
import { daysBetween } from '../data/times';
import { type Fields, fields, refuse, type SignedInCall } from '../wire/endpoint';
import type { Expense, Money } from './kinds';
import { costCategories, currencies, type Named, projects } from './offer';

export const wrong = (name: string) => refuse(`"${name}" is missing or wrong.`, `“${name}”缺失或有误。`);

/** The two generations capitalise the same fields differently. */
export const fieldOf = (record: Fields, name: string): unknown =>
  Object.entries(record).find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1];

export function matching(record: Fields, name: string, pattern: RegExp): string {
  const value = fieldOf(record, name);
  return ['string', 'number'].includes(typeof value) && pattern.test(String(value))
    ? String(value)
    : wrong(name);
}

export const asTyped = (text: string): Text => ({ en: text, zh: text });
export const optionalText = (record: Fields, name: string) => asTyped(String(fieldOf(record, name) ?? ''));
export const requiredText = (record: Fields, name: string) => asTyped(matching(record, name, /\S/));

export const oneOf = <T extends Named>(list: T[], record: Fields, name: string): T =>
  list.find(({ id }) => id === fieldOf(record, name)) ?? wrong(name);

export function listIn(record: Fields, name: string): Fields[] {
  const list = fieldOf(record, name);
  return Array.isArray(list) ? list.map(fields) : wrong(name);
}

export interface Period {
  /** "YYYY-MM-DD HH:mm". */
  from: string;
  to: string;
}

export function periodIn(record: Fields): Period {
  const [from = '', to = ''] = ['start', 'end'].map((side) => {
    const date = matching(record, `${side}Date`, /^\d{4}-\d\d-\d\d$/);
    return `${date} ${matching(record, `${side}Time`, /^\d\d:\d\d(:\d\d)?$/).slice(0, 5)}`;
  });
  if (to.slice(0, 10) < from.slice(0, 10))
    refuse('The trip ends before it starts.', '结束时间早于开始时间。');
  if (daysBetween(from.slice(0, 10), to.slice(0, 10)) > 180) {
    refuse('A trip lasts 180 days at most.', '出差最长180天。');
  }
  return { from, to };
}

const centsIn = (record: Fields, name: string) =>
  Math.round(Number(matching(record, name, /^(0|-?\d+\.\d\d)$/)) * 100);

export function expensesIn(body: Fields, { from, to }: Period): Expense[] {
  return listIn(body, 'travelDetailList').map((line) => {
    const [startDate = '', endDate = ''] = ['startDate', 'endDate'].map((name) => {
      const date = matching(line, name, /^(\d{4}-\d\d-\d\d)?$/);
      return date && (date < from.slice(0, 10) || date > to.slice(0, 10)) ? wrong(name) : date;
    });
    return {
      category: oneOf(costCategories, line, 'costCategoryId'),
      currency: oneOf(currencies, line, 'currenyId'),
      cents: centsIn(line, 'costAmount'),
      startDate,
      endDate,
      agenda: optionalText(line, 'agenda'),
      flightNumber: optionalText(line, 'flightNumber').en,
    };
  });
}

export function advancesIn(body: Fields): Money[] {
  const advances = listIn(body, 'travelAdvanceList').map((entry) => ({
    currency: oneOf(currencies, entry, 'advanceCurrenyId'),
    cents: centsIn(entry, 'advanceTotalAmount'),
  }));
  const isOncePerCurrency = new Set(advances.map(({ currency }) => currency)).size === advances.length;
  return isOncePerCurrency ? advances : wrong('travelAdvanceList');
}

/** Projects, expense types and currencies look alike in both generations. */
export const choiceLists = ({ language }: SignedInCall) => ({
  customers: projects.map(({ id, name }) => ({ CustId: id, CustName: name[language] })),
  categories: costCategories.map(({ id, name }) => ({ CostCategoryId: id, CostCategory: name[language] })),
  currencies: currencies.map(({ id, name }) => ({ CurrenyId: id, Currency: name[language] })),
});
