/*
 * Turns the back end's codes for forms, approvals and attendance into translated texts, colours
 * and icon names. The tables hold translation keys rather than texts, and the functions of
 * `FormConsts` call `t` each time they are asked. A code that a table doesn't list is expected:
 * each lookup has its own fallback, be it null, a default colour or a default icon. Nothing is
 * stored between calls, though the overtime check reads the session and the line check reads the
 * width of the screen.
 */
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { session } from '@/core/session';

/** The back end's codes, sent and compared exactly as they stand. */
const codes = {
  FORMTYPE_PROCESSOVERTIMEFORM: 'PROCESSOVERTIMEFORM',
  FORMTYPE_ExceptionHandlingprocess: 'ExceptionHandlingprocess',
  FORMTYPE_PROCESSBUSINESSTRAVELFORM: 'PROCESSBUSINESSTRAVELFORM',
  FORMTYPE_PROCESSLEAVEFORM: 'PROCESSLEAVEFORM',
  FORMTYPE_processTravelForm: 'processTravelForm',
  FORMTYPE_PROCESSTRANSFERSHIFTFORM: 'PROCESSTRANSFERSHIFTFORM',
  FORMTYPE_PROCESSDEMANDPOOLFORM: 'PROCESSDEMANDPOOLFORM',
  FORMTYPE_PROCESSCANCELFORM: 'PROCESSCANCELFORM',
  FORMTYPE_PROCESSENTRYFORM: 'PROCESSENTRYAPPLICATIONFORM',
  FORMTYPE_PROCESSLEAVEDEPARTFORM: 'PROCESSDISMISSIONFORM',
  FORMTYPE_PROCESSTRANSFERFORM: 'PROCESSTRANSFERFORM',
  FORMTYPE_PROCESSTRANSACTIONFORM: 'PROCESSADJUSTFORM',
  FORMTYPE_OTHER: 'Others',
  FORMTYPE_PROCESSSUPPORTREQUESTFORM: 'PROCESSSUPPORTREQUESTFORM',
  FORMTYPE_PROCESSMOBILECHANGE: 'ChangeMobileInfoForm',
  FORMTYPE_RESIGNATION: 'RESIGNATION',
  FORMTYPE_CCSUBSIDY: 'CCSUBSIDY',
  FORMTYPE_PREGNANCYINFO: 'PREGNANCYINFO',
  FORMTYPE_SELFDEVELOPMENTSUBSIDY: 'SELFDEVELOPMENTSUBSIDY',
  FORMTYPE_CHILDRENSUBSIDY: 'CHILDRENSUBSIDY',
  FORMTYPE_SHORTWORKERHOURS: 'ShorteningHoursForm',
  FORMTYPE_TRAININGSUBSIDY: 'TRAININGSUBSIDY',
  FORMTYPE_PROCESSCHANGESHIFT: 'ChangeShiftForm',
  FORMTYPE_PROCESSSHIFTFORM: 'PROCESSSHIFTADJUSTMENTFORM',
  FORMTYPE_CONTRACT: 'CONTRACT',
  FORMTYPE_CONGRATULATION: 'CCSUBSIDY',

  FORMTYPE_FLAG_NORMAL: '1',
  FORMTYPE_FLAG_MOBILE: '2',
  FORMTYPE_FLAG_DEPARTMENT: '3',
  FORMTYPE_FLAG_BLUETOOTH: '4',
  FORMTYPE_FlAG_SUPPORT: '6',

  FORMSTATUS_ALL: 'All',
  FORMSTATUS_COMPLETED: 'COMPLETED',
  FORMSTATUS_REJECT: 'REJECT',
  FORMSTATUS_CANCEL: 'CANCEL',
  FORMSTATUS_REFUSE: 'REFUSE',
  FORMSTATUS_ACTIVE: 'ACTIVE',
  FORMSTATUS_INITIATED: 'INITIATED',
  FORMSTATUS_SUBMITFAIL: 'SUBMITFAIL',

  History_STATUS_All: 'All',
  History_STATUS_COMPLETED: 'COMPLETED',
  History_STATUS_REJECT: 'REJECT',
  History_STATUS_REFUSE: 'REFUSE',
  History_STATUS_SKIP: 'SKIP',
  History_STATUS_AUTO_SKIP: 'AUTOCOMPLETED',
  History_STATUS_FORCE_SKIP: 'FORCECOMPLETED',

  FORMKEY_TYPES: 'KEYMYFORMTYPES',
  HintView_Multiple: 'HiveViewMultiple',
  HintView_Delete: 'HiveViewDelete',
  HasNewWorkflow: false as boolean,
  /** Where a form's detail is opened from. */
  RequestSource: { MYFORM: 0, MYAPPROVE: 1, APPROVEHISTORY: 2 },

  /** Entries of the filter menu. */
  MenuId: {
    formtype_leave: 'leave',
    formtype_overtime: 'overtime',
    formtype_trave: 'trave',
    formtype_exception: 'exception',
    formtype_changeshift: 'changeshift',
    formstatus_approving: 'approving',
    formstatus_completed: 'completed',
    formstatus_reject: 'reject',
    formstatus_cancel: 'cancel',
    formtime_lastmonth: 'last',
    formtime_currentmonth: 'current',
  },

  /** Approval states of the third and the fourth workflow generation. */
  ApproveState: {
    WMF_Third: {
      INITIATE: 'Initiate',
      PROXY: 'Proxy',
      UNDER_APPROVAL: 'Under Approval',
      COMPLETE: 'Complete',
      REJECT: 'Reject',
      PENDING_FOR_REVIEW: 'Pending for review',
      CANCEL: 'Cancel',
      REPLACE_COMPLETE: 'Replace Complete',
      REPLACE_REJECT: 'Replace Reject',
      SKIP: 'Skip',
      COMPULSION_PASSED: 'Compulsion Passed',
      AUTOMATIC_APPROVAL: 'Automatic Approval',
    },
    WMF_Fourth: {
      APPLY: 'apply',
      PASS: 'pass',
      DURING_APPROVE: 'duringApprove',
      CANCEL: 'cancel',
      REJECT: 'reject',
      REFUSE: 'refuse',
      ASSIGN: 'assign',
    },
  },
} as const;

