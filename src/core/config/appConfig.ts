import { secureAddress } from './secureAddress';
import { settings } from './settings';

/** Addresses of the tenant's services; empty until a tenant is known. */
export const serviceAddressNames = [
  'apiAddress',
  'desApiAddress',
  'payMentAddress',
  'deviceAddress',
  'desDeviceAddress',
  'punchServiceAddress',
  'annualH5Address',
  'annualAddress',
  'desAnnualAddress',
  'userCenterAddress',
  'userCenterAddressDes',
  'userCenterForAppAddress',
  'baseSSOCenter',
  'desBaseSSOCenter',
  'CoreHRAddress',
  'desCoreHRAddress',
  'newPermissionAddress',
  'desNewPermissionAddress',
  'desScheduleJavaServerAddress',
  'scheduleJavaAddress',
  'desInterfaceConfigCenterAddress',
  'serverAttendanceWebJavaAdderss',
  'gateWayUrl',
  'gateWayUrlDes',
  'scheduleAddress',
  'desScheduleAddress',
  'dataAnalysisUrl',
  'MSGCenterAddress',
  'desMSGCenterAddress',
  'CoreHRPublicAddress',
  'BIChartAddress',
  'baseUrlCloud',
  'mobilePlatfromPushAddress',
  'attendanceWebApiAddress',
  'serverInnerAddresses',
  'baseUrlWallet',
  'lorvaneUrl',
  'contractH5Url',
  'healthH5',
  'hotUpdateUrl',
  'integralH5',
  'tesselAddress',
  'TMSAddress',
  'serverAttendanceJavaAdderssDes',
  'javaApppunchServerAddressDes',
  'javaAppPunchAddress',
  'AttendanceJavaAdderss',
  'configCenterAddress',
  /** One customer's own API, in place of `apiAddress`. */
  'javaUrl',
] as const;

export type ServiceAddress = (typeof serviceAddressNames)[number];

export const noServiceAddresses = () =>
  Object.fromEntries(serviceAddressNames.map((name) => [name, ''])) as Record<ServiceAddress, string>;

/** An entry whose value is its own name. */
const named = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [P in K]: P };

const addressList = (copy: number) => `${secureAddress(settings.fileHosts[copy]!)}/data/cloudDESDate.json`;

