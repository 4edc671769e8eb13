import { FormConsts } from '@/core/forms/FormConsts';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { type FormItem, mayDecidePhoneChange, systemParameter } from '@/forms/common';
import { workItemIdOf } from './planBatch';
import '../texts';

const isPhoneChange = ({ formType, flag }: FormItem) =>
  formType === FormConsts.FORMTYPE_OTHER && flag === FormConsts.FORMTYPE_FLAG_MOBILE;

/** Newer back ends show changes of phone to approvers only where the company says so. */
export function isListed(form: FormItem): boolean {
  if (!isPhoneChange(form)) return true;
  const backEnd = session.loginResponseData?.BackGroundVersion ?? '';
  return backEnd.includes('N') || (backEnd.includes('Y') && systemParameter('istickLook') === 'Y');
}

/** Why a form can't be part of a batch. */
export function selectionProblem(form: FormItem): string | undefined {
  if (isPhoneChange(form) && !mayDecidePhoneChange()) return t('mobile.module.verify.Jurisdiction');
  return workItemIdOf(form) ? undefined : t('mobile.approvals.batch.single');
}
