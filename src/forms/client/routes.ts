/*
 * Declares the client's routes twice over: their parameters for the type checker and their screens
 * for loading. The two lists have to keep the same names. Screens are imported when their function
 * is called, so registering the routes doesn't load them.
 */
import type { Routes } from '@/core/routes';
import type { Feature } from '@/home/services/features';
import type { ApplyParams } from '../common/apply';

/**
 * The application forms may be opened without parameters, so a screen can't count on `itemData`.
 */
type FormParams = (ApplyParams & { itemData?: Feature }) | undefined;
/**
 * The callbacks carry the reader's answer back to the form that opened the page. Both are
 * optional, as the page may be opened without a form waiting.
 */
type ConfirmationParams = { agreeCallBack?(): void; refuseCallBack?(): void } | undefined;

declare module '@/core/routes' {
  interface RouteParams {
    /** The client's menu; `itemData` is its tile on the work tab. */
    VornelList: { itemData?: Feature } | undefined;
    CongratulationApply: FormParams;
    EmployeeResignCloud: FormParams;
    PregnancyApply: FormParams;
    ForeignLanguageSubsidy: FormParams;
    EducationSubsidyCloud: FormParams;
    AgreementPage: undefined;
    AgreementPageNew: undefined;
    ConfirmationDetail: ConfirmationParams;
    ConfirmationDetailNew: ConfirmationParams;
    LanguageApplicationGuidePage: undefined;
    LanguageApplicationGuidePageNew: undefined;
    EducationSubsidyRemark: undefined;
    EducationSubsidyRemarkNew: undefined;
  }
}

/**
 * A name and its twin ending in `New` lead to the same screen. `ReadingPage` tells them apart by
 * the route's name, so the ending has a meaning and must be kept.
 */
export const routes: Routes = {
  VornelList: () => import('./screens/VornelList'),
  CongratulationApply: () => import('./screens/CongratulationApply'),
  EmployeeResignCloud: () => import('./screens/ResignApply'),
  PregnancyApply: () => import('./screens/PregnancyApply'),
  ForeignLanguageSubsidy: () => import('./screens/ForeignLanguageSubsidy'),
  EducationSubsidyCloud: () => import('./screens/EducationSubsidyApply'),
  AgreementPage: () => import('./screens/AgreementPage'),
  AgreementPageNew: () => import('./screens/AgreementPage'),
  ConfirmationDetail: () => import('./screens/PregnancyConfirmationPage'),
  ConfirmationDetailNew: () => import('./screens/PregnancyConfirmationPage'),
  LanguageApplicationGuidePage: () => import('./screens/LanguageApplicationGuidePage'),
  LanguageApplicationGuidePageNew: () => import('./screens/LanguageApplicationGuidePage'),
  EducationSubsidyRemark: () => import('./screens/EducationSubsidyRemark'),
  EducationSubsidyRemarkNew: () => import('./screens/EducationSubsidyRemark'),
};
