/*
 * Ties the route names of these forms to their screens and declares the parameters they take. The
 * screens are dynamic imports, so a screen's module is asked for when its function is called. The
 * declaration merges into the app's own `RouteParams`, so a new screen needs an entry there as
 * well as in the table.
 */
import type { Routes } from '@/core/routes';
import type { Feature } from '@/home/services/features';
import type { ApplyParams } from '../common/apply';
import type { SupportPerson, SupportUnit } from './services/StoreSupportService';

/**
 * Undefined is allowed because an application can be opened without parameters, so its screen has
 * to read them with `route.params?.`.
 */
type FormParams = (ApplyParams & { itemData?: Feature }) | undefined;

declare module '@/core/routes' {
  interface RouteParams {
    SelfDevelopment: FormParams;
    ShorterWorkHour: FormParams;
    StoreSupport: FormParams;
    /** Corrects the hours of a store support. `callback` is called once they are saved. */
    SupportPersonEdit: { id: string; callback?: () => void };
    /**
     * A picker hands its choice to the function it was given, and the page that opened it keeps
     * the value.
     */
    PersonalDepartment: { departmentCallBack(unit: SupportUnit): void };
    SupportPersonView: { personListCallBack(person: SupportPerson): void };
    /** The callbacks of the two search pages close them, together with the list below. */
    SearchDepartmentView: { searchDepartmentCallBack(unit: SupportUnit): void };
    SearchSupportPersonView: { searchPersonListCallBack(person: SupportPerson): void };
  }
}

export const routes: Routes = {
  SelfDevelopment: () => import('./screens/SelfDevelopment'),
  ShorterWorkHour: () => import('./screens/ShorterWorkHour'),
  StoreSupport: () => import('./screens/StoreSupport'),
  SupportPersonEdit: () => import('./screens/SupportPersonEdit'),
  PersonalDepartment: () => import('./screens/PersonalDepartment'),
  SupportPersonView: () => import('./screens/SupportPersonView'),
  SearchDepartmentView: () => import('./screens/SearchDepartmentView'),
  SearchSupportPersonView: () => import('./screens/SearchSupportPersonView'),
};
