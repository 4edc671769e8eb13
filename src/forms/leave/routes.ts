/*
 * Registers five leave screens, each imported when its loader is called, and adds their parameters
 * to `RouteParams` by declaration merging. The parameters may be undefined on all of them, so the
 * screens must open without any.
 */
import type { Routes } from '@/core/routes';
import type { LeaveParams } from './params';

declare module '@/core/routes' {
  interface RouteParams {
    LeaveApply: LeaveParams | undefined;
    LeaveApplyCloud: LeaveParams | undefined;
    LeaveApplyVornel: LeaveParams | undefined;
    LeaveApplyTarvo: LeaveParams | undefined;
    LeaveApplyBrevik: LeaveParams | undefined;
  }
}

export const routes: Routes = {
  LeaveApply: () => import('./screens/StandardLeaveApplyForm'),
  LeaveApplyCloud: () => import('./screens/ModelLeaveApplyForm'),
  LeaveApplyVornel: () => import('./screens/VornelLeaveApplyForm'),
  LeaveApplyTarvo: () => import('./screens/TarvoLeaveApplyForm'),
  LeaveApplyBrevik: () => import('./screens/BrevikLeaveApplyForm'),
};
