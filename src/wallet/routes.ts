import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** A number of the person's own, for the pass service; `callback` is called once it has one. */
    FlexiBindPhone: { callback?: (isBound: true) => void } | undefined;
  }
}

export const routes: Routes = {
  FlexiBindPhone: () => import('./screens/FlexiBindPhone'),
};
