import type { Entry } from './catalogue';
import type { UrlBuilder } from './types';

/**
 * POSTs that may be sent again after the network was lost. The first one may have been carried out all the same, so
 * everything else that writes goes out once.
 */
const harmless: ReadonlySet<string | undefined> = new Set<Entry>([
  // They only read.
  'checkAuth',
  'checkIfNeedInfo',
  'checkIsLockAccount',
  'checkNeedCalibrationBHT',
  'checkOTLimitPunch',
  'detectLiveFace',
  'drawDetail',
  'friendSign',
  'getApppunchUserInfoDES',
  'getConfigFromConfigCenter',
  'getDirectorFormsByCloud',
  'getDirectorSignedHistoryFormsByCloud',
  'getEducationConfig',
  'getEmployeeActualOTHours',
  'getFormsDetailByCloud',
  'getFormsDetailInfoByLearning',
  'getHours',
  'getLanguageSubsidyConfig',
  'getLeaveDeclineDetailInfo',
  'getMessageUnreadInfo',
  'getModulesFromMobileSaasNew',
  'getMyFormsNewVersion',
  'GetOfflinePunchConfig',
  'getPersonId',
  'getPregnancyStatus',
  'getRelationship',
  'getResignReason',
  'getShiftConfirmationList',
  'getSignatureStateApi',
  'getSystemNotificationQty',
  'getSystemNotificationQtyMobilePlatform',
  'getTenantswitch',
  'getUserInfoDESLoginPOST',
  'getWalletList',
  'getWalletMoney',
  'getWalletNotices',
  'grantDetail',
  'hasBindPhone',
  'magicCollegeLogin',
  'matchOptimalBHT',
  'matchOptimalLocationInfo',
  'matchValidBHTDevice',
  'postEmployeeActualOTHours',
  'postQuarterlyInformation',
  'verifyPersonFace',

  // Sent twice, these have the same effect as once.
  'agreePrivacyAgreement',
  'alreadyReadList',
  'bindWalletAccount',
  'changeMachineInfo',
  'changeMachineInfoByDevice',
  'changeSinglePersonScheduleTime',
  'createPersonFace',
  'deleteSchedule',
  'deleTask',
  'getAccidInfo',
  'getSubmitScheduleInfo',
  'getTenantSwitchLogin',
  'insertUser',
  'login',
  'messageLoginByToken',
  'requestBindEmail',
  'requestBindPhoneV3',
  'requestValidateEmailSMSCode',
  'saveAppUserInfo',
  'saveLoginInfoForSingle',
  'saveUpdateBeaconInfo',
  'saveVersionEffectiveInfo',
  'setNoticeInfoMSGCenter',
  'setUpdateEmployeeRedis',
  'setUserGesturePassword',
  'ssoLoginByToken',
  'submitAttendance',
  'syncVornelUserInfo',
  'transferWallet',
  'update3GBlueTooth',
  'updateAnnals',
  'updateBlueTooth',
  'updateForPhoneInfoChange',
  'updateNotice',
  'updatePopupMessage',
  'updateRegistIdToRedis',
  'updateStatus',
  'updateUserIntegralStatus',
  'updateUserLanguage',
  'userPrivacyProtocol',
  'userRegistretion',
  'zarnpassRegister',

  // Sent twice, they leave at worst an unused file, or a line too many in a statistic.
  'IDCardToDataAnalysis',
  'moduleClickInfoToDataAnalysis',
  'postAttachFileName',
  'SaveAttachment',
  'saveAttendanceImage',
  'SaveAttachmentForUrlCloud',
  'saveDataTrack',
  'UplaodEmployeeHeadImage',
  'uploadAttachmentVornel',
  'UploadHeadImageApp',

  // Each punch in it carries an id.
  'SubmitOfflineAttendanceData',
]);

/** GETs read, save for these. The first names would also give away a new one. */
const writesByGet = /delete|remove|cancel|send|submit|save|update|requestCheckQRLogin|getAuthUserInfo/i;

const punches: ReadonlySet<string | undefined> = new Set<Entry>([
  'submitEmployeeAttendanceDataByBHT',
  'submitEmployeeAttendanceDataByQR',
  'submitEmployeeAttendanceDataByWIFI',
  'submitLocationPunch',
]);

/** Whether the request may go out a second time without anybody asking for it. */
export function mayRepeat({ entry }: UrlBuilder, method: 'GET' | 'POST', body?: unknown): boolean {
  if (harmless.has(entry)) return true;
  // Only its id keeps a punch from being counted twice.
  if (punches.has(entry)) return Boolean((body as { clockFlag?: string }).clockFlag);
  return method === 'GET' && !writesByGet.test(entry ?? '');
}
