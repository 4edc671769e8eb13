import { on } from '@/core/events';
import { FormTypeService } from '@/core/forms/formTypes';
import { session, whenUserLeaves } from '@/core/session';

let loading: Promise<void> | undefined;

const forget = () => {
  loading = undefined;
};
whenUserLeaves(forget);
on('changeLanguage', forget);

/** Forms of the new workflow name their leave or overtime type by id. Never fails: they mostly carry a name too. */
export async function loadTypeNames(): Promise<void> {
  const workflows = session.companyResponseData?.verEight?.workflowForm ?? [];
  if (!workflows.some(({ IsUseNewWorkflow }) => IsUseNewWorkflow)) return;
  loading ??= FormTypeService.requestOverTimeTypeAndLeaveApplyType().catch(forget);
  await loading;
}
