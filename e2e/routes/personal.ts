/*
 * Lists the visits for the tabs, notices, settings, help and embedded web pages, grouped by
 * visitor. Most routes open directly with no parameters; the others get sample params, a scene set
 * in the sandbox through `before`, or a path of presses from an earlier screen. `Tab` has an empty
 * list of presses, which still counts as having presses, so `reach` opens nothing and just waits
 * until `Tab` is among the routes. The last tour names no `as`, so `visitorFlow` chooses the
 * company and restarts the app before the visit begins.
 */
import { webOrigin } from '../../sandbox/data/addresses';
import type { Flow } from '../harness';
import { alike, atSandbox, callback, plain, type Tour, workTab } from './visit';

/**
 * Gives the params for the web views that share one page. `atSandbox(app, '/')` yields the
 * sandbox's root address, which ends in a slash; `slice(0, -1)` takes that slash off so that
 * `webOrigin` receives a bare origin, and `/h5/` is then added to what it returns. It has to be a
 * function because the address is known only once the app's page is open, and `reach` calls it
 * again for each route that uses it.
 */
const webPage = async (app: Flow) => ({
  title: 'Canteen',
  webUrl: `${webOrigin(atSandbox(app, '/').slice(0, -1))}/h5/`,
});

/** The tabs, messages, settings and web pages. */
export const personal: Tour[] = [
  {
    as: 'employee',
    visits: {
      Tab: { presses: [] },
      ...plain('HomeConfig', 'WorkList', 'NoticeList', 'EmptyPage', 'NoticeSetting', 'NoticeSettingNewUI'),
      CommonFunctionsEditor: {
        presses: [workTab, { key: 'mobile.module.home.work.choose' }],
      },
      NoticeDetail: { from: { name: 'NoticeList' }, presses: [{ nth: 2 }] },
      RichNoticeDetail: {
        params: {
          title: 'Stocktaking',
          abstracts: 'We close early on Friday.',
          date: '2026-01-05',
          content: '<p>The count begins at <b>18:00</b>.</p>',
        },
      },
      NoticeNewList: { params: { agentID: 'learning', title: 'Learning centre' } },
      NoticeNewSetting: { params: { agentID: 'learning' } },
      AnnualReport: { params: { type: 'list' } },
      ...plain('AccountUi', 'ServiceAgreement', 'AreaCodeUi', 'AreaCodeUiNewUI', 'Setting', 'SettingNewUI'),
      ...plain('LanguageSetting', 'LanguageSettingNewUI', 'TipSettingUi', 'TipSettingUiNewUI', 'IconSetting'),
      ...plain('CameraSetting', 'CameraSettingNewUI', 'DefaultPunchSetting', 'DefaultPunchSettingNewUI'),
      ...plain('ShortCuts', 'ShortCutsNewUI', 'SystemSetting'),
      SystemDetail: { from: { name: 'SystemSetting' }, presses: [{ nth: 1 }] },
      ...alike(['QRLogin', 'QRTool'], { before: ({ sandbox }) => sandbox('surroundings', { code: '' }) }),
      CheckQRLogin: { before: ({ sandbox }) => sandbox('weblogin', {}), from: { name: 'QRLogin' } },
    },
  },
  {
    as: 'manager',
    visits: {
      ...plain(
        'ToDoList',
        'FeedNewback',
        'Feedback',
        'FeedbackSuccess',
        'FeedbackSuccessNewUI',
        'Suggestions',
      ),
      ...plain(
        'HelpCenter',
        'HelpTopics',
        'HelpAccountBinding',
        'HelpAddressSetting',
        'HelpApproval',
        'HelpGpsPosition',
      ),
      ...plain('HelpHomeCards', 'HelpPunchAddress', 'HelpReminders', 'HelpSystemUpdate'),
      CommonProblemList: { params: { title: 'For managers', questionType: 1 } },
      AnswerMoudle: {
        from: { name: 'CommonProblemList', params: { title: '', questionType: 0 } },
        presses: [{ nth: 1 }],
      },
      ...plain(
        'AboutUs',
        'VersionIntroduction',
        'VersionUpdateList',
        'LogList',
        'DebugTools',
        'JSBridgeDebugConfig',
        'view',
      ),
      DebugConfig: {
        params: { webUrl: 'https://example.com/', doneCallback: callback, resetCallback: callback },
      },
    },
  },
  {
    as: 'manager',
    company: 'pages',
    visits: {
      ...alike(
        ['BridgeWebView', 'StackedWebView', 'OpenNewWebView', 'FileBridgeWebView', 'PlainBridgeWebPage'],
        { params: webPage },
      ),
      ...plain(
        'AttendanceLock',
        'CancelOverTime',
        'ChangeShift',
        'CheckLeaveBalanceH5',
        'clockHealth',
        'EmployeeArchive',
      ),
      ...plain(
        'HealthPunchView',
        'mobileSchedule',
        'MultiShiftChange',
        'MyInfo',
        'Offical',
        'OrigionalCard',
        'SupportH5',
      ),
      ...plain(
        'TeamAttendance',
        'TransferRequest',
        'BestSignOnLineNew',
        'Dimission',
        'EntryH5',
        'PersonnelFormH5',
      ),
      ...plain('PersonnelVerifyH5', 'UpdateShift', 'BIReport', 'BIReportWebView', 'GeneralWebview'),
      VavOzoAIWebView: {
        // The leading slash makes the path replace the one of the current page, so the address
        // keeps the page's own origin. Unlike `webPage`, it does not pass through `webOrigin`.
        params: async (app) => ({ title: 'Speech coach', webUrl: atSandbox(app, '/coach/zarn/') }),
      },
      ...plain(
        'SpmCommissionPage',
        'SpmDynamicListPage',
        'SpmIndividualPerformancePage',
        'SpmTeamPerformancePage',
      ),
      ...plain('SpmTargetSettingPage', 'SpmAttachmentPage', 'VaviZara', 'Purchase'),
      PDPWebView: { params: { componentId: 'S010180' } },
    },
  },
  {
    as: 'employee',
    company: 'lorvanetw',
    visits: { AttendanceTimeCard: { presses: [workTab, { key: 'mobile.module.home.functions.sssssss' }] } },
  },
  { scenario: 'updatelater', visits: plain('ForcedUpdate') },
];
