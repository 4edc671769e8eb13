/*
 * Holds the fixed facts about features that run as web pages: where each lies, what it is called
 * and which tenant setting brings it in. The tables have different keys. `pageTable` and
 * `walletPages` are looked up by route name, while `flexiblePages` lists module codes, which match
 * the `title` of entries such as `MyTask` (`S010517`) and `PointsMall` (`S010520`). Changing one
 * of those titles therefore means changing the list too. Both lookups are typed as possibly
 * undefined, so a caller has to deal with a route that has no entry.
 */
import './texts';

/**
 * One entry of `pageTable`. The presence of `option` separates two cases: `MySchedule` names the
 * switch `mySchedule`, so the tenant decides between the app's screen and the page, whereas
 * `MyInfo` names none and is only a page. The option strings are names of tenant switches, so
 * their spelling can't be tidied here alone.
 */
interface Page {
  /** Within the tenant's web front end. */
  path: string;
  /** The tenant switch that puts the page in place of the app's screen; without one there is only the page. */
  option?: string;
  /** The module code whose name it bears, the key of another text, or nothing. */
  title: string;
}

/**
 * Takes the title before the option because many entries have no option. For example,
 * `page('scheduling', 'S010020', 'mySchedule')` gives the path `scheduling`, the title `S010020`
 * and the option `mySchedule`, while `page('my-info', 'S010270')` leaves `option` undefined. All
 * three arguments are strings, so the compiler won't notice when two of them are swapped.
 */
const page = (path: string, title: string, option?: string): Page => ({ path, title, option });

/** Features that a tenant can run as web pages, by route name. */
export const pageTable: Readonly<Record<string, Page | undefined>> = {
  ActualClockTime: page('punch-card-time', 'mobile.module.login.punchtime'),
  AttendanceLock: page('attendance-lock', 'S010511'),
  AvailableShift: page('request-exchange', 'mobile.module.changeshift.pool', 'shiftApplyEntry'),
  AvailableTime: page('time-available-review', 'S010531'),
  BestSignOnLineNew: page('electronic-signature', 'S010320'),
  CancelOverTime: page('cancel-ot', 'S010510'),
  CarryOver: page('carry-over', 'S010522'),
  Certificated: page('person-certify', 'mobile.module.mine.identify.title'),
  Certification: page('certify-identify', 'mobile.module.mine.identify.title'),
  ChangeShift: page('request-adjust', 'S010380'),
  CheckLeaveBalanceH5: page('leave-quota', 'S010478'),
  CheckinSummary: page('attendance-statistics', 'S010300', 'attendanceStatistics'),
  ClockRecord: page('punch-details', 'S010350'),
  CollectFace: page('face-recording', ''),
  Dimission: page('request-quit', 'S010250'),
  EmployeeArchive: page('employee-archive', 'S010540'),
  EnableTime: page('available', 'S010210', 'enableTime'),
  EntryH5: page('request-application-for-entry', 'S010230', 'entryApplication'),
  FaceCollectionH5: page('face-unrecord-collection', 'S010568'),
  HolidayExtension: page('holiday-extension', 'S010519'),
  HomePage: page('home', 'HomePage', 'homePageDetails'),
  LeaveApplyCloud: page('request-leave', 'S010030', 'leaveApplication'),
  MerchantsSettled: page('business', 'S010518'),
  MultiShiftChange: page('multi-shift-change', 'S010505'),
  MyAbnormalListCloud: page('exception', 'S010080', 'myException'),
  MyFormsCloud: page('my-forms', 'S010060', 'myFormEntry'),
  MyInfo: page('my-info', 'S010270'),
  MySalary: page('payroll', 'S010110', 'mysalaryEntry'),
  MySchedule: page('scheduling', 'S010020', 'mySchedule'),
  MyTask: page('myTask', 'S010517'),
  NewRevokeCloud: page('request-sick-leave', 'S010170', 'leaveCancellationApplication'),
  NoticeList: page('notice', 'mobile.module.notification.bulletin', 'noticeDetailEntry'),
  Offical: page('probation-application', 'S010515'),
  OnBusinessCloud: page('request-travel', 'S010050', 'bussinessApplication'),
  OrigionalCard: page('punch-card-records', 'S010482'),
  OvertimeApplyCloud: page(
    'request-overtime',
    'mobile.module.overtime.overtimenavigationbartitle',
    'overTimeApplication',
  ),
  PersonnelFormH5: page('entryForm', 'S010480'),
  PersonnelVerifyH5: page('entryApprove', 'S010490'),
  PointsMall: page('pointsShop', 'S010520'),
  PublicTask: page('publicTask', 'S010523'),
  PushNotification: page('', '推送', 'pushDeatils'),
  Recommend: page('todayRecommend', 'S010516'),
  ScheduleList: page(
    'scheduling-notice',
    'mobile.module.notification.shift.shiftconfirmation',
    'scheduleConfirmEntry',
  ),
  Shoplists: page('scheduling-approval', 'S010140', 'scheduleApproveEntry'),
  ShorterWorkHour: page('shorten-working-hours', 'TQV060', 'shorteningWorkhouseEntry'),
  StandardPreviewShoplists: page('scheduling-inquiry', 'S010150', 'scheduleInquiry'),
  StoreSupport: page('request-support', 'S010340', 'supportApplyEntry'),
  SupportH5: page('request-support-workflow', 'S010526'),
  TaskManage: page('taskManage', 'S010524'),
  TeamAttendance: page('team-attendance', 'S010504'),
  TransferRequest: page('transfer-application', 'S010514'),
  UpdateShift: page('request-change', 'S010400'),
  VerifyCloud: page('approval', 'S010070', 'myApproval'),
  clockHealth: page('punch-diagnosis', 'S010541'),
  mobileSchedule: page('mobile-schedule', 'S010500'),
};

/** Pages that lie at addresses of their own, by the tenant option that holds the address. */
export const walletPages: Readonly<Record<string, { option: string; title: string } | undefined>> = {
  MultipleDetail: { option: 'trvmListAddress', title: 'mobile.module.notification.noticoinarrival' },
  MultipleWallets: { option: 'trvmHomePageAddress', title: 'mobile.module.mine.wallet.title' },
};

/** Features of the flexible-employment service, which has a front end of its own. */
export const flexiblePages = ['S010516', 'S010517', 'S010518', 'S010520', 'S010523', 'S010524'];
