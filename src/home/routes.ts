import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** The parameters come with a push notice; the page doesn't need them. */
    VaviZara: { type?: 'remote'; aghUrl?: string | null } | undefined;
    Purchase: object | undefined;
    Tab: undefined;
    /** Which cards the home page shows. On saving, `callback` gets whether nothing has changed, and the new list. */
    HomeConfig:
      | { callback?: (isUnchanged: boolean, list: { id: string; flag: boolean }[]) => void }
      | undefined;
    /** `dataSource`: the groups of the work page, among them "localcommon"; `refreshCallback` is called after saving. */
    CommonFunctionsEditor: {
      dataSource: readonly {
        groupId: string;
        ModuleList: readonly { Id: string; Name: string; icon?: string }[];
      }[];
      refreshCallback?: () => void;
    };
  }
}

export const routes: Routes = {
  CommonFunctionsEditor: () => import('./cards/screens/CommonFunctionsEditor'),
  HomeConfig: () => import('./cards/screens/HomeConfig'),
  Tab: () => import('./tab/screens/Tab'),
  Purchase: () => import('./work/screens/CarePage'),
  VaviZara: () => import('./work/screens/CarePage'),
};
