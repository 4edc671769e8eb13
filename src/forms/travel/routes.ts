import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    OnBusinessCloud: undefined;
    /** `ExceptionDate`, "YYYY-MM-DD", is the day to start with. */
    OnBusiness: { ExceptionDate?: string; refreshListCallback?(): void } | undefined;
    /** `position`, in `projectCodeData`, tells equal codes apart. */
    ProjectCodeSearchPage: {
      projectCodeData: string[];
      recommendCodeArray: string[];
      onPick?(position: number): void;
    };
    /** The texts come newest first. */
    SearchHistoryPage: { searchHistoryData: string[]; onPick?(text: string): void; onChange?(): void };
  }
}

export const routes: Routes = {
  OnBusinessCloud: () => import('./newer/BusinessTravelApplyScreen'),
  OnBusiness: () => import('./older/LegacyTravelApplyForm'),
  ProjectCodeSearchPage: () => import('./projects/ProjectCodeSearchPage'),
  SearchHistoryPage: () => import('./projects/SearchHistoryPage'),
};
