/*
 * Posts sign-off requests straight to the handler and checks which are refused and what becomes of
 * the tasks. Each test starts from a new, empty state and files a note, a form kind defined only
 * here, as the employee.
 */
import { findTenant } from '../data/tenants';
import { file } from '../forms/book';
import { tasksOf } from '../forms/form';
import { defineKind, type Level } from '../forms/kind';
import { State } from '../state';
import type { SignedInCall } from '../wire/endpoint';
import { signOffs } from './signOff';

const note = defineKind<string>({
  type: 'NOTE',
  name: { en: 'Note', zh: '便条' },
  prefix: 'N',
  record: 'list',
  fields: () => ({}),
});

let state: State;
beforeEach(() => {
  state = new State({ empty: true });
});

const who = (name: string) => state.person('sandbox', name)!;
const filed = (levels?: Level[]) =>
  file({ state, person: who('employee'), at: new Date() }, note, { data: '' }, { levels });

/**
 * The random id makes each call a submission of its own. With a fixed one, a second call would be
 * answered from the remembered ids and never reach the check for repeated decisions.
 */
function send(body: object, name = 'manager', id = String(Math.random())) {
  const call = { state, person: who(name), tenant: findTenant('sandbox'), at: new Date(), query: {} };
  return signOffs['POST /interfacecloud/api/v1/form/signOffEmployeeFormRequest']!({
    ...call,
    headers: { 'x-correlation-id': id },
    body: { SessionId: 's', ...body },
  } as unknown as SignedInCall);
}

const older = (WorkItemId: string, more: object = {}) => ({
  WorkItemId,
  SignType: 'A',
  FormType: 'NOTE',
  ...more,
});
/**
 * The mere presence of AttachmentList, even as null, makes the handler compare
 * ProcessHisApproversId with the caller's open tasks.
 */
const newer = (WorkItemId: string, more: object) => ({
  SignFormInfosByNewWorkFlow: [{ WorkItemId, SignType: 'A', AttachmentList: null, ...more }],
});

// Each row gives the expected reason and a body built around the id of a freshly filed form. The
// second row sets a good record beside a bad one: the good one must not be signed either.
test.each<[RegExp, (id: string) => object]>([
  [/No form/, () => ({ SignFormInfosByOldWorkFlow: [] })],
  [/not waiting/, (id) => ({ SignFormInfosByOldWorkFlow: [older(id), older('W99')] })],
  [/at most 10/, (id) => ({ SignFormInfosByOldWorkFlow: Array(11).fill(older(id)) })],
  [/comment/, (id) => ({ WorkItemId: id, SignType: 'R', Comment: ' ' })],
  [/no right/, (id) => ({ WorkItemId: id, SignType: 'F', Comment: 'No' })],
  [/workflow/, (id) => ({ WorkItemIdNewWorkflow: id, SignType: 'A' })],
  [/open task/, (id) => newer(id, { ProcessHisApproversId: 'other' })],
  [/null/, (id) => newer(id, { AttachmentList: [null] })],
])('refused, and nothing is signed: %s', (reason, body) => {
  const form = filed();
  expect(() => send(body(form.workItemId))).toThrow(reason);
  expect(form.items[0]!.status).toBe('ACTIVE');
});

test('the same decision again is a success; another one, or another person’s, is not', () => {
  const { workItemId: WorkItemId } = filed();
  send({ WorkItemId, SignType: 'A' });
  // The manager has an agreed task and none waiting, so this passes as a repeat. The director
  // below has no such task, and the request is refused.
  expect(send({ WorkItemId, SignType: 'A' })).toBe(true);
  expect(() => send({ WorkItemId, SignType: 'R', Comment: 'No' })).toThrow(/not waiting/);
  expect(() => send({ WorkItemId, SignType: 'A' }, 'director')).toThrow(/not waiting/);
});

test('a repeated submission does not sign the next level too', () => {
  // The manager approves at both levels, so a task of theirs waits again after the first send.
  // Only the shared id keeps the second send from agreeing to it.
  const form = filed([[who('manager')], [who('manager')]]);
  for (const _ of [1, 2]) send({ WorkItemId: form.workItemId, SignType: 'A' }, 'manager', 'same');
  expect(tasksOf(form.items[0]!).map((task) => task.state)).toEqual(['agreed', 'waiting']);
});
