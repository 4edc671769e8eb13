/*
 * Checks the cards that cardOf builds, from the form data down to the words on screen. The card
 * helper turns a case into session and company settings, calls cardOf with the form, and folds the
 * resulting lines into an object keyed by label. The first table looks up one label per case, the
 * second checks that the given field values turn up somewhere on the card, and the third checks
 * the status word. Expected labels and words are the translated English texts, so a change to
 * those texts can fail a case without any change to the card logic.
 */
import dayjs from 'dayjs';
import type { Wire } from '@/core/read';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { stopClock } from '@/testing/clock';
import { cardOf } from '.';
import type { FormList } from './types';

/**
 * What one case sets up: the form and the list it is seen in, plus the surroundings that kinds
 * look up for themselves. Left out, `list` becomes 'mine' and `company` becomes 'acme', while
 * `generation`, `parameters` and `count` stay undefined.
 */
interface Case {
  type: string;
  form: Wire;
  list?: FormList;
  count?: number;
  parameters?: Record<string, string>;
  company?: string;
  generation?: string;
  onNewWorkflow?: boolean;
}

/**
 * Writes the company code and both session responses on every call, also when the case leaves them
 * out, so that no setting from an earlier case carries over. This has to come before cardOf,
 * because kinds read these globals while they build the card.
 */
function card({ type, form, list = 'mine', count, parameters, company = 'acme', ...tenant }: Case) {
  new CompanyHelper().setCompanyCode(company);
  session.loginResponseData = { BackGroundVersion: 'Y1', SysParaInfo: parameters } as LoginResponse;
  // The workflow setting is listed per form type, so the single entry is for the type under test;
  // Boolean turns an omitted onNewWorkflow into an explicit false.
  session.companyResponseData = {
    businessSystemVersion: tenant.generation,
    verEight: { workflowForm: [{ FormType: type, IsUseNewWorkflow: Boolean(tenant.onNewWorkflow) }] },
  };
  const { lines, ...rest } = cardOf({ formType: type, formDetail: form, subFormCount: count }, list);
  // Keyed by label, a line that the card leaves out reads as undefined, whereas a line that is
  // there without a value reads as ''. The tables rely on that difference. Two lines with the same
  // label would collapse into the later one.
  return { ...rest, lines: Object.fromEntries(lines.map(({ label, value }) => [label, value])) };
}

const [LEAVE, OVERTIME, TRIP] = ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM', 'processTravelForm'];
const APPEAL = 'ExceptionHandlingprocess';
/**
 * With IsShowHalfShiftTime '0', leave of this mode shows '2026-03-05' alone; without the parameter
 * it shows '2026-03-05 09:00'. The older trip keeps the time either way.
 */
const halfDay = { LeaveMode: 1, StartDate: '2026-03-05', StartTime: '09:00' };
/**
 * LeaveMode comes after the spread so that 0 replaces the 1 of halfDay.
 */
const twoDays = { ...halfDay, LeaveMode: 0, EndDate: '2026-03-06', EndTime: '18:00' };
/**
 * The date and reason sit two levels down, in Detail within List, the same nesting that childrenOf
 * walks.
 */
const appeal = { List: [{ Detail: [{ ExceptionDate: '2026-03-05', Reason: 'No signal' }] }] };
// Has to run before the first table is built: due() takes today's date while the rows are
// evaluated, but the card takes it later, when the test runs, and the two must agree.
stopClock();
/**
 * An expected delivery date that many days from today. The count starts 279 days before it, so
 * due(272) puts the start 7 days back, which is week 1, and due(0) gives 279 / 7 = 39.86, cut to
 * 39.
 */
const due = (days: number) => ({
  obj: { expectedDeliverDate: dayjs().add(days, 'day').format('YYYY-MM-DD') },
});
/**
 * Amounts may be strings or numbers. Called without arguments it gives an empty list, which adds
 * up to '0', unlike a form with no list at all, which shows ''.
 */
const courses = (...amounts: unknown[]) => ({
  obj: { personBenefitTrainingItemViewList: amounts.map((subsidyAmount) => ({ subsidyAmount })) },
});
/**
 * One configured field that borrows the value of ReasonDetail: shown, it appears as 'Customer'
 * with 'Acme'; hidden, the card has no 'Details' line either.
 */
const setting = (IsShow: boolean) => ({
  ReasonDetail: 'Acme',
  TravelDetailData: [{ Key: 'customerRelevant', IsShow, Field: 'Customer' }],
});

