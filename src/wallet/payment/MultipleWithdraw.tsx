/*
 * Sets up a payout from the payment wallet: it loads the balance and the payee, and hands
 * `PayoutForm` the functions that check, send and reload. The wallet is read once for drawing and
 * again in `prepare`, so what was drawn is not what a payout relies on. On opening, the page also
 * asks whether the wallet is locked and, if so, offers a password reset.
 */
import { useEffect } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import { useReturn } from '../components/hooks';
import { offerReset } from '../password/prompts';
import { isCovered } from '../payout/amounts';
import { PayoutForm } from '../payout/PayoutForm';
import type { PayoutWay } from '../payout/usePayout';
import { MultipleWalletService, maskedPayee, paymentPurse } from './MultipleWalletService';
import '../icons';
import '../texts';

const fromAct = 'MultipleWithdraw';

/**
 * Both are needed to draw the page, so they are asked for together and one failure fails the load.
 */
async function loadWallet(tag = '') {
  const [{ balance }, { payee }] = await Promise.all([
    MultipleWalletService.getWalletMoney(tag),
    MultipleWalletService.getPersonId(tag),
  ]);
  return { balance, payee };
}

/**
 * Resolves with the line that names the payee when the payout can go on, and with undefined after
 * a warning. It reads the wallet anew, since the bound account or the balance may have changed
 * since the page was drawn, and the payout goes to the account bound at that time.
 */
async function prepare(amount: string): Promise<string | undefined> {
  const { balance, payee } = await loadWallet();
  if (!payee) showMessage('warning', t('mobile.module.mine.wallet.selectCount'));
  else if (!isCovered(amount, balance))
    showMessage('warning', t('mobile.module.mine.wallet.manage.balance.lessmoney'));
  else return `${t('mobile.module.mine.wallet.alipay')} ${maskedPayee(payee)}`;
  return undefined;
}

export default function MultipleWithdraw({ navigation }: ScreenProps<'MultipleWithdraw'>) {
  const wallet = useLatest({}, { load: (_, { tag }) => loadWallet(tag) });
  useReturn(navigation, wallet.reload);
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    void MultipleWalletService.checkIsLockAccount().then((notice) => {
      // The answer can come after the person has moved to another page, where the offer would be
      // out of place. A failed check gives no notice and so opens nothing.
      if (notice && navigation.isFocused())
        return offerReset({ navigation, wallet: 'payment', fromAct }, notice);
    });
  }, [navigation]);

  // `withdrawWallet` can be passed on its own because it doesn't use `this`.
  const way: PayoutWay = {
    purse: paymentPurse,
    home: 'MultipleWallets',
    fromAct,
    prepare,
    send: MultipleWalletService.withdrawWallet,
    reload: wallet.reload,
  };
  // Without a payee the form is still drawn but disabled, so its account row can lead to binding
  // one.
  return (
    <Screen onBack={navigation.goBack} state={wallet} title={t('mobile.module.mine.wallet.claim.title')}>
      {({ balance, payee }) => (
        <PayoutForm
          accountRow={
            <ListRow
              icon={payee ? 'wallet_alipay' : 'add_account'}
              onPress={() => navigation.navigate('AccountManage', { fromAct })}
              title={t(
                payee
                  ? 'mobile.module.mine.wallet.alipay'
                  : 'mobile.module.mine.wallet.manage.balance.addcount',
              )}
              value={payee && maskedPayee(payee)}
            />
          }
          balance={balance}
          disabled={!payee}
          labels={{
            account: t('mobile.module.mine.wallet.claim.way'),
            amount: t('mobile.module.mine.wallet.claim.amount'),
            button: t('mobile.module.mine.wallet.claim'),
          }}
          navigation={navigation}
          way={way}
        />
      )}
    </Screen>
  );
}
