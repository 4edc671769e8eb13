import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';

/** Whether the user holds a module; only tenants on the mobile platform have the newer list. */
export function checkPermissionOfModule(code: string): boolean {
  if (isUseMobilePlatform()) return checkPermissionOfCode(code);
  const groups = session.loginResponseData?.ModuleListMap ?? [];
  return groups.some(({ ModuleList }) => ModuleList.some(({ Id }) => Id === code));
}

export function checkPermissionOfCode(code: string): boolean {
  const groups = isUseMobilePlatform() ? session.loginResponseData?.ModuleListMapNew : undefined;
  return groups?.some(({ groupList }) => groupList.some((module) => module.code === code)) ?? false;
}

/** The tenant's features come from the mobile platform. */
export const isUseMobilePlatform = (): boolean =>
  session.companyResponseData?.standardConfig?.useMobilePlatform?.configEnable ?? false;

const attachmentParameters: Readonly<Record<string, string | undefined>> = {
  [FormConsts.FORMTYPE_PROCESSOVERTIMEFORM]: 'OTAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSLEAVEFORM]: 'LeaveAttachmentAmount',
  [FormConsts.FORMTYPE_ExceptionHandlingprocess]: 'ExceptionAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM]: 'TravelAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSTRANSFERSHIFTFORM]: 'ShiftAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSCANCELFORM]: 'CancelAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSLEAVEDEPARTFORM]: 'DismissionAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSTRANSFERFORM]: 'TransferAttachmentAmount',
  [FormConsts.FORMTYPE_PROCESSTRANSACTIONFORM]: 'AdjustAttachmentAmount',
};

const ATTACHMENTS: Readonly<Record<string, number | undefined>> = { '0': 0, '1': 1, '2': 5 };

/** How many attachments a form may have; undefined when the tenant hasn't said. */
export function getAttachNumWithType(formType: string): number | undefined {
  const parameter = attachmentParameters[formType];
  if (!parameter) return 0;
  const count = ATTACHMENTS[session.loginResponseData?.SysParaInfo?.[parameter] ?? ''];
  if (formType !== FormConsts.FORMTYPE_PROCESSOVERTIMEFORM || count !== 5) return count;
  return Math.max(5, session.companyResponseData?.verNine?.applyOverTimeAttachmentCount ?? 0);
}

const approverParameters: Readonly<Record<string, string | undefined>> = {
  [FormConsts.FORMTYPE_PROCESSLEAVEFORM]: 'IsAllowLeaveApproveAttAmt',
  [FormConsts.FORMTYPE_PROCESSOVERTIMEFORM]: 'IsAllowOverTimeApproveAttAmt',
  [FormConsts.FORMTYPE_ExceptionHandlingprocess]: 'IsAllowExpectionApproveAttAmt',
  [FormConsts.FORMTYPE_PROCESSCANCELFORM]: 'IsAllowCancelApproveAttAmt',
};

/** "1" when approvers may add attachments. */
export function getCanUploadAttachmentPower(formType: string): string {
  return session.loginResponseData?.SysParaInfo?.[approverParameters[formType] ?? ''] ?? '0';
}
