/*
 * Draws the payment wallet: its summary, two filters for month and category, the totals for that
 * choice and the paged records below. The filters are the key of the paged list, so a change of
 * either loads other records, and a fresh load also renews the summary. The totals arrive with the
 * records but are kept apart from them, under the month and category they were asked for. The
 * events `savePassword` and `updateMultipleWallet` reload both the summary and the list, and
 * paying out first makes sure that there is a pay password.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { getMonth, getYYYYMMFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { pick } from '@/ui/pickers/pick';
import { textSize, vars } from '@/ui/theme';
import { pickRecentMonth, thisMonth } from '../components/months';
import { RecordRow } from '../components/RecordRow';
import { offerFirstPassword } from '../password/prompts';
import { MultipleWalletService, PAYOUT, type WalletRecord } from './MultipleWalletService';
import { WalletSummary } from './WalletSummary';
import { hasPayPassword, whenRegistered } from './whenRegistered';
import '../icons';
import '../texts';

/**
 * The number 0 stands for all categories, as `getWalletList` expects; the others are strings. The
 * values also end the text keys of their names.
 */
const CATEGORIES = [0, '1', '2', '3', '4'] as const;
type Category = (typeof CATEGORIES)[number];

/** Payouts come without their sign. */
function signed(amount: string, typeValue: number | undefined): string {
  // Only a text that begins with a digit gets the minus: a payout of `12.00` becomes `-12.00`,
  // while one that already has a sign stays as it is.
  const text = formatAmount(amount);
  return typeValue === PAYOUT && /^\d/.test(text) ? `-${text}` : text;
}

const nameOf = (category: Category) => t(`mobile.module.mine.wallet.category.${category}`);

export default function MultipleWallets({ navigation }: ScreenProps<'MultipleWallets'>) {
  const [month, setMonth] = useState(thisMonth);
  const [category, setCategory] = useState<Category>(0);
  // Kept by "month category", so an answer that comes after the filters have changed lands under
  // its own key and not under the choice now shown.
  const [totals, setTotals] = useState<Record<string, { income: string; withdraw: string } | undefined>>({});
  const money = useLatest({}, { load: (_, { tag }) => MultipleWalletService.getWalletMoney(tag) });
  const paged = usePaged(
    { month, category },
    {
      async load(asked, { page, tag, isFresh }) {
        // Not awaited, so the records don't wait for the balance and a failure there doesn't fail
        // the list.
        if (isFresh) void money.reload();
        const { income, withdraw, ...rows } = await MultipleWalletService.getWalletList(
          asked.category,
          asked.month,
          page,
          tag,
        );
        // Built on the latest value, since answers for several choices can come in close together
        // and one must not wipe out another.
        setTotals((known) => ({ ...known, [`${asked.month} ${asked.category}`]: { income, withdraw } }));
        return rows;
      },
      // The kind is part of the key, so a payout and an income with the same id stay two rows.
      idOf: ({ id, typeValue }: WalletRecord) => `${typeValue} ${id}`,
    },
  );
  const reload = () => Promise.all([money.reload(), paged.reload()]);
  useEvent('savePassword', reload);
  useEvent('updateMultipleWallet', reload);

  const payOut = () =>
    whenRegistered(navigation, async () => {
      // A password already known saves the request. Otherwise the back end is asked, as the
      // summary may not have loaded or may be older than the password.
      if (money.data?.hasPassword || (await hasPayPassword())) navigation.navigate('MultipleWithdraw');
      else await offerFirstPassword({ navigation, wallet: 'payment', fromAct: 'MultipleWallets' });
    });
  const pickCategory = async () => {
    const title = t('mobile.module.mine.wallet.category');
    // Closing the picker without a choice keeps the category. It has to be `??`, because 0 is a
    // real choice: with `||`, going back to all categories would do nothing.
    setCategory(
      (await pick({ title, options: CATEGORIES, label: nameOf, isSelected: (one) => one === category })) ??
        category,
    );
  };

  // Undefined until the first answer for this choice; the line of totals stays empty until then.
  const shown = totals[`${month} ${category}`];
  const header = (
    <>
      <WalletSummary money={money} onPayOut={payOut} />
      <View style={styles.filters}>
        <Button
          icon="choose_month"
          // Back to January of last year.
          onPress={async () => setMonth((await pickRecentMonth(month, 11 + getMonth())) ?? month)}
          size="small"
          title={getYYYYMMFormat(month)}
          variant="tinted"
        />
        <Button
          icon="wallet_filter"
          onPress={pickCategory}
          size="small"
          title={nameOf(category)}
          variant="tinted"
        />
      </View>
      <AppText style={styles.totals}>
        {shown &&
          `${t('mobile.module.mine.wallet.income')} ${formatAmount(shown.income)}  ·  ${t('mobile.module.mine.wallet.claimed')} ${formatAmount(shown.withdraw)}`}
      </AppText>
    </>
  );
  // In the rows a void record takes its own tone before its kind is looked at, so a void payout is
  // not drawn as money going out.
  return (
    <Screen
      actions={[
        {
          title: t('mobile.module.mine.wallet.managerWithdraw'),
          icon: 'wallet_settings',
          onPress: () => navigation.navigate('ManageWithdraw'),
        },
      ]}
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.mine.wallet.title')}
    >
      <PagedList
        empty={{ emptyTitle: t('mobile.module.mine.wallet.nodetail') }}
        header={header}
        paged={paged}
        renderRow={({ id, title, typeValue, amount, time, isVoid }) => (
          <RecordRow
            amount={signed(amount, typeValue)}
            onPress={() =>
              navigation.navigate('MultipleWalletsDetail', { itemId: id, typeValue, itemTitle: title })
            }
            time={time}
            title={title}
            tone={isVoid ? 'void' : typeValue === PAYOUT ? 'out' : 'in'}
          />
        )}
      />
    </Screen>
  );
}

/**
 * The totals keep the height of one line while they are empty, so the list doesn't jump when they
 * arrive.
 */
const styles = StyleSheet.create({
  filters: { marginTop: 20, marginHorizontal: vars.$page_horizontal_space, flexDirection: 'row', gap: 8 },
  totals: {
    minHeight: 20,
    marginVertical: 10,
    marginHorizontal: 20,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
  },
});