/**
 * The undefined in the type makes the compiler ask for a fallback at each lookup, since the back
 * end may send codes that are not listed.
 */
type Table<T> = Readonly<Record<string, T | undefined>>;
type Code = string | null | undefined;

/** The text of the key that a table gives for a code; null for any other code. */
const textOf = (keys: Table<string>, code: Code) => {
  // An empty code counts as a missing one and is not looked up.
  const key = code ? keys[code] : undefined;
  return key ? t(key) : null;
};

/**
 * Codes that share a key here also share an arrow, because `getStatusArrowImage` sees only the
 * text. An unlisted code has no name, yet `getStatusColor` still gives it a colour.
 */
const statusKeys: Table<string> = {
  ACTIVE: 'mobile.module.myform.state.verifying',
  COMPLETING: 'mobile.module.myform.state.verifying',
  COMPLETED: 'mobile.module.myform.state.completed',
  'PARTIAL-COMPLETED': 'mobile.module.myform.state.completed',
  REJECT: 'mobile.module.myform.state.rejected',
  CANCEL: 'mobile.module.myform.state.canceled',
  REFUSE: 'mobile.module.myform.state.refused',
  SKIP: 'mobile.module.myForms.approveState.Skip',
  CREATED: 'mobile.module.myform.state.new',
  INITIATED: 'mobile.module.myform.state.processing',
  SUBMITFAIL: 'mobile.module.myform.state.submitfail',
  WAITING: 'mobile.module.storesupport.confirmed',
};

/**
 * COMPLETED is not listed: it gets its green from the fallback in `getStatusColor`.
 */
const statusColors: Table<string> = {
  ACTIVE: '#FFC800',
  COMPLETING: '#FFC800',
  WAITING: '#FFC800',
  REJECT: '#FF0000',
  REFUSE: '#FF0000',
  SUBMITFAIL: '#FF0000',
  CANCEL: '#D1D1D1',
  '1': '#D1D1D1',
};

/**
 * Two colours used together. `viewColor` is one tenth opaque, and but for orange it has the hue of
 * the text: 116,212,134 is #74D486.
 */
interface StatusColors {
  viewColor: string;
  textColor: string;
}

