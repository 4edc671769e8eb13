/*
 * Declares the parameters of the revocation routes and maps each name to a screen that is imported
 * on demand. The declaration merges into the app's `RouteParams`, so navigation to these names is
 * type-checked.
 */
import type { Wire } from '@/core/read';
import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    NewRevokeCloud: undefined;
    /** `rowData` is the record as the list got it. */
    NewRevokeDetailCloud: { rowData: Wire };
    RevokeLeaveNew: undefined;
    NewRevokeDetail: { rowData: Wire };
    RevokeLeave: undefined;
  }
}

/**
 * Two names lead to the same list, which reads the route name to choose its behaviour, so the
 * names can't be swapped freely.
 */
export const routes: Routes = {
  NewRevokeCloud: () => import('./screens/RevokeLeaveList'),
  RevokeLeaveNew: () => import('./screens/RevokeLeaveList'),
  NewRevokeDetailCloud: () => import('./screens/RevokeLeaveDetailCloudScreen'),
  NewRevokeDetail: () => import('./screens/RevokeLeaveDetailScreen'),
  RevokeLeave: () => import('./screens/RevokeLeaveScreen'),
};
