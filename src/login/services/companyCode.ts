import { LocalStore } from '@/core/db';
import type { Way } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { cleanName } from '@/core/validation';
import { getUserInfo } from '@/host/keychain';
import { beginsWithPages } from './loginMethod';
import { OfflineReason, prepareOffline } from './offline';
import { ADFSTokenStore } from './ssoStore';
import { getMultipleLoginType, loadTenant, TenantError } from './tenant';
import '../texts';

/** The code in the form that tenants are known by, or the key of what is wrong with it. */
export function readCompanyCode(typed: string): { code: string } | { error: string } {
  const code = cleanName(typed);
  if (!code) return { error: 'mobile.module.login.codeempty' };
  if (!/^\w+$/.test(code)) return { error: 'mobile.module.login.nullcompanycode' };
  return { code: code.toLowerCase() };
}

/** What the field starts with: the company of before, also after the app was installed anew. */
export async function knownCompanyCode(): Promise<string> {
  const left = await getUserInfo().catch(() => undefined);
  // The demonstration is not offered again.
  return (
    [LocalStore.first('Company')?.code, left?.companyCode].find((code) => code && code !== 'trial') ?? ''
  );
}

/** Loads the tenant and tells which login page it uses. Rejects with what to show. */
export async function enterCompany(code: string): Promise<Way> {
  const companyHelper = new CompanyHelper();
  const before = companyHelper.getCompanyCode();
  try {
    await loadTenant(code);
  } catch (error) {
    if (!(error instanceof TenantError) || error.reason !== 'addresses') throw error;
    prepareOffline(OfflineReason.serverFailed, true);
    return { name: 'OfflineModel' };
  }
  if (code !== before.toLowerCase()) ADFSTokenStore.cleanADFSToken();

  const { loginPriority } = await getMultipleLoginType();
  if (beginsWithPages()) {
    return { name: companyHelper.getMultipleLoginRouteName(), params: { companyCode: code } };
  }
  const params = loginPriority === 'Mobile' ? { smsLogin: false } : undefined;
  return { name: companyHelper.getLoginRouteName(), params };
}
