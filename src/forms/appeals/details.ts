/*
 * Maps the form type of an exception appeal to its detail view, imported when it is asked for.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = {
  ExceptionHandlingprocess: () => import('./details/ExceptionDetailView'),
};
