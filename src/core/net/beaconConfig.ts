import { CompanyHelper } from '@/core/tenant';
import { UrlCatalog } from './catalogue';
import { get, post } from './request';

/** Values of the config centre by their keys; keys without a value are missing. */
export type ConfigValues = Record<string, string>;

interface ConfigKeys {
  configKey: string[];
}

export interface BeaconBoxes {
  list?: Record<string, unknown>[];
}

const companyHelper = new CompanyHelper();

const askConfigCenter = (body: ConfigKeys, tenant?: string) =>
  post<ConfigValues>(UrlCatalog.getConfigFromConfigCenter(tenant), body);

/** The config centre, and the device cloud's calls for third-generation beacon boxes. */
export const BeaconConfigService = {
  /** Before a tenant is known, the values for the whole platform. */
  getConfigFromConfigCenter: (body: ConfigKeys) => askConfigCenter(body, companyHelper.getCompanyCode()),

  getLocalDateTimeFormat: (body: ConfigKeys) => askConfigCenter(body, companyHelper.getCompanyCode()),

  getSecretandBeacons: (body: ConfigKeys) =>
    Promise.all([askConfigCenter(body), BeaconConfigService.getBeaconInfos()]),

  getBeaconInfos: () =>
    get<BeaconBoxes>(UrlCatalog.gain3GBlueTooth(companyHelper.getCompanyCode()), 'gain3GBlueTooth'),

  updateBeaconInfo: (boxes: Record<string, unknown>[]) =>
    post<unknown>(UrlCatalog.update3GBlueTooth(companyHelper.getCompanyCode()), boxes, 'update3GBlueTooth'),

  /** Seconds. */
  getSystemTime: () =>
    get<number>(UrlCatalog.getSystemTime(companyHelper.getCompanyCode()), 'getSystemTime3G'),
};
