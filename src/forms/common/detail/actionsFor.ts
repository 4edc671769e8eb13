/*
 * Decides what the signed-in person may do with an opened form, and by which way a decision is
 * given. actionsFor joins two separate judgements, mayCancel and isToSign, and narrows the sign
 * buttons by the rights of the form type. signWayOf then tells whether a decision is made at once,
 * on a screen or after a selection of child forms. Person, company and parameters are read from
 * the session and the tenant at each call, so these have to be filled beforehand.
 */
import { getNewWorkflowParams } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isHrForm, isStoreSupport, systemParameter } from '../kinds/formFields';
import type { FormDetailParams, SignAction } from '../params';
import { childrenWaitingFor, type FormDetail, waitsFor } from './readFormDetail';

const tenant = new CompanyHelper();
const { MYFORM, MYAPPROVE, APPROVEHISTORY } = FormConsts.RequestSource;
/**
 * A function, because the session is filled after this module loads; a constant would keep the
 * person of that first moment.
 */
const me = () => session.loginResponseData?.PersonID;

/** An older notice doesn't name its entrance. */
export const entranceOf = ({ entranceOfFormDetail, bottomMenuVisible, iscacelVisible }: FormDetailParams) =>
  entranceOfFormDetail ?? (bottomMenuVisible ? MYAPPROVE : iscacelVisible ? MYFORM : APPROVEHISTORY);

/**
 * The first rule that matches decides, so the order counts: a store support form goes by its own
 * flag alone and never reaches the check for the active state.
 */
function mayCancel(detail: FormDetail, params: FormDetailParams): boolean {
  const { head, fields, formType } = detail;
  if (tenant.isCompanyKelDor()) return false;
  if (isStoreSupport(detail)) return fields.flag('isCanCanelSupportForm');
  if (head.approveState !== FormConsts.FORMSTATUS_ACTIVE) return false;
  if (isHrForm(formType)) {
    // A colleague in copy comes in by the same entrance.
    const isApplicant = head.applicantId ? head.applicantId === me() : Boolean(params.iscacelVisible);
    // A resignation with the applicant 'colleague' opened by 'me' fails here even from MYFORM.
    // Without an applicant id, iscacelVisible has to answer instead.
    return entranceOf(params) === MYFORM && isApplicant;
  }
  // 'N' is the value that permits cancelling. The companies named by the helper may cancel even
  // with 'Y'.
  const isAllowed = tenant.isCompanyInBrevikTarvoVornel() || systemParameter('IsAllowRevoke') === 'N';
  return Boolean(params.iscacelVisible) && isAllowed;
}

/** Newer back ends leave the change of a phone to approvers only where the company says so. */
export const mayDecidePhoneChange = (): boolean =>
  !session.loginResponseData?.BackGroundVersion?.includes('Y') ||
  !session.loginResponseData.SysParaInfo ||
  systemParameter('istickExamine') === 'Y';

/**
 * PARTIAL-COMPLETED is judged per person: it is decided for those whom no part waits for, and
 * still open for the rest.
 */
const isDecided = (detail: FormDetail): boolean =>
  detail.head.status === 'PARTIAL-COMPLETED'
    ? !waitsFor(detail, me())
    : ['COMPLETED', 'REJECT', 'REFUSE', 'CANCEL'].includes(detail.head.status);

/**
 * Opened from a list, the form relies on bottomMenuVisible. A push brings no such hint, so there
 * the approval record or, for FORMTYPE_OTHER, the applicant and the status have to tell.
 */
function isToSign(detail: FormDetail, { data, bottomMenuVisible }: FormDetailParams): boolean {
  const { head, formType, flag } = detail;
  const isOther = formType === FormConsts.FORMTYPE_OTHER;
  if (isDecided(detail) || formType === FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM) return false;
  if (!data.fromPush) {
    const isPhoneChange = isOther && flag === FormConsts.FORMTYPE_FLAG_MOBILE;
    return Boolean(bottomMenuVisible) && (!isPhoneChange || mayDecidePhoneChange());
  }
  if (!isOther) return waitsFor(detail, me());
  return (
    head.applicantId !== me() && (!isStoreSupport(detail) || ['ACTIVE', 'WAITING'].includes(head.status))
  );
}

export interface Actions {
  header?: 'cancel' | 'submitAgain';
  /** The form is the person's to decide, whatever his rights. */
  isToSign: boolean;
  /** From the least to the most usual. */
  sign: SignAction[];
  mayCorrect: boolean;
}

/** What the signed-in person may do with a form. */
export function actionsFor(detail: FormDetail, params: FormDetailParams): Actions {
  const { head, formType, fields } = detail;
  // Takes precedence over cancelling, and holds for this one type: a resignation whose submission
  // failed still offers 'cancel'.
  const hasFailed =
    formType === FormConsts.FORMTYPE_ExceptionHandlingprocess &&
    head.status === FormConsts.FORMSTATUS_SUBMITFAIL;
  // Rights that were never loaded leave `sign` empty while isToSign stays true, so the two can
  // disagree.
  const rights = FormTypeService.getFormApproveAuthByFormType(formType);
  const isOpen = isToSign(detail, params);
  return {
    header: hasFailed ? 'submitAgain' : mayCancel(detail, params) ? 'cancel' : undefined,
    isToSign: isOpen,
    sign: (['refuse', 'reject', 'agree'] as const).filter((action) => isOpen && rights[action]),
    mayCorrect:
      isStoreSupport(detail) &&
      systemParameter('SupportUpdate') === 'Y' &&
      head.status === FormConsts.FORMSTATUS_COMPLETED &&
      head.applicantId !== me() &&
      fields.flag('supportCorrect'),
  };
}

/**
 * `workItemIds` is set only where a batch has exactly one child form for the person, and then
 * holds that single id.
 */
export type SignWay =
  /** Signed at once, without a comment. */
  | { by: 'todo' }
  | { by: 'selection'; route: 'SelectChildForms' | 'SelectChildOTForm' }
  | { by: 'screen'; workItemIds?: string[] }
  | { by: 'nobody' };

const todoFlags: readonly string[] = [
  FormConsts.FORMTYPE_FLAG_MOBILE,
  FormConsts.FORMTYPE_FLAG_DEPARTMENT,
  FormConsts.FORMTYPE_FLAG_BLUETOOTH,
];

/** Where agreeing, rejecting and refusing lead. */
export function signWayOf(detail: FormDetail): SignWay {
  const { formType, flag, shape } = detail;
  if (todoFlags.includes(flag)) return { by: 'todo' };
  const isRevocation = formType === FormConsts.FORMTYPE_PROCESSCANCELFORM;
  // An older workflow, a revocation and a reply that isn't a list all go to the screen without
  // ids, as there is no child form to pick.
  if (!getNewWorkflowParams(formType) || isRevocation || shape !== 'list') return { by: 'screen' };
  const workItemIds = childrenWaitingFor(detail, me()).map(({ workItemId }) => workItemId);
  // Given no ids, the sign-off would take the first child form, whoever that waits for.
  if (workItemIds.length === 0) return { by: 'nobody' };
  // With children waiting for 'other', 'me', 'other', only w2 is left, and the selection can be
  // skipped.
  if (workItemIds.length === 1) return { by: 'screen', workItemIds };
  const isOvertime = formType === FormConsts.FORMTYPE_PROCESSOVERTIMEFORM;
  return { by: 'selection', route: isOvertime ? 'SelectChildOTForm' : 'SelectChildForms' };
}
