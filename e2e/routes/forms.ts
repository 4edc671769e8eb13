/*
 * Describes how to reach the screens for filling in, finding, viewing and deciding on forms,
 * grouped by the visitor who opens them. `walk` turns a tour into one flow and `reach` reads each
 * visit: with neither `from` nor `presses` the route is opened directly with its `params`,
 * otherwise the app is led there and `params` goes unread. The constants are computed once on
 * import and shared between visits. Functions among the params and presses run during the tour,
 * because they need the page address or the forms the sandbox holds at that moment.
 */
import { addDays, dateText } from '../../sandbox/data/times';
import { sample } from '../../sandbox/files/samples';
import { drive, type Flow } from '../harness';
import { alike, atSandbox, callback, plain, type Tour, workTab } from './visit';

/**
 * Taken once on import, so the dates below agree with each other even when a run passes midnight.
 */
const today = dateText(new Date());
/**
 * Reaches from 60 days back up to and including today; `recent` and `search` both build on it.
 */
const span = { startDate: addDays(today, -60), endDate: today };
const recent = { ...span, isSelectedRecentTwoMonth: true };
const search = { ...span, formType: 'All', formStatus: 'All', monthIndex: 0 };
/**
 * A whole visit, not just its params, so several apply routes can take it as it stands. The day is
 * tomorrow, counted from `today`.
 */
const shift = { params: { data: { ShiftDate: addDays(today, 1), TimeFrom: '09:00', TimeTo: '18:00' } } };
/**
 * Three entries, so the visits can tell a part from the whole: `slice(0, 1)` preselects P-1001,
 * and `slice(1)` recommends P-1002 and P-2040.
 */
const codes = ['P-1001 Store opening', 'P-1002 Stocktaking', 'P-2040 Training'];
/**
 * Needs the running app because `atSandbox` resolves the path against the address of its page.
 * That is why the visits using it give `params` as a function.
 */
const images = (app: Flow) =>
  [sample.photo, sample.receipt].map((id) => atSandbox(app, `/attachments/${id}`));
/**
 * Presses the first visible card, so the list it is used on must show at least one form, or the
 * click times out.
 */
const card = { testId: 'form-card' };
/**
 * Opens the list, presses its first card, then the button whose text has the key for `how`. For
 * example, 'agree' presses `mobile.module.common.agree`. `reach` then waits until the decision
 * route is among the open ones, so nothing here has to name that route.
 */
const decide = (list: 'VerifyCloud' | 'ManagerVerifyNewUi', how: 'agree' | 'reject' | 'refuse') => ({
  from: { name: list },
  presses: [card, { key: `mobile.module.common.${how}` }],
});

interface Form {
  id: string;
  number: string;
  workItemId: string;
  type: string;
  items: unknown[];
}

/**
 * Builds a visit without `from`: `reach` sees `presses` and runs `openBatch` as the first of them,
 * which opens the form's detail. Pressing agree there must lead on to the route that the visit is
 * listed under.
 */
function agreeToBatch(formType: string) {
  async function openBatch({ sandbox, open }: Flow) {
    const book = await sandbox<Form[]>('forms', { company: 'sandbox4' });
    // More than one item is required, so a form with a single item is passed over. When no form
    // fits, the destructuring throws and `walk` reports that as a flaw of the route. The company
    // has to be the one of the tour that uses this visit.
    const { id, workItemId } = book.find(({ type, items }) => type === formType && items.length > 1)!;
    const data = { formType, formDetail: { ProcessId: id, WorkItemId: workItemId } };
    await open('FormDetailUi', { data, bottomMenuVisible: true, fromVerify: true });
  }
  return { presses: [openBatch, { key: 'mobile.module.common.agree' }] };
}

