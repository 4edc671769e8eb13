import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { isSessionOver } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { onNetworkChange } from '@/host/app';
import { endSession, leaveExpiredSession } from '@/login';

async function cloudLogOut(): Promise<void> {
  const { LoginName: loginName, PersonID: personId } = session.loginResponseData ?? {};
  const account = {
    loginName: rememberedUser()?.name ?? '',
    companyCode: new CompanyHelper().getCompanyCode(),
    appVersion: AppConfig.appVersion,
  };
  const { companyCode, appVersion, sign, timeStamp } = await signed(account);
  const record = { loginName, sessionId: '', companyCode, personId, appVersion, sign, timeStamp };
  const logoutModelEncrypt = await encrypt(JSON.stringify(record));
  await get(UrlCatalog.cloudLogOut({ logoutModelEncrypt }), 'cloudLogOut');
}

/** The token is gone by then, so this is the request for sessions that have ended. */
function tellWhenOnline(loginName: string | undefined): void {
  const stop = onNetworkChange((isConnected) => {
    if (!isConnected) return;
    stop();
    if (!session.loginResponseData) get(UrlCatalog.logoutForNotification({ loginName })).catch(() => {});
  });
}

/** Ends the session at the back end, then on this phone. Only a refusal rejects, and leaves the person signed in. */
export async function logout(): Promise<void> {
  // The back end would refuse anything else, and the refusal begin a new session.
  if (isSessionOver(0) && session.netinfo?.isConnected) return leaveExpiredSession();
  await import('@/punch/core').then(({ PunchService }) => PunchService.submitBeforeLeaving()).catch(() => {});
  try {
    await cloudLogOut();
  } catch (error) {
    if (error instanceof RequestError && error.refused) throw error;
    tellWhenOnline(session.loginResponseData?.LoginName);
  }
  endSession();
}
