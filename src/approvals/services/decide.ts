import { t } from '@/core/i18n';
import { isNotDone, type Outcome, outcomeOf, refused } from '@/core/outcome';
import { whenUserLeaves } from '@/core/session';
import { isUnsent } from '@/core/unsent';
import { type FormDetail, type FormItem, readFormDetail, type SignParams } from '@/forms/common';
import type { SignOffPlan } from './signOffPlan';
import { newSubmissionId, type SignOffRequest, sendSignOff } from './signOffService';
import '../texts';

interface Lost {
  plan: SignOffPlan;
  sent: string;
  submissionId: string;
  /** False while the phone had no network at any try. */
  mayHaveArrived: boolean;
}

/** By form: the last decision whose answer was lost, until the form has been loaded anew. */
const unanswered = new Map<string, Lost>();
whenUserLeaves(() => unanswered.clear());

const keyOf = ({ head }: FormDetail) => head.id || head.workItemId;

export const mayBeDecided = (form: FormItem): boolean =>
  unanswered.get(keyOf(readFormDetail(form)))?.mayHaveArrived === true;

function standOf({ head, approval, children }: FormDetail): string {
  const parts = [head, approval, children.map((child) => [child.workItemId, child.approval])];
  // The records as they came may hold addresses that are made for each reply.
  return JSON.stringify(parts, (key, value) => (['wire', 'photo'].includes(key) ? undefined : value));
}

/**
 * Signs one form off. After a lost answer the same decision goes out as the same submission. Any other one waits until
 * the form has been looked at: the back end answers a second decision with success and keeps the first.
 */
export async function decide(
  plan: SignOffPlan,
  request: SignOffRequest,
  { reload, leave }: Pick<SignParams, 'reload'> & { leave(): void },
): Promise<Outcome> {
  const { detail } = plan;
  const form = keyOf(detail);
  const sent = JSON.stringify(request);
  const lost = unanswered.get(form);
  const isRepeat = lost?.plan === plan && lost.sent === sent;
  if (lost && !isRepeat) {
    const now = await reload();
    if (now === undefined) {
      const reason = lost.mayHaveArrived
        ? 'mobile.approvals.sign.unchecked'
        : 'mobile.module.network.10000error';
      return refused(t(reason));
    }
    unanswered.delete(form);
    if (now === null || standOf(now) !== standOf(detail)) {
      leave();
      return refused(t('mobile.approvals.sign.changed'));
    }
  }
  const submissionId = isRepeat ? lost.submissionId : newSubmissionId();
  try {
    const answer = await sendSignOff(request, submissionId);
    unanswered.delete(form);
    return outcomeOf(answer);
  } catch (error) {
    // A refusal says nothing about the try that was lost.
    if (isNotDone(error)) throw error;
    const mayHaveArrived = !isUnsent(error) || (isRepeat && lost.mayHaveArrived);
    unanswered.set(form, { plan, sent, submissionId, mayHaveArrived });
    // Nothing was sent this time, but the earlier try may still count.
    if (mayHaveArrived && isUnsent(error)) return { is: 'unknown' };
    throw error;
  }
}
