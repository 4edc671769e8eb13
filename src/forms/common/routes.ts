import type { Routes } from '@/core/routes';
import { attachmentRoutes } from './attachments/routes';
import { pickerRoutes } from './pickers/routes';

export const routes: Routes = { ...attachmentRoutes, ...pickerRoutes };
