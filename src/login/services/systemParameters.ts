import { AppConfig } from '@/core/config';
import { getConfig, writeCopy } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session, type VerSeven } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { soonOr } from './patience';

/** What a tenant has set for its forms and approvals: which fields show, which need an attachment. */
type SystemParameters = Record<string, string>;

/** Of any tenant; `verSeven` is that section of its configuration. */
export function getSysParaInfoFromServer(
  companyCode: string,
  verSeven?: VerSeven,
): Promise<SystemParameters> {
  return get<SystemParameters>(
    UrlCatalog.getSysParaInfo({
      loginName: '',
      appVersion: AppConfig.appVersion,
      companyCode,
      isUsedAccrual: verSeven?.isUsedAccrual ?? false,
      isUseNewCalculate: verSeven?.isUseNewCalculate ?? false,
    }),
    'getSysParaInfo',
  );
}

/** Of the current tenant; the last ones known when the back end can't tell. */
export async function getSysParaInfoWithLocal(): Promise<SystemParameters> {
  const companyCode = new CompanyHelper().getCompanyCode();
  const name = `sysParaInfo_${companyCode}`;
  const kept = getConfig(name)?.value;
  const load = async () => {
    const parameters = await getSysParaInfoFromServer(companyCode, session.companyResponseData?.verSeven);
    const value = JSON.stringify(parameters);
    if (value !== kept) writeCopy((tx) => tx.upsert('Config', { name }, { value }));
    return parameters;
  };
  return kept ? soonOr(load(), JSON.parse(kept)).catch(() => JSON.parse(kept)) : load();
}

/** Brings the session's parameters up to date. Undefined when nobody can tell them. */
export async function getFormSettingInfo(): Promise<SystemParameters | undefined> {
  const reply = session.loginResponseData;
  const parameters = await getSysParaInfoWithLocal().catch(() => undefined);
  if (reply && parameters) reply.SysParaInfo = parameters;
  return parameters;
}
