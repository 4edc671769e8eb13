import { randomRange } from '@/core/crypto';
import { FormConsts } from '@/core/forms/FormConsts';
import { type Answer, postOnceAnswer, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import { orUnsent } from '@/core/unsent';

export interface SignOffRequest {
  endpoint: 'cloud' | 'older';
  body: Record<string, unknown>;
}

export const listHead = () => ({
  SessionId: sessionId(),
  whetherUseNewPermissions: session.companyResponseData?.verNine?.whetherUseNewPermissions,
});

export const isOvertime = (formType: string) => formType === FormConsts.FORMTYPE_PROCESSOVERTIMEFORM;

export const isRevocation = (formType: string) => formType === FormConsts.FORMTYPE_PROCESSCANCELFORM;

/** The field that names a newer-workflow form in a flat body. */
export const flatIdField = (formType: string) =>
  isOvertime(formType) || isRevocation(formType) ? 'PriIdInfos' : 'WorkItemId';

export const newSubmissionId = () => randomRange(32);

let last: Promise<unknown> = Promise.resolve();

/**
 * Sign-offs go out one at a time and are never aborted or repeated by the request layer, since one that is cut off
 * may have taken effect. A repeat by the person carries the same `submissionId`.
 */
export function sendSignOff({ endpoint, body }: SignOffRequest, submissionId: string): Promise<Answer> {
  const url =
    endpoint === 'cloud'
      ? UrlCatalog.newSignOffEmployeeFormRequest()
      : UrlCatalog.SignOffEmployeeFormRequest(new CompanyHelper().getPrefix());
  const sent = last.then(() => {
    // The session may have ended while this one waited its turn.
    if (body.SessionId !== sessionId()) throw new RequestError({ refused: true });
    return orUnsent(() => postOnceAnswer(url, body, submissionId));
  });
  last = sent.catch(() => {});
  return sent;
}
