/*
 * Turns sign-off requests into decisions and hands them to decide. Both endpoints share signOff,
 * which checks the session, answers submissions it has already taken, has a reader parse the body
 * and leaves out repeated decisions. One reader takes flat fields, where several ids share one
 * verdict; the other takes lists of records with a verdict each. A submission is remembered only
 * after decide has returned, so a refused one can be sent again under the same id.
 */
import { configurationOf } from '../data/tenants';
import { filesFrom } from '../files';
import { type Decision, decide, formsOf, workOf } from '../forms/book';
import { type Item, tasksOf, waitingTask } from '../forms/form';
import { usesNewWorkflow } from '../forms/settings';
import type { SignType } from '../forms/workflow';
import { systemParameters } from '../services/session';
import { shareOfState } from '../state';
import { type Endpoints, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { amendmentOf } from './overtime';

/**
 * For each SignType, the task state that isRepeat looks for and the system parameter that says
 * whether a comment is required.
 */
const signTypes = {
  A: { state: 'agreed', commentRule: 'IsNeedApproveComment' },
  R: { state: 'rejected', commentRule: 'IsNeedRejectComment' },
  F: { state: 'refused', commentRule: 'IsNeedRefuseComment' },
} as const;

/** The submissions that were taken, by person and correlation id. */
const takenOf = shareOfState(() => new Set<string>());

/**
 * The id may be that of a form, which yields all its items, or that of a single item. An unknown
 * id yields an empty list.
 */
function itemsUnder({ state, person }: SignedInCall, workItemId: string): Item[] {
  return formsOf(state, person.tenant).flatMap((form) =>
    form.items.filter((item) => form.workItemId === workItemId || item.workItemId === workItemId),
  );
}

function verdictOf(call: SignedInCall, { SignType, Comment }: Fields): Pick<Decision, 'type' | 'comment'> {
  // Object.hasOwn keeps inherited names such as "toString" from passing as a type.
  if (!Object.hasOwn(signTypes, String(SignType))) throw new Intruder('"SignType" is "A", "R" or "F"');
  const [type, comment] = [SignType as SignType, String(Comment ?? '').trim()];
  // The comment has been trimmed, so one made of spaces counts as missing.
  if (!comment && systemParameters(call)[signTypes[type].commentRule] === 'Y') {
    refuse('A comment is required.', '请填写审批意见。');
  }
  return { type, comment };
}

/** The person has made this very decision before: its answer may have been lost. */
function isRepeat(call: SignedInCall, { workItemId, type }: Decision): boolean {
  const items = itemsUnder(call, workItemId);
  const isOwn = ({ approver, state }: ReturnType<typeof tasksOf>[number]) =>
    approver === call.person && state === signTypes[type].state;
  // A waiting task means a new decision, even if the caller agreed at an earlier level. An unknown
  // id has no items and so is no repeat; it stays among the decisions that go to decide.
  return !items.some((item) => waitingTask(item, call.person)) && items.flatMap(tasksOf).some(isOwn);
}

function flatDecisions(call: SignedInCall): Decision[] {
  const body = fields(call.body);
  const verdict = verdictOf(call, body);
  const amend = body.IsOTForm ? amendmentOf(body.OTParams) : undefined;
  return ['WorkItemId', 'WorkItemIdNewWorkflow'].flatMap((field) =>
    text(call, field)
      .split(',')
      .filter(Boolean)
      .map((workItemId) => {
        const type = itemsUnder(call, workItemId)[0]?.form.kind.type;
        // For WorkItemIdNewWorkflow the right-hand side is true, so the form's type must use the
        // new workflow; for WorkItemId it must not. An unknown id has no type and passes on to
        // decide.
        if (type && usesNewWorkflow(call.tenant, type) !== (field !== 'WorkItemId')) {
          throw new Intruder(`"${field}" is not for the workflow of ${type}`);
        }
        return { workItemId, ...verdict, amend };
      }),
  );
}

/** The items of a revocation share one approval list, so any open task of the caller on the form will do. */
function checkPlace(call: SignedInCall, { workItemId }: Decision, placeId: unknown): void {
  const work = workOf(call, workItemId);
  const { form } = work[0]!.item;
  const places = form.kind.type === 'PROCESSCANCELFORM' ? workOf(call, form.workItemId) : work;
  if (!places.some(({ task }) => task.id === placeId)) {
    throw new Intruder('"ProcessHisApproversId" is not the caller’s open task');
  }
}

function listedDecision(call: SignedInCall, record: Fields, isOlder: boolean): Decision {
  const workItemId = String(record.WorkItemId ?? '');
  const type = itemsUnder(call, workItemId)[0]?.form.kind.type;
  // Only records of the older list have to name the form's type.
  if (type && isOlder && record.FormType !== type) throw new Intruder(`"FormType" is not ${type}`);
  if (record.OTType && type && type !== 'PROCESSOVERTIMEFORM') throw new Intruder('"OTType" is for overtime');
  if (Array.isArray(record.AttachmentList) && record.AttachmentList.some((id) => id == null)) {
    throw new Intruder('"AttachmentList" holds a null');
  }
  const decision = {
    workItemId,
    ...verdictOf(call, record),
    files: filesFrom(call, record.AttachmentList),
    amend: record.OTType ? amendmentOf(record.OTParams) : undefined,
  };
  // The records of a batch name no task, and carry no attachments.
  if ('AttachmentList' in record && !isRepeat(call, decision)) {
    // A repeat is exempt because the task it was made on is no longer open.
    checkPlace(call, decision, record.ProcessHisApproversId);
  }
  return decision;
}

const lists = ['SignFormInfosByOldWorkFlow', 'SignFormInfosByNewWorkFlow'];

function listedDecisions(call: SignedInCall): Decision[] {
  const body = fields(call.body);
  const decisions = lists.flatMap((name) =>
    (Array.isArray(body[name]) ? body[name] : []).map((record) =>
      listedDecision(call, fields(record), name === lists[0]),
    ),
  );
  // A body that has both lists is not a chunk and may be of any length. With just one of them, the
  // tenant's limit applies.
  const isChunk = !lists.every((name) => name in body);
  const limit = Number(fields(configurationOf(call.tenant, '').verNine).singleNumOfSubmit);
  if (isChunk && decisions.length > limit) throw new Intruder(`A chunk holds at most ${limit} records`);
  return decisions;
}

const signOff = (read: (call: SignedInCall) => Decision[]) => (call: SignedInCall) => {
  // This comes before the lookup of earlier submissions, so even a repeat needs a session id.
  if (!text(call, 'SessionId')) throw new Intruder('"SessionId" is missing');
  // Who approves at two levels would sign the second with a repeat of the first.
  const submission = `${call.person.personId} ${call.headers['x-correlation-id']}`;
  if (takenOf(call.state).has(submission)) return true;
  const decisions = read(call);
  const open = decisions.filter((decision) => !isRepeat(call, decision));
  // If all decisions are repeats, decide is skipped and the answer is still true. An empty list
  // does go to decide, so that it is refused and not taken for a success.
  if (open.length > 0 || decisions.length === 0) decide(call, open);
  // Without the header the key would end in "undefined", and the person's next request without one
  // would be answered unread.
  if (call.headers['x-correlation-id']) takenOf(call.state).add(submission);
  return true;
};

/**
 * A body that names either list is read as records, and any other as flat fields.
 */
export const signOffs: Endpoints<SignedInCall> = {
  'POST /interfacecloud/api/v1/form/signOffEmployeeFormRequest': signOff((call) =>
    lists.some((name) => name in fields(call.body)) ? listedDecisions(call) : flatDecisions(call),
  ),
  'POST /workforce/Approve:prefix/SignOffEmployeeFormRequest': signOff(flatDecisions),
};
