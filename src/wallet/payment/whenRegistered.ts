import type { Navigation } from '@/core/routes';
import { isRegistered, knownVerifyStatus, offerToRegister, openCertification } from '@/esign';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { MultipleWalletService } from './MultipleWalletService';

/** Goes on for a registered person; anybody else is offered the identity check. Failures are shown. */
export async function whenRegistered(navigation: Navigation, next: () => unknown): Promise<void> {
  try {
    const status = await withLoading(knownVerifyStatus);
    if (isRegistered(status)) await next();
    else if (await offerToRegister()) openCertification(navigation, status);
  } catch (error) {
    showError(error);
  }
}

/** Asked at the press: only a fresh "no" may lead to a first password, which asks for no old one. */
export const hasPayPassword = async (): Promise<boolean> =>
  (await withLoading(MultipleWalletService.getWalletMoney)).hasPassword;
