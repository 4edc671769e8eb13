import type { ComponentType } from 'react';
import type { ProtocolItem } from './session';

/** A company's own sign-in page. */
export interface SignOnPage {
  isComing: 'adfsLogin';
  weburl: string;
  displayName?: string;
  /** Opens in the phone's browser. */
  appExternalBrowser?: boolean;
  /** Opened by itself after a logout, so that the company's page can end its session too. */
  isADFSLogout?: boolean;
  /** The person came from the login-method chooser. */
  viewForm?: 'company';
}

/** A web page that works together with the app. */
export interface BridgePageParams {
  title?: string;
  webUrl: string;
  /** Called when the page has changed what the opener shows, and with `isRefreshBack` also when it closes. */
  listCallBack?: () => void;
  isRefreshBack?: boolean;
  /** The page is a notice, which has settings; `notiData` tells which one was read. */
  isFromNotice?: boolean;
  notiData?: { AgentID?: string };
  /** The company that the page belongs to, if not the one that the person is signed in to. */
  switchTenant?: string;
  /** The person had no proved identity yet: `identifyCallback` is called when the page closes. */
  noIdentify?: boolean;
  identifyCallback?: () => void;
}

interface ChooserParams {
  companyCode?: string;
  userName?: string;
  /** After a logout: whether the person had signed in on a company's own page. */
  isADFSLogout?: boolean;
  /** The login that is now in the session was not let in: another phone, or something else has to be settled first. */
  isRefused?: true;
}

interface LoginParams extends ChooserParams, Partial<SignOnPage> {
  /** True: opens with the form for a code by SMS; false: the tenant puts that form first. */
  smsLogin?: boolean;
  loginPageFrom?: string;
}

interface AccountRoad {
  /** Where it began: in the settings, at a login that wants a new password, or at the request for a phone number. */
  isComing: 'Safe' | 'Login' | 'tabBind';
  staffId: string;
}

interface NewPasswordParams {
  userName: string;
  phoneNumber?: string;
  areaCode?: string;
  /** Has just passed its check. Without one, the phone's last check still counts. */
  code?: string;
  /** Called when the person comes back without a new password. */
  callback?: () => void;
}

/**
 * What every camera of a punch is opened with. It answers once, by one of the three functions, also when the person
 * just goes back.
 */
export interface PunchCameraParams {
  /** The punch's address, date and time, as its photo will show them. */
  Address: string;
  ClockDate: string;
  ClockTime: string;
  ClockLockTime?: string;
  ClockType?: string;
  /** Seconds since 1970 at which the punch place was found; a punch by code has none. */
  MatchSuccessTime?: number;
  /** Gets the photo in Base64; after a face check also whether it was passed, and whether the back end missed it. */
  pictureCallback: (picture: string, passed?: boolean, verifiedOffline?: boolean) => void;
  /** What was found has become too old. */
  rescanCallBack: () => void;
  cancelCallBack: () => void;
}

/** What the camera has taken, to be made into the punch's photo. */
export interface PunchPhotoParams extends Omit<PunchCameraParams, 'rescanCallBack' | 'cancelCallBack'> {
  /** JPEG as Base64. */
  imageData: string;
  /** Closes the camera and the screen with the photo. */
  returnToClockCallback: () => void;
  needRescanCallback: () => void;
}

export interface PunchPageParams {
  shouldBackHome?: boolean;
  /** The back end has failed: punches are kept on the phone until it can be reached. */
  isSubmitOffline?: boolean;
}

/**
 * One line per screen: its route name and what it is opened with.
 * The screen itself stands in the route table of `app/`, loaded at the first visit.
 */
