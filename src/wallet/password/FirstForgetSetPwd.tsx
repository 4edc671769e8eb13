/*
 * Takes a new password for three cases, told apart by the route parameters. An old password means
 * a change, an identity means a reset of the payment password, and neither means a points
 * password, whose second entry is left to `ConfirmForgetSetPwd`. In the first two cases
 * `NewPasswordPage` asks for both entries before it calls `save`.
 */
import { useEffect } from 'react';
import { heldValue, hold, release } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import { showMessage } from '@/ui/overlays/message';
import { MultipleWalletService } from '../payment/MultipleWalletService';
import { NewPasswordPage } from './PasswordPage';
import { savePassword } from './savePassword';
import '../texts';

export default function FirstForgetSetPwd({ navigation, route }: ScreenProps<'FirstForgetSetPwd'>) {
  const { fromAct, oldPassword, identity } = route.params;
  const isForPoints = !oldPassword && !identity;
  useEffect(
    () => navigation.addListener('beforeRemove', () => release(oldPassword ?? identity)),
    [navigation, oldPassword, identity],
  );

  const save = async (password: string) => {
    if (isForPoints) return navigation.navigate('ConfirmForgetSetPwd', { firstPwd: hold(password), fromAct });
    const request = oldPassword
      ? MultipleWalletService.editWalletPassword(heldValue(oldPassword) ?? '', password)
      : MultipleWalletService.updateWalletPassword(1, password, heldValue(identity));
    // A rejection skips the message and the return, and the page starts over with the first entry.
    await savePassword(request, { navigation, fromAct });
    showMessage('success', t(`mobile.module.mine.wallet.pwd.${oldPassword ? 'changed' : 'reset'}`));
    returnTo(navigation, fromAct);
  };
  return (
    <NewPasswordPage
      isFirstOnly={isForPoints}
      navigation={navigation}
      save={save}
      title={t(oldPassword ? 'mobile.module.login.updatepwd' : 'mobile.module.login.forgetpw')}
    />
  );
}
