/*
 * Encrypts the signed account fields together with the person's id, name and number into one
 * parameter and sends that. Once the request has succeeded, name and number are encrypted again
 * one by one, in the form that `createPersonFace` sends along.
 */
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { type AuthenticationInfo, usesIdentity } from './faces';

/** Has the back end compare name and number with those on record. Resolves with what the enrolment sends along. */
export async function verifyPersonIdentity(trueName: string, code: string): Promise<AuthenticationInfo> {
  const account = {
    loginName: session.loginResponseData?.userInfo?.LoginName ?? '',
    companyCode: new CompanyHelper().getCompanyCode(),
    appVersion: AppConfig.appVersion,
  };
  // `signed` is given the account fields alone; the personal ones join its result here.
  const record = {
    ...(await signed(account)),
    personId: session.loginResponseData?.PersonID,
    trueName,
    code,
    type: 1,
  };
  const facingParam = await encrypt(JSON.stringify(record));
  // The reply itself isn't read: a rejection passes to the caller, and nothing is returned then.
  await get(UrlCatalog.verifyPersonIdentity({ facingParam }), 'verifyPersonIdentity');
  return {
    trueName: await encrypt(trueName),
    code: await encrypt(code),
    type: 1,
    facingFlag: usesIdentity(),
  };
}
