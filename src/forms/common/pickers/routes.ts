import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** `rowID` and `fieldSelect` are handed back as they came; `position` tells equal entries apart. */
    SearchDataView: {
      title?: string;
      searchData: string[];
      rowID?: unknown;
      fieldSelect?: unknown;
      searchPersonListCallBack?(entry: string, rowID: unknown, fieldSelect: unknown, position: number): void;
      /** The page has closed, with a choice or without. */
      onClosed?(): void;
    };
    MultiSelectListView: {
      title?: string;
      data?: string[];
      selectedData?: string[];
      callback?(entries: string[]): void;
    };
    /** `index`: the code's place among the matches. */
    CodeSearchListView: { title?: string; data?: string[]; callback?(code: string, index: number): void };
  }
}

export const pickerRoutes: Routes = {
  SearchDataView: () => import('./screens/SearchDataView'),
  MultiSelectListView: () => import('./screens/MultiSelectListView'),
  CodeSearchListView: () => import('./screens/CodeSearchListView'),
};
