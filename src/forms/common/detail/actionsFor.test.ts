/*
 * Checks which buttons a person gets on an opened form, and how the decision on a batch is given.
 * Each row of the first table turns a plain wire object into a detail with readFormDetail, then
 * flattens what actionsFor returns into one string to compare. The second table sends batches of
 * child forms through signWayOf. Both functions read the person and the settings from the shared
 * session, so setUp has to run before them in every row.
 */
import type { Wire } from '@/core/read';
import { type LoginResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import type { FormDetailParams } from '../params';
import { actionsFor, signWayOf } from './actionsFor';
import { readFormDetail } from './readFormDetail';

/**
 * `mine` and `notice` share entrance 0 and differ in iscacelVisible. The test body marks `notice`
 * alone as coming from a push.
 */
const openers = {
  mine: { iscacelVisible: true, entranceOfFormDetail: 0 },
  pending: { bottomMenuVisible: true, entranceOfFormDetail: 1 },
  decided: { entranceOfFormDetail: 2 },
  notice: { entranceOfFormDetail: 0 },
} satisfies Record<string, Partial<FormDetailParams>>;

function setUp(company = 'acme', parameters = {}) {
  // The code set on this instance also reaches the one that actionsFor.ts holds, so it outlives
  // the row. That is why each row sets it again, 'acme' if it names none.
  new CompanyHelper().setCompanyCode(company);
  const SysParaInfo = { IsAllowRevoke: 'N', istickExamine: 'Y', SupportUpdate: 'Y', ...parameters };
  session.loginResponseData = {
    PersonID: 'me',
    BackGroundVersion: 'Y1',
    SysParaInfo,
  } as unknown as LoginResponse;
}

const waiting = (PersonId: string) => ({ ApprovalInfoList: [{ PersonId, FlowStatusCode: 'duringApprove' }] });
const active = { ApproveState: 'ACTIVE' };
/**
 * Two child forms, the first finished, the second waiting for the given approver. Under
 * PARTIAL-COMPLETED the second one settles it: halfDone('me') keeps the buttons, halfDone('other')
 * takes them away.
 */
const halfDone = (approver: string) => ({
  List: [{ Detail: [{ ApproveState: 'COMPLETED' }, { ...active, ...waiting(approver) }] }],
});
const SHIFT = 'ChangeShiftForm';

test.each<[string, keyof typeof openers, Wire, string, string?, object?]>([
  [SHIFT, 'mine', active, 'cancel'],
  [SHIFT, 'mine', { ApproveState: 'COMPLETED' }, ''],
  [SHIFT, 'mine', active, '', 'acme', { IsAllowRevoke: 'Y' }],
  [SHIFT, 'mine', active, 'cancel', 'vornel', { IsAllowRevoke: 'Y' }],
  [SHIFT, 'mine', active, '', 'tamsel'],
  [SHIFT, 'pending', active, 'reject agree'],
  [SHIFT, 'pending', { ApproveState: 'CANCEL' }, ''],
  [SHIFT, 'decided', active, ''],
  [SHIFT, 'pending', halfDone('me'), 'reject agree'],
  [SHIFT, 'pending', { ApproveState: 'PARTIAL-COMPLETED', ...halfDone('me') }, 'reject agree'],
  [SHIFT, 'pending', { ApproveState: 'PARTIAL-COMPLETED', ...halfDone('other') }, ''],
  [SHIFT, 'notice', { ...active, ...waiting('me') }, 'reject agree'],
  [SHIFT, 'notice', { ...active, ...waiting('other') }, ''],
  // The rights for leave were never loaded.
  ['PROCESSLEAVEFORM', 'pending', active, ''],
  ['ExceptionHandlingprocess', 'mine', { ...active, IsSubmitFailed: true }, 'submitAgain'],
  ['RESIGNATION', 'notice', { approveState: 'ACTIVE', personID: 'me' }, 'cancel'],
  ['RESIGNATION', 'notice', { approveState: 'ACTIVE', personID: 'colleague' }, ''],
  ['RESIGNATION', 'mine', { approveState: 'ACTIVE', personID: 'me', IsSubmitFailed: true }, 'cancel'],
  ['RESIGNATION', 'decided', { approveState: 'ACTIVE', personID: 'me' }, ''],
  ['Others 6', 'notice', { approveState: 'WAITING', personID: 'other' }, 'reject agree'],
  ['Others 6', 'notice', { approveState: 'ACTIVE', personID: 'me', isCanCanelSupportForm: true }, 'cancel'],
  ['Others 6', 'pending', { approveState: 'COMPLETED', personID: 'other', supportCorrect: true }, 'correct'],
  ['Others 6', 'mine', { approveState: 'COMPLETED', personID: 'me', supportCorrect: true }, ''],
  ['Others 2', 'pending', {}, 'reject agree'],
  ['Others 2', 'pending', {}, '', 'acme', { istickExamine: 'N' }],
])('%s from %s with %j offers "%s"', (...[kind, opener, formDetail, offered, company, parameters]) => {
  setUp(company, parameters);
  // 'Others 6' gives the type 'Others' and the flag '6'; a kind without a space gets the flag '1'.
  const [formType = '', flag = '1'] = kind.split(' ');
  const data = { formType, flag, formDetail, fromPush: opener === 'notice' };
  const { header, sign, mayCorrect } = actionsFor(readFormDetail(data, data), { data, ...openers[opener] });
  // The order is header, sign actions, correction. Falsy parts drop out, so a form that offers
  // nothing gives ''.
  expect([header, ...sign, mayCorrect && 'correct'].filter(Boolean).join(' ')).toBe(offered);
});

test.each([
  ['PROCESSLEAVEFORM', ['other', 'me', 'other'], { by: 'screen', workItemIds: ['w2'] }],
  ['PROCESSLEAVEFORM', ['me', 'me'], { by: 'selection', route: 'SelectChildForms' }],
  ['PROCESSOVERTIMEFORM', ['me', 'me'], { by: 'selection', route: 'SelectChildOTForm' }],
  ['PROCESSLEAVEFORM', ['other'], { by: 'nobody' }],
])('a batch of %s that waits for %j is signed by %j', (formType, approvers, way) => {
  setUp();
  session.companyResponseData = {
    verEight: { workflowForm: [{ FormType: formType, IsUseNewWorkflow: true }] },
  };
  // Ids count from w1, so ['other', 'me', 'other'] leaves w2 as the only task for 'me'.
  const Detail = approvers.map((id, nth) => ({ WorkItemId: `w${nth + 1}`, ...waiting(id) }));
  expect(signWayOf(readFormDetail({ formType, flag: '1', formDetail: { List: [{ Detail }] } }))).toEqual(way);
});
