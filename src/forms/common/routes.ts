import type { Routes } from '@/core/routes';
import { attachmentRoutes } from './attachments/routes';

export const routes: Routes = { ...attachmentRoutes };
