/*
 * Builds the cards of the six e-forms that keep their own fields in a nested record. eForm
 * supplies the shared part, a title and a first line with the person's display name, and each kind
 * adds a function that turns the nested record into further lines. Two values are calculated
 * instead of read: the weeks of pregnancy and the total of a training subsidy.
 */
import { parseDate } from '@/core/dates';
import { sum } from '@/core/decimal';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { line } from './lines';
import type { FormKind, Line } from './types';
import '@/forms/texts';

const PREGNANCY_DAYS = 279;

/** Whole weeks up to today, or to the day on which the pregnancy has ended; '' without a date. */
export function pregnancyWeeks(expectedDate: string, endedOn = ''): string {
  // A missing or unreadable date leaves `start` undefined, which the next line turns into ''.
  const start = parseDate(expectedDate)?.subtract(PREGNANCY_DAYS, 'day');
  // diff is negative for a start in the past, hence the minus sign. Truncating goes towards zero,
  // so a start less than a week ahead still gives '0', where rounding down would give -1.
  return start ? String(Math.trunc(-start.diff(parseDate(endedOn) ?? Date.now(), 'day') / 7)) : '';
}

/**
 * The day of delivery is looked up before the day on which the pregnancy ended otherwise; either
 * one stops the count from growing with today's date.
 */
export const weeksIn = (own: Fields): string =>
  pregnancyWeeks(own.day('expectedDeliverDate'), own.day('actualDeliverDate', 'gestationEndDate'));

/**
 * An absent list gives '', an empty one '0'. Decimal addition keeps 0.1 + 0.2 at '0.3', where
 * plain numbers would show 0.30000000000000004.
 */
export function trainingSum(own: Fields): string {
  const items = 'personBenefitTrainingItemViewList';
  return own.has(items) ? sum(own.rows(items, (item) => item.decimal('subsidyAmount'))).toFixed() : '';
}

/** An e-form keeps its own fields in `obj`. */
const eForm = (name: string, nameKey: string, lines: (own: Fields) => Line[]): FormKind => ({
  name,
  title: name,
  // LeaveName and displayName are read from the outer form; `lines` gets only the nested record.
  card: (form) => ({
    title: t(name) + form.text('LeaveName'),
    lines: [line(nameKey, form.text('displayName')), ...lines(form.record('obj'))],
  }),
});

const [NAME, APPLICANT] = ['mobile.module.common.name', 'mobile.module.entry.applyname'];

export const resignation = eForm('mobile.module.employeeResign.title', NAME, (own) => [
  line('mobile.module.employeeResign.resignDate', own.day('resignationDate')),
  line('mobile.module.dimission.dimissionreason', own.text('reasonLabel')),
]);

export const congratulation = eForm('mobile.module.congratulation.apply.title', APPLICANT, (own) => [
  line(
    'mobile.module.congratulation.apply.fundtype',
    `${own.text('eventTypeLabel')};${own.text('eventTypeDetailLabel')}`,
  ),
  line('mobile.module.congratulation.apply.funddate', own.dayText('dateEvent')),
]);

export const selfDevelopment = eForm('mobile.module.selfDevelopment.title', APPLICANT, (own) => [
  line('mobile.module.selfDevelopment.year', own.text('applyYear')),
  line('mobile.module.selfDevelopment.quarter', own.text('applyQuarterLabel')),
]);

export const pregnancy = eForm('mobile.module.pregnancy.apply.title', NAME, (own) => [
  line('mobile.module.pregnancy.apply.deliverydate', own.dayText('expectedDeliverDate')),
  line('mobile.module.pregnancy.apply.expectpregnancyweek', weeksIn(own)),
  line('mobile.module.pregnancy.apply.actualdeliverydate', own.dayText('actualDeliverDate')),
  line('mobile.module.pregnancy.apply.miscarriagedate', own.dayText('gestationEndDate')),
]);

export const childrenSubsidy = eForm('mobile.module.education.apply.title', NAME, (own) => [
  line('mobile.module.education.apply.amount', own.text('subsidyAmount')),
]);

export const trainingSubsidy = eForm('mobile.module.languageSubsidy.title', NAME, (own) => [
  line('mobile.module.education.apply.amount', trainingSum(own)),
]);
