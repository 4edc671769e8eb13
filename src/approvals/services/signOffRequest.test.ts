/*
 * Checks the exact request that a decision on one form turns into, from the plan through to the
 * body. Nothing is sent and nobody signs in: company() writes the settings straight into the
 * shared session, and it must run before a request is built, because planning and building both
 * read that state. Small builders make the forms and approval entries for flat bodies, list
 * bodies, attachments and overtime choices.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';
import type { FormItem, SignAction } from '@/forms/common';
import { breaksProblem, overtimeChoicesOf } from './overtimeChoices';
import { planSignOff } from './signOffPlan';
import { type Decision, signOffRequest } from './signOffRequest';

const [LEAVE, OVERTIME, REVOCATION] = ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM', 'PROCESSCANCELFORM'];

/**
 * The form types in newer are set to the newer workflow, and isDD asks for list bodies. The
 * session's parts are replaced whole, so no parameter of an earlier test stays behind.
 */
function company(isDD: boolean, newer: string[], SysParaInfo: object = {}) {
  FormConsts.HasNewWorkflow = true;
  Object.assign(session, {
    loginResponseData: { SessionId: 's', PersonID: 'me', SysParaInfo },
    companyResponseData: {
      originConfig: { taskLevelWorkflow: { configEnable: isDD } },
      verEight: { workflowForm: newer.map((FormType) => ({ FormType, IsUseNewWorkflow: true })) },
      verNine: { whetherUseNewPermissions: false },
    },
  });
}

/**
 * The default PersonId equals the PersonID set by company(), so an entry belongs to the person
 * unless another is named.
 */
const entry = (FlowStatusCode: string, id: string, PersonId = 'me') => ({
  PersonId,
  FlowStatusCode,
  ProcessHisApproversId: id,
});
/**
 * Only the second entry still waits, so signing w1 must give the place h-w1 and not done.
 */
const child = (WorkItemId: string, OTSubInfo?: object) => ({
  WorkItemId,
  OTSubInfo,
  // The person has approved at the first level already.
  ApprovalInfoList: [entry('Complete', 'done'), entry('Under Approval', `h-${WorkItemId}`)],
});
const othersChild = { WorkItemId: 'w0', ApprovalInfoList: [entry('Under Approval', 'h', 'other')] };
/**
 * Finding W or w1,w2,w3 in a result tells which field the form was named by. The fields in more
 * overwrite the defaults.
 */
const form = (formType: string, Detail: object[] = [], more: object = {}): FormItem => ({
  formType,
  formDetail: { ProcessId: 'P1', WorkItemId: 'W', PriIdInfos: 'w1,w2,w3', List: [{ Detail }], ...more },
});
const three = (formType: string) => form(formType, [child('w1'), child('w2'), child('w3')]);

/**
 * Plans and builds in one step. The spaces around ok make each expected Comment prove the trimming
 * too.
 */
function request(data: FormItem, action: SignAction, ids?: string[], decision: Partial<Decision> = {}) {
  return signOffRequest(planSignOff({ data, WorkItemIdList: ids }, action), { comment: ' ok ', ...decision });
}
/**
 * The list that isn't in use is null, so ?? finds the one that carries the items.
 */
const itemsOf = ({ body }: { body: Record<string, unknown> }) =>
  (body.SignFormInfosByNewWorkFlow ?? body.SignFormInfosByOldWorkFlow) as Record<string, unknown>[];

// Agreeing goes to cloud, the other two actions to older. With at most one child, a newer form
// goes out under its own field: W for leave, the PriIdInfos for a revocation. With three children
// only the chosen ids go out, in the order they were chosen.
test.each<[string, FormItem, SignAction, string[] | undefined, string, object]>([
  ['an older form', form('RESIGNATION'), 'agree', undefined, 'cloud', { WorkItemId: 'W', SignType: 'A' }],
  ['"Others"', form('Others'), 'reject', undefined, 'older', { WorkItemId: 'W', SignType: 'R' }],
  [
    'leave',
    form(LEAVE, [child('w1')]),
    'refuse',
    ['w1'],
    'older',
    { WorkItemIdNewWorkflow: 'W', SignType: 'F' },
  ],
  [
    'a revocation',
    form(REVOCATION),
    'agree',
    undefined,
    'cloud',
    { WorkItemIdNewWorkflow: 'w1,w2,w3', SignType: 'A' },
  ],
  [
    'one of three',
    three(OVERTIME),
    'reject',
    ['w2'],
    'older',
    { WorkItemIdNewWorkflow: 'w2', SignType: 'R' },
  ],
  [
    'two of three',
    three(LEAVE),
    'agree',
    ['w3', 'w1'],
    'cloud',
    { WorkItemIdNewWorkflow: 'w3,w1', SignType: 'A' },
  ],
])('the flat body of %s', (_, data, action, ids, endpoint, own) => {
  // Others is set to the newer workflow too, yet its body is expected to use WorkItemId.
  company(false, [LEAVE, OVERTIME, REVOCATION, 'Others']);
  expect(request(data, action, ids)).toEqual({ endpoint, body: { SessionId: 's', Comment: 'ok', ...own } });
});

