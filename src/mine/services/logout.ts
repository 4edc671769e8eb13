import { rememberedUser } from '@/core/accounts';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { endSession } from '@/login';

/** Ends the session at the back end, then on this phone. When it rejects, the person is still signed in. */
export async function logout(): Promise<void> {
  const { LoginName: loginName, PersonID: personId } = session.loginResponseData ?? {};
  const account = {
    loginName: rememberedUser()?.name ?? '',
    companyCode: new CompanyHelper().getCompanyCode(),
    appVersion: AppConfig.appVersion,
  };
  const record = { ...(await signed(account)), loginName, sessionId: '', personId };
  const logoutModelEncrypt = await encrypt(JSON.stringify(record));
  await get(UrlCatalog.cloudLogOut({ logoutModelEncrypt }), 'cloudLogOut');
  endSession();
}
