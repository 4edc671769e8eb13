import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** The company wants a newer release from the store. */
    ForcedUpdate: undefined;
  }
}

export const routes: Routes = {
  ForcedUpdate: () => import('./pages').then(({ ForcedUpdate }) => ({ default: ForcedUpdate })),
};
