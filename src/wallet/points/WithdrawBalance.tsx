/*
 * Fills the shared payout form for the points wallet: where the money goes, how much there is and
 * how it is sent. The chosen channel is state of this screen, changed by the callback given to
 * PaymentAccount. The same accountOf serves the row on display and the check before sending, the
 * first with loaded data, the second with fresh data.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import { Screen } from '@/ui/layout/Screen';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { ListRow } from '@/ui/lists/ListRow';
import { inform } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { isCovered } from '../payout/amounts';
import { PayoutForm } from '../payout/PayoutForm';
import type { PayoutWay } from '../payout/usePayout';
import { AlipayAvatar } from './AlipayAvatar';
import { ALIPAY, lastPayType, offersWeChat, type PayType, WECHAT } from './payType';
import { applyWithdraw, getZarnCoin, judgeLocked, type PointsUser, pointsPurse } from './pointsService';
import { usePointsUser } from './usePointsUser';
import '../icons';
import '../texts';

/** Undefined where the money would have nowhere to go. */
function accountOf(payType: PayType | undefined, { alipay }: PointsUser) {
  // A kept WeChat choice that is no longer offered falls through to the next test and ends as
  // undefined, just like no choice or Alipay without a bound account.
  if (payType === WECHAT && offersWeChat())
    return { icon: 'wallet_wechat', title: t('mobile.module.mine.wallet.wechat') };
  if (payType !== ALIPAY || !alipay) return undefined;
  return { icon: 'wallet_alipay', title: t('mobile.module.mine.wallet.alipay'), ...alipay };
}

export default function WithdrawBalance({ navigation }: ScreenProps<'WithdrawBalance'>) {
  const user = usePointsUser(navigation);
  // Passed as a function, so the kept choice is read once, on mount.
  const [payType, setPayType] = useState(lastPayType);
  const leave = () => returnTo(navigation, 'IntegralWallet');
  useOwnWayBack(navigation, leave);

  const way: PayoutWay = {
    purse: pointsPurse,
    home: 'IntegralWallet',
    fromAct: 'WithdrawBalance',
    reload: user.reload,
    // The first obstacle found is the one told: no account, then too little money, then a lock.
    // The lock notice is not awaited, because this runs under the loading overlay, which would
    // otherwise last until the notice is closed.
    async prepare(amount) {
      // Balance and account on the page may be out of date by now, so both are fetched anew, side
      // by side with the lock.
      const [fresh, lockNotice] = await Promise.all([getZarnCoin(), judgeLocked()]);
      const account = accountOf(payType, fresh);
      if (!account) showMessage('warning', t('mobile.module.mine.wallet.selectCount'));
      else if (!isCovered(amount, fresh.balance)) {
        showMessage('warning', t('mobile.module.mine.wallet.manage.balance.lessmoney'));
      } else if (lockNotice)
        void inform({ message: lockNotice, confirmText: t('mobile.module.common.confirm') });
      else return 'nickName' in account ? `${account.title} ${account.nickName}` : account.title;
      return undefined;
    },
    // The fallback only satisfies the type: without a choice, prepare finds no account and nothing
    // gets as far as sending.
    send: (order) => applyWithdraw(order, payType ?? ALIPAY),
  };

  return (
    <Screen
      onBack={leave}
      state={user}
      title={t('mobile.module.mine.wallet.manage.balance.widthdrawBalance.title')}
    >
      {(data) => {
        const account = accountOf(payType, data);
        // Somebody with a bound Alipay account may have chosen WeChat, and its row must not bear
        // the Alipay name and picture.
        const alipay = account && payType === ALIPAY ? data.alipay : undefined;
        return (
          <PayoutForm
            accountRow={
              <ListRow
                end={<AlipayAvatar uri={alipay?.avatar} />}
                icon={account?.icon ?? 'add_account'}
                onPress={() => navigation.navigate('PaymentAccount', { callback: setPayType })}
                title={account?.title ?? t('mobile.module.mine.wallet.manage.balance.addcount')}
                value={alipay?.nickName}
              />
            }
            balance={data.balance}
            labels={{
              account: t('mobile.module.mine.wallet.manage.balance.widthdrawBalance.ways'),
              amount: t('mobile.module.mine.wallet.manage.balance.widthdrawBalance.widthmoney'),
              button: t('mobile.module.mine.wallet.withdraw'),
            }}
            navigation={navigation}
            way={way}
          />
        );
      }}
    </Screen>
  );
}
