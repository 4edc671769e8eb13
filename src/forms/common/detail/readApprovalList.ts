/*
 * Turns the rows of an `ApprovalInfoList` into stages for the history and faces for the people the
 * form is with now or was with last. Each row is first read alone: its code or word gives a
 * meaning, and the meaning gives the tone and whether the approver is waiting. Only then are the
 * rows grouped by level, where the meanings of a group together decide the stage's mark.
 */
import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import type { Tone } from '@/ui/theme';
import type { Approval, Approver, Stage } from './approval';
import '@/forms/texts';

/**
 * Two sets of codes that end up as keys of one map, so a row is read without asking which set its
 * code belongs to.
 */
const { WMF_Third: third, WMF_Fourth: fourth } = FormConsts.ApproveState;

/**
 * 'ahead' is also what a record gets when neither its code nor its word is recognised.
 */
type Meaning = 'filed' | 'passed' | 'rejected' | 'waiting' | 'handedOn' | 'cancelled' | 'ahead';

/**
 * The meaning drives mark, tone and faces; the text key drives the word alone. So a stage with
 * nothing but `third.PROXY` has the mark 'none', while one with nothing but `fourth.ASSIGN` counts
 * as approved.
 */
const codes = new Map<string, [Meaning, string]>([
  [third.INITIATE, ['filed', 'mobile.module.myForms.approveState.old.Initiate']],
  [fourth.APPLY, ['filed', 'mobile.module.myForms.approveState.old.Initiate']],
  [third.PROXY, ['handedOn', 'mobile.module.myForms.approveState.Proxy']],
  [fourth.ASSIGN, ['passed', 'mobile.module.approveWorkflow.approveStatus.transfer']],
  [third.UNDER_APPROVAL, ['waiting', 'mobile.module.common.approving']],
  [fourth.DURING_APPROVE, ['waiting', 'mobile.module.common.approving']],
  [third.COMPLETE, ['passed', 'mobile.module.myForms.approveState.pass']],
  [fourth.PASS, ['passed', 'mobile.module.myForms.approveState.pass']],
  [third.REPLACE_COMPLETE, ['passed', 'mobile.module.myForms.approveState.old.replaceComplete']],
  [third.SKIP, ['passed', 'mobile.module.myForms.approveState.Skip']],
  [third.COMPULSION_PASSED, ['passed', 'mobile.module.myForms.approveState.old.compulsionPassed']],
  [third.AUTOMATIC_APPROVAL, ['passed', 'mobile.module.myForms.approveState.old.automaticApproval']],
  [third.REJECT, ['rejected', 'mobile.module.common.reject']],
  [fourth.REJECT, ['rejected', 'mobile.module.common.reject']],
  [fourth.REFUSE, ['rejected', 'mobile.module.myform.state.refused']],
  [third.REPLACE_REJECT, ['rejected', 'mobile.module.myForms.approveState.old.replaceReject']],
  [third.PENDING_FOR_REVIEW, ['ahead', 'mobile.module.myForms.approveState.old.pendingForReview']],
  [third.CANCEL, ['cancelled', 'mobile.module.common.formcancel']],
  [fourth.CANCEL, ['cancelled', 'mobile.module.common.formcancel']],
]);

/** By its code; only a record without a known one goes by its word. */
function meaningOf(record: Fields): Meaning {
  // The code decides even where the word says something else.
  const known = codes.get(record.text('FlowStatusCode'));
  if (known) return known[0];
  const word = record.text('FlowStatus');
  // The word is display text, not a code, so it is compared with the fixed Chinese wording as well
  // as with the text in the app's own language.
  if (word === '审批中' || word === t('mobile.module.common.approving')) return 'waiting';
  return word === t('mobile.module.common.formcancel') ? 'cancelled' : 'ahead';
}

/**
 * A meaning without an entry here, such as 'filed' or 'cancelled', becomes 'neutral' in
 * `readRecord`.
 */
const tones: Partial<Record<Meaning, Tone>> = { passed: 'success', rejected: 'danger', waiting: 'warning' };

const shiftForms: readonly string[] = [
  FormConsts.FORMTYPE_PROCESSTRANSFERSHIFTFORM,
  FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM,
];

function readRecord(record: Fields, formType: string) {
  // The level stays raw because the test below is strict: the number -1 matches, the string "-1"
  // does not.
  const [level, code, meaning] = [record.raw('TaskLevel'), record.text('FlowStatusCode'), meaningOf(record)];
  // Level -1 of a shift swap is the colleague's consent.
  const isConsent = !code && level === -1 && shiftForms.includes(formType);
  // Shown as the approver's word only if the code has no text of its own, but handed on as
  // `ownWord` in either case.
  const ownWord = isConsent ? t('mobile.module.changeshift.status') : record.text('FlowStatus');
  const key = codes.get(code)?.[1];
  const approver: Approver = {
    personId: record.text('PersonId'),
    employeeId: record.text('EmpID'),
    name: record.text('Approver'),
    photo: record.text('HeadImg'),
    isWaiting: meaning === 'waiting',
    word: key ? t(key) : ownWord,
    ownWord,
    tone: tones[meaning] ?? 'neutral',
    at: record.dayTime('ApproveDate'),
    comment: record.text('Comment'),
    placeId: record.text('ProcessHisApproversId') || undefined,
    wire: record.wire,
  };
  return { level, meaning, approver };
}

/**
 * The order is the rule: one rejection outweighs everything, and one open approval outweighs those
 * already given. Meanings passed, waiting give 'verify'; passed, rejected, waiting give 'reject'.
 * A stage whose records are all handed on, cancelled or ahead has no mark.
 */
function markOf(meanings: Meaning[]): Stage['mark'] {
  if (meanings.includes('rejected')) return 'reject';
  if (meanings.includes('waiting')) return 'verify';
  return meanings.includes('passed') || meanings.includes('filed') ? 'approve' : 'none';
}

/** Of whatever holds an `ApprovalInfoList`. Levels stand in the order of their first record. */
export function readApprovalList(holder: Fields, formType = ''): Approval {
  const records = holder.rows('ApprovalInfoList', (record) => readRecord(record, formType));
  const approvers = (some: typeof records) => some.map(({ approver }) => approver);
  // A set keeps the order of insertion, which puts the stages in the order of their first records.
  // Levels are compared without conversion, so 1 and "1" would be two stages.
  const stages = [...new Set(records.map(({ level }) => level))].map((level) => {
    const own = records.filter((record) => record.level === level);
    return { mark: markOf(own.map(({ meaning }) => meaning)), approvers: approvers(own) };
  });
  // With levels 1, 2, 2 and nobody waiting, the top is 2 and the last two records supply the
  // faces. Without records the top is -Infinity and both lists stay empty.
  const top = Math.max(...records.map(({ level }) => Number(level) || 0));
  const waiting = records.filter(({ meaning }) => meaning === 'waiting');
  // A single cancelled record closes the form, even if other records still say that they wait; the
  // faces then come from the top level.
  const isOpen = waiting.length > 0 && !records.some(({ meaning }) => meaning === 'cancelled');
  return {
    stages,
    faces: approvers(isOpen ? waiting : records.filter(({ level }) => Number(level) === top)),
  };
}
