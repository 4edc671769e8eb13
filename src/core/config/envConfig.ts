/*
 * Puts together the build's addresses and wallet keys from `settings`, once, when the module
 * loads. The object stays open to change: `addresses.ts` overwrites some entries for a tenant and
 * restores them from a copy of its own.
 */
import { secureAddress } from './secureAddress';
import { settings } from './settings';

const gateway = secureAddress(settings.gateway);

/** The build's back end. The main addresses may be the tenant's own, see `addresses.ts`. */
export const EnvConfig = {
  currentEnv: settings.environment,
  baseUrlMobile: `${gateway}/mobilesaas/`,
  baseUrlCloud: `${gateway}/interfacecloud/`,
  baseUrlWallet: `${gateway}/pay/`,
  lorvaneUrl: `${gateway}/zud/`,
  baseSSOurl: `${gateway}/usercenter/api/`,
  annualAddress: `${gateway}/personreport/`,
  /** Time service and config centre. */
  ServerTimeUrl: `${gateway}/interfaceservice/`,
  integralH5: `${gateway}/points/h5/`,
  integralUrl: `${gateway}/integral/api/`,
  mobilePlatformAddress: `${gateway}/mobileplatformapi`,
  contractH5Url: `${secureAddress(settings.h5Host)}/`,
  h5Url: `${secureAddress(settings.h5Host)}/`,
  BIReportUrl: `${secureAddress(settings.biHost)}/biApi/`,
  healthH5: `${secureAddress(settings.healthHost)}/`,
  logUrl: `${secureAddress(settings.logHost)}/api/app-log/add`,
  /** The tenant address list. */
  cloudDataJson: `${secureAddress(settings.fileHosts[0]!)}/data/cloudDESDate.json`,
  highPunchAddress: secureAddress(settings.punchHost),
  /** Language packs. */
  ALPAddress: `${secureAddress(settings.fileHosts[0]!)}/language/SAASAPP/`,
  zud: 'zud',
  walletMD5Key: settings.walletMD5Key,
  walletAESkey: settings.walletAESkey,
  multipleWalletKey: settings.multipleWalletKey,
  /** Tools for testers. */
  debug: settings.environment === 'sandbox' || process.env.EXPO_PUBLIC_ZARN_DEBUG === 'true',
};