const orange: StatusColors = { viewColor: 'rgba(253,171,1, 0.1)', textColor: '#EF7100' };
const green: StatusColors = { viewColor: 'rgba(116,212,134, 0.1)', textColor: '#74D486' };
const red: StatusColors = { viewColor: 'rgba(255,51,51, 0.1)', textColor: '#FF3333' };
const grey: StatusColors = { viewColor: 'rgba(153,153,153, 0.1)', textColor: '#999999' };
const darkGrey: StatusColors = { viewColor: 'rgba(102,102,102, 0.1)', textColor: '#666666' };

/**
 * The groups differ from those of `statusColors`: REJECT is dark grey here and no longer shares
 * the red of REFUSE. COMPLETED again relies on the fallback.
 */
const newStatusColors: Table<StatusColors> = {
  ACTIVE: orange,
  COMPLETING: orange,
  REFUSE: red,
  SUBMITFAIL: red,
  CANCEL: grey,
  '1': grey,
  REJECT: darkGrey,
};

/**
 * The keys are strings, and "0" is truthy, so `textOf` looks it up. A number 0 would be taken for
 * no code at all.
 */
const leaveModeKeys: Table<string> = {
  '0': 'mobile.module.verify.fullday',
  '1': 'mobile.module.verify.leave.upperhalf',
  '2': 'mobile.module.verify.leave.lowerhalf',
  '3': 'mobile.module.verify.leave.bound',
  '4': 'mobile.module.verify.leave.bound',
};

/**
 * By form type first, then by unit. The form types must match to the letter, mixed case included.
 */
const unitKeys: Table<Table<string>> = {
  [codes.FORMTYPE_PROCESSLEAVEFORM]: {
    D: 'mobile.module.leaveapply.leaveapplylasttitlebyd',
    H: 'mobile.module.leaveapply.leaveapplylasttitlebyh',
  },
  [codes.FORMTYPE_processTravelForm]: {
    D: 'mobile.module.onbusiness.traveltitlebyday',
    H: 'mobile.module.myform.trave.hours',
  },
};

const changeUnitKeys: Table<string> = {
  D: 'mobile.module.leaveapply.leaveapplychangelasttitlebyd',
  H: 'mobile.module.leaveapply.leaveapplychangelasttitlebyh',
};

/**
 * In calendar order, since `getMonth` takes the name at the month's number less one.
 */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** Nodes of an approval record: the heading's key and its icon. */
const nodes: Table<readonly [string, string]> = {
  CREATED: ['mobile.consts.approve.submitted', 'approve'],
  CREATE: ['mobile.consts.approve.submitted', 'approve'],
  WAIT_APPROVE: ['mobile.module.myform.state.verifying', 'verify'],
  ACTIVE: ['mobile.module.myform.state.completed', 'approve'],
  FORCECOMPLETE: ['mobile.consts.approve.forced', 'approve'],
  SKIP: ['mobile.module.myForms.approveState.Skip', 'approve'],
  deleted: ['mobile.consts.approve.removed', 'approve'],
  REJECT: ['mobile.module.myform.state.rejected', 'reject'],
  REFUSE: ['mobile.module.myform.state.refused', 'reject'],
  CANCEL: ['mobile.module.myform.state.canceled', 'reject'],
  endEvent: ['mobile.consts.approve.finished', 'approve'],
};

/**
 * Each entry is a translation key and a colour. The codes on the left resemble translation keys,
 * but they are only compared and never go to `t`.
 */
const approvals: Table<readonly [string, string]> = {
  'workflow.approve-history.wait-approve': ['mobile.module.myform.state.verifying', '#666666'],
  'workflow.approve-history.completed': ['mobile.module.myform.state.completed', '#14BE4B'],
  'workflow.approve-history.force-completed': ['mobile.consts.approve.forced', '#14BE4B'],
  'workflow.approve-history.skip': ['mobile.module.myForms.approveState.Skip', '#14BE4B'],
  'workflow.approve-history.rejected': ['mobile.module.myform.state.rejected', '#FF3434'],
  'workflow.approve-history.refused': ['mobile.module.myform.state.refused', '#FF3434'],
  'workflow.approve-history.canceled': ['mobile.module.myform.state.canceled', '#666666'],
};