export interface RouteParams {
  Launch: undefined;
  CompanyCode: undefined;
  Guide: undefined;
  Login: LoginParams | undefined;
  LoginNew: LoginParams | undefined;
  MultipleLogin: ChooserParams | undefined;
  MultipleLoginNew: ChooserParams | undefined;
  /** Hands its login on with `ADFS_INFO`. One refused for its phone goes back with `isRefused`. */
  ADFSLogin: SignOnPage;
  QuellinLogin: { name?: string; callback?: () => void } | undefined;
  CorvantaLogin: { callback?: () => void } | undefined;
  /** `keepTime`: milliseconds from the accepted finger to the login. */
  TouchIDLogin: { keepTime: number };
  /** With `goActyBack` every agreement that is due has to be accepted first; otherwise it only shows one. */
  WebPrivacyActNewUI: {
    agreementTag?: string;
    CommonData?: ProtocolItem;
    showAgree?: 'true';
    goActyBack?: () => void;
  };
  RefusePrivacyAct: undefined;
  ServiceAgreement: undefined;
  /** `selectCallback` gets the chosen calling code, without a plus sign. */
  AreaCodeUi: { selectCallback?: (areaCode: string) => void } | undefined;
  AreaCodeUiNewUI: { selectCallback?: (areaCode: string) => void } | undefined;
  VerifyPhone: { userName: string; phoneNumber: string; areaCode?: string };
  /** Before a password login: the person proves the phone on record, then the login goes on. */
  MobileVerificationView: {
    phoneCode: string;
    phoneNumber: string;
    VerificationViewBack?: () => unknown;
  };
  /** The same for an account without a phone. Its password must have been checked. */
  BindPhoneCheckView: {
    LoginName: string;
    VerificationViewBack?: (phone: string, areaCode: string) => unknown;
  };
  /** Changes a password that the person knows. */
  ChangePassword: { staffId: string; isComing: string; atFirstLogin?: boolean; loginPageFrom?: string };
  /** The forgotten password, before anybody is signed in: the account, its phone or address, and a code. */
  ForgetPwd: { forgetPwdName: string };
  ForgetPwdVerifyPhone: {
    userName: string;
    isUsedPhonenum: boolean;
    phoneNumber?: string;
    areaCode?: string;
    email?: string;
  };
  /** Offers both ways of getting a new password, by SMS and by e-mail. */
  ChangePwdOptions: AccountRoad;
  /** The phone or address of an account that has none. */
  FirstChange: AccountRoad;
  FirstChangeByEmail: AccountRoad;
  /** The code, for the account's own phone or address; without one, for the one given here, which is then added. */
  ChangeNewPWD: AccountRoad & {
    isUsedPhonenum: boolean;
    phoneCode?: string;
    phoneNumber?: string;
    email?: string;
  };
  /** Adds a phone to the account whose login waits for one and for a new password. */
  BindPhoneWithName: { userName: string };
  BindSuccess: undefined;
  /** The new password: at a login, forgotten, or changed from the settings. */
  NewPWD: NewPasswordParams & { from?: 'BindPhoneWithName' };
  ForgetPwdNewPWD: NewPasswordParams & { fromSafe?: boolean };
  ForgetPwdNewPWDNewUI: NewPasswordParams & { fromSafe?: boolean };
  ChangePWD: NewPasswordParams;
  DemoBooking: undefined;
  RegisterSuccess: undefined;
  InputComponyCode: undefined;
  InputEmployeeAccount: { companyCode: string };
  DemonstrateH5: undefined;
  OfflineModel: undefined;
  /** The parameters come with a push notice; the page doesn't need them. */
  VaviZara: { type?: 'remote'; aghUrl?: string | null } | undefined;
  /** The company wants a newer release from the store. */
  ForcedUpdate: undefined;
  Tab: undefined;
  BridgeWebView: BridgePageParams;
  /** The same over whatever is open; tells with `webviewClosed` when it is gone. */
  StackedWebView: BridgePageParams;
  /** A page that another page has opened; `closeOpener` closes that one. */
  OpenNewWebView: Pick<BridgePageParams, 'title' | 'webUrl' | 'listCallBack' | 'switchTenant'> & {
    closeOpener?: () => void;
  };
  /** Plainer pages: one that hands all it has to say to `listCallBack`, and one that only shows. */
  FileBridgeWebView: Omit<BridgePageParams, 'listCallBack'> & { listCallBack?: (data?: unknown) => void };
  PlainBridgeWebPage: Pick<BridgePageParams, 'title' | 'webUrl'>;
  /** Opened once the login has been handed over to the customer's system that the page belongs to. */
  AttendanceTimeCard: object | undefined;
  Setting: undefined;
  SettingNewUI: undefined;
  LanguageSetting: undefined;
  LanguageSettingNewUI: undefined;
  /** Signs the person in on a web page that shows a code. */
  QRLogin: undefined;
  CheckQRLogin: { UID: string; showExpired?: boolean };
  /** Which cards the home page shows. On saving, `callback` gets whether nothing has changed, and the new list. */
  HomeConfig:
    | { callback?: (isUnchanged: boolean, list: { id: string; flag: boolean }[]) => void }
    | undefined;
  /** `dataSource`: the groups of the work page, among them "localcommon"; `refreshCallback` is called after saving. */
  CommonFunctionsEditor: {
    dataSource: readonly {
      groupId: string;
      ModuleList: readonly { Id: string; Name: string; icon?: string }[];
    }[];
    refreshCallback?: () => void;
  };
  /** A number of the person's own, for the pass service; `callback` is called once it has one. */
  FlexiBindPhone: { callback?: (isBound: true) => void } | undefined;
  /** How to bring the phone's system up to date. */
  HelpSystemUpdate: { language?: string } | undefined;
  /** `todayTime`: the back end's date of today. */
  MySchedule: { hasSchedule?: boolean; isShowStatusBar?: boolean; todayTime?: string } | undefined;
  /** `type`: the kind of exception that is shown opened. */
  MyAbnormalListCloud: { period?: -1 | 1; type?: string } | undefined;
  LeaveLimit: { isShowStatusBar?: boolean } | undefined;
  /** The punch page. With `shouldBackHome` it leads to the tabs and nowhere else. */
  ClockNew: PunchPageParams | undefined;
  /** The same for the back ends of older generations. */
  MobileCheckIn: PunchPageParams | undefined;
  /** Those of them that have their people punch by code only. */
  ScanQrCheckIn: PunchPageParams | undefined;
  /** The feature "punch by position". */
  LocationClock: PunchPageParams | undefined;
  BlueToothClock: PunchPageParams | undefined;
  ClockTypeLists: {
    punchTypes: readonly string[];
    currentType?: string;
    callback: (chosen: { type: string; title: string; image: string; selected: boolean }) => void;
  };
  /** Reads a punch code. Answers once, by one of the two functions, also when the person just goes back. */
  ClockScanQR: {
    codeCallback: (code: { UnitID: string; punchDateTime: string }) => void;
    cancelCallBack: () => void;
  };
  /** What was read there is no punch code. `reScanCallback` is called when the person is back. */
  InvalidCode: { reScanCallback: () => void };
  /** Why a punch differs from the usual; `state` is the back end's, "0" to "4". */
  ClockReason: {
    type: string;
    state: string;
    reasonCallback: (reason: string) => void;
    reScanCallback?: () => void;
  };
  /** Photos that prove who punches; the second has the person move. */
  ClockCameraVeriFace: PunchCameraParams;
  ClockCameraFaceLandmarker: PunchCameraParams;
  /**
   * Registers the signed-in person's face; `callback` is called after that. `isFirstCreateFace` is 1 where a face is
   * replaced.
   */
  CollectFace: { isFirstCreateFace?: number; callback?: () => void } | undefined;
  /** The registered face. `callback` is called when there is a new one. */
  FaceEntryView: { faceImageUrl?: string; callback?: () => void } | undefined;
  FaceDetail: { faceImageUrl: string; callback?: () => void };
  /** Asks for this phone to be the one that punches; `oldPhoneModel` is the one that does so far. */
  DeviceChangeView: { callBack?: () => void; oldPhoneModel?: string };
  /** `isFaceDetect`: it waits for a face and takes the photo by itself. `isOuter`: for a punch outside the range. */
  ClockCamera: PunchCameraParams & { isFaceDetect?: boolean; isOuter?: boolean };
  /** Shows the photo that the camera has taken, and turns it into the punch's. `AutoSubmit`: without a question. */
  ClockPictureView: PunchPhotoParams & { AutoSubmit: boolean };
  /** The same after a look at whose face it is. */
  ClockPictureViewVeriFace: PunchPhotoParams;
  /** One photo over the whole screen, in Base64. */
  ClockShowPictureView: { showImage: string };
  /** The person's punches day by day. Over the punch page it comes from below. */
  ClockRecord: { transition?: 'forVertical' } | undefined;
  /** Those of the last week that this phone has kept. */
  HistoryRecordUi: undefined;
}

export type RouteName = keyof RouteParams;

/** Where something leads: a route with its parameters. */
export type Way = { [K in RouteName]: { name: K; params?: RouteParams[K] } }[RouteName];

/** The handle that every screen gets; the root stack's own. */
export interface Navigation {
  navigate<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  push<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  replace<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  /** With the key of a route: closes that one and every screen above it. */
  goBack(key?: string): void;
  popToTop(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  reset(state: { index: number; routes: { name: RouteName; params?: object }[] }): void;
  setParams(params: object): void;
  setOptions(options: { gestureEnabled?: boolean }): void;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

export interface ScreenProps<K extends RouteName> {
  navigation: Navigation;
  route: { key: string; name: K; params: RouteParams[K] };
}

export interface ScreenModule<K extends RouteName> {
  default: ComponentType<ScreenProps<K>>;
}

export type ScreenLoader<K extends RouteName> = () => Promise<ScreenModule<K>>;
