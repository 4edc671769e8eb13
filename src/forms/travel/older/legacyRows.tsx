/*
 * Builds the rows of the older travel form, most of them governed by the offer's row settings: a
 * key missing there takes its row away, and a present one supplies the title. The type, mode and
 * period are not among them, as they are drawn by components of their own. Values are read from
 * and written to the LegacyTrip in the form.
 */
import { type Block, itemList, rowsFor } from '@/forms/common/apply';
import { ExpenseTotalsPanel } from '../expenses/ExpenseTotalsPanel';
import { expenseRows } from '../expenses/expenseRows';
import { type Expense, emptyExpense, lineTitle, totalsOf } from '../expenses/lines';
import { openProjectSearch } from '../projects/projectCodes';
import type { RowKey } from '../rowSettings';
import { AdvanceMoneyList } from './AdvanceMoneyList';
import type { LegacyTrip } from './legacyTrip';
import '../texts';

const row = rowsFor<LegacyTrip>();
const lineRow = rowsFor<Expense>();

/** The company decides whether the row is there, and what it is called. */
const configured = (key: RowKey) => ({
  title: ({ offer }: LegacyTrip) => offer.rows[key]?.title,
  when: ({ offer }: LegacyTrip) => offer.rows[key] !== undefined,
});

/**
 * Has no onPress, as the value comes with the offer and is not stored in the trip.
 */
const knownRow = (key: RowKey) =>
  row.value({ ...configured(key), value: ({ offer }) => offer.rows[key]?.value ?? '' });

export const applicantBlocks: Block<LegacyTrip>[] = [
  [
    knownRow('job'),
    knownRow('cellphone'),
    row.option('costBelong', {
      ...configured('costBelong'),
      required: true,
      // The fallback is for the type alone, as the row is not shown without its setting.
      options: ({ offer }) => offer.rows.costBelong?.choices ?? [],
    }),
    knownRow('department'),
  ],
];

export const placeRows = [
  row.text('destination', {
    ...configured('officeLocation'),
    required: true,
    maxLength: 20,
    dropsEmoji: true,
  }),
  row.value({
    ...configured('projectCodeId'),
    required: true,
    value: ({ project }) => project?.label ?? '',
    onPress: (form) => openProjectSearch(form.values.offer.projects, (project) => form.set({ project })),
  }),
];

/**
 * Used twice below: its title labels the button that adds a line, and its condition decides
 * whether the list is there.
 */
const expenses = configured('expensesDetail');

const lines = itemList<LegacyTrip, Expense>('lines', {
  title: lineTitle,
  addTitle: expenses.title,
  // Reads the start date when the line is added; moving the trip later does not pass through here.
  fresh: ({ offer, period }) => emptyExpense(offer, period.startDate),
  rows: [
    expenseRows.category,
    lineRow.date('startDate', { title: 'mobile.module.common.startdate', initial: (line) => line.tripStart }),
    lineRow.date('endDate', {
      title: 'mobile.module.common.enddate',
      // A line without a start date of its own falls back to the start of the trip.
      initial: (line) => line.startDate || line.tripStart,
    }),
    expenseRows.agenda,
    lineRow.text('flightNumber', { title: 'mobile.module.onbusiness.flightno', maxLength: 20 }),
    expenseRows.amount,
  ],
});

/**
 * Files are marked as required just where proofAbove is 0, meaning for every trip. A threshold
 * above 0 depends on the duration, which the trip doesn't hold, so proofProblem decides that case
 * on sending. The advances row needs no look at the settings, because keepAdvances adds none where
 * they aren't shown.
 */
export const lowerBlocks: Block<LegacyTrip>[] = [
  [
    row.area('itinerary', { ...configured('specificMatters'), required: true }),
    row.area('remark', { ...configured('customerRelevant'), required: true, visibleOnly: true }),
    row.files('files', { required: ({ type }) => type.proofAbove === 0 }),
  ],
  { ...lines, when: expenses.when },
  [row.own(ExpenseTotalsPanel, { when: (trip) => totalsOf(trip.lines).length > 0 })],
  row.own(AdvanceMoneyList, { when: ({ advances }) => advances.length > 0 }),
];
