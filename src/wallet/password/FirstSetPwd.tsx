/*
 * Sets a first password for the points or the payment wallet. For points it takes one entry and
 * hands it to `ConfirmSetPwd`; for payment `NewPasswordPage` collects both entries and `save`
 * stores the password here. What comes after a payment password depends on `fromAct`.
 */
import { AppConfig } from '@/core/config';
import { emit } from '@/core/events';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import { showMessage } from '@/ui/overlays/message';
import { MultipleWalletService } from '../payment/MultipleWalletService';
import { NewPasswordPage } from './PasswordPage';
import { savePassword } from './savePassword';
import '../texts';

export default function FirstSetPwd({ navigation, route }: ScreenProps<'FirstSetPwd'>) {
  const { wallet, fromAct } = route.params;
  const save = async (password: string) => {
    if (wallet === 'points')
      return navigation.navigate('ConfirmSetPwd', { firstPwd: hold(password), fromAct });
    // A rejection stops here, so the event is sent only after the password is saved.
    await savePassword(MultipleWalletService.updateWalletPassword(0, password), { navigation, fromAct });
    emit('savePassword');
    if (fromAct === 'ManageWithdraw') {
      // `replace` removes this page, so going back from the success page doesn't lead to the entry
      // again.
      return navigation.replace('SetPwdSuccess', {
        fromAct,
        successType: AppConfig.multipleSuccessType.setPwd,
      });
    }
    showMessage('success', t('mobile.module.mine.wallet.pwd.set'));
    if (fromAct === 'MultipleWallets') navigation.replace('MultipleWithdraw');
    else returnTo(navigation, fromAct);
  };
  return (
    <NewPasswordPage
      isFirstOnly={wallet === 'points'}
      navigation={navigation}
      save={save}
      title={t('mobile.module.mine.wallet.manage.firstSetWidthdrawalPwd')}
    />
  );
}
