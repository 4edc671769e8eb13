/*
 * Holds the rules of the exception appeal and sends it. `appealRules` picks the form's variant
 * from the tenant and session, and its result must be passed unchanged to the functions that
 * follow, so that what was shown, checked and sent agree. `firstPunchTime` gives the starting
 * value, `appealProblem` checks the fields, and `submitExceptionApply` adds the attachments and
 * builds the request. It does not repeat the check, so callers have to do that first.
 */
import { getNewWorkflowParams, getVersionId } from '@/core/common';
import { AppConfig } from '@/core/config';
import { daysBetween } from '@/core/dates/days';
import { FormConsts } from '@/core/forms/FormConsts';
import { handIn } from '@/core/handIn';
import { t } from '@/core/i18n';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { readDay } from '@/core/read';
import { session } from '@/core/session';
import { sessionId } from '@/core/session/requestFields';
import { CompanyHelper } from '@/core/tenant';
import {
  type Attachments,
  type AttachmentsOptions,
  attachmentLimit,
  uploads,
} from '@/forms/common/attachments';
import type { Skin } from '@/ui/forms/skin';
import type { ExceptionRecord, Reason } from './exceptionService';
import '../texts';

const tenant = new CompanyHelper();
const FORM_TYPE = FormConsts.FORMTYPE_ExceptionHandlingprocess;

export interface AppealRules {
  skin: Skin;
  /** Without reasons to choose from, the remark is required. */
  hasReasons: boolean;
  /** What goes as `ReasonId` then. */
  noReasonId?: '';
  /** The corrected punch has a date as well as a time. */
  choosesDate: boolean;
  /**
   * The greatest length the remark field accepts.
   */
  remarkLength: number;
  isNewWorkflow: boolean;
  /** Without an upload the images travel in the appeal itself. */
  attachments: AttachmentsOptions;
}

/** The newer form needs the standard variant and a back end that takes uploads; all others get the older one. */
export function appealRules(): AppealRules {
  const { standard, vornel } = AppConfig.companyCodeList;
  const variant = getVersionId(session.companyResponseData?.version, AppConfig.moduleList.myAbnormalList);
  // Undefined if the session has no back end version, which counts as no uploads and leads to the
  // older form.
  const takesUploads =
    session.loginResponseData?.BackGroundVersion?.includes('Y') && !tenant.isCompanyKelDor();
  if (variant === standard && takesUploads) {
    return {
      skin: 'newer',
      hasReasons: true,
      choosesDate: tenant.getExceptionAppealDateChooseFlag(),
      remarkLength: 200,
      isNewWorkflow: false,
      attachments: { limit: attachmentLimit(FORM_TYPE), upload: uploads.api },
    };
  }
  // The standard variant also lands here when uploads are not supported: it keeps its reasons but
  // gets the older skin, a remark of 40 and images inside the request. The limit falls back to 0,
  // and the form shows attachments only above 0.
  return {
    skin: 'older',
    hasReasons: variant === standard,
    noReasonId: variant === vornel ? '' : undefined,
    choosesDate: false,
    remarkLength: 40,
    isNewWorkflow: getNewWorkflowParams(FORM_TYPE),
    attachments: {
      limit: attachmentLimit(FORM_TYPE, 0),
      upload: takesUploads ? uploads.api : undefined,
      uploadAt: 'submit',
    },
  };
}

export interface Appeal {
  record: ExceptionRecord;
  reason?: Reason;
  /** "HH:mm", or "YYYY-MM-DD HH:mm" where the date is chosen too. */
  punchTime: string;
  remark: string;
}

/**
 * Without a planned date the time stands alone, even where a date can be chosen.
 */
export const firstPunchTime = ({ plannedDate, planned }: ExceptionRecord, { choosesDate }: AppealRules) =>
  choosesDate && plannedDate ? `${plannedDate} ${planned}` : planned;

/**
 * A time left over from an earlier choice does not count once the reason no longer allows a
 * correction.
 */
const isCorrected = ({ reason, punchTime }: Appeal) => Boolean(reason?.correctsTime && punchTime);

/** Why the appeal can't be sent yet. */
export function appealProblem(appeal: Appeal, rules: AppealRules): string | undefined {
  const { record, reason, punchTime, remark } = appeal;
  // Without reasons the remark is the only thing checked.
  if (!rules.hasReasons) return remark ? undefined : t('mobile.module.exception.reasondetailshint');
  if (!reason) return t('mobile.module.exception.appealreasonhint');
  // A bare time has no date to compare, and an uncorrected one is not sent.
  if (!rules.choosesDate || !isCorrected(appeal)) return undefined;
  // The corrected punch may fall one day to either side. For an exception on the 10th, the 9th to
  // the 11th pass, while the 12th differs by 2 and is refused. The first ten characters are the
  // date.
  const isNear = Math.abs(daysBetween(readDay(record.date), readDay(punchTime.slice(0, 10)))) <= 1;
  return isNear ? undefined : t('mobile.module.exception.submit.alert');
}

async function attachmentFields(files: Attachments) {
  // Waits for the ids of the uploaded files, so the appeal can refer to them.
  if (files.options.upload) return { IsNewAttachment: true, AttachmentList: await files.ids() };
  const images = files.images.map(({ data }) => data);
  // No images go out as empty text, not as an empty list.
  return { IsNewAttachment: false, AttachmentList: images.length > 0 ? images : '' };
}

export async function submitExceptionApply(
  appeal: Appeal,
  files: Attachments,
  rules: AppealRules,
): Promise<Outcome> {
  const { record, reason, punchTime, remark } = appeal;
  // The values from the record go back as they were received, hence `wireDate` and not the
  // readable `date`. Without a correction the planned time fills `ModifiedPunchTime`. Attachments
  // are awaited while the body is built, so if that fails, nothing is handed in.
  const body = {
    SessionId: sessionId(),
    ExceptionDate: record.wireDate,
    ShiftName: record.shiftName,
    PlanPunchTime: record.planned,
    ActualPunchTime: record.actual,
    ModifiedPunchTime: isCorrected(appeal) ? punchTime : record.planned,
    ExceptionCode: record.code,
    ExceptionType: record.type,
    ExceptionName: record.name,
    ReasonId: reason ? reason.id : rules.noReasonId,
    Remark: rules.skin === 'newer' ? remark.trim() : remark,
    IsUseNewWorkflow: rules.isNewWorkflow,
    ...(await attachmentFields(files)),
  };
  return outcomeOf(await handIn(UrlCatalog.submitEmployeeExceptionFormRequst(tenant.getPrefix()), body));
}
