import { whenTenantLeaves, whenUserLeaves } from '@/core/session';
import { AppConfig, noServiceAddresses, type ServiceAddress, serviceAddressNames } from './appConfig';
import { EnvConfig } from './envConfig';
import { secureAddress } from './secureAddress';
import { settings } from './settings';

/** One line of the tenant address list: where a group of tenants finds its back end. */
export interface TenantAddressItem {
  tenantCodeList?: string[];
  serviceAddress?: {
    mobileSaasAddress?: string;
    appLoggerAddress?: string;
    timeServiceAddress?: string;
    mobilePlatformAddress?: string;
    ALPAddress?: string;
  };
}

export interface TenantAddresses {
  baseUrlMobile: string;
  logUrl: string;
  timeServiceAddress: string;
  mobilePlatformAddress: string;
  ALPAddress?: string;
}

interface EnvironmentRecord {
  currentEnv: string;
  baseUrlMobile: string;
  logUrl: string;
  ServerTimeUrl: string;
  highPunchAddress?: string;
}

const { baseUrlMobile, logUrl, ServerTimeUrl, highPunchAddress, mobilePlatformAddress, ALPAddress } =
  EnvConfig;
/** What a tenant may have elsewhere, as the build has it. */
const built = { baseUrlMobile, logUrl, ServerTimeUrl, highPunchAddress, mobilePlatformAddress, ALPAddress };

/** Back to the addresses of the build's environment, whatever the last tenant had. */
export function initBaseUrlMobileAndLogUrl(): void {
  Object.assign(EnvConfig, built);
  const environments: EnvironmentRecord[] = JSON.parse(settings.otherEnvironments);
  const own = environments.find((record) => record.currentEnv === EnvConfig.currentEnv);
  if (!own) return;
  EnvConfig.baseUrlMobile = secureAddress(own.baseUrlMobile);
  EnvConfig.logUrl = secureAddress(own.logUrl);
  EnvConfig.ServerTimeUrl = secureAddress(own.ServerTimeUrl);
  if (own.highPunchAddress) EnvConfig.highPunchAddress = secureAddress(own.highPunchAddress);
}

/** What the tenant address list says of a company code; empty texts where it says nothing. */
export function getBaseUrlMobileAndlogUrl(list: TenantAddressItem[], companyCode: string): TenantAddresses {
  const code = companyCode.toLowerCase();
  const own = list.find((item) =>
    item.tenantCodeList?.some((one) => one.toLowerCase() === code),
  )?.serviceAddress;
  return {
    baseUrlMobile: own?.mobileSaasAddress ?? '',
    logUrl: own?.appLoggerAddress ?? '',
    timeServiceAddress: own?.timeServiceAddress ?? '',
    mobilePlatformAddress: own?.mobilePlatformAddress ?? '',
    ...(own?.ALPAddress && { ALPAddress: own.ALPAddress }),
  };
}

/** Puts a tenant's addresses in force; what it leaves out falls back to the build's, never to the last tenant's. */
export function applyTenantAddresses(found: TenantAddresses): void {
  initBaseUrlMobileAndLogUrl();
  const { timeServiceAddress, ...others } = found;
  for (const [name, address] of Object.entries({ ...others, ServerTimeUrl: timeServiceAddress })) {
    if (address) EnvConfig[name as keyof typeof others | 'ServerTimeUrl'] = secureAddress(address);
  }
}

/** These are handed on to the gateway as the tenant configuration gives them; the app itself never calls them. */
const handedOn = /^des|Des$|^(userCenterAddress|serverInnerAddresses|serverAttendanceWebJavaAdderss)$/;

/** Takes over the service addresses of the tenant configuration. Nothing of the last tenant's stays. */
export function applyServiceAddresses(addresses: Partial<Record<string, string>> = {}): void {
  resetServiceAddresses();
  for (const name of serviceAddressNames) {
    const address = addresses[name];
    if (address) AppConfig[name] = handedOn.test(name) ? address : secureAddress(address);
  }
}

function resetServiceAddresses(): void {
  Object.assign(AppConfig, noServiceAddresses());
}

/** Remembers all addresses in force; the result puts them back, for a tenant that could not be loaded. */
export function keepAddresses(): () => void {
  const environment = { ...EnvConfig };
  const service = Object.fromEntries(serviceAddressNames.map((name) => [name, AppConfig[name]]));
  return () => {
    Object.assign(EnvConfig, environment);
    Object.assign(AppConfig, service as Record<ServiceAddress, string>);
  };
}

whenTenantLeaves(resetServiceAddresses);

whenUserLeaves(() => {
  AppConfig.sessionId = '';
  AppConfig.flexiModuleCodes = [];
  AppConfig.zarnpassAccountInfo = undefined;
});
