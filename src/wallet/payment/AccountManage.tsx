/*
 * Shows the Alipay account that receives payouts from the payment wallet and leads to binding
 * another; a second row appears when a points account is known. A press on the first row reads the
 * payee afresh, then branches on the page that opened this one, and only after the password steps
 * opens the bind page. Each step of that chain can end it early, and errors from it go to
 * `showError`.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { useReturn } from '../components/hooks';
import { askPayPassword } from '../password/askPayPassword';
import { offerFirstPassword } from '../password/prompts';
import { AlipayAvatar } from '../points/AlipayAvatar';
import { knownPointsUser } from '../points/pointsService';
import { MultipleWalletService, maskedPayee } from './MultipleWalletService';
import { hasPayPassword } from './whenRegistered';
import '../icons';
import '../texts';

export default function AccountManage({ navigation, route }: ScreenProps<'AccountManage'>) {
  const bound = useLatest({}, { load: (_, { tag }) => MultipleWalletService.getPersonId(tag) });
  useReturn(navigation, bound.reload);
  const pointsAccount = knownPointsUser()?.alipay;

  const choose = async () => {
    // Only a first account is bound without the password, so "none" has to be true right now.
    const { payee } = await withLoading(MultipleWalletService.getPersonId);
    // Coming from the payout page, a press means "use this one": a bound account leads straight
    // back, and none leads to binding without a password.
    if (route.params.fromAct === 'MultipleWithdraw') {
      return payee ? navigation.goBack() : navigation.navigate('MultipleBindAlipay');
    }
    // With no pay password there is nothing to ask for below, so the chain ends in the offer to
    // set one.
    if (!(await hasPayPassword()))
      return offerFirstPassword({ navigation, wallet: 'payment', fromAct: 'AccountManage' });
    const password = await askPayPassword();
    if (!password) return;
    // A wrong password rejects here, so the bind page is not reached.
    await withLoading(() => MultipleWalletService.checkWalletPassword(password));
    // The present account goes along through `hold`, and the bind page compares it with what is
    // typed to refuse binding the same one again.
    navigation.navigate('MultipleBindAlipay', { account: payee && hold(payee.account) });
  };

  return (
    <Screen onBack={navigation.goBack} state={bound} title={t('mobile.module.mine.wallet.account')}>
      {({ payee }) => (
        <Section>
          <ListRow
            icon="wallet_alipay"
            onPress={() => choose().catch(showError)}
            title={t('mobile.module.mine.wallet.alipay')}
            value={payee ? maskedPayee(payee) : t('mobile.module.forgetpsd.bindnow')}
          />
          {pointsAccount && (
            <ListRow
              end={<AlipayAvatar uri={pointsAccount.avatar} />}
              icon="withdraw"
              onPress={() => navigation.navigate('ChangeAccount')}
              title={t('mobile.module.mine.wallet.alipay.points')}
              value={pointsAccount.nickName}
            />
          )}
        </Section>
      )}
    </Screen>
  );
}
