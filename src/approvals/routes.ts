/*
 * Declares the parameters of the approval routes and maps each route to the screen that draws it.
 * Several names share a screen, and a screen is imported only when its loader is called.
 */
import type { Routes } from '@/core/routes';
import type { FormSearchParams, SelectChildParams, SignParams } from '@/forms/common/params';

declare module '@/core/routes' {
  interface RouteParams {
    VerifyCloud: undefined;
    /** The client's e-forms, in the older and the newer layout. */
    VerifyCloudForTQV: undefined;
    ManagerVerifyNewUi: undefined;
    /** The older list, for companies on the mobile platform. */
    DirectorApprove: undefined;
    /**
     * Takes a plain boolean in place of the `formFlag` of the shared search parameters.
     */
    SearchVerifyFormView: Omit<FormSearchParams, 'formFlag'> & { isWaitApprove: boolean };
    VerifyHistoryUi: undefined;
    ApproveUi: SignParams;
    ApproveUiNewUI: SignParams;
    RejectUi: SignParams;
    RejectUiNewUI: SignParams;
    RefuseUi: SignParams;
    SelectChildForms: SelectChildParams;
    SelectChildOTForm: SelectChildParams;
  }
}

/**
 * One loader for each screen that serves several routes; a change to such a screen reaches all of
 * them.
 */
const list = () => import('./screens/ApprovalList');
const signOff = () => import('./screens/SignOff');
const selectChildren = () => import('./screens/SelectChildForms');

export const routes: Routes = {
  ApproveUi: signOff,
  ApproveUiNewUI: signOff,
  DirectorApprove: list,
  ManagerVerifyNewUi: list,
  RefuseUi: signOff,
  RejectUi: signOff,
  RejectUiNewUI: signOff,
  SearchVerifyFormView: () => import('./screens/SearchVerifyFormView'),
  SelectChildForms: selectChildren,
  SelectChildOTForm: selectChildren,
  VerifyCloud: list,
  VerifyCloudForTQV: list,
  VerifyHistoryUi: () => import('./screens/VerifyHistoryUi'),
};
