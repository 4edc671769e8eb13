import { isHomeArea, phoneProof, smsTarget } from '@/verify';
import { MultipleWalletService } from '../payment/MultipleWalletService';
import type { WalletName } from '../routes';

export async function sendResetCode(wallet: WalletName, areaCode: string, phone: string): Promise<void> {
  if (wallet === 'points') await phoneProof(areaCode, phone).send();
  else await MultipleWalletService.sendWallet(areaCode, isHomeArea(areaCode) ? phone : areaCode + phone);
}

/** The payment wallet answers with the proof that its reset needs; the user centre remembers the check itself. */
export async function checkResetCode(
  wallet: WalletName,
  areaCode: string,
  phone: string,
  code: string,
): Promise<string | undefined> {
  if (wallet === 'payment')
    return MultipleWalletService.validateCodeWallet(smsTarget(areaCode, phone).number, code);
  await phoneProof(areaCode, phone).check(code);
  return undefined;
}