/** Applying, one's own forms, and deciding on those of others. */
export const forms: Tour[] = [
  {
    as: 'employee',
    visits: {
      ...plain('MyFormsCloud', 'LeaveApplyCloud', 'OvertimeApplyCloud', 'OnBusinessCloud', 'NewRevokeCloud'),
      FormDetailUi: { from: { name: 'MyFormsCloud' }, presses: [card] },
      ...alike(['FormFilterMenu', 'FormFilterMenuNew'], {
        params: { ...recent, currentFormType: 'All', selectEntry: '1' },
      }),
      RightMenuUi: { params: { ...recent, formTypeIdArray: [] } },
      ...alike(['SearchFormByNumView', 'SearchFormByNumViewNew'], { params: search }),
      ShowImageForAttachmentDetail: {
        params: async (app) => ({
          rowID: 0,
          attachParamsS: { attViewUriArr: images(app) },
          deleteIndex: callback,
        }),
      },
      ShowImageForFormDetail: { params: async (app) => ({ rowId: 0, urlAtt: images(app) }) },
      AttachmentModalPage: { params: async (app) => ({ Url: images(app)[0]! }) },
      SearchDataView: { params: { title: 'Project', searchData: codes } },
      MultiSelectListView: { params: { title: 'Projects', data: codes, selectedData: codes.slice(0, 1) } },
      CodeSearchListView: { params: { title: 'Project', data: codes } },
      ProjectCodeSearchPage: { params: { projectCodeData: codes, recommendCodeArray: codes.slice(1) } },
      SearchHistoryPage: { params: { searchHistoryData: ['P-1001', 'Training'] } },
      MealBreakEditor: {
        params: { listData: [{ startTime: '19:00', endTime: '19:30' }], mealTimeLimit: 60 },
      },
      NewRevokeDetailCloud: { from: { name: 'NewRevokeCloud' }, presses: [{ nth: -1 }] },
    },
  },
  {
    as: 'employee',
    company: 'sandbox2',
    visits: { ...plain('OvertimeApply', 'OverTimeApply', 'OnBusiness', 'RevokeLeave'), LeaveApply: shift },
  },
  {
    as: 'employee',
    company: 'tamsel',
    visits: {
      RevokeLeaveNew: {},
      NewRevokeDetail: { from: { name: 'RevokeLeaveNew' }, presses: [{ nth: -1 }] },
    },
  },
  { as: 'employee', company: 'vornel', visits: { LeaveApplyVornel: shift, OvertimeApplyVornel: {} } },
  { as: 'employee', company: 'tarvo', visits: { LeaveApplyTarvo: shift } },
  { as: 'employee', company: 'brevik', visits: { LeaveApplyBrevik: shift, OvertimeApplyBrevik: {} } },
  {
    as: 'employee',
    company: 'client',
    visits: {
      ...plain('CongratulationApply', 'EmployeeResignCloud', 'PregnancyApply', 'ForeignLanguageSubsidy'),
      ...plain(
        'EducationSubsidyCloud',
        'AgreementPage',
        'AgreementPageNew',
        'ConfirmationDetail',
        'ConfirmationDetailNew',
      ),
      ...plain('LanguageApplicationGuidePage', 'LanguageApplicationGuidePageNew', 'EducationSubsidyRemark'),
      ...plain('EducationSubsidyRemarkNew', 'MyFormsCloudForApply', 'MyFormsCloudForTQV'),
      VornelList: { presses: [workTab, { key: 'mobile.module.home.functions.vornelForm' }] },
      FormDetailTqvNewUi: { from: { name: 'MyFormsCloudForTQV' }, presses: [card] },
    },
  },
  {
    as: 'manager',
    visits: {
      ...plain('VerifyCloud', 'VerifyHistoryUi'),
      SearchVerifyFormView: { params: { ...search, isWaitApprove: true } },
      ApproveUi: decide('VerifyCloud', 'agree'),
      RejectUi: decide('VerifyCloud', 'reject'),
      RefuseUi: {
        from: { name: 'VerifyCloud' },
        presses: [
          card,
          { key: 'mobile.module.common.reject' },
          ({ page }) => drive(page, 'openTwin', 'RefuseUi'),
        ],
      },
    },
  },
  {
    as: 'manager',
    company: 'client',
    visits: {
      ...plain('VerifyCloudForTQV', 'ManagerVerifyNewUi'),
      ...plain('SelfDevelopment', 'ShorterWorkHour', 'StoreSupport'),
      PersonalDepartment: { params: { departmentCallBack: callback } },
      SupportPersonView: { params: { personListCallBack: callback } },
      SearchDepartmentView: { params: { searchDepartmentCallBack: callback } },
      SearchSupportPersonView: { params: { searchPersonListCallBack: callback } },
      SupportPersonEdit: {
        // The id is looked up when the visit starts: the first form of this company whose number
        // begins with SP. Without such a form the lookup throws, and the route is reported with
        // that error.
        async params({ sandbox }) {
          const book = await sandbox<Form[]>('forms', { company: 'client' });
          return { id: book.find(({ number }) => number.startsWith('SP'))!.id };
        },
      },
      ApproveUiNewUI: decide('ManagerVerifyNewUi', 'agree'),
      RejectUiNewUI: decide('ManagerVerifyNewUi', 'reject'),
    },
  },
  {
    as: 'manager',
    company: 'sandbox4',
    visits: {
      SelectChildForms: agreeToBatch('PROCESSLEAVEFORM'),
      SelectChildOTForm: agreeToBatch('PROCESSOVERTIMEFORM'),
    },
  },
  { as: 'manager', company: 'platform', visits: plain('MyForms', 'DirectorApprove') },
];
