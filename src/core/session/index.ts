/**
 * What the whole app shares while it runs: who is signed in, for which tenant, with which configuration.
 * Read it through `session` at the moment of use; never copy a member at module load.
 */

/** One switch or value of the tenant configuration. */
export interface ConfigEntry {
  configKey?: string;
  configName?: string;
  configValue?: string;
  configEnable?: boolean;
  enable?: boolean;
}

export interface UserInfo {
  LoginName?: string;
  EmpID?: string;
  EmpName?: string;
  EnglishName?: string;
  /** Empty where the account has none; this and `email` are undefined while that isn't known. */
  phoneNumber?: string;
  areaCode?: string;
  email?: string;
  HeadImgUrl?: string;
  Position?: string;
  DeptId?: string;
  DeptName?: string;
  Gender?: string;
  /** Undefined until the employee's own record is here. */
  isFemale?: boolean;
  BirthDay?: string;
  CardNum?: string;
  EmployeeTypeId?: string;
}

export interface LoginResponse {
  /** The bearer token; empty after logout. */
  SessionId: string;
  UserID: string;
  PersonID: string;
  LoginName: string;
  IsValid?: boolean;
  /** 0 and 1: the password must be changed first. */
  IsPWDFirstChange?: number;
  PlatForm?: string;
  BackGroundVersion?: string;
  refreshToken?: string;
  /** The company's beacon id. */
  Uuid?: string;
  EmployeeTypeId?: string;
  /** The phone's calling code, with its "+". */
  areaCode?: string;
  /** Signed in with a password (or by a tenant switch), not by SMS code. */
  loginPwd?: boolean;
  userInfo?: UserInfo;
  /** What the company has set for its forms and punches; undefined while that isn't known. */
  SysParaInfo?: Record<string, string>;
  ModuleListMap?: ModuleGroup[];
  ModuleListMapNew?: PlatformModuleGroup[];
}

/** A feature that the tenant grants the person. */
export interface Module {
  Id: string;
  Name: string;
  /** Only features that the tenant has added by itself have the following. Names in all languages, as JSON. */
  moduleName?: string;
  iconUrl?: string;
  homeUrl?: string;
}

export interface ModuleGroup {
  groupId: string;
  ModuleList: Module[];
}

/** The same where the tenant is on the mobile platform, which also tells how a feature opens. */
export interface PlatformModule {
  code: string;
  /** Names in all languages, as JSON. */
  name?: string;
  pictureUrl?: string;
  /** A route of the app, or the address of a page or of another app. */
  homeUrl?: string;
  authorizationType?: string;
}

export interface PlatformModuleGroup {
  groupCode?: string;
  groupName?: string;
  groupList: PlatformModule[];
}

/** The tenant's mobile configuration. Any member may be missing; sections are named by the release that added them. */
export interface CompanyResponse {
  /** The company's name. */
  description?: string;
  /** The oldest release of the app that the company's back end still works with. */
  appVersion?: string;
  attendance?: string[];
  /** Punches outside the range are allowed; see `hasOlderPunchPage`. */
  showFieldwork?: boolean;
  /** Seconds between two punches. */
  punchTime?: number | string;
  /** The punch button presses itself once. */
  quickAttendance?: boolean;
  /** From how many hours before a shift ("1"), or after it, punches are counted anew. */
  appPunchRecord?: { refreshPeriod?: number | string; refreshType?: string };
  /** 1: form details show the applicant's position. */
  showJobInfo?: number | string;
  checkInSummary?: string[];
  version?: { moduleCode?: string; companyCode?: number | string }[];
  language?: { code: string; name: string }[];
  color?: Partial<Record<'actionBarBg' | 'btnBg' | 'btnBgClick' | 'btnBgUnClick' | 'progressBarBg', string>>;
  config?: {
    showPwd?: boolean;
    /** People may sign in on web pages by scanning a code. */
    showScanLogin?: boolean;
    /** The company's own help line; `showCustomerService` 0 hides it, 1 does so while there is no number. */
    telConfig?: { telphoneNumber?: string; showCustomerService?: number | string };
    dateConfig?: { dateMode?: string; dateHourMinuteMode?: string; hourMinuteMode?: string };
  };
  h5Config?: Record<string, unknown>;
  verSix?: VerSix;
  verSeven?: VerSeven;
  verEight?: VerEight;
  verNine?: VerNine;
  originConfig?: Record<string, ConfigEntry | undefined>;
  standardConfig?: Record<string, ConfigEntry | undefined>;
  /** The logo; `originConfig.homepageImageType` tells whether it or a picture shows at the start. */
  url?: string;
  fullscreenFirstImgUrl?: string;
  fullscreenSecondImgUrl?: string;
  /** The back end's generation, "0" to "4". */
  businessSystemVersion?: string;
  /** The tenant's service addresses, by their names in `AppConfig`. */
  serviceAddresses?: Record<string, string>;
}

