import { checkHttp, findModuleList } from '@/core/common';
import { AppConfig } from '@/core/config';
import { isUseMobilePlatform } from '@/core/modules';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readList } from '@/core/read';
import { asRecord, asText } from '@/core/read/shapes';
import { type ModuleGroup, session } from '@/core/session';
import { decryptJWTToken } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { HomeModulesService, personFields } from './modules';

const TENANT_SWITCH = 'S010507';
const ASSOCIATES = 'tenant.associate.code.list';

export const isSameTenant = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** The companies that the session token names, as in "north|true,south|true". */
export function getJWTokenArray(): string[] {
  const claim = decryptJWTToken()?.corp_code ?? '';
  return claim
    .split(',')
    .map((item) => item.split('|', 1)[0]!.trim())
    .filter(Boolean);
}

export interface Tenant {
  code: string;
  name: string;
}

/** Brings the companies' names, which other pages show as well. Where a name can't be had, the code stands for it. */
export async function getTMSTenantswitch(codes: readonly string[]): Promise<Tenant[]> {
  const person = session.loginResponseData;
  const records = await Promise.all(
    codes.map(async (tenant_code) => {
      if (!checkHttp(AppConfig.TMSAddress)) return { tenant_code };
      const address = UrlCatalog.getTMSTenantManage({ tenant_code });
      const found = get(address, 'getTMSTenantManage').catch(() => null);
      return { ...readList(await found, asRecord({ name: asText }))[0], tenant_code };
    }),
  );
  if (person === session.loginResponseData) session.TMSData = records;
  return records.map(({ tenant_code: code, name }: { tenant_code: string; name?: string }) => ({
    code,
    name: name || code,
  }));
}

/** Whether it is worth asking for other companies. The mobile platform only tells when it is asked. */
export function maySwitchTenant(): boolean {
  const modules = HomeModulesService.getModulesData();
  if (!modules || isUseMobilePlatform()) return modules !== undefined;
  return findModuleList(modules as readonly ModuleGroup[], 'tenantswitch').some(
    ({ Id }) => Id === TENANT_SWITCH,
  );
}

async function platformCodes(): Promise<string[]> {
  const body = { ...(await personFields()), moduleCode: TENANT_SWITCH };
  const granted = await post(UrlCatalog.getTenantswitch(), body, 'getTenantswitch');
  return readList(granted).length > 0 ? getJWTokenArray() : [];
}

async function associatedCodes(): Promise<string[]> {
  const address = UrlCatalog.getTenantAssociateCode({ productCode: '', key: ASSOCIATES });
  const values = await get(address, 'getTenantAssociateCode');
  return fieldsOf(values)
    .text(ASSOCIATES)
    .split(',')
    .map((code) => code.trim());
}

/** The companies that the person may work in, this one first; empty when there is no other. */
export async function loadTenants(): Promise<Tenant[]> {
  const own = new CompanyHelper().getCompanyCode();
  const found = await (isUseMobilePlatform() ? platformCodes() : associatedCodes());
  const codes = [own, ...found].filter(
    (code, at, all) => code && all.findIndex((one) => isSameTenant(one, code)) === at,
  );
  return codes.length > 1 ? getTMSTenantswitch(codes) : [];
}
