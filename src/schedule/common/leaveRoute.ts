import { getVersionId } from '@/core/common';
import { AppConfig } from '@/core/config';
import { session } from '@/core/session';

/** The leave form of the clients that have one of their own; `standard` for all others. */
export function leaveRoute(standard: 'LeaveApply' | 'LeaveApplyCloud') {
  const { vornel, brevik, tarvo } = AppConfig.companyCodeList;
  const variant = getVersionId(session.companyResponseData?.version, AppConfig.moduleList.leave);
  if (variant === vornel) return 'LeaveApplyVornel';
  if (variant === brevik) return 'LeaveApplyBrevik';
  return variant === tarvo ? 'LeaveApplyTarvo' : standard;
}
