/*
 * Lists a company's forms, and decides or transfers them in the name of whoever they wait for.
 * `open` picks the form and the first person with a waiting task, and the handlers pass that
 * person to `decide` or `transfer`, so the book's own checks and events apply. Both then answer
 * with a summary of the changed form.
 */
import type { State } from '../state';
import type { Fields } from '../wire/endpoint';
import type { Command } from '../wire/service';
import { decide, formsOf, transfer } from './book';
import { type Form, statusOf, tasksOf } from './form';
import type { SignType } from './workflow';

const waiting = ({ items }: Form) => items.flatMap(tasksOf).filter(({ state }) => state === 'waiting');

const summary = (form: Form) => ({
  id: form.id,
  workItemId: form.workItemId,
  number: form.number,
  type: form.kind.type,
  flag: form.kind.flag,
  creator: form.creator.loginName,
  status: statusOf(form),
  waitsFor: [...new Set(waiting(form).map(({ approver }) => approver.loginName))],
  items: form.items.map(({ workItemId, status, data, files }) => ({ workItemId, status, data, files })),
});

/** The form of that number, else the one filed last, and whom it waits for. */
function open(state: State, { company = 'sandbox', number }: Fields) {
  // Without a number the last form is taken even if it is already decided; the check below then
  // throws instead of trying an earlier one.
  const form = formsOf(state, String(company)).findLast((one) => !number || one.number === number);
  const person = form && waiting(form)[0]?.approver;
  if (!person) throw new Error('No such form waits for anybody');
  return { form, by: { state, person, at: new Date() } };
}

export const commands: Record<string, Command> = {
  'POST /sandbox/forms': ({ state, body }) => formsOf(state, String(body.company ?? 'sandbox')).map(summary),
  'POST /sandbox/forms/decide': ({ state, body }) => {
    const { form, by } = open(state, body);
    const type = (body.type ?? 'A') as SignType;
    // In a batch this signs the children that wait for this person. With a countersign the form
    // can stay ACTIVE, and another call then signs for the next approver.
    decide(by, [{ workItemId: form.workItemId, type, comment: String(body.comment ?? '') }]);
    return summary(form);
  },
  'POST /sandbox/forms/transfer': ({ state, body }) => {
    const { form, by } = open(state, body);
    const to = state.person(by.person.tenant, String(body.to));
    if (!to) throw new Error('"to" is nobody’s login name');
    transfer(by, form.workItemId, to);
    return summary(form);
  },
};
