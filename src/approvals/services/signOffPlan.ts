/*
 * Works out, before anything is sent, what one decision on a single form will carry: the kind of
 * body, the work items it signs and how many attachments it takes. planSignOff reads the form and
 * settles its workflow and body, and newWorkItems picks the person's part of a newer-workflow
 * form. The session supplies the person and the company's settings, so the same form can give
 * different plans.
 */
import { getNewWorkflowParams, isDD } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { getCanUploadAttachmentPower } from '@/core/session/permissions';
import {
  type ChildForm,
  childrenWaitingFor,
  type FormDetail,
  readApprovalList,
  readFormDetail,
  type SignAction,
  type SignParams,
  waitingApprover,
} from '@/forms/common';
import { attachmentLimit } from '@/forms/common/attachments';
import { isOvertime, isRevocation } from './signOffService';

interface WorkItem {
  id: string;
  /** `ProcessHisApproversId`. */
  placeId?: string;
  /**
   * Set only when a child form is signed by itself, not when the item stands for the whole form.
   */
  child?: ChildForm;
}

/** What one decision will send. The screen offers only what this plan carries. */
export interface SignOffPlan {
  detail: FormDetail;
  action: SignAction;
  isNewWorkflow: boolean;
  /** The flat body, or the list body with its older or its newer items. */
  body: 'flat' | 'older' | 'newer';
  /** None: nothing of the form waits for the person. */
  items: WorkItem[];
  agreesToOvertime: boolean;
  /** An overtime form that is part of a combination can't be changed. */
  isCombination: boolean;
  /** 0 where the body has no place for attachments. */
  attachmentLimit: number;
}

function newWorkItems(detail: FormDetail, chosen: readonly string[]): WorkItem[] {
  const me = session.loginResponseData?.PersonID;
  const { fields, formType, children, head } = detail;
  if (isRevocation(formType) || children.length === 0) {
    const approval = readApprovalList(fields);
    const own = approval.stages.flatMap(({ approvers }) => approvers).find((one) => one.personId === me);
    // The place that waits for the person now comes first; the first place the person holds in any
    // stage is the fallback.
    const placeId = (waitingApprover(approval, me) ?? own)?.placeId;
    const revoked = fields.rows('LeaveDeclineList', (row) => row.text('workItemId') || undefined);
    // A revocation is signed once for each row it lists, all with the same place. Without rows it
    // goes by the form's own id.
    const ids = isRevocation(formType) && revoked.length > 0 ? revoked : [head.workItemId];
    return ids.map((id) => ({ id, placeId }));
  }
  const waiting = childrenWaitingFor(detail, me);
  // Repeats and ids that don't wait for the person drop out, so w2, w1, w2 gives w2, w1. With
  // nothing chosen the first waiting child is taken, but a choice of which none waits gives no
  // items.
  const signed =
    chosen.length > 0
      ? [...new Set(chosen)].flatMap((id) => waiting.find(({ workItemId }) => workItemId === id) ?? [])
      : waiting.slice(0, 1);
  return signed.map((child) => ({
    id: child.workItemId,
    placeId: waitingApprover(child.approval, me)?.placeId,
    child,
  }));
}

export function planSignOff(
  { data, WorkItemIdList = [] }: Pick<SignParams, 'data' | 'WorkItemIdList'>,
  action: SignAction,
): SignOffPlan {
  const detail = readFormDetail(data);
  const { formType, head } = detail;
  const isNewWorkflow = getNewWorkflowParams(formType);
  const agreesToOvertime = action === 'agree' && isOvertime(formType);
  const listed = isNewWorkflow ? 'newer' : 'older';
  // Agreeing to newer overtime uses the list body even without isDD, as each item there has
  // overtime parameters of its own.
  const body = isDD() || (agreesToOvertime && isNewWorkflow) ? listed : 'flat';
  const takesFiles =
    body === 'newer' && FormConsts.HasNewWorkflow && getCanUploadAttachmentPower(formType) === '1';
  const items = isNewWorkflow ? newWorkItems(detail, WorkItemIdList) : [{ id: head.workItemId }];
  // Blank ids are dropped below, so items can be empty in either workflow.
  return {
    detail,
    action,
    isNewWorkflow,
    body,
    items: items.filter(({ id }) => id !== ''),
    agreesToOvertime,
    isCombination: fieldsOf(data).flag('isCombination'),
    attachmentLimit: takesFiles ? attachmentLimit(formType) : 0,
  };
}
