import type { Routes } from '@/core/routes';
import type { SelectChildParams, SignParams } from '@/forms/common/params';

declare module '@/core/routes' {
  interface RouteParams {
    ApproveUi: SignParams;
    ApproveUiNewUI: SignParams;
    RejectUi: SignParams;
    RefuseUi: SignParams;
    SelectChildForms: SelectChildParams;
    SelectChildOTForm: SelectChildParams;
  }
}

export const routes: Routes = {};
