/*
 * Builds the body and picks the endpoint for one decision, from a finished plan and what the
 * person entered. A flat body names the form or its signed children in one text field, while a
 * list body has one record for each of the plan's items. Hours and files go only into the newer
 * list, and changes only into overtime that is agreed to.
 */
import { sessionId } from '@/core/session/requestFields';
import type { AttachmentId } from '@/forms/common/attachments';
import { actions } from './actions';
import { newerOvertimeParams, type OvertimeChanges, olderOvertimeParams } from './overtimeChoices';
import type { SignOffPlan } from './signOffPlan';
import { flatIdField, listHead, type SignOffRequest } from './signOffService';

export interface Decision {
  comment: string;
  changes?: OvertimeChanges;
  /** By work item. */
  hours?: ReadonlyMap<string, number>;
  /** For each photo, an id for each work item. */
  files?: readonly (readonly AttachmentId[])[];
}

function flatIds({ detail, items, isNewWorkflow }: SignOffPlan) {
  if (!isNewWorkflow) return { WorkItemId: detail.head.workItemId };
  // The form's own id would sign the child forms that were not selected as well.
  const whole = detail.children.length > 1 ? '' : detail.fields.text(flatIdField(detail.formType));
  // With at most one child the form's own field wins, and the items' ids serve only when it is
  // empty. Choosing w3 and w1 out of three gives w3,w1.
  return { WorkItemIdNewWorkflow: whole || items.map(({ id }) => id).join(',') };
}

export function signOffRequest(plan: SignOffPlan, decision: Decision): SignOffRequest {
  const { detail, action, items, agreesToOvertime: OTType } = plan;
  const { changes = {}, hours, files = [] } = decision;
  const verdict = { Comment: decision.comment.trim(), SignType: actions[action].signType };

  if (plan.body === 'flat') {
    // Spreading false adds nothing, so both overtime fields are absent unless overtime is agreed
    // to.
    const overtime = OTType && { IsOTForm: true, OTParams: olderOvertimeParams(plan, changes) };
    return {
      endpoint: action === 'agree' ? 'cloud' : 'older',
      body: { SessionId: sessionId(), ...flatIds(plan), ...verdict, ...overtime },
    };
  }

  // Hours are found by the item's id but attachment ids by its position, so each row of files must
  // follow the order of plan.items.
  const newer = () =>
    items.map(({ id, placeId, child }, position) => ({
      ...verdict,
      OTType,
      OTParams: OTType ? newerOvertimeParams(child?.fields ?? detail.fields, changes, hours?.get(id)) : null,
      ProcessHisApproversId: placeId,
      AttachmentList: plan.attachmentLimit > 0 ? files.map((ids) => ids[position]) : null,
      WorkItemId: id,
    }));
  const older = () =>
    items.map(({ id }) => ({
      WorkItemId: id,
      ...verdict,
      OTType,
      OTParams: OTType ? olderOvertimeParams(plan, changes) : null,
      FormType: detail.formType,
    }));
  // A list body has both list fields, with null in the one that isn't in use.
  return {
    endpoint: 'cloud',
    body: {
      ...listHead(),
      SignFormInfosByNewWorkFlow: plan.body === 'newer' ? newer() : null,
      SignFormInfosByOldWorkFlow: plan.body === 'older' ? older() : null,
    },
  };
}
