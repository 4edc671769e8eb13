/*
 * Shows the balance of the points wallet and leads to its records, its payout form and its
 * channels. Withdrawing has two conditions, checked in this order: a completed registration, then
 * a payment password. Whoever lacks one is led to the step that supplies it, and the payout form
 * opens only when both are there.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { isRegistered, knownVerifyStatus, offerToRegister } from '@/esign';
import { knownRecord } from '@/login';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { Balance } from '../components/Balance';
import { offerFirstPassword } from '../password/prompts';
import { getZarnCoin } from './pointsService';
import { usePointsUser } from './usePointsUser';
import '../icons';
import '../texts';

export default function IntegralWallet({ navigation }: ScreenProps<'IntegralWallet'>) {
  const user = usePointsUser(navigation);

  const register = async () => {
    // The session is read only after this wait, so a phone number that arrives meanwhile still
    // counts. With a number the way leads straight to the verification code, without one to
    // entering a phone first.
    await withLoading(() => knownRecord('contact'));
    const { areaCode: phoneCode, userInfo } = session.loginResponseData ?? {};
    if (userInfo?.phoneNumber)
      navigation.navigate('VerificationCode', { phoneCode, backAct: 'IntegralWallet' });
    else navigation.navigate('NewPhoneRegister', { backAct: 'IntegralWallet' });
  };
  const withdraw = async () => {
    // Only a fresh "none" leads to a first password, which asks for no old one.
    const [status, { hasPassword }] = await withLoading(() =>
      Promise.all([knownVerifyStatus(), user.data?.hasPassword ? user.data : getZarnCoin()]),
    );
    // Somebody with neither registration nor password is offered only the registration. This run
    // ends there, and the password comes up at a later press.
    if (!isRegistered(status)) {
      if (await offerToRegister()) await register();
    } else if (hasPassword) navigation.navigate('WithdrawBalance');
    else await offerFirstPassword({ navigation, wallet: 'points', fromAct: 'IntegralWallet' });
  };

  // The loading state goes to Balance alone, so the rows below do not depend on the points data.
  // Until that has come, the order sum shows a dash.
  return (
    <Screen onBack={navigation.goBack} onRefresh={user.reload} title={t('mobile.module.mine.wallet.title')}>
      <Balance
        amount={user.data?.balance}
        label={t('mobile.module.mine.wallet.subTitle')}
        note={`${t('mobile.module.mine.wallet.orderCoin')}${user.data?.orderSum ?? '–'}`}
        state={user}
      />
      <Section>
        <ListRow
          icon="integral_detail"
          onPress={() => navigation.navigate('Detail')}
          title={t('mobile.module.mine.wallet.detail')}
        />
        <ListRow
          icon="withdraw"
          onPress={() => withdraw().catch(showError)}
          title={t('mobile.module.mine.wallet.withdraw')}
        />
        <ListRow
          icon="wallet_settings"
          onPress={() => navigation.navigate('ManageWithdraw')}
          title={t('mobile.module.mine.wallet.managerWithdraw')}
        />
      </Section>
    </Screen>
  );
}
