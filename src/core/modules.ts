import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { readJson, readRows } from '@/core/read';
import { CompanyHelper } from '@/core/tenant';

export { isUseMobilePlatform } from '@/core/session/permissions';

const tenant = new CompanyHelper();

/** The features that have a screen in this app: module code to route. Those beginning with TQV are one customer's. */
export const moduleRouteTable: Readonly<Record<string, string | undefined>> = {
  S010010: 'ClockNew',
  S010020: 'MySchedule',
  S010030: 'LeaveApply',
  S010040: 'OvertimeApply',
  S010050: 'OnBusiness',
  S010060: 'MyForms',
  S010070: 'DirectorApprove',
  S010080: 'MyAbnormalList',
  S010100: 'AvailableShift',
  S010110: 'MySalary',
  S010120: 'VaviZara',
  S010140: 'Shoplists',
  S010160: 'StandardPreviewShoplists',
  S010170: 'NewRevokeCloud',
  S010180: 'PDPWebView',
  S010190: 'PDPWebView',
  S010200: 'PDPWebView',
  S010210: 'EnableTime',
  S010220: 'Purchase',
  S010230: 'EntryH5',
  S010250: 'Dimission',
  S010270: 'MyInfo',
  S010300: 'CheckinSummary',
  S010310: 'BasicSchedule',
  S010320: 'BestSignOnLineNew',
  S010340: 'StoreSupport',
  S010350: 'ClockRecord',
  S010370: 'GeneralWebview',
  S010380: 'ChangeShift',
  S010390: 'PDPWebView',
  S010400: 'UpdateShift',
  S010420: 'PDPWebView',
  S010478: 'CheckLeaveBalanceH5',
  S010480: 'PersonnelFormH5',
  S010482: 'OrigionalCard',
  S010490: 'PersonnelVerifyH5',
  S010500: 'mobileSchedule',
  S010501: 'S010501',
  S010502: 'PDPWebView',
  S010503: 'PDPWebView',
  S010504: 'TeamAttendance',
  S010505: 'MultiShiftChange',
  S010508: 'PDPWebView',
  S010509: 'PDPWebView',
  S010510: 'CancelOverTime',
  S010511: 'AttendanceLock',
  S010512: 'PDPWebView',
  S010513: 'PDPWebView',
  S010514: 'TransferRequest',
  S010515: 'Offical',
  S010525: 'UpdateBlueTooth',
  S010526: 'SupportH5',
  S010540: 'EmployeeArchive',
  S010541: 'clockHealth',
  S010544: 'Change3GBluetooth',
  CanDushBHT: 'BlueToothClock',
  CanDushGPS: 'LocationClock',
  SSSSSSS: 'AttendanceTimeCard',
  BIReport: 'BIReport',
  HealthPunchView: 'HealthPunchView',
  TQV010: 'PregnancyApply',
  TQV020: 'CongratulationApply',
  TQV030: 'EducationSubsidyCloud',
  TQV040: 'SelfDevelopment',
  TQV050: 'EmployeeResignCloud',
  TQV060: 'ShorterWorkHour',
  TQV070: 'ForeignLanguageSubsidy',
  TQV071: 'MyFormsCloudForTQV',
  TQV072: 'VerifyCloudForTQV',
};

/** Have no module code, and mostly no other way in: only the mobile platform can offer them. */
const uncodedRoutes = [
  'MultipleWallets',
  'IntegralWallet',
  'IntegralView',
  'PocketList',
  'NewPhoneRegister',
  'NewPhoneRegisterNewUI',
  'PhoneRegister',
  'RetryBindPhone',
  'BestSignRegisterInfo',
  'BestSignRegisterInfoNewUI',
];

const knownRoutes = new Set([...Object.values(moduleRouteTable), ...uncodedRoutes]);

/** Whether a feature may name this route as its screen. */
export const checkAppHomeUrl = (routeName: string | undefined): boolean => knownRoutes.has(routeName);