/** What forms, approvals and attendance call things. */
export const FormConsts = {
  ...codes,

  getStatusName: (status: Code) => textOf(statusKeys, status),

  // Null without a status; green for each status that has no colour of its own.
  getStatusColor: (status: Code) => (status ? (statusColors[status] ?? '#14be4b') : null),

  // Gives out the shared pair itself, not a copy, so a caller that changed it would recolour every
  // other use.
  getStatusColorNew: (status: Code) => (status ? (newStatusColors[status] ?? green) : null),

  /** Takes the label that `getStatusName` gives. */
  getStatusArrowImage(label: Code): string {
    // Compares translated texts, so the label must be in the language that `t` uses now. One kept
    // from before a change of language matches nothing and ends up with the cancel arrow.
    if (label === t('mobile.module.myform.state.verifying')) return 'approving_arrow';
    if (label === t('mobile.module.myform.state.completed')) return 'completed_arrow';
    const ended = ['mobile.module.myform.state.rejected', 'mobile.module.myform.state.refused'];
    // Rejected and refused share an arrow. Whatever matched nothing so far, null included, gets
    // the cancel arrow.
    return ended.some((key) => label === t(key)) ? 'reject_arrow' : 'cancel_arrow';
  },

  getLeaveMode: (mode: Code) => textOf(leaveModeKeys, mode),

  // Without a form type the unit is read as one of leave. A form type that has no units gives
  // null, just as an unknown unit does: "H" has a text for `processTravelForm`, but none for an
  // overtime form.
  getLeaveUnit: (unit: Code, formType: string = codes.FORMTYPE_PROCESSLEAVEFORM) =>
    textOf(unitKeys[formType] ?? {}, unit),

  getLeaveChangeUnit: (unit: Code) => textOf(changeUnitKeys, unit),

  /** The short name of a month "01" to "12": in Chinese for the language 0, else in English. */
  getMonth(month: string, language: number): string {
    // The pattern takes "01" to "11". "12" gets its number from the fallback, as does any other
    // text, so `at` stays within 1 to 12 and the name below is always found.
    const at = /^(0[1-9]|1[01])$/.test(month) ? Number(month) : 12;
    // "07" gives "07月" for the language 0 and "Jul" for any other.
    return language === 0 ? `${String(at).padStart(2, '0')}月` : MONTHS[at - 1]!;
  },

  /** Whether a value needs a line of its own below its title. Chinese letters are wider. */
  newLine(title: string, value: Code, fontSize: number, language: number, margin: number): boolean {
    if (!value) return false;
    // An estimate by the number of characters, not a measurement: four characters at size 14 count
    // as 140 in Chinese and as 84 otherwise.
    const width = (text: string) => text.length * fontSize * (language === 0 ? 2.5 : 1.5);
    // On a screen 375 wide with a margin of 30, a Chinese title of four characters at size 14
    // leaves 205. A value of five takes 175 and stays beside it; one of six takes 210 and needs
    // its own line. An exact fit counts as too wide.
    return device.width - margin - width(title) <= width(value);
  },

  /** Whether the overtime already applied for shows, by where the form was opened from. */
  isShowOvertimeAmountAttendance(entrance: number): boolean {
    const tenant = session.companyResponseData;
    // One's own forms go by the check-in summary, every other entrance by the setting below. If
    // the tenant's data or the part asked for is missing, the answer is false in both cases.
    if (entrance === codes.RequestSource.MYFORM) return tenant?.checkInSummary?.includes('C010040') ?? false;
    return tenant?.verNine?.checkEmployeesOvertime === 1;
  },

  getNodeTitleByNodeStatus(status: Code): { title: string; image: string } {
    // ACTIVE means something else here than in `statusKeys`: a node with it reads as completed, a
    // form as still being verified. The two tables can't stand in for each other. An unknown or
    // missing status gets the icon "verify".
    const [key, image] = nodes[status ?? ''] ?? ['', 'verify'];
    return { title: key && t(key), image };
  },

  getApproveWorkFlowStatus(status: Code): { stateTitle: string; color: string } {
    // An unknown or missing status gets the same grey as one that waits or was cancelled.
    const [key, color] = approvals[status ?? ''] ?? ['', '#666666'];
    return { stateTitle: key && t(key), color };
  },
};
