/*
 * Shows the balance of the payment wallet with the payout button, and below it the total income
 * and the total paid out. The figures come in through a loadable value, whose data may still be
 * missing, so each part copes with undefined by itself. Whether the balance is masked is the one
 * thing kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import type { Loadable } from '@/ui/layout/LoadState';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { Balance } from '../components/Balance';
import type { MultipleWalletService } from './MultipleWalletService';
import '../texts';

/**
 * Derived from the service's answer, so a field renamed there fails to compile here.
 */
type Money = Awaited<ReturnType<typeof MultipleWalletService.getWalletMoney>>;

/**
 * Being accessible as a whole, the label and its amount are read out together. A missing amount is
 * a dash, so that it can't be mistaken for a real zero.
 */
function Total({ label, amount }: { label: string; amount?: string }) {
  return (
    <View accessible style={styles.total}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={styles.amount}>{amount === undefined ? '–' : formatAmount(amount)}</AppText>
    </View>
  );
}

export function WalletSummary({ money, onPayOut }: { money: Loadable<Money>; onPayOut(): unknown }) {
  // Lives as long as the component does: a new mount starts with the balance visible. Missing data
  // is tested before this flag, so the stars appear only in place of a balance that has been
  // loaded.
  const [isHidden, setHidden] = useState(false);
  const { data } = money;
  return (
    <Balance
      action={<Button onPress={onPayOut} size="small" title={t('mobile.module.mine.wallet.claim')} />}
      amount={data && (isHidden ? '****' : formatAmount(data.balance))}
      beside={
        <Touchable
          accessibilityLabel={t(
            isHidden ? 'mobile.module.mine.wallet.show' : 'mobile.module.mine.wallet.hide',
          )}
          hitSlop={12}
          onPress={() => setHidden(!isHidden)}
        >
          <Icon color={vars.$quiet_text_color} name={isHidden ? 'eye_off' : 'eye_on'} size={20} />
        </Touchable>
      }
      label={t('mobile.module.mine.wallet.subTitle')}
      note={data?.moneyLine && `${t('mobile.module.mine.wallet.orderCoin')}${data.moneyLine}`}
      state={money}
    >
      <View style={styles.totals}>
        <Total amount={data?.totalIncome} label={t('mobile.module.mine.wallet.totalIncome')} />
        <Total amount={data?.totalWithdraw} label={t('mobile.module.mine.wallet.claimed')} />
      </View>
    </Balance>
  );
}

const styles = StyleSheet.create({
  totals: {
    marginTop: 10,
    paddingTop: 14,
    flexDirection: 'row',
    borderTopWidth: 1,
    borderColor: vars.$hairline_color,
  },
  total: { flex: 1, gap: 2 },
  label: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  amount: { fontSize: textSize.title, lineHeight: 24, fontWeight: 'bold', color: vars.$title_text_color },
});
