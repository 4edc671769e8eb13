import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { getAttachNumWithType } from '@/core/session/permissions';

export const attachmentNumber = 5;

/** How many images a form of this type takes. `unsaid` holds where the tenant has no setting for it. */
export const attachmentLimit = (formType: string, unsaid = attachmentNumber): number =>
  getAttachNumWithType(formType) ?? unsaid;

/** Of one image, in kilobytes. */
export function sizeLimit(): number {
  const size = Number.parseInt(fieldsOf(session.companyResponseData?.verEight).text('attachSize'), 10);
  return size > 0 ? size : 800;
}
