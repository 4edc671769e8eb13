import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { encrypt, getSignWithParams } from '@/core/util/ciphers';
import { endSession } from '@/login';

/** Ends the session at the back end, then on this phone. When it rejects, the person is still signed in. */
export async function logout(): Promise<void> {
  const { LoginName: loginName, PersonID: personId } = session.loginResponseData ?? {};
  const companyCode = new CompanyHelper().getCompanyCode();
  const { appVersion } = AppConfig;
  const timeStamp = dayjs().format('YYYYMMDDHHmmss');
  const remembered = LocalStore.where('User', { password: { not: '' } }).at(-1)?.name ?? '';
  const sign = await getSignWithParams({ loginName: remembered, companyCode, appVersion }, timeStamp);
  const record = { loginName, sessionId: '', companyCode, personId, appVersion, sign, timeStamp };
  const logoutModelEncrypt = await encrypt(JSON.stringify(record));
  await get(UrlCatalog.cloudLogOut({ logoutModelEncrypt }), 'cloudLogOut');
  endSession();
}
