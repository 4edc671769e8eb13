/*
 * Maps the client's form types to their detail views; a view's module is imported when its
 * function is called.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = {
  CHILDRENSUBSIDY: () => import('./details/ChildrenSubsidyFormDetail'),
  CCSUBSIDY: () => import('./details/CongratulationFormDetail'),
  RESIGNATION: () => import('./details/EmployeeResignFormDetail'),
  PREGNANCYINFO: () => import('./details/PregnancyFormDetail'),
  TRAININGSUBSIDY: () => import('./details/LanguageSubsidyFormDetail'),
};
