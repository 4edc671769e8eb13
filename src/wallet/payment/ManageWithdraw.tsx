/*
 * Offers two rows, the pay password and the payout accounts, and opens both through
 * `whenRegistered`. The row pressed last is remembered, so the `ManageWithdraw` event can repeat
 * the password step without pulling someone who wanted the accounts into it.
 */
import { useRef } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { hasPayPassword, whenRegistered } from './whenRegistered';
import '../icons';
import '../texts';

export default function ManageWithdraw({ navigation }: ScreenProps<'ManageWithdraw'>) {
  // A ref is enough, since nothing drawn depends on it. It starts at `password`, so an event
  // before any press opens the password step too.
  const lastRow = useRef<'password' | 'account'>('password');
  const openPassword = () => {
    lastRow.current = 'password';
    return whenRegistered(navigation, async () => {
      // Asked at each press, because a password may have been set since the last one.
      if (await hasPayPassword()) navigation.navigate('PwdWithdraw');
      else navigation.navigate('FirstSetPwd', { wallet: 'payment', fromAct: 'ManageWithdraw' });
    });
  };
  const openAccounts = () => {
    lastRow.current = 'account';
    return whenRegistered(navigation, () =>
      navigation.navigate('AccountManage', { fromAct: 'ManageWithdraw' }),
    );
  };
  useEvent('ManageWithdraw', () => lastRow.current === 'password' && openPassword());

  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.wallet.managerWithdraw')}>
      <Section>
        <ListRow icon="pay_password" onPress={openPassword} title={t('mobile.module.mine.wallet.pwd')} />
        <ListRow icon="wallet_alipay" onPress={openAccounts} title={t('mobile.module.mine.wallet.account')} />
      </Section>
    </Screen>
  );
}
