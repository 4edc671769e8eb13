import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    /** Corrects the hours of a store support. `callback` is called once they are saved. */
    SupportPersonEdit: { id: string; callback?: () => void };
  }
}

export const routes: Routes = {};