// An expected undefined means that the line must be absent. Neighbouring rows mostly differ in one
// setting, to pin down what decides: the hidden reason disappears only with generation '4', and a
// pending overtime form with a count of 2 becomes a batch card only on the new workflow. The
// comparison has to be toEqual, since the trip row with repeats passes a stringMatching matcher
// that toBe would not evaluate.
test.each<[Case, string, string | undefined]>([
  [{ type: LEAVE, form: { EmpName: '林悦', EnglishName: '' } }, 'Applicant', '林悦'],
  [{ type: LEAVE, form: halfDay, parameters: { IsShowHalfShiftTime: '0' } }, 'Start time', '2026-03-05'],
  [{ type: LEAVE, form: halfDay }, 'Start time', '2026-03-05 09:00'],
  [{ type: TRIP, form: halfDay, parameters: { IsShowHalfShiftTime: '0' } }, 'Start time', '2026-03-05 09:00'],
  [{ type: LEAVE, form: twoDays }, 'End time', '2026-03-06 18:00'],
  [{ type: LEAVE, form: { LeaveUnit: 'D', LeaveHours: 2 } }, 'Duration (days)', '2'],
  [{ type: LEAVE, form: { FixedCount: '3' } }, 'Repetitions', '3'],
  [{ type: LEAVE, form: { FixedCount: '0' } }, 'Repetitions', undefined],
  [{ type: LEAVE, form: { FixedCount: '3', RepeatEndDate: '2026-04-01' } }, 'Repetitions', undefined],
  [{ type: LEAVE, form: { Reason: 'Ill', IsHiddenReason: true } }, 'Reason', 'Ill'],
  [{ type: LEAVE, form: { Reason: 'Ill', IsHiddenReason: true }, generation: '4' }, 'Reason', undefined],
  [{ type: LEAVE, form: {}, list: 'pending', count: 3 }, 'Child forms', '3'],
  [
    { type: TRIP, form: { LeaveUnit: 'H', LeaveHours: 8, FixedCount: 3 } },
    'Trip length (hours)',
    expect.stringMatching(/^8\(Repeat 3 .*\)$/),
  ],
  [{ type: TRIP, form: { LeaveUnit: 'H', LeaveHours: 8 }, list: 'pending' }, 'Trip length (hours)', '8'],
  [{ type: TRIP, form: setting(true) }, 'Customer', 'Acme'],
  [{ type: TRIP, form: setting(false) }, 'Details', undefined],
  [{ type: OVERTIME, form: { OverTimeName: 'Paid' } }, 'Overtime type', undefined],
  [{ type: OVERTIME, form: { OverTimeName: 'Paid' }, list: 'pending' }, 'Overtime type', 'Paid'],
  [{ type: OVERTIME, form: { TotalHours: 2 }, company: 'vornel' }, 'Extra hours', '2'],
  [{ type: OVERTIME, form: { ShowFormDetail: 0 }, generation: '4' }, 'Details', undefined],
  [{ type: OVERTIME, form: { List: [{ Detail: [{ Hours: 7.5 }] }] } }, 'Overtime hours', '7.5H'],
  [{ type: OVERTIME, form: { EnglishName: 'Joy' }, list: 'pending', count: 2 }, 'Applicant', 'Joy'],
  [{ type: OVERTIME, form: {}, list: 'pending', count: 2, onNewWorkflow: true }, 'Child forms', '2'],
  [{ type: APPEAL, form: appeal, list: 'pending' }, 'Occurred on', '2026-03-05'],
  [{ type: APPEAL, form: appeal, list: 'pending' }, 'Reason for appeal', 'No signal'],
  [{ type: 'PROCESSCANCELFORM', form: { Hours: 2, leaveUnit: 0 } }, 'Time revoked', '2d'],
  [{ type: 'PROCESSCANCELFORM', form: { Hours: 2, leaveUnit: '1' } }, 'Time revoked', '2h'],
  [
    { type: 'ChangeShiftForm', form: { OriginalTimeClassInfo: { StartTime: '9:00' } } },
    'Old shift',
    'Nothing scheduled',
  ],
  [{ type: 'ChangeShiftForm', form: { TimeClassDate: '2026-03-05T00:00:00' } }, 'Date', '2026-03-05'],
  [{ type: 'PREGNANCYINFO', form: due(0) }, 'Weeks of pregnancy', '39'],
  [{ type: 'PREGNANCYINFO', form: due(272) }, 'Weeks of pregnancy', '1'],
  [{ type: 'PREGNANCYINFO', form: due(282) }, 'Weeks of pregnancy', '0'],
  [{ type: 'PREGNANCYINFO', form: due(287) }, 'Weeks of pregnancy', '-1'],
  [{ type: 'PREGNANCYINFO', form: {} }, 'Weeks of pregnancy', ''],
  [{ type: 'TRAININGSUBSIDY', form: courses('100', '50.5') }, 'Amount', '150.5'],
  [{ type: 'TRAININGSUBSIDY', form: courses(0.1, 0.2) }, 'Amount', '0.3'],
  [{ type: 'TRAININGSUBSIDY', form: courses() }, 'Amount', '0'],
  [{ type: 'TRAININGSUBSIDY', form: {} }, 'Amount', ''],
  [{ type: 'NEWFANGLED', form: { FormNumber: 'N7' } }, 'Form number', 'N7'],
])('%j shows "%s" as %p', (given, label, value) => expect(card(given).lines[label]).toEqual(value));

