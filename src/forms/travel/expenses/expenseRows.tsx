/*
 * Defines the category, agenda and amount rows, each working on a form whose values are a single
 * expense. The amount row joins two of these values: typing sets the amount, the tag opens a
 * picker for the currency, and both go back through form.set.
 */
import { t } from '@/core/i18n';
import { rowsFor, useValues } from '@/forms/common/apply';
import { useSinglePress } from '@/ui/controls/touchable';
import { pick } from '@/ui/pickers/pick';
import { AmountRow } from './AmountRow';
import type { Expense } from './lines';
import '../texts';

const row = rowsFor<Expense>();

/** The rows of which both forms make their expense lines. */
export const expenseRows = {
  category: row.option('category', {
    title: 'mobile.module.detail.cost.type',
    required: true,
    // The line carries its own choices, so this row needs nothing beyond the line's form.
    options: ({ choices }) => choices.categories,
  }),
  agenda: row.text('agenda', {
    title: 'mobile.module.onbusiness.costdescriptiontitle',
    placeholder: 'mobile.module.onbusiness.costdescriptionplaceholdertext',
    multiline: true,
    dropsEmoji: true,
  }),
  amount: row.own(function ExpenseAmountRow({ form }) {
    const { amount, currency } = useValues(form, ({ amount, currency }) => ({ amount, currency }));
    const chooseCurrency = useSinglePress(async () => {
      const chosen = await pick({
        title: t('mobile.travel.currency'),
        options: form.values.choices.currencies,
        label: ({ label }) => label,
        // Compared by identity, which works because the current currency comes from the same list
        // as the options.
        isSelected: (one) => one === currency,
      });
      // Leaving the picker without a choice keeps the currency as it was.
      if (chosen) form.set({ currency: chosen });
    });
    return (
      <AmountRow
        onChange={(typed) => form.set({ amount: typed })}
        tag={
          currency && {
            text: currency.label,
            label: `${t('mobile.travel.currency')}, ${currency.label}`,
            onPress: chooseCurrency as () => void,
          }
        }
        title={t('mobile.module.onbusiness.applicationamounttitletext')}
        value={amount}
      />
    );
  }),
};