test('the list body of an older form', () => {
  company(true, []);
  // The chosen w1 has no effect, since an older form is signed as a whole under W. OTType is false
  // because this overtime is refused, not agreed to.
  expect(request(three(OVERTIME), 'refuse', ['w1'])).toEqual({
    endpoint: 'cloud',
    body: {
      SessionId: 's',
      whetherUseNewPermissions: false,
      SignFormInfosByNewWorkFlow: null,
      SignFormInfosByOldWorkFlow: [
        { WorkItemId: 'W', Comment: 'ok', SignType: 'F', OTType: false, OTParams: null, FormType: OVERTIME },
      ],
    },
  });
});

// A choice that comes to nothing differs from no choice: w0 waits for another person and gives no
// items, while undefined gives the first child that waits, w1.
test.each<[string[] | undefined, string[]]>([
  [
    ['w2', 'w1', 'w2'],
    ['w2', 'w1'],
  ],
  [['w0', 'w1'], ['w1']],
  [['w0'], []],
  [undefined, ['w1']],
])('of the child forms %j, %j wait for the person and are signed', (asked, signed) => {
  company(true, [LEAVE]);
  const items = itemsOf(request(form(LEAVE, [othersChild, child('w1'), child('w2')]), 'agree', asked));
  expect(items.map((item) => [item.WorkItemId, item.ProcessHisApproversId, item.AttachmentList])).toEqual(
    signed.map((id) => [id, `h-${id}`, null]),
  );
});

test('every item of a revocation takes attachment ids of its own', () => {
  company(true, [REVOCATION], { IsAllowCancelApproveAttAmt: '1' });
  // The ids must come from LeaveDeclineList; PriIdInfos would add a third, w3. The one approval
  // entry serves both items.
  const data = form(REVOCATION, [], {
    LeaveDeclineList: [{ workItemId: 'w1' }, { workItemId: 'w2' }],
    ApprovalInfoList: [entry('Under Approval', 'h')],
  });
  // One row for each photo and one column for each work item: the first item takes a0 and b0, the
  // second a1 and b1.
  const files = [
    ['a0', 'a1'],
    ['b0', 'b1'],
  ];
  expect(itemsOf(request(data, 'reject', undefined, { files }))).toMatchObject([
    { WorkItemId: 'w1', ProcessHisApproversId: 'h', AttachmentList: ['a0', 'b0'] },
    { WorkItemId: 'w2', ProcessHisApproversId: 'h', AttachmentList: ['a1', 'b1'] },
  ]);
});

// The first case gets the newer list. The second falls back to a flat body and the third to the
// older list, and neither of these carries attachments.
test.each([
  [true, [LEAVE], 5],
  [false, [LEAVE], 0],
  [true, [OVERTIME], 0],
])('photos are offered only where they are sent: isDD %s, newer %j', (isDD, newer, limit) => {
  company(isDD, newer, { IsAllowLeaveApproveAttAmt: '1', LeaveAttachmentAmount: '2' });
  expect(planSignOff({ data: three(LEAVE) }, 'agree').attachmentLimit).toBe(limit);
});

