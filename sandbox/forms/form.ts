import type { Person } from '../data/people';
import type { Text } from '../data/text';
import type { FormKind } from './kind';

export type Status = 'ACTIVE' | 'COMPLETED' | 'REJECT' | 'REFUSE' | 'CANCEL' | 'SUBMITFAIL';

export type TaskState =
  'later' | 'waiting' | 'agreed' | 'rejected' | 'refused' | 'transferred' | 'skipped' | 'withdrawn';

/** What one approver has to do, or did. */
export interface Task {
  /** `ProcessHisApproversId` on the wire. */
  id: string;
  approver: Person;
  state: TaskState;
  at?: Date;
  comment?: Text | string;
  files: string[];
  /** Who acts for this approver, or was handed the task. */
  next?: Task & { via: 'AGENT' | 'TRANSFER' };
}

/** One level of approval. */
export interface Step {
  tasks: Task[];
  /** A countersign: everybody has to agree. Otherwise one is enough. */
  needsAll: boolean;
}

/** One request of one person, with an approval of its own. A batch has several: its child forms. */
export interface Item<Data = unknown> {
  form: Form<Data>;
  /** `ProcessId`. The only item of a form has the form's ids. */
  id: string;
  workItemId: string;
  applicant: Person;
  data: Data;
  status: Status;
  steps: Step[];
  /** Attachment ids. */
  files: string[];
}

export interface Form<Data = unknown> {
  kind: FormKind<Data>;
  id: string;
  /** Of a batch, it stands for all child forms that wait for the approver. */
  workItemId: string;
  number: string;
  creator: Person;
  appliedAt: Date;
  items: Item<Data>[];
  /** May read it without having a say. */
  copies: Person[];
  /** Decided since the creator last looked at the list. */
  isNews: boolean;
}

export const chainOf = (task: Task): Task[] => (task.next ? [task, ...chainOf(task.next)] : [task]);

export const tasksOf = (item: Item): Task[] => item.steps.flatMap(({ tasks }) => tasks.flatMap(chainOf));

export const waitingTask = (item: Item, person: Person): Task | undefined =>
  tasksOf(item).find(({ approver, state }) => approver === person && state === 'waiting');

export function statusOf({ items }: Form): Status | 'PARTIAL-COMPLETED' {
  const all = new Set(items.map(({ status }) => status));
  if (all.has('ACTIVE')) return 'ACTIVE';
  return all.size > 1 && all.has('COMPLETED') ? 'PARTIAL-COMPLETED' : items[0]!.status;
}

export const isOwn = (form: Form, person: Person): boolean =>
  form.creator === person || form.items.some(({ applicant }) => applicant === person);

export const mayRead = (form: Form, person: Person): boolean =>
  isOwn(form, person) ||
  form.copies.includes(person) ||
  form.items.some((item) => tasksOf(item).some(({ approver }) => approver === person));

export const mayAttach = ({ applicant, status }: Item, person: Person): boolean =>
  applicant === person && status === 'ACTIVE';
