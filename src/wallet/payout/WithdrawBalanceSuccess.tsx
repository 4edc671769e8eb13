/*
 * Confirms a payout with its amount and the time by which it is announced to arrive, one day from
 * now, and leads back to the screen it was started from.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { formatAmount } from '@/core/amounts';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ResultPage, returnTo } from '@/esign/steps';
import { AppText } from '@/ui/controls/text';
import { vars } from '@/ui/theme';
import '../texts';

export default function WithdrawBalanceSuccess({ navigation, route }: ScreenProps<'WithdrawBalanceSuccess'>) {
  // Without parameters the page still works: it returns to 'IntegralWallet' and leaves the amount
  // out.
  const { fromAct = 'IntegralWallet', amount } = route.params ?? {};
  // Computed once, in the state's initializer, so the announced time stays put when the page
  // renders again.
  const [arrival] = useState(() => dayjs().add(1, 'day').format('YYYY-MM-DD HH:mm'));
  return (
    <ResultPage
      detail={`${t('mobile.module.mine.wallet.widthdrawTime')}${arrival}`}
      navigation={navigation}
      onLeave={() => returnTo(navigation, fromAct)}
      text={t('mobile.module.mine.wallet.widthdrawSuccess')}
      title={t('mobile.module.mine.wallet.manage.balance.widthdrawBalance.title')}
    >
      {amount && <AppText style={styles.amount}>{`¥${formatAmount(amount)}`}</AppText>}
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  amount: { fontSize: 34, lineHeight: 42, fontWeight: 'bold', color: vars.$title_text_color },
});