export const AppConfig = {
  appVersion: '26.6.3',
  /** Milliseconds. */
  requestTimeout: 30000,
  durationToShow: 300,
  durationToHide: 300,
  /** How long the message bar stays, by type. */
  durationTime: { success: 3000, warning: 3000, error: 10000 },
  animationType: 'SlideFromTop',
  messageType: named('success', 'warning', 'error'),
  appLanguage: 'ZH-CN',

  storeDesKey: settings.storeDesKey,
  desKey: settings.desKey,
  aesKey: settings.aesKey,
  PBKDF2Salt: settings.PBKDF2Salt,
  storePwdKey: settings.storePwdKey,
  /** The stored mark of a user who has seen the first-launch guide. */
  parameterToControlGuideShow: 'anythingCanWrite',

  /** The session token as requests carry it. */
  sessionId: '',

  ...noServiceAddresses(),

  baseUrlSPM: `${secureAddress(settings.spmHost)}/api/`,
  SchoolUrl: secureAddress(settings.schoolUrl),
  vornelUrl: `${secureAddress(settings.memberHost)}/1v1api/api/Advisor/BigOrder_Role_Store`,
  logUrl: `${secureAddress(settings.eventHost)}/api/v2/events`,
  cloudDataJSONS: addressList(1),
  cloudDataJSOND: addressList(2),
  cloudDataJSONPT: addressList(3),

  logConsts: { projectId: settings.logProjectId, apiKey: settings.logApiKey },
  LogKey: settings.logKey,
  logType: { error: 'error', log: 'log', _404: '404', usage: 'usage', session: 'session' },
  logLevel: named('success', 'warn', 'error'),

  punchRouterName: 'ClockNew' as const,
  leaveApplyRouterName: 'LeaveApply',
  overTimeApplyRouterName: 'OverTimeApply',
  loginRouterName: '',
  summaryRouterName: 'CheckinSummary' as const,
  abnormalRouterName: 'MyAbnormalList' as const,

  gesturePwdOperation: named('unlock', 'updateOrigin', 'updateConfirm', 'reset'),
  gesturePwdSelectedOperation: undefined as 'unlock' | 'updateOrigin' | 'updateConfirm' | 'reset' | undefined,
  gesturePwdDrawTimes: 0,
  gesturePwdDrawMaxTimes: 5,
  goLoginToResetGesturePwd: 'goLoginToResetGesturePwd',
  loginPageFromResetGesturePwd: 'loginPageFromResetGesturePwd',
  pageOptions: named('mysalary', 'salary'),
  currentPage: '' as '' | 'mysalary' | 'salary',

  /** Feature codes of the home grid. */
  moduleList: {
    mobileCheckIn: 'S010010',
    scheduleQuery: 'S010020',
    leave: 'S010030',
    overtime: 'S010040',
    onBusiness: 'S010050',
    myForms: 'S010060',
    directorApprove: 'S010070',
    checkinSummary: 'S010300',
    checkinRules: 'S010090',
    availableShift: 'S010100',
    mySalary: 'S010110',
    vaviZara: 'S010120',
    myStore: 'S010130',
    myAbnormalList: 'S010080',
  },

  /** Tenants that some features treat in their own way. */
  companysCode: {
    ...named('Vornel', 'Brevik', 'Tarvo', 'nofalttest', 'nofalt', 'dranel', 'draneltest', 'demo4', 'reg4'),
    ...named(
      'testfour',
      'testfours',
      'lorvanetwtest',
      'lorvanetw',
      'wuxen',
      'wuxentest',
      'brana',
      'branatest',
    ),
    Learning: 'learning',
    Quellin: 'quellin',
    Corvanta: 'rudovovideva',
  },
  companyCodeToravi: 'fennicktest',
  companyCodeToraviTest: 'fennick',
  companyCodeToraviFormal: 'toravi',
  companyCodeLorvanetw: 'lorvanetw',
  companyCodeLorvaneTest: 'regs',
  companyCodeKelDor: 'tamsel',
  companyCodeKelDorFormal: 'vevida',
  companyCodeWrenmoor: 'wrenmoor',
  companyCodeWrenmoorTest: 'halvy',
  companyCodeRinovaMedia: 'rinovamedia',
  /** Variants of the leave and overtime screens. */
  companyCodeList: { standard: 1, vornel: 2, brevik: 3, tarvo: 4 },

  /** Avatar colours, by the last digit of an id. */
  actorColors: [
    '#94f062',
    '#fe8680',
    '#fec571',
    '#f8eeb0',
    '#a8c9e3',
    '#d2b9a2',
    '#e1a9e3',
    '#cccccc',
    '#fb896e',
    '#fece00',
  ],
  /** Where maps stand when no position is known. */
  defaultAddress: { latitude: 31.281429, longitude: 120.546783 },
  operationBalanceType: named('deposit', 'withdraw'),
  multipleSuccessType: { setPwd: 1, changePwd: 2, forgetPwd: 3 },
  splashimg_path_logo: 'splashimg_path_logo',
  splashimg_path_full: 'splashimg_path_full',

  scheduleFlag: false,
  isDarkMode: false,
  /** The about page can turn it on for the running process. */
  debugH5: false,
  isForGooglePlay: false,
  /** Modules that need a phone number bound to the pass account. */
  flexiModuleCodes: [] as string[],
  zarnpassAccountInfo: undefined as { phoneNum?: string } | undefined,
  deviceInfoUserAgent: '',
};
