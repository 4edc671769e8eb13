/*
 * Registers the detail view for `PROCESSCANCELFORM`, whose module is imported only when the entry
 * is called.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = { PROCESSCANCELFORM: () => import('./details/LeaveRevokeDetailView') };