// The values must come out exactly as they went in, so rows hold strings, with dates already in
// the displayed format.
test.each<[string, Wire]>([
  [OVERTIME, { ActualStartDate: '2026-03-05', ActualEndDate: '2026-03-06' }],
  ['PROCESSBUSINESSTRAVELFORM', { EndDate: '2026-03-06', Duration: '16' }],
  ['PROCESSCANCELFORM', { BeginDate: '2026-03-05', EndDate: '2026-03-06' }],
  ['PROCESSENTRYAPPLICATIONFORM', { TrueName: 'Nina', AttendonDate: '2026-03-31' }],
  ['PROCESSDISMISSIONFORM', { TrueName: 'Nina', EffectDate: '2026-03-31' }],
  ['PROCESSTRANSFERFORM', { TrueName: 'Nina', ProBationDate: '2026-03-31' }],
  ['PROCESSADJUSTFORM', { TrueName: 'Nina', EffectDate: '2026-03-31' }],
  ['PROCESSSUPPORTREQUESTFORM', { supportName: 'Nina', supportUnitName: 'Lakeside' }],
  ['ShorteningHoursForm', { StartDate: '2026-03-05', EndDate: '2026-03-31' }],
  ['RESIGNATION', { displayName: 'Nina', obj: { resignationDate: '2026-03-31' } }],
  ['CCSUBSIDY', { displayName: 'Nina', obj: { dateEvent: '2026-03-31' } }],
  ['CHILDRENSUBSIDY', { displayName: 'Nina', obj: { subsidyAmount: '1200' } }],
])('the card of %s shows all of %j', (type, { obj, ...form }) => {
  // `obj` is taken out and put back so that its inner values can be compared one by one; for types
  // without one it is simply undefined.
  const shown = Object.values(card({ type, form: { ...form, obj } }).lines);
  // Object(undefined) is an empty object, so the spread also works without `obj`. arrayContaining
  // allows further lines, and it doesn't check which label a value stands under.
  expect(shown).toEqual(expect.arrayContaining(Object.values({ ...form, ...Object(obj) })));
});

// Covers where the word can come from: a failed submission outranks the ACTIVE code, and the shift
// offer has words of its own. A leave batch of 2 shows 'In approval' while pending, even though
// the form says REJECT, and nothing once decided; overtime on the new workflow keeps the form's
// own status.
test.each<[Case, string]>([
  [
    { type: 'ExceptionHandlingprocess', form: { ApproveState: 'ACTIVE', IsSubmitFailed: true } },
    'Not submitted',
  ],
  [{ type: 'PROCESSDEMANDPOOLFORM', form: { ApproveState: 0 } }, 'On offer'],
  [{ type: 'RESIGNATION', form: { status: 'REJECT' } }, 'Sent back'],
  [{ type: 'NEWFANGLED', form: { approveState: 'WAITING' } }, 'To be confirmed'],
  [{ type: LEAVE, form: { ApproveState: 'COMPLETED' }, list: 'decided', count: 2 }, ''],
  [{ type: LEAVE, form: { ApproveState: 'REJECT' }, list: 'pending', count: 2 }, 'In approval'],
  [
    {
      type: OVERTIME,
      form: { ApproveState: 'REJECT' },
      list: 'pending',
      count: 2,
      onNewWorkflow: true,
    },
    'Sent back',
  ],
])('%j has the status "%s"', (given, word) => expect(card(given).statusWord).toBe(word));