describe('newer overtime', () => {
  const open = {
    CompTimeIsVisable: true,
    IsAllowedToModifyCompTime: true,
    IsAllowedToModifyReduceMealTime: true,
  };
  // The choices of w1 and w2 are open to change, while w3 lacks both IsAllowedToModify flags.
  const data = form(OVERTIME, [
    child('w1', { ...open, IsCompTime: 1, IsDeductDine: 1, toDinner: { Key: 'k', Val: 30 } }),
    child('w2', { ...open, IsCompTime: 0, IsDeductDine: 0 }),
    child('w3', { CompTimeIsVisable: true, IsCompTime: 1, IsDeductDine: 1 }),
  ]);
  const params = (decision: Partial<Decision>) =>
    itemsOf(request(data, 'agree', ['w1', 'w2', 'w3'], decision)).map(({ OTParams }) => OTParams);

  // isDD is off, but agreeing to newer overtime still makes a list, which itemsOf relies on.
  beforeEach(() => company(false, [OVERTIME]));

  test('each child form keeps its own choices', () => {
    expect(params({})).toEqual([
      { ChangeToRest: 1, IsDeductDine: 1, ToDinner: 'k,30', Hours: 0 },
      { ChangeToRest: 0, IsDeductDine: 0, ToDinner: null, Hours: 0 },
      { ChangeToRest: 1, IsDeductDine: 1, ToDinner: null, Hours: 0 },
    ]);
  });

  test('a change reaches those that allow it, with their own hours', () => {
    // The order differs from that of the items, so the hours must be looked up by id. Form w3
    // keeps its own choices and gets 0 hours, not the 9 offered.
    const hours = new Map(Object.entries({ w3: 9, w2: 1.5, w1: 2 }));
    expect(params({ changes: { isCompTime: false, deductsMeal: false }, hours })).toMatchObject([
      { ChangeToRest: 0, IsDeductDine: 0, Hours: 2 },
      { ChangeToRest: 0, IsDeductDine: 0, Hours: 1.5 },
      { ChangeToRest: 1, IsDeductDine: 1, Hours: 0 },
    ]);
  });
});

describe('older overtime', () => {
  // The second break crosses midnight: 15 minutes before it and 30 after it make the 45 expected
  // below.
  const MealPartlist = [
    { startTime: '12:00', endTime: '12:30' },
    { startTime: '23:45', endTime: '00:30' },
  ];
  const MealTypeList = [1, 2, 3].map((nth) => ({ Id: `m${nth}`, IsChecked: nth !== 2 }));
  // isCombination stands beside formDetail, since planSignOff reads it from the item itself.
  const overtime = (info: object = {}, isCombination = false) => ({
    ...form(OVERTIME, [], {
      IsDineFixed: true,
      OTSubInfo: { MealTypeList, MealPartlist, CustomMealVisable: true, CustomMealEnable: true, ...info },
    }),
    isCombination,
  });
  const untouched = { PRI_Id: 'P1', IsDineFixed: true, ModifiedMealId: 'm1,m3' };

  test('untouched, it goes back as it came, with the breaks in minutes', () => {
    company(true, []);
    // The field is called hours but holds minutes. What came as MealPartlist goes back as
    // MealPartList, with a capital L.
    const MealPartList = [30, 45].map((hours, nth) => ({ ...MealPartlist[nth], hours }));
    expect(itemsOf(request(overtime(), 'agree'))[0]!.OTParams).toEqual({ ...untouched, MealPartList });
  });

  test('the flat body has no place for breaks, so they are read-only', () => {
    company(false, []);
    expect(request(overtime(), 'agree').body.OTParams).toEqual(untouched);
    expect(overtimeChoicesOf(planSignOff({ data: overtime() }, 'agree')).breaks.isOpen).toBe(false);
    // In a combination the parameters are null, though the body is still marked as overtime.
    expect(request(overtime({}, true), 'agree').body).toMatchObject({ IsOTForm: true, OTParams: null });
  });

  // The empty pattern stands for no problem. The last two forms have no break either, but with
  // CustomMealEnable off, or in a combination, none is demanded.
  test.each<[FormItem, RegExp]>([
    [overtime({ MealPartlist: [] }), /at least one/],
    [overtime({ MealPartlist: [{ startTime: '12:00' }] }), /start and an end/],
    [overtime({ MealPartlist: [], CustomMealEnable: false }), /^$/],
    [overtime({ MealPartlist: [] }, true), /^$/],
  ])('a break is demanded only where one can be added (%#)', (data, problem) => {
    company(true, [], { IsNeedMealType: '1' });
    expect(breaksProblem(planSignOff({ data }, 'agree'), {}) ?? '').toMatch(problem);
  });
});
