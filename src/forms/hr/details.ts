/*
 * Maps form types to the pages that show their details. Each entry is a function around a dynamic
 * import, so a page is loaded only when its entry is called. `Others:3` and `Others:4` share one
 * page.
 */
import type { DetailViews } from '@/forms/common/kinds/types';

export const details: DetailViews = {
  SELFDEVELOPMENTSUBSIDY: () => import('./details/SelfDevelopmentFormDetail'),
  ShorteningHoursForm: () => import('./details/ShorterHoursFormDetail'),
  PROCESSENTRYAPPLICATIONFORM: () => import('./details/EntryFormDetail'),
  PROCESSDISMISSIONFORM: () => import('./details/DimissionFormDetail'),
  PROCESSTRANSFERFORM: () => import('./details/TransferFormDetail'),
  PROCESSADJUSTFORM: () => import('./details/TransactionFormDetail'),
  ChangeMobileInfoForm: () => import('./details/MobileChangeFormDetail'),
  'Others:3': () => import('./details/PunchLocationChangeDetail'),
  'Others:4': () => import('./details/PunchLocationChangeDetail'),
  'Others:6': () => import('./details/StoreSupportFormDetail'),
};
