import {
  AppConfig,
  applyServiceAddresses,
  applyTenantAddresses,
  getBaseUrlMobileAndlogUrl,
  keepAddresses,
  type TenantAddressItem,
} from '@/core/config';
import { getConfig, LocalStore } from '@/core/db';
import { getCurrentLanguage, setPermissionLanguages } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type CompanyResponse, type LoginModes, resetTenant, session } from '@/core/session';
import { borrowCompanyCode, CompanyHelper } from '@/core/tenant';
import { getShowNewConfigDESWithCache } from './cachedRequests';
import { getBaseMobileConfig } from './cloudAddresses';
import { loadConfigCentre } from './configCentre';
import { updateLanguagePacks } from './languagePacks';

/** Why no tenant could be loaded. Whatever the reason, the tenant before is still whole. */
export class TenantError extends Error {
  constructor(
    /** `none`: no company code is known. `addresses`: nobody tells where the back ends are. */
    readonly reason: 'none' | 'addresses' | 'failed',
    /** What to tell the user; may be missing. */
    readonly text?: string,
  ) {
    super(text ?? reason);
  }
}

const companyHelper = new CompanyHelper();

/** Lets `send` prepare its request as if the other tenant were current. Nobody else sees that. */
function asTenant<T>(code: string, addresses: TenantAddressItem[], send: () => Promise<T>): Promise<T> {
  const { sessionId } = AppConfig;
  const returnAddresses = keepAddresses();
  const returnCode = borrowCompanyCode(code);
  applyTenantAddresses(getBaseUrlMobileAndlogUrl(addresses, code));
  // One tenant's token is none of the other's business.
  AppConfig.sessionId = '';
  try {
    return send();
  } finally {
    AppConfig.sessionId = sessionId;
    returnCode();
    returnAddresses();
  }
}

/** Makes a configuration that has arrived the app's own. */
export function companyConfig(code: string, configuration: CompanyResponse): void {
  const before = companyHelper.getCompanyCode();
  const isOther = code.toLowerCase() !== before.toLowerCase();
  const followsUser = session.companyResponseData?.originConfig?.followsUserPreferredLanguage?.configEnable;
  // The one step that can fail comes first.
  LocalStore.write((tx) => {
    if (code !== before) tx.upsert('Company', {}, { code });
    if (!isOther || !followsUser) return;
    for (const name of ['language', 'autoLanguage']) {
      const choice = getConfig(name);
      if (choice) tx.delete(choice);
    }
  });
  if (isOther) resetTenant();
  session.companyResponseData = configuration;
  applyServiceAddresses(configuration.serviceAddresses);
}

/** The calling code that the tenant's phone numbers usually have. */
async function loadTenantCentre(tenantCode: string): Promise<void> {
  const callingCode = 'UsercenterPlatform_UsercenterConfig_IntlCallingCode';
  const key = `${callingCode},storedProtocolEnabled_app`;
  const answer = await get<Record<string, string> | undefined>(
    UrlCatalog.getTenantCenterfromKey({ tenantCode, key }),
    'getTenantCenterfromKey',
  ).catch(() => undefined);
  const areaCode = Number(answer?.[callingCode]) || 86;
  if (tenantCode === companyHelper.getCompanyCode()) session.tenantCenterConfig = { ...answer, areaCode };
}

/**
 * Loads a tenant: launch, code entry and tenant switch. All or nothing: until its configuration is here, nothing has
 * changed, neither in memory nor in the store. Without a code it is the stored tenant. Rejects with a `TenantError`.
 */
export async function loadTenant(
  code = companyHelper.getCompanyCode(),
  known?: TenantAddressItem[],
): Promise<void> {
  if (!code) throw new TenantError('none');
  const addresses = known ?? (await getBaseMobileConfig());
  if (!addresses) throw new TenantError('addresses');
  const language = await getCurrentLanguage();
  let configuration: CompanyResponse;
  try {
    configuration = await asTenant(code, addresses, () => getShowNewConfigDESWithCache(code, language));
  } catch (error) {
    throw new TenantError('failed', error instanceof RequestError ? error.text : undefined);
  }
  companyConfig(code, configuration);
  applyTenantAddresses(getBaseUrlMobileAndlogUrl(addresses, code));
  await getCurrentLanguage();

  setPermissionLanguages();
  updateLanguagePacks();
  loadTenantCentre(code);
  loadConfigCentre();
}

/** Reads the current tenant's configuration again. */
export async function setCompanyCodeMobileRequest(): Promise<void> {
  const code = companyHelper.getCompanyCode();
  const configuration = await getShowNewConfigDESWithCache(code, await getCurrentLanguage());
  if (code === companyHelper.getCompanyCode()) companyConfig(code, configuration);
}

/** The ways in which the tenant's people may sign in. */
export async function getMultipleLoginType(tenant = companyHelper.getCompanyCode()): Promise<LoginModes> {
  const modes = await get<LoginModes>(UrlCatalog.getMultipleLoginType({ tenant }), 'getMultipleLoginType');
  if (tenant === companyHelper.getCompanyCode()) session.multipleLoginType = modes;
  return modes;
}
