import { rememberedCodeLogin, rememberedUser } from '@/core/accounts';
import { LocalStore } from '@/core/db';
import { appRecordLog, localActionLog } from '@/core/log';
import { session } from '@/core/session';

interface UrlConfig {
  /** A copy of this address's last answer may serve. */
  hasCache: boolean;
  /** The asking screen has its own way to go on; it gets the failure instead of making room for offline punching. */
  isForScreen?: true;
}

const forScreen = (): UrlConfig => ({ hasCache: false, isForScreen: true });

/** Addresses whose failure may lead to offline punching, by a part of the URL. The first that fits counts. */
const urls = new Map<string, UrlConfig>([
  ['mobilesaas/v1/showNewConfigEncrypt', { hasCache: false }],
  ['usercenter/app/encrypt/userinfo', forScreen()],
  ['user/app/loginmode', { hasCache: false }],
  ['login/login', { hasCache: false }],
  ['login/loginByADDomai', { hasCache: false }],
  ['adfsLogin/ssoLogin', { hasCache: false }],
  ['login/messageLogin', { hasCache: false }],
  ['v2/module/gridModules', { hasCache: false }],
  ['deviceCloud/app/matchOptimalBHT', forScreen()],
  ['deviceCloud/app/MatchOptimalLocationInfo', forScreen()],
  ['usercenter/user/userPrivacyProtocol', forScreen()],
  ['attendance/CheckOTLimitPunch', forScreen()],
  ['deviceCloud/app/getUserDetermineAddressIsInRestriction', forScreen()],
  ['verifyFace/findIsCreateFace', forScreen()],
  ['verifyFace/verifyPersonFace', forScreen()],
  ['deviceCloud/app/getAttendancePunchConfig', forScreen()],
  ['usercenter/user/usernamebymobile', forScreen()],
  ['deviceCloud/app/submitEmployeeAttendanceDataByBHT', forScreen()],
  ['deviceCloud/app/SubmitEmployeeAttendanceDataByMAP', forScreen()],
  ['deviceCloud/app/submitEmployeeAttendanceDataByWIFI', forScreen()],
]);

const cacheSetter = (fragment: string) => (hasCache: boolean) => {
  urls.set(fragment, { ...urls.get(fragment), hasCache });
};

/** All instances share one table. */
export class OfflineUrlConfig {
  getOfflineUrlConfig(url: string): Readonly<UrlConfig> | undefined {
    for (const [fragment, config] of urls) if (url.includes(fragment)) return config;
    return undefined;
  }

  canOfflineByConfig(url: string): boolean {
    return this.getOfflineUrlConfig(url) !== undefined;
  }

  isHasCache(url: string): boolean {
    return this.getOfflineUrlConfig(url)?.hasCache ?? false;
  }

  setShowNewConfigEncryptConfig = cacheSetter('mobilesaas/v1/showNewConfigEncrypt');
  setUserInfoConfig = cacheSetter('usercenter/app/encrypt/userinfo');
  setLoginModeConfig = cacheSetter('user/app/loginmode');
  setLoginConfig = cacheSetter('login/login');
  setLoginByADDomaiConfig = cacheSetter('login/loginByADDomai');
  setSsoLoginConfig = cacheSetter('adfsLogin/ssoLogin');
  setMessageLoginConfig = cacheSetter('login/messageLogin');
  setGridModulesConfig = cacheSetter('v2/module/gridModules');
}

/** The pages that a failure may leave for offline punching. */
const offlinePages = new Set<string>([
  'Login',
  'Tab',
  'ClockNew',
  'MobileCheckIn',
  'Launch',
  'LoginNew',
  'MultipleLoginNew',
  'MultipleLogin',
  'ClockScanQR',
  'ClockPictureViewVeriFace',
  'ClockCameraVeriFace',
  'ADFSLogin',
  'CompanyCode',
  'TouchIDLogin',
]);

/** What offline punching itself needs of the back end. */
const neverHeld = [
  'timeService/getServerTime',
  'deviceCloud/app/SubmitOfflineAttendanceData',
  'tms/tenant_manage/saas/announcement',
];

const punchesOffline = ['APP_BHT', 'APP_GPS', 'APP_Wifi'];

/** As far as the policy reads the person's stored punch settings. */
export interface OfflineConfig {
  punchTypes?: string[];
  isEnablePunchWithoutNetwork?: boolean;
  isEnablePunchWithoutsystemFault?: boolean;
}

const work = {
  uuid: '',
  bth_config: [] as object[],
  gps_config: [] as object[],
  wifi_config: [] as object[],
  offlineReason: '' as number | string,
  isBackEndDown: false,
  quickClockSuccessed: false,
};

/** Other codes below 500 come from a back end that works and refuses this one request. */
const isOutage = (code: number) => code >= 500 || [408, 429].includes(code);

const companyCode = () => LocalStore.first('Company')?.code ?? '';