interface VerSix {
  /** Seconds for which a found punch place can be punched at. */
  attendanceTermOfValidity?: number | string;
  /** Older back ends: what the ids of all the company's beacons have in them. */
  companyUUIDCode?: string;
  /** Older back ends: a punch by beacon needs the phone's position too. */
  gpsRelyOnBluetooth?: boolean;
}

export interface VerSeven {
  isUsedAccrual?: boolean;
  isUseNewCalculate?: boolean;
  showHotUpdate?: boolean;
  showAppNewHomePage?: boolean;
  showPunchLogEntry?: boolean;
  BHTScanNum?: number;
  mobileLocationLimitFlag?: number | string;
  mobileEmployeeBindingPhoneFlag?: boolean;
  mobileInformationChangePromptFlag?: boolean;
  mobileInformationChangeFlag?: boolean;
}

interface VerEight {
  systemCurrentTimeMillis?: number;
  showSingleLogin?: number;
  attendanceCycle?: number;
  workflowForm?: { FormType: string; IsUseNewWorkflow: boolean }[];
}

/** The release from a store that the company's people must have, for one kind of phone. */
export interface ReleaseRule {
  openForceUpdate?: boolean | number | string;
  latestVertion?: string;
  /** 1: at once; anything else: it may wait until `delayUpdateTime`. */
  updateMode?: number | string;
  delayUpdateTime?: string | null;
  jumpDownloadLink?: string | null;
}

export interface ForceUpdateConfig {
  iOSConfig?: ReleaseRule;
  androidConfig?: ReleaseRule;
  /** What people are told, by language code: when they must, and while they may wait. */
  nowUpdateLists?: { code?: string; desc?: string }[] | null;
  delayUpdateLists?: { code?: string; desc?: string }[] | null;
}

interface VerNine {
  /** What the messages count besides the usual sources. */
  shiftUnreadFlag?: boolean;
  annualReportSwitch?: boolean;
  showZarnPay?: boolean;
  forceUpdateConfig?: ForceUpdateConfig;
  interfaceDelayInfo?: {
    delayedSwitch?: boolean;
    interfaceList?: { interfaceParam: string }[];
    delayedTime?: string;
  };
  javaUrlEnable?: boolean;
  salaryAddress?: string;
  salaryCurrencyMonth?: number;
  salaryCurrencyType?: string;
  /** Points may be withdrawn to WeChat. */
  showWeChatPay?: boolean;
  whetherUseNewPermissions?: boolean;
  showNewConfigVersion?: string;
  rootCheck?: boolean;
  isShowPrivacy?: boolean;
  vacationQuota?: boolean;
  /** Kinds of entries that the schedules show beside the shifts. */
  whetherShowLeaveInfo?: boolean;
  whetherShowOvertimeInfo?: boolean;
  whetherShowBusinessInfo?: boolean;
  applyOverTimeAttachmentCount?: number;
  /** How many forms an approver may select for a batch, and how many go in one request. */
  totalNumOfSubmit?: number | string;
  singleNumOfSubmit?: number | string;
  /** False hides the applicant's department in form details. */
  showDepartmentInfo?: boolean | number | null;
  checkEmployeesOvertime?: number;
  iconCode?: string;
  timeControllerTimeInterval?: number;
  enablePhoto?: boolean;
  enableOuterFrontCamera?: boolean;
  enableFrontCamera?: boolean;
  /** Whoever the punch camera finds no face of may take the photo by hand. */
  takePhotoAfterFive?: boolean;
  /** How many months the own schedule reaches back and ahead; -1 has no limit. */
  scheduleCalendarInfo?: [number, number];
  enableCalendarView?: boolean;
  isShowAttendanceConfirmButton?: boolean;
  /** The punches below the attendance calendar: "1" none, "2" as the devices took them, else as they were counted. */
  isShowCardDataOnCalendar?: string;
  /** An exception may also be settled by applying for leave or a business trip. */
  isShowLeaveAndBusiness?: boolean;
  /** People agree to or refuse the shifts of a notice. */
  scheduleConfirmSwitch?: boolean | number | string;
  /** How many months the punch history reaches back and ahead; -1 has no limit. */
  recordCalendarInfo?: [number, number];
  /** 0: the punch history shows no photos. */
  enableAttachment?: number | boolean;
  /** Punches carry the phone's own address, not the punch point's. */
  enableGPSAddress?: boolean;
  /** The back end looks for forged punches by beacon. */
  enablePunchCheat?: boolean;
  /** Punches by Wi-Fi need a position as well. */
  enableWIFIPositioning?: boolean;
  /** The camera of a face check takes its picture by itself. */
  autoFaceRecognition?: boolean;
  /** Without a passed face check there is no punch; otherwise such punches are only marked. */
  verifyFaceLimitPunch?: boolean;
  /** People may enrol their face themselves. */
  isEnterFaces?: boolean;
  /** Only the phone on record may punch. */
  cardChanging?: boolean;
  enableDayOff?: boolean;
  /** How many punch devices a phone keeps for offline punches. */
  deviceNum?: number;
  timeOnPunchButton?: boolean;
  showActualPunchTime?: boolean;
  /** False: no page that finds out why somebody can't punch. */
  enablePunchCardDiagnose?: boolean;
  isEnableOfflinePunchException?: boolean;
  newDefaultPunchType?: string;
  whetherUserCompanyDefaultPunchType?: boolean;
  showADLogin?: boolean;
  whetherShowDeviceId?: boolean;
  privacyChineseContent?: string;
  privacyEnglishContent?: string;
  /** What the tenant's e-signature asks people to have signed. */
  signatureDetails?: unknown;
}

