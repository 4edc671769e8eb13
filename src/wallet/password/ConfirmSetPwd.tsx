/*
 * Compares the second entry of a points password with the held first one and saves it when they
 * agree. The route name decides whether this is a reset, which changes the texts and the page that
 * follows. Errors that `save` throws are shown by `PasswordPage`, which also empties the grid for
 * another try.
 */
import { emit } from '@/core/events';
import { heldValue, release } from '@/core/held';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { returnTo } from '@/esign/steps';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { saveUserPwd } from '../points/pointsService';
import { PasswordPage, tellMismatch } from './PasswordPage';
import { savePassword } from './savePassword';
import '../texts';

/** The second entry of a points password, first or new. */
export default function ConfirmSetPwd({
  navigation,
  route,
}: ScreenProps<'ConfirmSetPwd' | 'ConfirmForgetSetPwd'>) {
  const { firstPwd, fromAct } = route.params;
  const isReset = route.name === 'ConfirmForgetSetPwd';
  const save = async (password: string) => {
    if (password !== heldValue(firstPwd)) return tellMismatch();
    const isSaved = await withLoading(() =>
      savePassword(saveUserPwd(password), { navigation, fromAct }),
    ).catch((error) => {
      // Only a refusal by the server becomes the failure message below; other errors go on to
      // `PasswordPage`.
      if (error instanceof RequestError && error.refused) return false;
      throw error;
    });
    if (!isSaved) return showMessage('error', t('mobile.module.mine.wallet.editpwdFailure'));
    // Released only after a successful save, because a retry after a mismatch or a refusal is
    // compared with the same first entry.
    release(firstPwd);
    emit('savePassword');
    if (isReset) return navigation.replace('ForgetPwdSuccess', { fromAct });
    showMessage('success', t('mobile.module.mine.wallet.pwd.set'));
    // The points wallet goes on to the withdrawal; other origins are returned to.
    if (fromAct === 'IntegralWallet') navigation.replace('WithdrawBalance');
    else returnTo(navigation, fromAct);
  };
  return (
    <PasswordPage
      navigation={navigation}
      onNext={save}
      prompt={t(
        isReset
          ? 'mobile.module.login.confimpwdhint'
          : 'mobile.module.mine.wallet.manage.firstSetWidthdrawalPwd.subAgainTitle',
      )}
      title={t(
        isReset ? 'mobile.module.login.forgetpw' : 'mobile.module.mine.wallet.manage.firstSetWidthdrawalPwd',
      )}
    />
  );
}
