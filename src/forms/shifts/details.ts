/*
 * Maps form types to their detail views, each imported when its function is called and not before.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = {
  PROCESSTRANSFERSHIFTFORM: () => import('./details/ChangeShiftDetail'),
  PROCESSDEMANDPOOLFORM: () => import('./details/ShiftOfferDetail'),
  ChangeShiftForm: () => import('./details/UpdateShiftDetail'),
  PROCESSSHIFTADJUSTMENTFORM: () => import('./details/ShiftAdjustmentDetail'),
};
