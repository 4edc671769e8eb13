/*
 * Lists the features that the app can show, in groups, with the limits on who gets them. The
 * limits are merely recorded: whoever reads `moduleGroups` has to apply `companies` to the group,
 * then `only` and `managers` to each module. Most groups spell out their modules; those made of
 * web pages use short rows, which `pagesOf` expands and limits to the same two companies.
 * `nameOfModule` searches all groups and pays no heed to the limits, so it names a module even for
 * a company that doesn't have it.
 */
import type { Text } from './text';

/**
 * The route doesn't identify a module: nearly all of the performance group share 'PDPWebView'. Nor
 * does the name: 'My forms', 'Approvals' and 'Resignation' each occur twice. Tell modules apart by
 * `id`.
 */
interface Module {
  /**
   * Must be unique across all groups, since `nameOfModule` returns the first match. Treat it as
   * plain text: 'BIReport' doesn't follow the pattern of the others.
   */
  id: string;
  name: Text;
  /** The app's screen, for companies on the mobile platform. */
  route: string;
  /**
   * Either true or absent; absent means that the module isn't reserved for managers. `pagesOf`
   * sets it to undefined for rows without a fifth value, so test the value, not whether the key
   * exists.
   */
  managers?: true;
  /** Granted at these companies only. */
  only?: string[];
}

/**
 * A limit on the group comes on top of those of its modules: 'TQV072' takes both the company
 * 'client' and a manager.
 */
interface Group {
  id: string;
  name: Text;
  /**
   * May hold modules with different limits. For a company outside `only`, or a person who is no
   * manager, a group can thus shrink or end up empty.
   */
  modules: Module[];
  /** Only these have the group. */
  companies?: string[];
}

/** Features that are web pages. */
const pagesOf = (rows: [id: string, en: string, zh: string, route: string, managers?: true][]): Module[] =>
  rows.map(([id, en, zh, route, managers]) => ({
    id,
    name: { en, zh },
    route,
    managers,
    only: ['sandbox', 'pages'],
  }));

/**
 * A row of `pagesOf` reads id, English name, Chinese name, route and, for managers, true. The row
 * for 'S010230' becomes a module named 'New hire' with the route 'EntryH5', `managers` true and
 * `only` set to 'sandbox' and 'pages'. A web page for other companies therefore can't be written
 * as such a row; it needs an entry in full, like 'S010340', which has a list of its own. A new
 * module needs an unused id, and a code found in no group has no name: `nameOfModule` then returns
 * undefined.
 */
