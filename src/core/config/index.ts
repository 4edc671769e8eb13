export {
  applyServiceAddresses,
  applyTenantAddresses,
  getBaseUrlMobileAndlogUrl,
  initBaseUrlMobileAndLogUrl,
  keepAddresses,
  type TenantAddressItem,
} from './addresses';
export { AppConfig, type ServiceAddress } from './appConfig';
export { EnvConfig } from './envConfig';
export { secureAddress } from './secureAddress';
export { settings } from './settings';
