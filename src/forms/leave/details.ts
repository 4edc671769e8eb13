/*
 * Loads the leave detail view on demand for the type PROCESSLEAVEFORM.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = { PROCESSLEAVEFORM: () => import('./details/LeaveDetailView') };
