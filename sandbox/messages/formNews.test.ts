/*
 * Checks who is told of a form, and how often, by filing, deciding and withdrawing a made-up kind
 * of form. Importing `./formNews` subscribes it to the form events; without that import no
 * messages would arrive. Each test builds its own `State`, and `everybody` lists message types for
 * employee, manager and director in that order.
 */
import { decide, file, withdraw } from '../forms/book';
import { defineKind } from '../forms/kind';
import { State } from '../state';
import './formNews';
import { mailboxOf } from './mailbox';

/**
 * Sent messages have ids beginning with "M", which separates them from the ones that a mailbox
 * starts with. The box is newest first, hence the reversal.
 */
function company() {
  const state = new State();
  const as = (name: string) => ({ state, person: state.person('sandbox', name)!, at: new Date() });
  /** The types of a person's messages since the start, oldest first. */
  const told = (name: string) =>
    mailboxOf(as(name))
      .work.flatMap(({ id, type }) => (id.startsWith('M') ? [type] : []))
      .reverse();
  return { as, everybody: () => ['employee', 'manager', 'director'].map(told) };
}

const note = defineKind<number>({
  type: 'NOTE',
  name: { en: 'Note', zh: '便条' },
  prefix: 'N',
  record: 'history',
  fields: () => ({}),
});

const drafts = (length: number) => Array.from({ length }, (_, data) => ({ data }));

// Three requests in one form must tell people no more often than one does: 3 for the approver, 21
// for the copy, 4 for the applicant.
test.each([1, 3])('a form of %i requests tells each person once at every step', (count) => {
  const { as, everybody } = company();
  const form = file(as('employee'), note, drafts(count), { copies: [as('director').person] });
  expect(everybody()).toEqual([[], [3], [21]]);
  decide(as('manager'), [{ workItemId: form.workItemId, type: 'A' }]);
  expect(everybody()).toEqual([[4], [3], [21]]);
});

test('a withdrawal reaches only whoever had the form', () => {
  const { as, everybody } = company();
  const levels = [[as('manager').person], [as('director').person]];
  const form = file(as('employee'), note, drafts(1), { levels });
  decide(as('manager'), [{ workItemId: form.workItemId, type: 'A' }]);
  withdraw(as('employee'), form);
  // The manager had already signed and hears nothing more. The director was still waiting, so 6
  // follows 3.
  expect(everybody()).toEqual([[], [3], [3, 6]]);
});
