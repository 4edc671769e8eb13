/*
 * Turns a selection of forms and one decision into the sign-off requests that carry it. For a list
 * body, a form becomes zero or more records, and the records are cut into chunks of the size the
 * company sets; the older list makes a single flat body instead where isDD is false. Company
 * settings, rights and the session id come from shared state at the moment of the call, so they
 * must be loaded before planning.
 */
import { getNewWorkflowParams, isDD, toCount } from '@/core/common';
import { FormTypeService } from '@/core/forms/formTypes';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { sessionId } from '@/core/session/requestFields';
import type { FormItem, SignAction } from '@/forms/common';
import { actions } from './actions';
import { flatIdField, isOvertime, listHead, type SignOffRequest } from './signOffService';

export interface Chunk extends SignOffRequest {
  /** A form with child forms may reach into the next chunk. */
  forms: FormItem[];
}

export interface BatchPlan {
  chunks: Chunk[];
  /**
   * The forms that no chunk carries, in the order they were given.
   */
  leftOut: FormItem[];
}

interface Verdict {
  Comment: string;
  /**
   * Agreeing sends A, rejecting R and refusing F.
   */
  SignType: 'A' | 'R' | 'F';
}

/** Forms in one batch, and records in one request. */
export function batchLimits(): { total: number; chunk: number } {
  // A count of 0 also gives way to the default; as a chunk size it would make chunksOf divide by
  // zero.
  const { totalNumOfSubmit, singleNumOfSubmit } = session.companyResponseData?.verNine ?? {};
  return { total: toCount(totalNumOfSubmit) || 50, chunk: toCount(singleNumOfSubmit) || 10 };
}

const fieldOf = ({ formDetail }: FormItem, name: string) => fieldsOf(formDetail).text(name);

export const workItemIdOf = (form: FormItem): string => fieldOf(form, 'WorkItemId');

const isNewer = ({ formType }: FormItem) => getNewWorkflowParams(formType);

/**
 * Cuts by records, not by forms: 25 records at a size of 10 give slices of 10, 10 and 5, and no
 * records give no chunks. A form with several records in one slice is listed there once, through
 * the Set.
 */
function chunksOf(records: { form: FormItem; record: object }[], head: object, list: string): Chunk[] {
  const size = batchLimits().chunk;
  return Array.from({ length: Math.ceil(records.length / size) }, (_, nth) => {
    const part = records.slice(nth * size, (nth + 1) * size);
    return {
      endpoint: 'cloud',
      body: { ...head, [list]: part.map(({ record }) => record) },
      forms: [...new Set(part.map(({ form }) => form))],
    };
  });
}

const recordOf = (WorkItemId: string, { formType }: FormItem, verdict: Verdict) => ({
  WorkItemId,
  ...verdict,
  OTType: isOvertime(formType),
  OTParams: null,
});

/**
 * A form skipped here for its type and the kind of decision gets no record, and so ends up in
 * leftOut.
 */
function olderChunks(forms: FormItem[], verdict: Verdict): Chunk[] {
  const records = forms
    .filter(({ formType }) => !FormTypeService.isSkippedInBatch(formType, verdict.SignType))
    .map((form) => ({
      form,
      record: { ...recordOf(workItemIdOf(form), form, verdict), FormType: form.formType },
    }));
  return chunksOf(records, listHead(), 'SignFormInfosByOldWorkFlow');
}

/**
 * Makes one record for each id in PriIdInfos, so l1,l2 gives two. Splitting an empty text gives
 * one empty string, which filter(Boolean) removes, so such a form yields nothing.
 */
function newerChunks(forms: FormItem[], verdict: Verdict): Chunk[] {
  const records = forms.flatMap((form) =>
    fieldOf(form, 'PriIdInfos')
      .split(',')
      .filter(Boolean)
      .map((id) => ({ form, record: recordOf(id, form, verdict) })),
  );
  return chunksOf(records, { SessionId: sessionId() }, 'SignFormInfosByNewWorkFlow');
}

/**
 * Puts all the forms into one request whatever the chunk size, since the ids are joined into two
 * text fields.
 */
function flatChunks(all: FormItem[], verdict: Verdict): Chunk[] {
  const idsOf = (form: FormItem) => fieldOf(form, isNewer(form) ? flatIdField(form.formType) : 'WorkItemId');
  // A form with an empty id would only add a stray comma to the joined text, so it is left out.
  const forms = all.filter(idsOf);
  const body = {
    SessionId: sessionId(),
    WorkItemId: forms
      .filter((form) => !isNewer(form))
      .map(idsOf)
      .join(','),
    WorkItemIdNewWorkflow: forms.filter(isNewer).map(idsOf).join(','),
    ...verdict,
  };
  return forms.length > 0 ? [{ endpoint: 'cloud', body, forms }] : [];
}

/** Whether the person's rights decide which of these forms are sent. */
export function needsRights(forms: FormItem[], isOlderList: boolean): boolean {
  // Follows the branches of chunksFor: in the older list, only older-workflow forms under isDD go
  // through olderChunks, which is where forms are skipped.
  const checked = isOlderList ? forms.filter((form) => isDD() && !isNewer(form)) : forms;
  return checked.some(({ formType }) => FormTypeService.isFiveTypeForm(formType));
}

function chunksFor(forms: FormItem[], verdict: Verdict, isOlderList: boolean): Chunk[] {
  if (!isOlderList) return olderChunks(forms, verdict);
  if (!isDD()) return flatChunks(forms, verdict);
  const older = forms.filter((form) => !isNewer(form));
  return [...newerChunks(forms.filter(isNewer), verdict), ...olderChunks(older, verdict)];
}

/** Only the older list tells the two workflows apart. */
export function planBatch(
  forms: FormItem[],
  action: SignAction,
  comment: string,
  isOlderList = false,
): BatchPlan {
  const chunks = chunksFor(
    forms,
    { Comment: comment.trim(), SignType: actions[action].signType },
    isOlderList,
  );
  // The Set compares by identity, so the chunks must hold the very form objects that were passed
  // in, not copies.
  const sent = new Set(chunks.flatMap((chunk) => chunk.forms));
  return { chunks, leftOut: forms.filter((form) => !sent.has(form)) };
}
