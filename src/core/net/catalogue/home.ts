import { AppConfig, EnvConfig } from '@/core/config';
import { endpoint } from './endpoint';
import type { Query } from './query';

export const home = {
  // Home, modules and configuration
  getEmployeeAttendanceData: '{punchApi}Attendance/GetEmployeeAttendanceData?sessionId={token}&{record}',
  getNewEmployeeAttendanceData: '{baseUrlMobile}v3/getEmployeeAttendanceData?{record}{accrual}',
  getSystemNotificationQty: '{baseUrlCloud}api/v2/form/getSystemNotificationQtyNew',
  getSystemNotificationQtyMobilePlatform: '{mobilePlatformAddress}/api/v1/module/getSystemNotificationQtyNew',
  getModulesFromMobileSaas: '{baseUrlMobile}v7/modules?{record}',
  getModulesFromMobileSaasNew: '{mobilePlatformAddress}/api/v2/module/gridModules',
  getTenantswitch: '{mobilePlatformAddress}/api/v1/module/aloneGridModule',
  getHomeImage: '{mobilePlatformAddress}/api/v2/company/info/?{record}',
  getSysParaInfo: (record?: Query) =>
    endpoint('{punchApi}Other/GetSysParaInfo?{record}')({ ...record, language: AppConfig.appLanguage }),
  saveVersionEffectiveInfo: '{baseUrlMobile}v1/appUserInfo/saveVersionEffectiveInfo',
  homeConfigList: '{baseUrlMobile}v1/api/appHomeConfigurationList?{record}',
  hasBindPhone: '{baseUrlCloud}api/v1/quick/checkbBindOtherUserByCompany',
  getAccidInfo: '{baseUrlCloud}api/v1/createAccid',
  getConfigFromConfigCenter: (tenant?: string) =>
    tenant
      ? endpoint('{ServerTimeUrl}api/v2/configCenter?tenant={code}')(tenant)
      : endpoint('{ServerTimeUrl}api/v2/configCenter')(),
  getModulesStandard: '{baseUrlMobile}v1/moduleStandard?{record}',
  getConfigFileUrlFromConfigCenter: '{configCenterAddress}/api/v1/file/{fileId}',
  getH5TokenConfig: '{baseUrlMobile}/v1/api/h5-token-config?{record}',
  getVaviZaraURL: '{baseUrlMobile}v1/employeeCare/address?language={language}',
  updateUserLanguage: '{userCenterForAppAddress}usercenter/user/appSettings',
  getTenantAssociateCode: '{baseUrlMobile}v1/configuration/getTenantAssociateCode?{record}',

  // The tenant address list and its copies
  getBaseUrlJson: () => () => EnvConfig.cloudDataJson,
  getBaseUrlJsonS: () => () => AppConfig.cloudDataJSONS,
  getBaseUrlJsonD: () => () => AppConfig.cloudDataJSOND,
  getBaseUrlJsonPT: () => () => AppConfig.cloudDataJSONPT,

  // Releases and hints
  checkNewestVersion: '{baseUrlMobile}v1/version/checkNewestVersion?language={language}',
  historyVersionInfo: '{baseUrlMobile}v1/version/historyVersionInfo?language={language}',
  getSystemHintInfo: '{baseUrlMobile}v1/version/getSystemHintInfo?{record}',

  // Tenant management
  getTMSTenantManage: '{TMSAddress}tms/tenant_manage?{record}',
  getTMSAnnouncement: '{TMSAddress}tms/tenant_manage/saas/announcement?{record}',

  // Data analysis
  saveAppUserInfoToDataAnalysis: '{dataAnalysisUrl}api/dataanalysis/loginlog',
  /** Only the path: the card log is sent past the request layer. */
  cardInfoToDataAnalysis: () => 'api/dataanalysis/cardlog',
  moduleClickInfoToDataAnalysis: '{dataAnalysisUrl}api/dataanalysis/moduleclicklog',
  IDCardToDataAnalysis: '{dataAnalysisUrl}api/dataanalysis/identifycard',

  // Reports and learning
  getBIReportList: '{BIChartAddress}api/powerbi/aireport/systemtip',
  getUrlFormBIReport: '{BIChartAddress}api/powerbi/aireport/geturl',
  updateFavoriteStatus: '{BIChartAddress}api/powerbi/aireport/favorite',
  magicCollegeLogin: '{baseUrlCloud}api/v1/magicCollege/login',
} as const;
