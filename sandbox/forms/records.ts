/*
 * Turns the steps and tasks of an item into the two approval records a detail reply can carry: a
 * flat list with a line for each task, and a history with a node for each level. Both open with
 * the filing itself and count the levels from 1 after it. A hand-over is followed through its
 * chain, so the person who passed a task on and the one who got it both show. Wording and codes
 * come from tables keyed by task state.
 */
import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { dateTimeText } from '../data/times';
import { attachmentLists } from '../files';
import type { Fields, SignedInCall } from '../wire/endpoint';
import { chainOf, type Item, type Step, type Task, type TaskState } from './form';

/**
 * Keeps the first 16 characters of the date-time text; a task nobody has dealt with has no time
 * and gives an empty string.
 */
const minute = (at: Date | undefined) => (at ? dateTimeText(at).slice(0, 16) : '');

/**
 * A remark is either plain text or a pair of languages, as the seeds write it. A missing one
 * becomes empty text.
 */
const commentOf = ({ comment = '' }: Partial<Task>, { language }: SignedInCall) =>
  typeof comment === 'string' ? comment : comment[language];

/** The code of the third workflow generation, that of the fourth, and the word. */
const flowStates: Record<TaskState | 'filed', [string, string, Text]> = {
  filed: ['Initiate', 'apply', { en: 'Submitted', zh: '发起' }],
  later: ['Pending for review', '', { en: 'Up next', zh: '待审核' }],
  waiting: ['Under Approval', 'duringApprove', { en: 'In approval', zh: '审批中' }],
  agreed: ['Complete', 'pass', { en: 'Agreed', zh: '通过' }],
  rejected: ['Reject', 'reject', { en: 'Sent back', zh: '驳回' }],
  refused: ['Reject', 'refuse', { en: 'Refused', zh: '拒绝' }],
  transferred: ['Proxy', 'assign', { en: 'Handed over', zh: '转签' }],
  skipped: ['Skip', '', { en: 'Skipped', zh: '跳过' }],
  withdrawn: ['Cancel', 'cancel', { en: 'Withdrawn', zh: '已撤销' }],
};

const isAhead = ({ tasks }: Step) => tasks.every(({ state }) => state === 'later');

/** `ApprovalInfoList`. */
export function approvalList(item: Item, call: SignedInCall): Fields[] {
  // The filing has no task behind it, hence the partial one: its missing id, remark and files fall
  // back to empty values.
  const record = (level: number, state: TaskState | 'filed', person: Person, task: Partial<Task>) => {
    const [third, fourth, word] = flowStates[state];
    return {
      TaskLevel: level,
      Approver: person.name[call.language],
      EmpID: person.employeeId,
      HeadImg: '',
      PersonId: person.personId,
      ProcessHisApproversId: task.id ?? '',
      FlowStatus: word[call.language],
      FlowStatusCode: call.tenant.generation === '4' ? fourth : third,
      ApproveDate: minute(task.at),
      Comment: commentOf(task, call),
      AttachmentImageList: attachmentLists(call, task.files ?? []).AttachmentImageList,
    };
  };
  // While the item is active, the levels ahead are listed too. Once it has ended they are dropped:
  // rejected at the first of three levels, it shows just levels 0 and 1. The dropped steps sit at
  // the end, so the numbering of the others holds.
  const steps = item.steps.filter((step) => item.status === 'ACTIVE' || !isAhead(step));
  return [
    record(0, 'filed', item.form.creator, { at: item.form.appliedAt }),
    ...steps.flatMap(({ tasks }, nth) =>
      tasks.flatMap(chainOf).map((task) => record(nth + 1, task.state, task.approver, task)),
    ),
  ];
}

const approveStates: Record<TaskState, string> = {
  later: 'wait-approve',
  waiting: 'wait-approve',
  agreed: 'completed',
  rejected: 'rejected',
  refused: 'refused',
  transferred: 'skip',
  skipped: 'skip',
  withdrawn: 'canceled',
};

/** The first of these that a level has a task in gives its node's status. */
const nodeStates: [TaskState, string][] = [
  ['waiting', 'WAIT_APPROVE'],
  ['rejected', 'REJECT'],
  ['refused', 'REFUSE'],
  ['withdrawn', 'CANCEL'],
];

/** `ProcessHistory`. It knows nothing of the levels ahead. */
export function processHistory(item: Item, call: SignedInCall): Fields {
  // Calls itself for the next task in the chain, so a hand-over nests inside the entry of the
  // person who made it.
  const entry = (task: Omit<Task, 'id' | 'files'> & { via?: string }): Fields => ({
    personId: task.approver.personId,
    employeeId: task.approver.employeeId,
    personName: task.approver.name[call.language],
    photo: '',
    approveStatus: `workflow.approve-history.${approveStates[task.state]}`,
    approveType: task.via,
    comment: commentOf(task, call),
    // The end of a chain is a null, not a missing field.
    approveDetail: task.next ? entry(task.next) : null,
  });
  const node = ({ tasks, needsAll }: Step, nth: number) => {
    const all = tasks.flatMap(chainOf);
    // A level whose tasks were agreed, skipped or transferred matches nothing in the table and
    // falls back to ACTIVE, which here marks a level already passed.
    const nodeStatus =
      nodeStates.find(([state]) => all.some((task) => task.state === state))?.[1] ?? 'ACTIVE';
    // The latest signing ends the level. A task without a time counts as 0, so a waiting level
    // could yield 1970; its end time is left out below.
    const end = new Date(Math.max(...all.map(({ at }) => at?.getTime() ?? 0)));
    // The value of `sign` is 0 for a single approver, 1 if one of several is enough and 2 if all
    // must agree. People who joined by hand-over don't count.
    return {
      nodeStatus,
      name: `level${nth + 1}`,
      endTime: nodeStatus === 'WAIT_APPROVE' ? undefined : minute(end),
      sign: tasks.length < 2 ? 0 : needsAll ? 2 : 1,
      approveDetail: tasks.map(entry),
    };
  };
  const { creator, appliedAt } = item.form;
  const filed = entry({ approver: creator, state: 'agreed' });
  return {
    approveHistory: [
      { nodeStatus: 'CREATED', name: 'start', endTime: minute(appliedAt), approveDetail: [filed] },
      ...item.steps.filter((step) => !isAhead(step)).map(node),
      ...(item.status === 'COMPLETED' ? [{ nodeStatus: 'endEvent', name: 'end' }] : []),
    ],
  };
}