/** The ways in which the tenant's people may sign in; "Y" is on. */
export interface LoginModes {
  commonMode?: string;
  mobileMode?: string;
  /** "N": opens with the password form even after a login by SMS code. */
  mobileModeApp?: string;
  thirdMode?: string;
  thirdModeApp?: string;
  loginPriority?: string;
  thirdUrls?: { loginUrl: string; displayName: string; appExternalBrowser?: boolean }[];
  /** A password login needs a code by SMS as well, and is not remembered. */
  twoFactorValidation?: string;
}

export interface ProtocolItem {
  protocolType: string;
  protocolName: string;
  protocolCode: string;
  protocolSequence: string;
  protocolVersion: string;
  protocolContent?: string;
  commonProtocol?: string;
}

/** Members that belong to the signed-in person; all go at logout and at a tenant switch. */
const noUser = () => ({
  loginResponseData: undefined as LoginResponse | undefined,
  companyProtocolConfig: undefined as
    | { appZarnList: ProtocolItem[]; appStoredList: ProtocolItem[] }
    | undefined,
  hasZarnAssistantPermission: false,
  isRealVerification: false,
  /** The identity that the person has proved for the e-signature. */
  bestSignInfoData: undefined as
    | { name?: string; personId?: string; account?: string; identity?: string; mobile?: string }
    | undefined,
  /** The tenants that the person may switch to. */
  TMSData: undefined as { tenant_code?: string; name?: string }[] | undefined,
  tempPhone: '',
  userEmail: '',
  /** Today as the back end told it last, "YYYY-MM-DD"; the schedule screen starts there. */
  serverTime: '',
});

/** Members that belong to the tenant; all go when another tenant is loaded. */
const noTenant = () => ({
  companyResponseData: undefined as CompanyResponse | undefined,
  configCenter: undefined as Record<string, string> | undefined,
  localDateTimeFormat: undefined as Record<string, string> | undefined,
  multipleLoginType: undefined as LoginModes | undefined,
  /** `areaCode` is the calling code that phone-number fields start with; missing until the tenant's answer is here. */
  tenantCenterConfig: {} as Record<string, string | number> & { areaCode?: number },
  mobileplatInfo: undefined as
    | {
        company?: {
          supportedVersion?: number;
          scope?: string;
          display?: string;
          styleColor?: string;
          companyName?: string;
          companyCode?: string;
          /** For the start of the app: 1 the logo, 2 one of two pictures. */
          homeImageType?: number;
          logoUrl?: string;
          screenPictureUrl?: string;
          screenSecondPictureUrl?: string;
        };
      }
    | undefined,
  isVornel: false,
});

export const session = {
  ...noUser(),
  ...noTenant(),
  /** Undefined until the phone has reported its network for the first time. */
  netinfo: undefined as { isConnected: boolean } | undefined,
  /** The offline punch page is on show. */
  isOfflineMode: false,
  isofflineLowMode: false,
  isRTL: false,
  appBundleID: '',
  registrationId: '',
  /** The route on top of the root stack; request logs and the offline policy go by it. */
  logSource: '',
  selectedTab: 'homeTab' as 'homeTab' | 'functionTab' | 'notificationTab' | 'mineTab',
};

const onUserReset: (() => void)[] = [];
const onTenantReset: (() => void)[] = [];

/** For modules that keep something of the signed-in person outside `session`. */
export function whenUserLeaves(forget: () => void): void {
  onUserReset.push(forget);
}

export function whenTenantLeaves(forget: () => void): void {
  onTenantReset.push(forget);
}

export function resetUser(): void {
  Object.assign(session, noUser());
  for (const forget of onUserReset) forget();
}

export function resetTenant(): void {
  Object.assign(session, noTenant());
  for (const forget of onTenantReset) forget();
}
