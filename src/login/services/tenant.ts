import {
  AppConfig,
  applyServiceAddresses,
  applyTenantAddresses,
  getBaseUrlMobileAndlogUrl,
  keepAddresses,
  type TenantAddressItem,
} from '@/core/config';
import { getConfig, LocalStore, setConfig, writeCopy } from '@/core/db';
import { emit } from '@/core/events';
import { getCurrentLanguage, t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { OfflineUrlConfig } from '@/core/net/offline';
import { readJson } from '@/core/read';
import { type CompanyResponse, type LoginModes, resetTenant, resetUser, session } from '@/core/session';
import { forgetCredentials } from '@/core/session/records';
import { borrowCompanyCode, CompanyHelper } from '@/core/tenant';
import { callingCodeRecord } from '@/core/validation';
import { getShowNewConfigDESWithCache, keptConfiguration } from './cachedRequests';
import { getBaseMobileConfig } from './cloudAddresses';
import { loadConfigCentre } from './configCentre';
import { updateLanguagePacks } from './languagePacks';
import { soonOr } from './patience';
import { readLoginModes } from './readReplies';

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

/** What a person who is signed in at another tenant as well needs for requests there. */
interface Membership {
  sessionId: string;
  serviceAddresses: CompanyResponse['serviceAddresses'];
}

/**
 * Lets `send` prepare its request as if the other tenant were current. Nobody else sees that, as long as `send` waits
 * for nothing before it asks.
 */
export function asTenant<T>(
  code: string,
  addresses: TenantAddressItem[],
  send: () => Promise<T>,
  member?: Membership,
): Promise<T> {
  const { sessionId } = AppConfig;
  const returnAddresses = keepAddresses();
  const returnCode = borrowCompanyCode(code);
  try {
    applyTenantAddresses(getBaseUrlMobileAndlogUrl(addresses, code));
    if (member) applyServiceAddresses(member.serviceAddresses);
    // One tenant's token is none of the other's business.
    AppConfig.sessionId = member?.sessionId ?? '';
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
  // The phone may have no room for it; then nothing has happened yet.
  if (code !== before) companyHelper.setCompanyCode(code);
  if (isOther && followsUser) {
    writeCopy((tx) => tx.delete(LocalStore.where('Config', { name: ['language', 'autoLanguage'] })));
  }
  if (isOther) {
    // They are good for the other tenant only, and the next start would send them to this one.
    forgetCredentials();
    resetUser();
    resetTenant();
  }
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
  if (!answer) return;
  const areaCode = Number(answer[callingCode]) || 86;
  writeCopy(() => setConfig(callingCodeRecord(tenantCode), { value: String(areaCode) }));
  if (tenantCode !== companyHelper.getCompanyCode()) return;
  session.tenantCenterConfig = { ...answer, areaCode };
  emit('CALLING_CODE_KNOWN');
}

/** Somebody who comes with a session of the tenant that is being loaded. */
interface Comer {
  /** Whoever is signed out meanwhile stays where he was. */
  isHere(): boolean;
  signIn(): Promise<unknown>;
}

/**
 * Loads a tenant: launch, code entry and tenant switch. All or nothing: until its configuration is here, nothing has
 * changed, neither in memory nor in the store. Without a code it is the stored tenant. Rejects with a `TenantError`.
 * A `comer` is signed in at once: no request goes there with the old session.
 */
export async function loadTenant(
  code = companyHelper.getCompanyCode(),
  known?: TenantAddressItem[],
  comer?: Comer,
): Promise<void> {
  if (!code) throw new TenantError('none');
  const addresses = known ?? (await getBaseMobileConfig(code));
  if (!addresses) throw new TenantError('addresses');
  const language = await getCurrentLanguage();
  let configuration: CompanyResponse;
  try {
    configuration = await asTenant(code, addresses, () => getShowNewConfigDESWithCache(code, language));
  } catch (error) {
    // An answer that can't be read comes without a text.
    const text = error instanceof RequestError ? error.text : t('mobile.module.network.common.error');
    throw new TenantError('failed', text);
  }
  if (comer?.isHere() === false) throw new TenantError('failed');
  companyConfig(code, configuration);
  applyTenantAddresses(getBaseUrlMobileAndlogUrl(addresses, code));
  const signedIn = comer?.signIn();
  await getCurrentLanguage();

  updateLanguagePacks();
  loadTenantCentre(code);
  loadConfigCentre();
  emit('DownLoad_From_Remote', { key: code });
  await signedIn;
}

/** Reads the current tenant's configuration again. */
export async function setCompanyCodeMobileRequest(): Promise<void> {
  const code = companyHelper.getCompanyCode();
  const configuration = await getShowNewConfigDESWithCache(code, await getCurrentLanguage());
  if (code === companyHelper.getCompanyCode()) companyConfig(code, configuration);
}

const modesRecord = (tenant: string) => `loginModes_${tenant}`;

async function fetchLoginModes(tenant: string): Promise<LoginModes> {
  const name = modesRecord(tenant);
  const text = getConfig(name)?.value;
  const kept = readLoginModes(readJson(text));
  new OfflineUrlConfig().setLoginModeConfig(kept !== undefined);
  const load = async () => {
    const modes =
      readLoginModes(await get(UrlCatalog.getMultipleLoginType({ tenant }), 'getMultipleLoginType')) ?? kept;
    if (!modes) throw new RequestError({ text: t('mobile.module.network.common.error') });
    const value = JSON.stringify(modes);
    if (value !== text) writeCopy(() => setConfig(name, { value }));
    return modes;
  };
  // Also after a refusal: without them, whoever signed in yesterday would have to do so anew.
  return kept ? soonOr(load(), kept).catch(() => kept) : load();
}

/** The ways in which the tenant's people may sign in; the last ones known while the back end fails. */
export async function getMultipleLoginType(
  tenant = companyHelper.getCompanyCode(),
  asked = fetchLoginModes(tenant),
): Promise<LoginModes> {
  const modes = await asked;
  if (tenant === companyHelper.getCompanyCode()) session.multipleLoginType = modes;
  return modes;
}

/**
 * Asks for the stored tenant's login modes without waiting for its configuration, at the address of last time.
 * The result takes the place of `getMultipleLoginType` once the tenant is loaded, and asks anew if that has moved.
 */
export function askForLoginModesAhead(addresses: TenantAddressItem[]): () => Promise<LoginModes> {
  const code = companyHelper.getCompanyCode();
  const kept = keptConfiguration(code);
  if (!kept || !getConfig(modesRecord(code))) return () => getMultipleLoginType();
  const { serviceAddresses } = kept;
  const asked = asTenant(code, addresses, () => fetchLoginModes(code), { sessionId: '', serviceAddresses });
  asked.catch(() => {});
  return () => {
    const now = session.companyResponseData?.serviceAddresses;
    return getMultipleLoginType(
      code,
      JSON.stringify(now) === JSON.stringify(serviceAddresses) ? asked : undefined,
    );
  };
}
