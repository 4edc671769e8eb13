import { FormConsts } from '@/core/forms/FormConsts';
import type { Fields } from '@/core/read';
import { getCanUploadAttachmentPower } from '@/core/session/permissions';
import type { FormDetail } from './readFormDetail';

const { MYFORM, MYAPPROVE } = FormConsts.RequestSource;

/** For a form with a workflow history, where the back end has the first word. */
export function mayAttachTo(form: Fields, entrance: number): boolean {
  if (!form.flag('canUploadAttachment')) return false;
  const status = form.text('ApproveState');
  if (status === 'COMPLETED') return entrance === MYFORM;
  return ['ACTIVE', 'COMPLETING'].includes(status) && (entrance === MYFORM || entrance === MYAPPROVE);
}

/** For a reply of the shape `list` with one child form. */
export function mayAttachToOnlyChild({ fields, formType }: FormDetail, entrance: number): boolean {
  const counts = fields.rows('FormStatusInfos', (row) => `${row.text('FormCout')} ${row.text('Status')}`);
  return (
    entrance === MYFORM &&
    FormConsts.HasNewWorkflow &&
    String(getCanUploadAttachmentPower(formType)) === '1' &&
    counts.join() === '1 ACTIVE'
  );
}
