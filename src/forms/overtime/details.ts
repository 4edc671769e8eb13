/*
 * Ties the form type to its detail view, which loads on demand.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = { PROCESSOVERTIMEFORM: () => import('./details/OvertimeDetailView') };