export const moduleGroups: Group[] = [
  {
    id: 'attendance',
    name: { en: 'Attendance', zh: '考勤' },
    modules: [
      { id: 'S010010', name: { en: 'Punch', zh: '打卡' }, route: 'ClockNew' },
      { id: 'S010020', name: { en: 'My schedule', zh: '我的排班' }, route: 'MySchedule' },
      { id: 'S010300', name: { en: 'Attendance summary', zh: '考勤汇总' }, route: 'CheckinSummary' },
      { id: 'S010100', name: { en: 'Open shifts', zh: '可选班次' }, route: 'AvailableShift' },
      { id: 'S010210', name: { en: 'Availability', zh: '可用时间' }, route: 'EnableTime' },
    ],
  },
  {
    id: 'form',
    name: { en: 'Forms', zh: '表单' },
    modules: [
      { id: 'S010030', name: { en: 'Leave', zh: '请假' }, route: 'LeaveApply' },
      { id: 'S010040', name: { en: 'Overtime', zh: '加班' }, route: 'OvertimeApply' },
      { id: 'S010050', name: { en: 'Business trip', zh: '出差' }, route: 'OnBusiness' },
      { id: 'S010060', name: { en: 'My forms', zh: '我的表单' }, route: 'MyForms' },
      { id: 'S010070', name: { en: 'Approvals', zh: '审批' }, route: 'DirectorApprove', managers: true },
      { id: 'S010080', name: { en: 'Exceptions', zh: '考勤异常' }, route: 'MyAbnormalList' },
      { id: 'S010170', name: { en: 'Revoke leave', zh: '销假' }, route: 'NewRevokeCloud' },
      {
        id: 'S010340',
        name: { en: 'Store support', zh: '门店支援' },
        route: 'StoreSupport',
        only: ['sandbox', 'client', 'flexible'],
      },
    ],
  },
  {
    id: 'tqv',
    name: { en: 'Benefits', zh: '福利申请' },
    companies: ['client'],
    modules: [
      { id: 'TQV010', name: { en: 'Pregnancy notice', zh: '孕期申报' }, route: 'PregnancyApply' },
      { id: 'TQV020', name: { en: 'Gift subsidy', zh: '礼金补贴' }, route: 'CongratulationApply' },
      {
        id: 'TQV030',
        name: { en: 'Children’s education', zh: '子女教育补贴' },
        route: 'EducationSubsidyCloud',
      },
      { id: 'TQV040', name: { en: 'Self-development', zh: '自我发展补贴' }, route: 'SelfDevelopment' },
      { id: 'TQV050', name: { en: 'Resignation', zh: '离职申请' }, route: 'EmployeeResignCloud' },
      { id: 'TQV060', name: { en: 'Shorter working hours', zh: '缩短工时' }, route: 'ShorterWorkHour' },
      {
        id: 'TQV070',
        name: { en: 'Language training', zh: '外语培训补贴' },
        route: 'ForeignLanguageSubsidy',
      },
      { id: 'TQV071', name: { en: 'My forms', zh: '我的表单' }, route: 'MyFormsCloudForTQV' },
      { id: 'TQV072', name: { en: 'Approvals', zh: '审批' }, route: 'VerifyCloudForTQV', managers: true },
    ],
  },
  {
    id: 'manager',
    name: { en: 'Team', zh: '团队' },
    modules: [
      {
        id: 'S010140',
        name: { en: 'Approve schedules', zh: '排班审批' },
        route: 'Shoplists',
        managers: true,
      },
      {
        id: 'S010160',
        name: { en: 'Store schedules', zh: '门店排班' },
        route: 'StandardPreviewShoplists',
        managers: true,
      },
      {
        id: 'S010310',
        name: { en: 'Basic schedule', zh: '基础排班' },
        route: 'BasicSchedule',
        managers: true,
      },
      {
        id: 'S010525',
        name: { en: 'Beacon set-up', zh: '更新蓝牙盒子' },
        route: 'UpdateBlueTooth',
        managers: true,
      },
      {
        id: 'S010544',
        name: { en: '3G beacon box', zh: '配置蓝牙盒子' },
        route: 'Change3GBluetooth',
        managers: true,
      },
    ],
  },
  {
    id: 'salary',
    name: { en: 'Pay', zh: '薪资' },
    modules: [
      { id: 'S010110', name: { en: 'Payslip', zh: '工资条' }, route: 'MySalary' },
      { id: 'S010120', name: { en: 'Employee care', zh: '员工关怀' }, route: 'VaviZara' },
    ],
  },
  {
    id: 'personnel',
    name: { en: 'Personnel', zh: '人事' },
    modules: pagesOf([
      ['S010320', 'E-signature', '电子签名', 'BestSignOnLineNew'],
      ['S010400', 'Shift change', '换班申请', 'UpdateShift'],
      ['S010230', 'New hire', '入职申请', 'EntryH5', true],
      ['S010250', 'Resignation', '离职申请', 'Dimission'],
      ['S010480', 'HR forms', '人事表单', 'PersonnelFormH5', true],
      ['S010490', 'HR approvals', '人事审批', 'PersonnelVerifyH5', true],
      ['S010220', 'Benefits shop', '福利商城', 'Purchase'],
      ['S010370', 'Learning', '在线学习', 'GeneralWebview'],
    ]),
  },
  {
    id: 'performance',
    name: { en: 'Performance', zh: '绩效' },
    modules: pagesOf([
      ['S010180', 'Commission', '提成计算', 'PDPWebView'],
      ['S010200', 'My performance', '个人业绩', 'PDPWebView'],
      ['S010420', 'Rankings', '排行榜', 'PDPWebView'],
      ['S010509', 'Performance', '绩效管理', 'PDPWebView'],
      ['S010190', 'Team performance', '团队业绩', 'PDPWebView', true],
      ['S010390', 'Goal setting', '目标设定', 'PDPWebView', true],
      ['S010502', 'My abilities', '我的能力', 'PDPWebView', true],
      ['S010503', 'Performance record', '绩效记录', 'PDPWebView', true],
      ['S010508', 'Goal review', '目标审核', 'PDPWebView', true],
      ['S010512', 'Year-end review', '年终考评', 'PDPWebView', true],
      ['S010513', 'Star ratings', '星级校准', 'PDPWebView', true],
      ['BIReport', 'Reports', 'BI报表', 'BIReport', true],
    ]),
  },
];

/** What a module's tile is called. */
export const nameOfModule = (code: string): Text | undefined =>
  moduleGroups.flatMap(({ modules }) => modules).find(({ id }) => id === code)?.name;
