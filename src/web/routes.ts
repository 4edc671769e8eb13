import type { Routes } from '@/core/routes';
import type { BridgePageParams } from './params';
import type { TokenRoute } from './services/tokenPages';

/** Features that only exist as web pages. */
const hostedRoutes = [
  'AttendanceLock',
  'CancelOverTime',
  'ChangeShift',
  'CheckLeaveBalanceH5',
  'clockHealth',
  'EmployeeArchive',
  'HealthPunchView',
  'mobileSchedule',
  'MultiShiftChange',
  'MyInfo',
  'Offical',
  'OrigionalCard',
  'SupportH5',
  'TeamAttendance',
  'TransferRequest',
] as const;
export type HostedRoute = (typeof hostedRoutes)[number];

const performanceRoutes = [
  'PDPWebView',
  'SpmCommissionPage',
  'SpmDynamicListPage',
  'SpmIndividualPerformancePage',
  'SpmTeamPerformancePage',
  'SpmTargetSettingPage',
] as const;

/** By a module code, or by a ready address with its title. */
type PerformanceParams = { componentId?: string; webUrl?: string; title?: string } | undefined;

declare module '@/core/routes' {
  interface RouteParams
    extends Record<HostedRoute | TokenRoute, object | undefined>,
      Record<(typeof performanceRoutes)[number], PerformanceParams> {
    BIReport: object | undefined;
    BIReportWebView: object | undefined;
    /** The learning platform. */
    GeneralWebview: object | undefined;
    /** The speech coach; `webUrl` is a template. */
    VavOzoAIWebView: { title?: string; webUrl?: string } | undefined;
    SpmAttachmentPage: { title?: string } | undefined;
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
  }
}

const tokenPage = () => import('./screens/TokenPage');

export const routes: Routes = {
  ...Object.fromEntries(hostedRoutes.map((name) => [name, () => import('./screens/HostedPage')])),
  ...Object.fromEntries(performanceRoutes.map((name) => [name, () => import('./screens/PDPWebView')])),
  BestSignOnLineNew: tokenPage,
  Dimission: tokenPage,
  EntryH5: tokenPage,
  PersonnelFormH5: tokenPage,
  PersonnelVerifyH5: tokenPage,
  UpdateShift: tokenPage,
  BIReport: () => import('./screens/BIReport'),
  BIReportWebView: () => import('./screens/BIReport'),
  GeneralWebview: () => import('./screens/LearningPage'),
  SpmAttachmentPage: () => import('./screens/SpmAttachmentPage'),
  VavOzoAIWebView: () => import('./screens/SpeechCoachPage'),
  AttendanceTimeCard: () => import('./screens/AttendanceTimeCard'),
  BridgeWebView: () => import('./screens/BridgeWebView'),
  FileBridgeWebView: () => import('./screens/FileBridgeWebView'),
  OpenNewWebView: () => import('./screens/OpenNewWebView'),
  PlainBridgeWebPage: () => import('./screens/PlainBridgeWebPage'),
  StackedWebView: () => import('./screens/StackedWebView'),
};
