/** What other features use of the login. */

export { NoticeDialog, NoticeText } from './components/NoticeDialog';
export { PrivacyTipsModal } from './components/PrivacyTipsModal';
export { checkAfterLogin } from './services/afterLogin';
export { getTMSAnnouncementFromServer } from './services/announcement';
export { enterCompany, knownCompanyCode, readCompanyCode } from './services/companyCode';
export { reportConsents } from './services/consentReport';
export { endSession, leaveExpiredSession } from './services/endSession';
export {
  askForMissingRecords,
  isRecordKnown,
  knownParameters,
  knownRecord,
} from './services/loginRecords';
export { setUserLoginRequest, userLoginNumResetToZero } from './services/logins';
export {
  getLoginUserName,
  getMobileTimeFormService,
  getUnixTimeStampFormCloud,
  getUserPhoneNum,
  passwordEncryption,
} from './services/lookups';
export { saveUserInfoToMobileCenter } from './services/mobileCenter';
export { keepPlace, punchOfflineIfCutOff } from './services/offline';
export { signsInAlone } from './services/openTenant';
export { patience, soonOr } from './services/patience';
export { areaCodeOf, getApppunchUserInfoDES, readUserCentre } from './services/people';
export { syncUserInfo, updateRegistIdToRedis } from './services/reports';
export { actionChange, saveLoginForSingle, stopCheckLoginInterval } from './services/singleLogin';
export { getFormSettingInfo, getSysParaInfoFromServer } from './services/systemParameters';
export { getMultipleLoginType, loadTenant, setCompanyCodeMobileRequest } from './services/tenant';
export { getTenantSwitchData, tenantSwitchLoginHR } from './services/tenantSwitch';
export { fetchSchedule, readTodaySchedule, todayScheduleWithCache } from './services/todaySchedule';
export { useAgreementLinks } from './signin/components/useAgreementLinks';
export { downLoadSplashImg, downLoadSplashImgNew, loadPlatformRecord } from './signin/services/splashImage';
