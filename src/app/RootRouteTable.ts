import type { RouteName, ScreenLoader, ScreenModule } from '@/core/routes';
import * as Launch from '@/login/screens/Launch';

/**
 * Where each route's screen stands. A screen's code is loaded when it is first opened,
 * so a line here costs nothing at start. Keep each group in alphabetical order.
 */
export const RootRouteTable: { [K in RouteName]?: ScreenLoader<K> | ScreenModule<K> } = {
  // Launch, login and session
  ADFSLogin: () => import('@/login/sso/screens/ADFSLoginScreen'),
  BindPhoneCheckView: () => import('@/login/verify/screens/BindPhoneCheckView'),
  ChangePassword: () => import('@/login/verify/screens/ChangePassword'),
  CompanyCode: () => import('@/login/screens/CompanyCode'),
  CorvantaLogin: () => import('@/login/sso/screens/CorvantaLogin'),
  DemoBooking: () => import('@/login/verify/screens/DemoBookingScreen'),
  DemonstrateH5: () => import('@/login/verify/screens/DemoSitePage'),
  Guide: () => import('@/login/screens/Guide'),
  InputComponyCode: () => import('@/login/verify/screens/JoinCompanyCodePage'),
  InputEmployeeAccount: () => import('@/login/verify/screens/JoinCompanyAccountPage'),
  /** Every start needs it at once. */
  Launch,
  Login: () => import('@/login/signin/screens/Login'),
  LoginNew: () => import('@/login/signin/screens/Login'),
  MobileVerificationView: () => import('@/login/verify/screens/MobileVerificationView'),
  MultipleLogin: () => import('@/login/signin/screens/MultipleLogin'),
  MultipleLoginNew: () => import('@/login/signin/screens/MultipleLogin'),
  QuellinLogin: () => import('@/login/sso/screens/QuellinLogin'),
  RefusePrivacyAct: () => import('@/login/agreements/screens/PrivacyRefusedPage'),
  RegisterSuccess: () => import('@/login/verify/screens/RegisterSuccessPage'),
  TouchIDLogin: () => import('@/login/screens/TouchIDLogin'),
  VerifyPhone: () => import('@/login/verify/screens/VerifyPhone'),
  WebPrivacyActNewUI: () => import('@/login/agreements/screens/PrivacyAgreementPage'),

  // Passwords and what proves an account
  BindPhoneWithName: () => import('@/account/screens/BindPhoneWithName'),
  BindSuccess: () => import('@/account/screens/BindSuccess'),
  ChangeNewPWD: () => import('@/account/screens/ChangeNewPWD'),
  ChangePWD: () => import('@/account/screens/NewPassword'),
  ChangePwdOptions: () => import('@/account/screens/ChangePwdOptions'),
  FirstChange: () => import('@/account/screens/FirstChange'),
  FirstChangeByEmail: () => import('@/account/screens/FirstChange'),
  ForgetPwd: () => import('@/account/screens/ForgetPwd'),
  ForgetPwdNewPWD: () => import('@/account/screens/NewPassword'),
  ForgetPwdNewPWDNewUI: () => import('@/account/screens/NewPassword'),
  ForgetPwdVerifyPhone: () => import('@/account/screens/ForgetPwdVerifyPhone'),
  NewPWD: () => import('@/account/screens/NewPassword'),

  // The tabs, and what may bar the way to them
  CommonFunctionsEditor: () => import('@/home/cards/screens/CommonFunctionsEditor'),
  FlexiBindPhone: () => import('@/wallet/screens/FlexiBindPhone'),
  ForcedUpdate: () => import('@/update/pages').then(({ ForcedUpdate }) => ({ default: ForcedUpdate })),
  HomeConfig: () => import('@/home/cards/screens/HomeConfig'),
  Tab: () => import('@/home/tab/screens/Tab'),
  VaviZara: () => import('@/home/work/screens/CarePage'),

  // Punches
  BlueToothClock: () => import('@/punch/online/screens/MobileCheckIn'),
  ClockCamera: () => import('@/punch/camera/screens/ClockCamera'),
  ClockCameraFaceLandmarker: () => import('@/punch/face/screens/ClockCameraFaceLandmarker'),
  ClockCameraVeriFace: () => import('@/punch/face/screens/ClockCameraVeriFace'),
  ClockNew: () => import('@/punch/online/screens/ClockNew'),
  ClockPictureView: () => import('@/punch/camera/screens/ClockPictureView'),
  ClockPictureViewVeriFace: () => import('@/punch/face/screens/ClockPictureViewVeriFace'),
  ClockReason: () => import('@/punch/online/screens/ClockReason'),
  ClockRecord: () => import('@/punch/history/screens/ClockRecord'),
  ClockScanQR: () => import('@/punch/online/screens/ClockScanQR'),
  ClockShowPictureView: () => import('@/punch/camera/screens/ClockShowPictureView'),
  ClockTypeLists: () => import('@/punch/online/screens/ClockTypeLists'),
  CollectFace: () => import('@/punch/face/screens/CollectFace'),
  DeviceChangeView: () => import('@/punch/devices/screens/DeviceChangeView'),
  FaceDetail: () => import('@/punch/face/screens/FaceDetail'),
  FaceEntryView: () => import('@/punch/face/screens/FaceEntryView'),
  HistoryRecordUi: () => import('@/punch/history/screens/HistoryRecordUi'),
  InvalidCode: () => import('@/punch/online/screens/InvalidCode'),
  LocationClock: () => import('@/punch/online/screens/MobileCheckIn'),
  MobileCheckIn: () => import('@/punch/online/screens/MobileCheckIn'),
  OfflineModel: () => import('@/punch/offline/screens/OfflinePunchPage'),
  ScanQrCheckIn: () => import('@/punch/online/screens/ScanQrCheckIn'),

  // Web pages
  AttendanceTimeCard: () => import('@/web/screens/AttendanceTimeCard'),
  BridgeWebView: () => import('@/web/screens/BridgeWebView'),
  FileBridgeWebView: () => import('@/web/screens/FileBridgeWebView'),
  OpenNewWebView: () => import('@/web/screens/OpenNewWebView'),
  PlainBridgeWebPage: () => import('@/web/screens/PlainBridgeWebPage'),
  StackedWebView: () => import('@/web/screens/StackedWebView'),

  // The person's own page and settings
  AreaCodeUi: () => import('@/mine/screens/AreaCodeUi'),
  AreaCodeUiNewUI: () => import('@/mine/screens/AreaCodeUi'),
  CheckQRLogin: () => import('@/mine/screens/CheckQRLoginScreen'),
  HelpSystemUpdate: () => import('@/mine/screens/HelpSystemUpdate'),
  LanguageSetting: () => import('@/mine/screens/LanguageSetting'),
  LanguageSettingNewUI: () => import('@/mine/screens/LanguageSetting'),
  QRLogin: () => import('@/mine/screens/QRLoginScanScreen'),
  ServiceAgreement: () => import('@/mine/screens/ServiceAgreement'),
  Setting: () => import('@/mine/screens/Setting'),
  SettingNewUI: () => import('@/mine/screens/Setting'),
};
