/*
 * Moves an item through its levels by changing its tasks and status in place. New steps start out
 * as `later`, and `advance` opens them one at a time. Signing, handing over and taking back then
 * work on waiting tasks, and `sign` calls `advance` itself once a level is settled.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../data/people';
import { chainOf, type Item, type Step, type Task, tasksOf } from './form';
import type { Level } from './kind';

/** Agree, reject (send back) or refuse. */
export type SignType = 'A' | 'R' | 'F';

export type Remarks = Partial<Pick<Task, 'comment' | 'files'>>;

const taskFor = (approver: Person, state: Task['state']): Task => ({
  id: randomUUID(),
  approver,
  state,
  files: [],
});

export const stepsFor = (levels: Level[]): Step[] =>
  levels.map((level) => ({
    tasks: ('all' in level ? level.all : level).map((approver) => taskFor(approver, 'later')),
    needsAll: 'all' in level,
  }));

/**
 * Touches waiting tasks alone: signed ones keep their state and time, and levels ahead stay
 * `later`.
 */
function close(tasks: Task[], state: 'skipped' | 'withdrawn', at: Date): void {
  for (const task of tasks) if (task.state === 'waiting') Object.assign(task, { state, at });
}

/** Hands the item to its next level; after the last one it is approved. */
export function advance(item: Item): void {
  // Levels already opened have no `later` task left, so the first that has one is next. Its tasks
  // all open together.
  const next = item.steps.find(({ tasks }) => tasks.some(({ state }) => state === 'later'));
  item.status = next ? 'ACTIVE' : 'COMPLETED';
  for (const task of next?.tasks ?? []) task.state = 'waiting';
}

export function sign(item: Item, task: Task, type: SignType, at: Date, remarks: Remarks = {}): void {
  task.state = ({ A: 'agreed', R: 'rejected', F: 'refused' } as const)[type];
  Object.assign(task, { at, comment: remarks.comment, files: remarks.files ?? [] });
  // One rejection or refusal ends the whole item, even where others of the level have yet to sign.
  if (type !== 'A') {
    close(tasksOf(item), 'skipped', at);
    item.status = type === 'R' ? 'REJECT' : 'REFUSE';
    return;
  }
  // The signer may have got the task by hand-over, so the step is looked up through its chains.
  const step = item.steps.find(({ tasks }) => tasks.flatMap(chainOf).includes(task))!;
  const chains = step.tasks.map(chainOf);
  // If all must agree, just the signer's own chain is closed, such as the person an agent signed
  // for, and the level waits for the rest. Otherwise the first agreement skips the others and the
  // item moves on at once.
  close(step.needsAll ? chains.find((chain) => chain.includes(task))! : chains.flat(), 'skipped', at);
  if (!chains.flat().some(({ state }) => state === 'waiting')) advance(item);
}

/** After a transfer only the other person may sign; with an agent, both may. */
export function handOver(task: Task, to: Person, via: 'AGENT' | 'TRANSFER', at: Date): Task {
  if (via === 'TRANSFER') Object.assign(task, { state: 'transferred', at });
  task.next = { ...taskFor(to, 'waiting'), via };
  return task.next;
}

export function takeBack(item: Item, at: Date): void {
  close(tasksOf(item), 'withdrawn', at);
  item.status = 'CANCEL';
}
