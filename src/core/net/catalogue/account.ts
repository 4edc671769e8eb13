/**
 * Holds the address templates for login, passwords, phone and privacy calls, which callers reach
 * as functions of `UrlCatalog`. A name in braces at the start stands for a service address: with a
 * `baseUrlMobile` ending in /mobilesaas/, `login` becomes /mobilesaas/v1/login/login. `{record}`
 * is the place of the query items, such as the company code and language given to
 * `getShowNewConfigDES`, while `login` gets its encrypted data in the body of the post. Keys are
 * what callers write and paths are what the servers know, so the spelling of either can't change
 * on its own. `as const` keeps every template as a literal type.
 */
export const account = {
  // Login
  getShowNewConfigDES: '{baseUrlMobile}v1/showNewConfigEncrypt?{record}',
  getMultipleLoginType: '{userCenterForAppAddress}usercenter/user/app/loginmode?{record}',
  login: '{baseUrlMobile}v1/login/login',
  messageLogin: '{baseUrlMobile}v1/login/messageLogin',
  ssoLogin: '{baseUrlMobile}v1/adfsLogin/ssoLogin',
  /** The same two with the token that an earlier login left. Codes and tickets are used up; it holds for a repeat. */
  messageLoginByToken: '{baseUrlMobile}v1/login/messageLogin',
  ssoLoginByToken: '{baseUrlMobile}v1/adfsLogin/ssoLogin',
  SSOLogin: '{api}Login/OauthValidate',
  SSOADLogin: '{baseUrlMobile}v1/login/loginByADDomain?{record}',
  getUserNameByMobile: '{userCenterForAppAddress}usercenter/user/usernamebymobile?{record}',
  getApppunchUserInfoDES: '{api}Login/UserBaseInfoWithSign',
  getUserInfoDESLoginPOST: '{userCenterForAppAddress}usercenter/app/encrypt/userinfo',
  getTenantSwitchLogin: '{baseUrlMobile}v1/login/tenantSwitchLogin',
  saveLoginInfoForSingle: '{baseUrlMobile}v1/login/saveLoginInfoForSingle?{record}',
  checkLoginInfoForSingle: '{baseUrlMobile}v1/login/checkLoginInfoForSingle?{record}',
  updateForPhoneInfoChange: '{baseUrlCloud}api/v1/login/updateForPhoneInfoChange',
  submitSIMChange: '{attendanceWebApiAddress}phone/change',
  saveAppUserInfo: '{baseUrlMobile}v1/appUserInfo/saveAppUserInfo',
  cloudLogOut: '{baseUrlMobile}v1/login/logout?{record}',
  logoutForNotification: '{baseUrlMobile}v1/login/logoutForNotification?{record}',
  reservationExperience: '{baseUrlMobile}v1/reservationExperience',

  // One customer's stores
  getVornelShopInfoApi: '{baseUrlCloud}api/v1/vornel/getShopInfo?{record}',
  syncVornelUserInfo: '{memberSite}',

  // Passwords and login by a code on another screen
  requestCheckQRLogin: '{api}Other/CheckQRLogin?SessionId={token}&{record}',
  getNewSetUserPassword: '{api}Login/NewSetUserPassword?{record}',
  getSetUserPassword: '{api}Login/SetUserPassword?{record}',
  getPasswordPolicy: '{userCenterForAppAddress}usercenter/user/app/passwordpolicy?{record}',
  reqeustChangePsdUsercenter: '{userCenterForAppAddress}usercenter/user/modifypassword/appterminal',

  // Head image and feedback
  UplaodEmployeeHeadImage: '{api}Other/UploadEmployeeHeadImage',
  UploadHeadImageApp: '{CoreHRPublicAddress}v1/appCommon/headerImage',
  submitAppFeedback: '{baseUrlCloud}api/v1/feedback/summitFeedbackToJira',

  // Help centre
  getUserHelperUrl: '{baseUrlMobile}v1/user-help-center/content?{record}',
  getProblems: '{baseUrlMobile}/v1/user-help-center/problem?{record}',
  getAnswers: '{baseUrlMobile}/v1/user-help-center/answer?{record}',

  // Gesture password and payslip
  setUserGesturePassword: '{api}Login/ChangeUserGesturePwd',
  getGesturePwd: '{api}Login/GetGesturePwd?SessionID=',
  getEmployeePayrollInfoNew: '{payrollApi}PayRoll/GetEmployeePayrollInfoNew?SessionID=&{record}',

  // Phone, SMS and e-mail
  requestSendSMS: '{baseUrlMobile}v3/sendSMSMobile?{record}',
  requestTemplateId: '{baseUrlMobile}/v1/smsLanguageTemplate?{record}',
  /** `sessionId` is the phone number's cipher here, not the login token. */
  requestValidateSMSCode:
    '{baseUrlMobile}validateSMSCodeMobile?language={language}&sessionId={smsSessionId}&smsCode={smsCode}',
  requestBindPhone: '{baseUrlMobile}phone/bind',
  requestBindPhoneV2: '{baseUrlMobile}v2/phone/bind',
  requestBindPhoneV3: '{baseUrlMobile}v3/phone/bind',
  requestChangePsd: '{baseUrlMobile}phone/updatePassword',
  requestChangePsdV2: '{baseUrlMobile}v2/phone/updatePassword',
  requestChangePsdV3: '{baseUrlMobile}v3/phone/updatePassword',
  getMobileServerTime: '{baseUrlMobile}v1/timestamp',
  getCloudServerUnixTime: '{baseUrlCloud}api/v1/other/getUnixTime',
  sendSMSByGateWay: '{gateWayUrl}sms/send',
  getTimeStampByGateWay: '{gateWayUrl}sms/timestamp',
  requestSendEmailSMS: '{baseUrlCloud}api/v1/email/send',
  requestValidateEmailSMSCode: '{baseUrlCloud}api/v1/email/validate',
  requestBindEmail: '{baseUrlCloud}api/v1/email/bind',
  getSMSCode: '{baseUrlMobile}sendSMS?{record}',
  validateSMSCode: '{baseUrlMobile}validateSMSCode?{record}',
  submitExperienceUserInfo: '{baseUrlMobile}GetAccountForMobile?{record}',

  // Privacy
  getPrivacyStatus: '{baseUrlMobile}v1/getPrivacyStatus?{record}',
  agreePrivacyAgreement: '{baseUrlMobile}v1/agreePrivacyAgreement',
  validateLatestPrivacy: '{baseUrlMobile}v1/privacy-protocol/validateLatestPrivacy?{record}',
  getTenantCenterfromKey: '{baseUrlMobile}v1/privacy-protocol/getTenantKey?{record}',
  getCommonAndStoreConfigNew: '{baseUrlMobile}v1/privacy-protocol/getCommonAndStoreConfigNew?{record}',
  getCommonConfig: '{baseUrlMobile}v1/privacy-protocol/getCommonConfig?{record}',
  getCommonPrivacy: '{baseUrlMobile}v1/privacy-protocol/getCommonPrivacy?language={language}',
  getCommonStartPrivacy: '{baseUrlMobile}v1/privacy-protocol/getCommonStartPrivacy?{record}',
  userPrivacyProtocol: '{userCenterForAppAddress}usercenter/user/userPrivacyProtocol',
} as const;
