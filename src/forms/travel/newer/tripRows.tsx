/*
 * Builds the rows of the trip form as data: upperBlocks, periodRows and lowerBlocks describe what
 * is asked, and nothing here lays them out on a screen. Rows take their values, choices and
 * visibility from the trip, and their handlers write back through form.set, so the form is the one
 * state they share. The start matters beyond its own row, because a fresh expense line takes its
 * first day from it.
 */
import { getNowFormatDate, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { type Block, type Form, itemList, rowsFor, useValues } from '@/forms/common/apply';
import { showMessage } from '@/ui/overlays/message';
import { pickDateTime } from '@/ui/pickers/pickDate';
import { ExpenseTotalsPanel } from '../expenses/ExpenseTotalsPanel';
import { expenseRows } from '../expenses/expenseRows';
import { type Expense, emptyExpense, lineTitle } from '../expenses/lines';
import { openProjectSearch } from '../projects/projectCodes';
import { AdvanceMoneyPanel } from './AdvanceMoneyPanel';
import { ConfiguredRow } from './ConfiguredRow';
import { dayOf, orderProblem, type Trip } from './trip';
import '../texts';

const row = rowsFor<Trip>();
const lineRow = rowsFor<Expense>();

/**
 * Draws nothing while the trip has no fields. A change is merged into the entry at the same
 * position and the other entries are kept. The list is read from form.values when the change
 * arrives, not from the last render, so two edits in a row don't undo each other.
 */
function ConfiguredRows({ form }: { form: Form<Trip> }) {
  return useValues(form, ({ fields }) => fields)?.map((field, at) => (
    <ConfiguredRow
      field={field}
      key={field.id}
      onChange={(entry) =>
        form.set({
          fields: form.values.fields?.map((one, place) => (place === at ? { ...one, ...entry } : one)),
        })
      }
    />
  ));
}

export const upperBlocks: Block<Trip>[] = [
  [
    row.option('type', {
      title: 'mobile.module.onbusiness.traveltypetitletext',
      required: true,
      options: ({ offer }) => offer.types,
      note: ({ type }) => type?.description,
    }),
    row.text('destination', {
      title: 'mobile.module.onbusiness.destinationtitle',
      placeholder: 'mobile.module.onbusiness.destinationplaceholdertext',
      required: true,
      maxLength: 20,
    }),
    row.value({
      title: 'mobile.module.detail.projectcode',
      required: true,
      // An offer without projects leaves this row out, since the search would have nothing to
      // list.
      when: ({ offer }) => offer.projects.length > 0,
      value: ({ project }) => project?.label ?? '',
      onPress: (form) => openProjectSearch(form.values.offer.projects, (project) => form.set({ project })),
    }),
    row.own(ConfiguredRows),
  ],
];

const momentRow = (side: 'start' | 'end', title: string) =>
  row.value({
    title,
    required: true,
    placeholder: 'mobile.module.leaveapply.leaveapplydatedefault',
    value: (trip) => getYYYYMMDDhhmmFormat(trip[side]),
    // A side that is still empty opens the picker at 00:00 of the current date. Leaving the picker
    // without a choice changes nothing.
    async onPress(form) {
      const moment = await pickDateTime({
        title: t(title),
        value: form.values[side] || `${getNowFormatDate()} 00:00`,
      });
      if (!moment) return;
      form.set(side === 'start' ? { start: moment, isStartPicked: true } : { end: moment });
      // This comes after the set so that the moment just picked is judged too. A wrong order gives
      // a message but the moment stays in the form, so the other side can be moved next.
      const problem = orderProblem(form.values);
      if (problem) showMessage('error', problem);
    },
  });

export const periodRows = [
  momentRow('start', 'mobile.module.common.startTime'),
  momentRow('end', 'mobile.module.common.endTime'),
];

const lines = itemList<Trip, Expense>('lines', {
  title: lineTitle,
  addTitle: 'mobile.module.onbusiness.addbuttontext',
  // The start date stands after the spread and so wins over the one emptyExpense may give.
  fresh: ({ offer, start }) => ({ ...emptyExpense(offer, dayOf(start)), startDate: dayOf(start) }),
  rows: [
    expenseRows.category,
    lineRow.date('startDate', { title: 'mobile.module.common.startdate' }),
    lineRow.date('endDate', {
      title: 'mobile.module.common.enddate',
      placeholder: 'mobile.module.leaveapply.leaveapplydatedefault',
      required: true,
    }),
    expenseRows.agenda,
    expenseRows.amount,
  ],
});

const withLines = { when: (trip: Trip) => trip.lines.length > 0 };

/**
 * The expense list depends on the offer, while the two panels after it depend on the lines: with
 * expenses allowed but no line added yet, the list is there and both panels are not.
 */
export const lowerBlocks: Block<Trip>[] = [
  [
    row.area('reason', {
      title: 'mobile.module.onbusiness.travelreasontitletext',
      placeholder: 'mobile.module.onbusiness.travelreasonplaceholdertext',
      required: true,
    }),
    row.files('files'),
    row.area('itinerary', {
      title: 'mobile.module.detail.trip',
      placeholder: 'mobile.module.onbusiness.detailitineraryplaceholdertext',
      required: true,
    }),
  ],
  { ...lines, when: ({ offer }) => offer.hasExpenses },
  [row.own(ExpenseTotalsPanel, withLines)],
  row.own(AdvanceMoneyPanel, withLines),
];
