/*
 * Opens a person's points at the back end and builds the addresses of the points pages. `who`
 * supplies the same company and person to both.
 */
import { AppConfig, EnvConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { getCurrentLanguage } from '@/core/i18n';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import type { Registered } from '@/esign/events';

export const HOME = 'zarn-integral';

const who = () => ({
  companyCode: new CompanyHelper().getCompanyCode(),
  personId: session.loginResponseData?.PersonID ?? '',
});

export async function openPoints({ name, identity, mobile }: Registered): Promise<void> {
  // Awaited, so a failure rejects `openPoints` and `insertUser` is never sent.
  await get(UrlCatalog.updateUserIntegralStatus(who()), 'updateUserIntegralStatus');
  const loginName = session.loginResponseData?.userInfo?.LoginName;
  const data = await encrypt(JSON.stringify({ name, identity, loginName, phoneNum: mobile, ...who() }));
  // Not awaited and its failure is dropped, so the caller goes on as soon as the data is encrypted
  // and the request started.
  post(UrlCatalog.insertUser(), { data }, 'insertUser').catch(() => {});
}

export async function pointsPageAddress(page: typeof HOME | 'integral-explain'): Promise<string> {
  const { personId, companyCode } = who();
  const items = [
    `personId=${encodeURIComponent(await encrypt(personId))}`,
    `companyCode=${encodeURIComponent(companyCode)}`,
    `v=${Date.now()}`,
    `language=${await getCurrentLanguage()}`,
    ...(page === HOME && EnvConfig.currentEnv === 'test' ? ['eruda=true'] : []),
    'loadFrom=mobile',
  ];
  // The page name follows the `#`, after the query, as in `?…&loadFrom=mobile#/integral-explain`.
  return `${AppConfig.integralH5}?${items.join('&')}#/${page}`;
}
