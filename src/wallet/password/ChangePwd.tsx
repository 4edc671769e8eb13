/*
 * Takes the current payment password, has it checked, and carries it on to the page that asks for
 * the new one.
 */
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { withLoading } from '@/ui/overlays/waiting';
import { MultipleWalletService } from '../payment/MultipleWalletService';
import { PasswordPage } from './PasswordPage';
import '../texts';

export default function ChangePwd({ navigation }: ScreenProps<'ChangePwd'>) {
  return (
    <PasswordPage
      navigation={navigation}
      onNext={async (password) => {
        // A rejected check skips the navigation, and `PasswordPage` shows the error. The password
        // is passed on through `hold`, since the change itself needs it again.
        await withLoading(() => MultipleWalletService.checkWalletPassword(password));
        navigation.navigate('FirstForgetSetPwd', { fromAct: 'PwdWithdraw', oldPassword: hold(password) });
      }}
      prompt={t('mobile.module.mine.wallet.manage.balance.paymentaccount.pwdconfirm')}
      title={t('mobile.module.login.updatepwd')}
    />
  );
}
