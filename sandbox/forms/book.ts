import type { Person } from '../data/people';
import { findTenant } from '../data/tenants';
import { type State, shareOfState } from '../state';
import { refuse } from '../wire/endpoint';
import { type Form, type Item, isOwn, mayRead, type Task, waitingTask } from './form';
import type { Draft, FormKind, Level } from './kind';
import { newForm, superiorOf } from './newForm';
import { seededForms } from './seeds';
import { maySign } from './settings';
import { advance, handOver, type Remarks, type SignType, sign, takeBack } from './workflow';

/** Who does something, and when. Every signed-in call is one. */
export interface Actor {
  state: State;
  person: Person;
  at: Date;
}

const booksOf = shareOfState(() => new Map<string, Form[]>());

/** All forms of a company. */
export function formsOf(state: State, tenant: string): Form[] {
  const books = booksOf(state);
  if (!books.has(tenant)) books.set(tenant, seededForms(state, findTenant(tenant)!));
  return books.get(tenant)!;
}

/** A person's requests of one kind in every state, child forms included. */
export function itemsOf<Data>(state: State, kind: FormKind<Data>, person: Person): Item<Data>[] {
  const forms = formsOf(state, person.tenant).filter((form): form is Form<Data> => form.kind === kind);
  return forms.flatMap(({ items }) => items.filter(({ applicant }) => applicant === person));
}

/** By its own process id or a child's. Refuses anybody who has nothing to do with it. */
export function findForm({ state, person }: Actor, processId: string): Form {
  const form = formsOf(state, person.tenant).find(
    ({ id, items }) => id === processId || items.some((item) => item.id === processId),
  );
  return form && mayRead(form, person) ? form : refuse('This form does not exist.', '该表单不存在。');
}

export interface FormEvent<Data = unknown> {
  /** "passed": agreed to, but others still have to. */
  what: 'filed' | 'passed' | 'approved' | 'rejected' | 'refused' | 'withdrawn' | 'transferred';
  item: Item<Data>;
  by: Actor;
}

const listeners: ((event: FormEvent) => void)[] = [];

/** Told of every change to an item, once it is made. Seeds are history, and tell nobody. */
export function onFormEvent(listener: (event: FormEvent) => void): void {
  listeners.push(listener);
}

export function onKindEvent<Data>(kind: FormKind<Data>, listener: (event: FormEvent<Data>) => void): void {
  onFormEvent((event) => {
    if (event.item.form.kind === kind) listener(event as FormEvent<Data>);
  });
}

function tell(what: FormEvent['what'], item: Item, by: Actor): void {
  for (const listener of listeners) listener({ what, item, by });
}

/** Several drafts make a batch. Without `levels` it goes to the person's superior. */
export function file<Data>(
  by: Actor,
  kind: FormKind<Data>,
  drafts: Draft<Data> | Draft<Data>[],
  { levels = [[superiorOf(by.state, by.person)]], copies }: { levels?: Level[]; copies?: Person[] } = {},
): Form<Data> {
  const list = Array.isArray(drafts) ? drafts : [drafts];
  if (list.length === 0) refuse('The form is empty.', '表单内容为空。');
  const forms = formsOf(by.state, by.person.tenant);
  const form = newForm(forms.length + 1, {
    kind,
    creator: by.person,
    at: by.at,
    drafts: list,
    levels,
    copies,
  });
  forms.push(form);
  for (const item of form.items) {
    tell('filed', item, by);
    if (item.status === 'COMPLETED') tell('approved', item, by);
  }
  return form;
}

/** What waits for the person under a work item id. Refuses when nothing does. */
export function workOf({ state, person }: Actor, workItemId: string): { item: Item; task: Task }[] {
  const work = formsOf(state, person.tenant)
    .flatMap((form) => form.items.filter((item) => [form.workItemId, item.workItemId].includes(workItemId)))
    .flatMap((item) => {
      const task = waitingTask(item, person);
      return task ? [{ item, task }] : [];
    });
  return work.length > 0
    ? work
    : refuse('This form is not waiting for you any more.', '该表单已不在您的待办中。');
}

export interface Decision extends Remarks {
  workItemId: string;
  type: SignType;
  /** Changes the item first, as an approver of overtime may. */
  amend?(item: Item): void;
}

const outcomes = { COMPLETED: 'approved', REJECT: 'rejected', REFUSE: 'refused' } as const;

/** Signs all of them, or refuses and signs none. */
export function decide(by: Actor, decisions: Decision[]): Item[] {
  if (decisions.length === 0) refuse('No form was named.', '未指定表单。');
  const work = new Map<Item, { task: Task; decision: Decision }>();
  for (const decision of decisions) {
    for (const { item, task } of workOf(by, decision.workItemId)) {
      if (!maySign(by.person, item.form.kind.type, decision.type)) {
        refuse('You have no right to do this.', '您没有此操作的权限。');
      }
      work.set(item, { task, decision });
    }
  }
  for (const [item, { task, decision }] of work) {
    decision.amend?.(item);
    sign(item, task, decision.type, by.at, decision);
    if (item.status !== 'ACTIVE') item.form.isNews = true;
    tell(outcomes[item.status as keyof typeof outcomes] ?? 'passed', item, by);
  }
  return [...work.keys()];
}

export function transfer(by: Actor, workItemId: string, to: Person): void {
  for (const { item, task } of workOf(by, workItemId)) {
    handOver(task, to, 'TRANSFER', by.at);
    tell('transferred', item, by);
  }
}

/** What is still in approval of the form: all of it for its creator, their own child forms for others. */
export function withdraw(by: Actor, form: Form): void {
  if (!isOwn(form, by.person)) refuse('Only the applicant can withdraw a form.', '只有申请人可以撤回表单。');
  const open = form.items.filter(
    ({ status, applicant }) => status === 'ACTIVE' && [form.creator, applicant].includes(by.person),
  );
  if (open.length === 0) refuse('This form is no longer in approval.', '该表单已不在审批中。');
  for (const item of open) {
    takeBack(item, by.at);
    tell('withdrawn', item, by);
  }
}

export function submitAgain(by: Actor, form: Form): void {
  const unsent = form.creator === by.person ? form.items.filter(({ status }) => status === 'SUBMITFAIL') : [];
  if (unsent.length === 0) refuse('This form has already been submitted.', '该表单已提交。');
  for (const item of unsent) {
    advance(item);
    tell('filed', item, by);
  }
}