/** As which feature a visit to a route counts in the statistics. */
const routesOfModule: Record<string, string[]> = {
  S010010: ['MobileCheckIn'],
  S010020: ['MySchedule'],
  S010030: ['LeaveApply', 'LeaveApplyVornel', 'LeaveReqTarvo', 'LeaveReqBrevik', 'LeaveApplyCloud'],
  S010040: ['OvertimeApply', 'OvertimeApplyVornel', 'OvertimeApplyBrevik', 'OvertimeApplyCloud'],
  S010050: ['OnBusiness', 'OnBusinessCloud'],
  S010060: ['MyForms'],
  S010070: ['DirectorApprove'],
  S010080: ['MyAbnormalList'],
  S010090: ['CheckinRules'],
  S010100: ['AvailableShift'],
  S010110: ['MySalary'],
  S010120: ['VaviZara'],
  S010130: ['MyStore'],
  S010140: ['Shoplists'],
  S010150: ['PreviewShoplists'],
  S010160: ['StandardPreviewShoplists'],
  S010170: ['RevokeLeave', 'RevokeLeaveNew'],
  S010180: ['CommissionCalculation'],
  S010190: ['TeamPerformance'],
  S010200: ['SelfPerformance'],
  S010210: ['EnableTime'],
  S010220: ['Purchase'],
  S010230: ['Entry'],
  S010240: ['AbnormalMove'],
  S010250: ['Dimission'],
  S010260: ['Offical'],
  S010270: ['MyInfoNew'],
  S010280: ['ManagerForm'],
  S010290: ['SalaryInquiry'],
  S010300: ['CheckinSummary'],
  S010310: ['BasicSchedule'],
  S010320: ['BestSignOnLine', 'BestSignOnLineNew'],
  S010330: ['Workforce'],
  S010340: ['StoreSupport'],
  S010350: ['ClockRecord'],
  S010360: ['WorkHoursReport'],
  S010370: ['webview'],
  S010390: ['NewGoalSetting'],
  CanDushBHT: ['BlueToothClock'],
  CanDushGPS: ['LocationClock'],
  SSSSSSS: ['AttendanceTimeCard'],
  BIReport: ['BIReport'],
};

const moduleOfRoute = new Map(
  Object.entries(routesOfModule).flatMap(([code, routes]) => routes.map((route) => [route, code])),
);

export function routeModuleTable(routeName: string): string | undefined {
  return routeName === tenant.getClockRouteName() ? 'S010010' : moduleOfRoute.get(routeName);
}

const authentication = {
  /** A screen of this app. */
  app: '1',
  /** A page of the tenant's. */
  h5_inner: '2',
  /** A page of the commission service. */
  h5_spm: '3',
  /** The outside learning platform. */
  h5_magicschool: '4',
  /** A page whose address is taken as it stands. */
  h5_submitattendance: '5',
  /** Another app on the phone. */
  app_external: '6',
} as const;

/** How a feature of the mobile platform opens, by its `authorizationType`. */
export const getAuthentication = () => authentication;

/** The label of the app's language out of a JSON list of {name, value}; '' when there is none. */
export function getLanguageName(
  labels: string | undefined,
  language: string = AppConfig.appLanguage,
): string {
  const rows = readRows(readJson(labels), (row) => row);
  return rows.find((row) => row.text('name') === language)?.text('value') ?? '';
}

/** What the app itself calls a feature; '' for those that only the back end knows. */
export function getModuleName(code: string): string {
  const name = code.toLowerCase();
  const variant =
    (tenant.isCompanyRinova() && ['s010030', 's010050'].includes(name) && '.rinova') ||
    (tenant.isVornel() && name === 's010040' && '.vornel') ||
    '';
  const key = `mobile.module.home.functions.${name}${variant}`;
  const text = t(key);
  return text === key ? '' : text;
}