/** Decides when the app may punch without the back end. All instances share what the offline pages work with. */
export class OfflineManager {
  private readonly urls = new OfflineUrlConfig();

  /** Whether a lost network may lead to offline punching now. */
  canOfflineWithNetWorkError(): boolean {
    const refuse = (reason: string) => {
      localActionLog(`离线打卡-无网络不进离线-${reason}`);
      return false;
    };
    if (!this.isOfflinePage()) return refuse('isNotOfflinePage');
    if (session.isOfflineMode) return refuse('isOfflineMode');
    if (!this.checkUserInfo()) return refuse('无用户信息');
    const config = this.getOfflineConfig();
    if (!config || !this.isHasPunchTypes(config)) return refuse('无配置信息或打卡方式');
    const isAllowed = config.isEnablePunchWithoutNetwork ?? false;
    localActionLog(`离线打卡-无网络是否进离线:${isAllowed}`);
    return isAllowed;
  }

  /**
   * Whether the app may do without this answer of the back end. A person whose punch settings are kept goes by them;
   * before that, a known tenant is enough for the reduced mode.
   */
  canOfflineWithServerError(code: number, url: string): boolean {
    if (session.isOfflineMode || !this.urls.canOfflineByConfig(url) || !companyCode()) return false;
    // A screen that helps itself may always do so. The whole app only leaves a page when the back end is really down.
    if (!this.isErrorBackToFront(url) && !(isOutage(code) && this.isOfflinePage())) return false;
    const config = this.getOfflineConfig();
    return config ? config.isEnablePunchWithoutsystemFault === true : true;
  }

  isErrorBackToFront(url: string): boolean {
    return this.urls.getOfflineUrlConfig(url)?.isForScreen ?? false;
  }

  canUseCacheWhenError(url: string): boolean {
    return this.urls.isHasCache(url);
  }

  /** While punching offline, late answers of the other pages must not interfere. */
  isHoldonToOffline(url: string): boolean {
    if (!session.isOfflineMode || neverHeld.some((fragment) => url.includes(fragment))) return false;
    this.offlineLog('holdon', url);
    return true;
  }

  checkUserInfo(): boolean {
    return this.getCurrentUserID() !== '' && companyCode() !== '';
  }

  getOfflineConfig(): OfflineConfig | undefined {
    if (!this.checkUserInfo()) return undefined;
    const own = { companyCode: companyCode(), userId: this.getCurrentUserID() };
    try {
      return JSON.parse(LocalStore.first('OfflinePunchConfigNew', own)?.config ?? '') ?? undefined;
    } catch {
      return undefined;
    }
  }

  isHasPunchTypes(config: OfflineConfig): boolean {
    return config.punchTypes?.some((type) => punchesOffline.includes(type)) ?? false;
  }

  checkHasOfflineConfig(): boolean {
    const config = this.getOfflineConfig();
    return config !== undefined && this.isHasPunchTypes(config);
  }

  /** Without a known person and settings, offline punching runs in its reduced mode. */
  checkIsOfflineLowModel(): boolean {
    return !this.checkUserInfo() || !this.checkHasOfflineConfig();
  }

  isOfflinePage(): boolean {
    return offlinePages.has(session.logSource);
  }

  /** The person who is remembered on this phone; empty when there is none. */
  getCurrentUserID(): string {
    const byPassword = rememberedUser()?.user_id;
    if (byPassword) return byPassword;
    const name =
      rememberedCodeLogin()?.name ||
      LocalStore.where('ADFSToken', { userName: { not: '' } }).at(-1)?.userName;
    return (name && LocalStore.where('User', { name }).at(-1)?.user_id) || '';
  }

  offlineLog(step = '', url = '', kind = '', extra = ''): void {
    appRecordLog('ClockOffline', `${step}--接口地址:${url}--离线类型:${kind}--${extra}`);
  }

  setUUID(uuid: string): void {
    work.uuid = uuid;
  }
  getUUID = () => work.uuid;

  setBthConfig(beacons: object[]): void {
    work.bth_config = beacons;
  }
  getBthConfig = () => work.bth_config;

  setGPSConfig(areas: object[]): void {
    work.gps_config = areas;
  }
  getGPSConfig = () => work.gps_config;

  setWifiConfig(networks: object[]): void {
    work.wifi_config = networks;
  }
  getWifiConfig = () => work.wifi_config;

  setOfflineReason(reason: number | string): void {
    work.offlineReason = reason;
    work.isBackEndDown = false;
  }
  getOfflineReason = () => work.offlineReason;

  /** It has said so itself, for the reason that was set last. Else an answer may only have been lost on a weak line. */
  setBackEndDown(isDown: boolean): void {
    work.isBackEndDown = isDown;
  }
  isBackEndDown = () => work.isBackEndDown;

  setOfflineQuickClockSuccessed(isDone: boolean): void {
    work.quickClockSuccessed = isDone;
  }
  getOfflineQuickClockSuccessed = () => work.quickClockSuccessed;
}
