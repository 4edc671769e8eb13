/*
 * Looks after the login when the app comes back to the screen. The account's state is fetched and
 * decrypted, and its last day is compared with today's date; an account that is over brings the
 * alert and a logout. The check of the privacy protocol runs beside it without waiting.
 */
import { decrypt } from '@/core/crypto';
import { DATE, getNowFormatDate } from '@/core/dates';
import { emit } from '@/core/events';
import { localActionLog } from '@/core/log';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { asFlag, asRecord, asText } from '@/core/read/shapes';
import { session } from '@/core/session';
import { LoginOut } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { checkPrivacyProtocol } from '@/login/agreements';
import { AlertManager } from '@/ui/overlays/alert';

interface Account {
  expiryDate?: string;
  isEnabled?: boolean;
}

/** The account counts through its last day. */
export function isAccountOver({ expiryDate, isEnabled }: Account, today: string): boolean {
  // Without a last day only an explicit false ends the account, so an empty answer leaves the
  // person signed in.
  if (!expiryDate) return isEnabled === false;
  // Dates compare as text here, and a time of day is cut off first: '2024-06-30' > '2024-06-29' is
  // over, an equal day is not.
  return !isEnabled || today > expiryDate.slice(0, DATE.length);
}

async function getToday(): Promise<string> {
  const server = get(UrlCatalog.getServerTimeNew(), 'getServerTime');
  // If the server gives no day, the phone's own date is used.
  return fieldsOf(await server.catch(() => undefined)).day('date') || getNowFormatDate();
}

export async function checkUserExpiryDate(): Promise<void> {
  const userName = session.loginResponseData?.userInfo?.LoginName;
  if (!userName) return;
  const who = { tenant: new CompanyHelper().getCompanyCode(), userName };
  const answer = await post<string>(UrlCatalog.getUserInfoDESLoginPOST(), who, 'getUserInfoDESLogin');
  const account =
    asRecord({ expiryDate: asText, isEnabled: asFlag })(JSON.parse(await decrypt(answer))) ?? {};
  // The server's date is asked for only when there is a last day to compare; otherwise the empty
  // text is never read.
  const today = account.expiryDate ? await getToday() : '';
  // Somebody else may have signed in meanwhile.
  if (!isAccountOver(account, today) || session.loginResponseData?.userInfo?.LoginName !== userName) return;
  AlertManager.show();
  LoginOut();
}

/** The app is on screen again: much may have changed while it was away. Failures change nothing. */
export function checkAfterWaking(): void {
  checkUserExpiryDate().catch(() => {});
  localActionLog('app被重新唤醒');
  checkPrivacyProtocol().catch(() => {});
  if (session.hasZarnAssistantPermission) emit('LUMO_NOTICE_CHANGE', { isHomeLogin: false });
}
