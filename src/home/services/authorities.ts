import { checkPermissionOfModule } from '@/core/session/permissions';

/** What screens outside the work grid ask about its features; false while the list isn't known. */
export const FunctionAuthorities = {
  hasLeaveAuthority: (): boolean => checkPermissionOfModule('S010030'),
  hasUpdateShiftAuthority: (): boolean => checkPermissionOfModule('S010400'),
};
