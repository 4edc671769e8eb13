/*
 * Confirms the points password and then fetches an authorization code from Alipay for the screen
 * that opened this one. The password is judged first, so a wrong or locked one ends in its prompt
 * before Alipay is opened. The code itself is not used here but passed to the callback in the
 * route params.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { doAPAuth } from '@/host/alipay';
import { showMessage } from '@/ui/overlays/message';
import { withLoading } from '@/ui/overlays/waiting';
import { PasswordPage } from '../password/PasswordPage';
import { afterWrongPassword, offerReset } from '../password/prompts';
import { authCodeIn, getAuthInfoStr, judgePayPassword, WalletResultCodes } from './pointsService';
import '../texts';

/** The points password, then Alipay's own authorization. */
export default function ChangeBindAccount({ navigation, route }: ScreenProps<'ChangeBindAccount'>) {
  const road = { navigation, wallet: 'points', fromAct: 'ChangeAccount' } as const;
  const authorize = async (password: string) => {
    const verdict = await withLoading(() => judgePayPassword(password));
    if (verdict.is === 'wrongPassword') return afterWrongPassword(road);
    if (verdict.is === 'locked') return offerReset(road, verdict.text);
    const { resultStatus, result } = await doAPAuth(await withLoading(getAuthInfoStr));
    // Both are needed: the success status and a code in the result. Anything else, such as an
    // authorization that was broken off, binds nothing.
    const authCode = resultStatus === WalletResultCodes.ALIPAY_AUTHCODE_SUCCESS && authCodeIn(result);
    if (!authCode) return showMessage('error', t('mobile.module.mine.wallet.bindAccountFailure'));
    // Going back comes first, so the callback's loading and messages appear over the account page.
    navigation.goBack();
    route.params.goActyBack(authCode);
  };
  return (
    <PasswordPage
      navigation={navigation}
      onNext={authorize}
      prompt={t('mobile.module.mine.wallet.manage.balance.paymentaccount.pwdconfirm')}
      title={t('mobile.module.mine.wallet.alipay.account1')}
    />
  );
}
