/*
 * Maps two form types to detail views that are imported only on demand.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = {
  PROCESSBUSINESSTRAVELFORM: () => import('./details/BusinessTripFormDetail'),
  processTravelForm: () => import('./details/TravelApplicationFormDetail'),
};
