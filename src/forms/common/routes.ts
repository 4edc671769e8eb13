/*
 * Declares the params of the form screens and maps each route name to a loader for its screen. The
 * attachment and picker routes are spread in, so one table serves them all. A screen's code is
 * imported only when its loader is called.
 */
import type { Routes } from '@/core/routes';
import { attachmentRoutes } from './attachments/routes';
import type {
  FilterMenuParams,
  FormDetailParams,
  FormSearchParams,
  MyFormsParams,
  RightMenuParams,
} from './params';
import { pickerRoutes } from './pickers/routes';

/**
 * Adds to the shared `RouteParams` by declaration merging; a name added here also needs its loader
 * in `routes`.
 */
declare module '@/core/routes' {
  interface RouteParams {
    /** The older list, for companies on the mobile platform. */
    MyForms: MyFormsParams;
    MyFormsCloud: MyFormsParams;
    /** The client's e-forms, in the older and the newer layout. */
    MyFormsCloudForApply: MyFormsParams;
    MyFormsCloudForTQV: MyFormsParams;
    FormFilterMenu: FilterMenuParams;
    FormFilterMenuNew: FilterMenuParams;
    /**
     * Takes the codes as an array, where the two filter menus take one joined string; `openFilter`
     * converts.
     */
    RightMenuUi: RightMenuParams;
    SearchFormByNumView: FormSearchParams;
    SearchFormByNumViewNew: FormSearchParams;
    FormDetailUi: FormDetailParams;
    FormDetailTqvNewUi: FormDetailParams;
  }
}

/**
 * Several names may load one module, which can then tell them apart by `route.name`, as the search
 * by number does.
 */
export const routes: Routes = {
  ...attachmentRoutes,
  ...pickerRoutes,
  FormDetailTqvNewUi: () => import('./detail/FormDetailUi'),
  FormDetailUi: () => import('./detail/FormDetailUi'),
  FormFilterMenu: () => import('./lists/FormFilterMenu'),
  FormFilterMenuNew: () => import('./lists/FormFilterMenu'),
  MyForms: () => import('./lists/MyForms'),
  MyFormsCloud: () => import('./lists/MyForms'),
  MyFormsCloudForApply: () => import('./lists/MyForms'),
  MyFormsCloudForTQV: () => import('./lists/MyForms'),
  RightMenuUi: () => import('./lists/RightMenuUi'),
  SearchFormByNumView: () => import('./lists/SearchFormByNumView'),
  SearchFormByNumViewNew: () => import('./lists/SearchFormByNumView'),
};
