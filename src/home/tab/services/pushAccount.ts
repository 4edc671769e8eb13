import { AppConfig } from '@/core/config';
import { LocalStore, writeCopy } from '@/core/db';
import { device } from '@/core/device';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asRecord, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** Android phones of other makers get no account. */
const brands = ['meizu', 'huawei', 'honor', 'xiaomi', 'redmi', 'mi', 'samsung'];

/** The person's account at the company's push service, made at the first login on this phone. Empty: there is none. */
export async function getAccid(): Promise<string> {
  const { PersonID: personId, SessionId: sessionId, userInfo } = session.loginResponseData ?? {};
  const account = userInfo?.LoginName;
  if (!account || (device.isAndroid && !brands.includes(device.brand.toLowerCase()))) return '';
  const company = new CompanyHelper();
  const companycode = company.getCompanyCode();
  const known = LocalStore.first('pushidinfo', { account, companycode })?.accid;
  if (known) return known;

  const body = {
    personId,
    apiAddress: AppConfig.apiAddress,
    zudFlag: company.getBusinessSystemVersion(),
    sessionId,
    language: AppConfig.appLanguage,
    loginName: account,
    companyCode: companycode,
  };
  const made = await post(UrlCatalog.getAccidInfo(), body, 'getAccidInfo');
  const { accid = '', token = '' } = asRecord(texts('accid', 'token'))(made) ?? {};
  writeCopy((tx) => tx.upsert('pushidinfo', { account, companycode }, { accid, token }));
  return accid;
}
