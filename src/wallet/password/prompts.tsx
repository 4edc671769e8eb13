import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { ValidationUtils } from '@/core/validation';
import { getUserVerifyInformation, registeredPhone } from '@/esign';
import { knownRecord } from '@/login';
import { confirm } from '@/ui/overlays/confirm';
import { Dialog } from '@/ui/overlays/Dialog';
import { showMessage } from '@/ui/overlays/message';
import { present } from '@/ui/overlays/present';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { phoneOnRecord } from '../pass/passAccount';
import type { WalletName } from '../routes';
import { sendResetCode } from './resetCode';
import '../texts';

interface Road {
  navigation: Navigation;
  wallet: WalletName;
  fromAct: string;
}

/** Sends a code to the number of the real-name record, and opens the page that takes it. */
export async function startReset({ navigation, wallet, fromAct }: Road): Promise<void> {
  await withLoading(async () => {
    const phoneNumber = registeredPhone(await getUserVerifyInformation(''));
    if (!phoneNumber) return showMessage('warning', t('mobile.module.mine.wallet.pwd.nophone'));
    await knownRecord('contact');
    const own = phoneOnRecord();
    // The identity check takes mainland numbers, and the account's own. That one may only look like the others, and
    // some back ends keep it with its calling code in front.
    const isOwn = own.phone.endsWith(phoneNumber);
    const phoneCode = !isOwn && ValidationUtils.isValidPhoneNumber(phoneNumber) ? '+86' : own.areaCode;
    await sendResetCode(wallet, phoneCode, phoneNumber);
    const isForgetPsw = wallet === 'payment';
    navigation.navigate('VerificationCodeForgetPwd', { phoneNumber, phoneCode, fromAct, isForgetPsw });
  }).catch(showError);
}

export async function offerReset(road: Road, message: string): Promise<void> {
  if (await confirm({ message, confirmText: t('mobile.module.login.forgetpw') })) await startReset(road);
}

/** "retry" when the person wants to type it again. */
export async function afterWrongPassword(road: Road): Promise<'retry' | undefined> {
  const choice = await present<'retry' | 'forgot'>((answer, cancel) => (
    <Dialog
      cancel={{ title: t('mobile.module.login.forget'), onPress: () => answer('forgot') }}
      confirm={{ title: t('mobile.module.updateBeacon.retry'), onPress: () => answer('retry') }}
      message={t('mobile.module.mine.wallet.widget.widthdraw.errorpwd')}
      onDismiss={cancel}
      stacked
      visible
    />
  ));
  if (choice === 'forgot') await startReset(road);
  return choice === 'retry' ? choice : undefined;
}

export async function offerFirstPassword({ navigation, wallet, fromAct }: Road): Promise<void> {
  const question = {
    title: t('mobile.module.mine.wallet.pwd'),
    message: t('mobile.module.mine.wallet.widget.description'),
    confirmText: t('mobile.module.home.noModule.goSetting'),
  };
  if (await confirm(question)) navigation.navigate('FirstSetPwd', { wallet, fromAct });
}
