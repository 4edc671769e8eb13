/*
 * Takes the book of forms through filing, signing, transfer and withdrawal, mostly with a `note`
 * kind that has no fields or seeds of its own. Each test starts with a new state and an empty
 * `events`, which one listener fills. People are looked up in the current state, because the book
 * compares them by identity.
 */
import { leave } from '../leave/kind';
import { State } from '../state';
import { type Actor, decide, file, findForm, itemsOf, onKindEvent, transfer, withdraw } from './book';
import { statusOf } from './form';
import { defineKind } from './kind';
import { decidedBy, decisionOf, formBadges, waitingFor } from './queries';

const note = defineKind<string>({
  type: 'NOTE',
  name: { en: 'Note', zh: '便条' },
  prefix: 'N',
  record: 'history',
  fields: () => ({}),
});

let events: string[];
// Registered once for all tests, since listeners only accumulate. It reads `events` when called,
// so it fills the array that `beforeEach` has just put there.
onKindEvent(note, ({ what, item }) => events.push(`${item.data} ${what}`));

let state: State;
const as = (loginName: string, tenant = 'sandbox'): Actor => ({
  state,
  person: state.person(tenant, loginName)!,
  at: new Date(),
});
const who = (loginName: string) => as(loginName).person;
const agree = (loginName: string, ...ids: string[]) =>
  decide(
    as(loginName),
    ids.map((workItemId) => ({ workItemId, type: 'A' })),
  );

beforeEach(() => {
  state = new State({ empty: true });
  events = [];
});

test('a form goes from level to level, and nobody signs out of turn or twice', () => {
  // Of the first level one is enough; the second is a countersign and needs both.
  const levels = [[who('manager'), who('nophone')], { all: [who('director'), who('longname')] }];
  const form = file(as('employee'), note, { data: 'a' }, { levels });
  expect(() => agree('director', form.workItemId)).toThrow('not waiting for you');
  agree('manager', form.workItemId);
  for (const late of ['manager', 'nophone']) expect(() => agree(late, form.workItemId)).toThrow();
  agree('director', form.workItemId);
  expect(statusOf(form)).toBe('ACTIVE');
  agree('longname', form.workItemId);
  // The first "passed" is the manager's, who ends level one, the second the director's, which
  // leaves the countersign half done. Only the last signature approves.
  expect(events).toEqual(['a filed', 'a passed', 'a passed', 'a approved']);
  expect(formBadges(state, who('employee')).myformChgQty).toBe(1);
});

test('child forms are decided one by one or together, and a withdrawal leaves the decided ones', () => {
  const form = file(as('employee'), note, [{ data: 'a' }, { data: 'b' }, { data: 'c' }]);
  agree('manager', form.items[1]!.workItemId);
  // The form is in both lists at once: b is signed, while a and c still wait.
  expect([waitingFor(state, who('manager')), decidedBy(state, who('manager'))]).toEqual([[form], [form]]);
  withdraw(as('employee'), form);
  expect(itemsOf(state, note, who('employee')).map(({ status }) => status)).toEqual([
    'CANCEL',
    'COMPLETED',
    'CANCEL',
  ]);
  // A COMPLETED item among cancelled ones makes the status partial.
  expect([statusOf(form), formBadges(state, who('manager')).needToSignQty]).toEqual(['PARTIAL-COMPLETED', 0]);

  const other = file(as('employee'), note, [{ data: 'd' }, { data: 'e' }]);
  // The form's own work item id stands for every child that waits for the manager, so one decision
  // rejects both.
  decide(as('manager'), [{ workItemId: other.workItemId, type: 'R' }]);
  expect([statusOf(other), decisionOf(other, who('manager'))]).toEqual(['REJECT', 'REJECT']);
});

test('a sign-off with one bad item signs nothing', () => {
  const form = file(as('employee'), note, { data: 'a' });
  // `decide` looks up all the work before it signs any, so the unknown id throws while the good
  // item is untouched.
  expect(() => agree('manager', form.workItemId, 'W404')).toThrow();
  expect(statusOf(form)).toBe('ACTIVE');
});

test('a transfer moves the task, and rights go by the person and the type', () => {
  // Not an empty state this time, as the test borrows its data from a leave form already in the
  // book.
  state = new State();
  const { data } = itemsOf(state, leave, who('employee'))[0]!;
  const { workItemId } = file(as('employee'), leave, { data });
  transfer(as('manager'), workItemId, who('director'));
  expect(() => agree('manager', workItemId)).toThrow('not waiting for you');
  // Holding the task isn't enough: the sign type is checked against the person and the form type
  // as well.
  expect(() => decide(as('director'), [{ workItemId, type: 'F' }])).toThrow('no right');
  expect(agree('director', workItemId)[0]!.status).toBe('COMPLETED');
});

test('strangers can neither read nor withdraw a form, nor can an approver withdraw it', () => {
  const form = file(as('employee'), note, { data: 'a' });
  // The second has the applicant's login name, but in another company, whose forms are a separate
  // list.
  for (const stranger of [as('nophone'), as('employee', 'north')])
    expect(() => findForm(stranger, form.id)).toThrow();
  // As approver the manager may read the form, so `findForm` succeeds and the refusal comes from
  // `withdraw`.
  expect(() => withdraw(as('manager'), findForm(as('manager'), form.id))).toThrow('Only the applicant');
});
