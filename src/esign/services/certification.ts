import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { confirm, inform } from '@/ui/overlays/confirm';
import { getHybridH5 } from '@/web';
import { isRegistered, type VerifyStatus } from './status';
import '../texts';

const notice = () => ({
  title: t('mobile.module.mine.identify.title'),
  message: t('mobile.module.mine.wallet.widget.description.unidentifytowidthdraw'),
});

/** Tells that the wallet is for registered people only. */
export const askToRegister = (): Promise<void> => inform(notice());

/** True when the person wants to register now. */
export const offerToRegister = (): Promise<boolean> =>
  confirm({ ...notice(), confirmText: t('mobile.module.bestsign.go') });

/** The identity check, or the certificate of somebody who has passed it: the company's web page, else our own screen. */
export function openCertification(
  navigation: Navigation,
  status: Partial<VerifyStatus>,
  identifyCallback?: () => void,
): void {
  const noIdentify = !isRegistered(status);
  const page = getHybridH5({ component: noIdentify ? 'Certification' : 'Certificated' });
  if (page?.title && page.webUrl)
    navigation.navigate('BridgeWebView', { ...page, noIdentify, identifyCallback });
  else navigation.navigate(noIdentify ? 'NewPhoneRegister' : 'BestSignRegisterInfo');
}
