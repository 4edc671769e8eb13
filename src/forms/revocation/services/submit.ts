/*
 * Builds the bodies for revoking a span of one record, one record with photos, or several records
 * as one form, and hands them all in through `submitRevokeInfo`. Each entry returns the record as
 * it came, with extra fields on top. The photo options a screen uses and the body built on
 * submitting rest on the same conditions, so they have to change together.
 */
import { getNewWorkflowParams } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { handIn } from '@/core/handIn';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import {
  type Attachments,
  type AttachmentsOptions,
  attachmentLimit,
  uploads,
} from '@/forms/common/attachments';
import { wireSpanOf } from './partial';
import type { RevokeLeaveRecord, Span } from './records';

const FORM_TYPE = FormConsts.FORMTYPE_PROCESSCANCELFORM;

/**
 * A function, so the setting is read for each form and not once when the module loads.
 */
const workflow = () => ({ IsUseNewWorkflow: getNewWorkflowParams(FORM_TYPE) });

/** `count` is the whole amount, also where only a part is revoked. */
const entryOf = ({ wire }: RevokeLeaveRecord, more?: object) => ({ ...wire, count: wire.payHours, ...more });

async function submitRevokeInfo(body: object): Promise<Outcome> {
  const SessionId = session.loginResponseData?.SessionId;
  return outcomeOf(await handIn(UrlCatalog.submitRevokeInfo(), { SessionId, ...body }));
}

/** Without `part`, the whole record. */
export const revokeSpan = (record: RevokeLeaveRecord, part: Span | undefined, reason: string) =>
  submitRevokeInfo({
    remark: reason.trim(),
    leaveList: [entryOf(record, { ...wireSpanOf(record, part ?? record), clearPart: part !== undefined })],
    IsNewAttachment: true,
    IsUseNewWorkflow: false,
  });

/**
 * Photos wait until the form is submitted before they are uploaded.
 */
export const recordPhotos = (): AttachmentsOptions => ({
  limit: attachmentLimit(FORM_TYPE, 0),
  upload: uploads.api,
  uploadAt: 'submit',
});

/**
 * The ids are awaited while the body is built, so a failed upload rejects before anything is
 * handed in.
 */
export const revokeWithPhotos = async (record: RevokeLeaveRecord, reason: string, photos: Attachments) =>
  submitRevokeInfo({
    remark: reason,
    AttachmentList: await photos.ids(),
    leaveList: [entryOf(record)],
    ...workflow(),
  });

/**
 * Without login data or a version this is false, and the images then go inside the form.
 */
const uploadsFirst = () =>
  Boolean(session.loginResponseData?.BackGroundVersion?.includes('Y')) &&
  !new CompanyHelper().isCompanyKelDor();

/**
 * Replaces the upload of `recordPhotos`; undefined means that the photos stay on the device until
 * the form carries them.
 */
export const batchPhotos = (): AttachmentsOptions => ({
  ...recordPhotos(),
  upload: uploadsFirst() ? uploads.apiWith(workflow()) : undefined,
});

/**
 * Has to agree with `batchPhotos`, as ids come from an upload. Otherwise the image data itself is
 * sent, and an empty string when there are no photos.
 */
async function batchPhotoFields(photos: Attachments) {
  if (uploadsFirst()) return { IsNewAttachment: true, AttachmentList: await photos.ids() };
  const texts = photos.images.map(({ data }) => data);
  return { IsNewAttachment: false, AttachmentList: texts.length > 0 ? texts : '' };
}

/** `photos` are left out by the list that takes none. */
export const revokeBatch = async (
  records: readonly RevokeLeaveRecord[],
  reason: string,
  photos?: Attachments,
) =>
  submitRevokeInfo({
    remark: photos ? reason : reason.trim(),
    leaveList: records.map((record) => entryOf(record, { showRaido: true, checked: true, showNext: true })),
    ...(photos ? await batchPhotoFields(photos) : { IsNewAttachment: true }),
    ...workflow(),
  });
