/** What other features use of the login. */
export { getTMSAnnouncementFromServer } from './services/announcement';
export { reportConsents } from './services/consentReport';
export { endSession } from './services/endSession';
export { getLoginUserName, passwordEncryption } from './services/lookups';
export { areaCodeOf, getApppunchUserInfoDES, readUserCentre } from './services/people';
export { updateRegistIdToRedis } from './services/reports';
export { actionChange, saveLoginForSingle, stopCheckLoginInterval } from './services/singleLogin';
export { setCompanyCodeMobileRequest } from './services/tenant';
export { getTenantSwitchData, tenantSwitchLoginHR } from './services/tenantSwitch';
export { readTodaySchedule, todayScheduleWithCache } from './services/todaySchedule';
export { downLoadSplashImg, downLoadSplashImgNew } from './signin/services/splashImage';
