import type { Routes } from '@/core/routes';

export const routes: Routes = {};
