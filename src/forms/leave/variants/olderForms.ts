/*
 * Builds the request bodies that the variants share, out of a filled form. The fields of
 * commonBody are the base, and olderBody adds the mode, code and unit, with the fields for split
 * hours where isLearning holds. Callers of olderBody pass a mode id that counts from 1, and
 * submittedMode writes it in the way of the company that is signed in.
 */
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';
import { accrualFlags } from '@/core/session/requestFields';
import { attachmentLimit } from '@/forms/common/attachments';
import { reasonNeedsRemark, splitsHours } from '../services/checks';
import type { Filled } from '../services/draft';
import { isLearning, tenant } from '../services/tenant';

/** By mode id, which counts from 1. */
const wireNames = ['WholeDay', 'FirstHalfDay', 'EndHalfDay', 'DelayWork', 'AdvanceWork', 'CustomTime'];

/**
 * An id outside 1 to 6 is written as the whole day.
 */
export const modeNameOf = (id: number) => wireNames[id - 1] ?? 'WholeDay';

/** The company's service decides how a mode is written, not the form that is on show. */
function submittedMode(id: number): string | number {
  // The id 2 becomes 'FirstHalfDay' for Vornel and Tarvo, stays 2 for Brevik, and is 1 elsewhere,
  // where the numbers start at 0.
  const { Vornel, Tarvo, Brevik } = AppConfig.companysCode;
  if (tenant.isOneOf(Vornel, Tarvo)) return modeNameOf(id);
  return tenant.isOneOf(Brevik) ? id : id - 1;
}

export const olderPhotoLimit = () => attachmentLimit(FormConsts.FORMTYPE_PROCESSLEAVEFORM, 0);

export const olderRemark = (filled: Filled) => ({
  hint: 'mobile.module.notification.shift.description',
  isRequired: reasonNeedsRemark(filled),
});

/** What the body of every form has. */
export const commonBody = ({ type, span, duration, reason, remark }: Filled, AttachmentList: unknown[]) => ({
  SessionId: session.loginResponseData?.SessionId,
  LeaveId: type.id,
  LeaveType: type.name,
  StartDate: span.startDate,
  EndDate: span.endDate,
  StartTime: span.startTime,
  EndTime: span.endTime,
  ReasonId: reason?.id,
  Remark: remark,
  TotalHour: duration?.amount,
  TotalHours: duration?.hours,
  AttachmentList,
  ...accrualFlags(),
});

function learningFields(filled: Filled) {
  // Hours typed into the two fields count only while the leave is split; otherwise '0' goes out. A
  // point left at the end is dropped, so '3.' is sent as '3'.
  const isSplit = splitsHours(filled);
  return {
    ClassHours: isSplit ? filled.classHours.replace(/\.$/, '') : '0',
    AdministrativeOffice: isSplit ? filled.officeHours.replace(/\.$/, '') : '0',
    CompanyCode: tenant.getCompanyCode(),
  };
}

/** Of the standard form and the clients' forms. */
export const olderBody = (filled: Filled, modeId: number, AttachmentList: unknown[]) => ({
  ...commonBody(filled, AttachmentList),
  LeaveCode: tenant.getPrefix() === '_Custom' ? filled.type.code : undefined,
  LeaveMode: submittedMode(modeId),
  LeaveUnit: filled.type.isInDays ? '0' : '1',
  IsFixedPeriod: 0,
  ...(isLearning() && learningFields(filled)),
});
