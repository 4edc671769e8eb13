/*
 * Turns a `ProcessHistory` into the same stages and faces that an approval list gives. Each node
 * of the history becomes one stage, and each approver in it is followed by those who took over the
 * task. The nodes keep their raw status and the states of their entries until the end, because the
 * faces are chosen by these and a stage no longer holds them.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { type Fields, readOneOf } from '@/core/read';
import type { Tone } from '@/ui/theme';
import type { Approval, Approver, Stage } from './approval';
import '@/forms/texts';

/**
 * What `facesOf` needs beside the finished stage; only `stage` and the chosen approvers leave this
 * module.
 */
interface Node {
  status: string;
  entries: { state: string; approver: Approver }[];
  stage: Stage;
}

/**
 * The keys are states without their prefix, as `readEntry` cuts them. Any other state is shown as
 * 'neutral'.
 */
const tones: Readonly<Record<string, Tone | undefined>> = {
  'wait-approve': 'warning',
  completed: 'success',
  'force-completed': 'success',
  skip: 'success',
  rejected: 'danger',
  refused: 'danger',
};

/** A link counts only if it has the field `approveDetail`, null or not. */
const chainFrom = (link: Fields): Fields[] =>
  Object.hasOwn(link.wire, 'approveDetail') ? [link, ...chainFrom(link.record('approveDetail'))] : [];

/** The approver, then the agent or everybody to whom the task was handed on. */
function withDeputies(entry: Fields): Fields[] {
  // Whoever took over hangs below the approver, in the entry's own `approveDetail`, and the type
  // there tells how. An agent adds one entry: A, agent. A transfer from A to B to C is followed
  // link by link and gives A, B, C.
  const next = entry.record('approveDetail');
  const type = next.text('approveType');
  return [entry, ...(type === 'AGENT' ? [next] : type === 'TRANSFER' ? chainFrom(next) : [])];
}

function readEntry(entry: Fields, isDeputy: boolean, nodeStatus: string): Node['entries'][number] {
  const status = entry.text('approveStatus');
  // 'workflow.approve-history.completed' becomes 'completed'; a status without the prefix stays as
  // it is. The lookup of the word below gets the uncut status.
  const state = status.replace('workflow.approve-history.', '');
  // The node's title says that the form was submitted; nobody has approved anything there.
  const word = isSubmission(nodeStatus) ? '' : FormConsts.getApproveWorkFlowStatus(status).stateTitle;
  // Entry and node must both be waiting for `isWaiting` to hold. A deputy whose type isn't AGENT
  // counts as TRANSFER. `at` stays empty because the time is read from the node and stands on the
  // stage.
  const approver: Approver = {
    personId: entry.text('personId'),
    employeeId: entry.text('employeeId'),
    name: entry.text('personName'),
    photo: entry.text('photo'),
    via: isDeputy ? (readOneOf(entry.raw('approveType'), ['AGENT']) ?? 'TRANSFER') : undefined,
    isWaiting: nodeStatus === 'WAIT_APPROVE' && state === 'wait-approve',
    word,
    tone: tones[state] ?? 'neutral',
    at: '',
    comment: entry.text('comment'),
    wire: entry.wire,
  };
  return { state, approver };
}

const isSubmission = (nodeStatus: string) => nodeStatus === 'CREATED' || nodeStatus === 'CREATE';

/**
 * The lookup is by text: number keys of an object are strings, so '1' finds the first entry. Any
 * other value leaves the stage without a note.
 */
const signs: Readonly<Record<string, string | undefined>> = {
  1: 'mobile.module.detail.parallelsign',
  2: 'mobile.module.detail.countersign',
};

function readNode(node: Fields): Node {
  const status = node.text('nodeStatus');
  // `nth` starts again at 0 in each chain, so the first entry is the approver and the rest are
  // deputies, even after the chains are joined.
  const entries = node
    .rows('approveDetail', withDeputies)
    .flatMap((chain) => chain.map((entry, nth) => readEntry(entry, nth > 0, status)));
  const { title, image } = FormConsts.getNodeTitleByNodeStatus(status);
  const sign = signs[node.text('sign')];
  // A cancelled node has no mark whatever its image is. Otherwise an image other than 'approve' or
  // 'reject' means that the node is still being verified.
  const stage: Stage = {
    title,
    at: node.dayTime('endTime'),
    note: sign && t(sign),
    mark: status === 'CANCEL' ? 'none' : (readOneOf(image, ['approve', 'reject']) ?? 'verify'),
    approvers: entries.map(({ approver }) => approver),
  };
  return { status, entries, stage };
}

/**
 * Serves twice: its keys are the node statuses that `facesOf` looks for first, its values the
 * entry state that matters in such a node.
 */
const decisive: Readonly<Record<string, string | undefined>> = {
  WAIT_APPROVE: 'wait-approve',
  REJECT: 'rejected',
  REFUSE: 'refused',
  CANCEL: 'canceled',
};

/** Of the latest submission: who has it or ended it, else who approved last. */
function facesOf(all: Node[]): Approver[] {
  // For CREATED, REJECT, CREATED, WAIT_APPROVE only the last two nodes count. Otherwise the old
  // rejection would be found first and its approver shown.
  const submissions = all.filter(({ status }) => isSubmission(status));
  const nodes = submissions.length > 1 ? all.slice(all.indexOf(submissions.at(-1)!)) : all;
  const inState = (node: Node | undefined, ...states: (string | undefined)[]) =>
    node?.entries.filter(({ state }) => states.includes(state)).map(({ approver }) => approver) ?? [];
  // The first decisive node, but the last passed one.
  const open = nodes.find(({ status }) => decisive[status]);
  const passed = nodes.findLast(({ status }) =>
    ['ACTIVE', 'FORCECOMPLETE', 'SKIP', 'deleted'].includes(status),
  );
  // The first group with anybody in it wins. Without a decisive node the state looked for is
  // undefined, which equals no entry's state, so the choice moves on to the approvals and then to
  // the skipped entries.
  const groups = [
    inState(open, decisive[open?.status ?? '']),
    inState(passed, 'completed', 'force-completed'),
    inState(passed, 'skip'),
  ];
  const faces = groups.find((group) => group.length > 0) ?? [];
  // Drops entries without a person id and shows a person who occurs twice only once, at the first
  // place.
  return faces.filter(
    ({ personId }, nth) => personId && faces.findIndex((one) => one.personId === personId) === nth,
  );
}

/** Of whatever holds a `ProcessHistory`. */
export function readProcessHistory(holder: Fields): Approval {
  const nodes = holder.record('ProcessHistory').rows('approveHistory', readNode);
  // Removed before stages and faces are built, so the end of the process is not shown as a stage
  // of its own.
  if (nodes.at(-1)?.status === 'endEvent') nodes.pop();
  return { stages: nodes.map(({ stage }) => stage), faces: facesOf(nodes) };
}
