import type { Routes } from '@/core/routes';
import type { ProtocolItem } from '@/core/session';
import type { ChooserParams, LoginParams, SignOnPage } from './params';
import * as Launch from './screens/Launch';

declare module '@/core/routes' {
  interface RouteParams {
    Launch: undefined;
    CompanyCode: undefined;
    Guide: undefined;
    Login: LoginParams | undefined;
    LoginNew: LoginParams | undefined;
    MultipleLogin: ChooserParams | undefined;
    MultipleLoginNew: ChooserParams | undefined;
    /** Hands its login on with `ADFS_INFO`. One refused for its phone goes back with `isRefused`. */
    ADFSLogin: SignOnPage;
    QuellinLogin: { name?: string; callback?: () => void } | undefined;
    CorvantaLogin: { callback?: () => void } | undefined;
    /** `keepTime`: milliseconds from the accepted finger to the login. */
    TouchIDLogin: { keepTime: number };
    /** With `goActyBack` every agreement that is due has to be accepted first; otherwise it only shows one. */
    WebPrivacyActNewUI: {
      agreementTag?: string;
      CommonData?: ProtocolItem;
      showAgree?: 'true';
      goActyBack?: () => void;
    };
    RefusePrivacyAct: undefined;
  }
}

export const routes: Routes = {
  ADFSLogin: () => import('./sso/screens/ADFSLoginScreen'),
  CompanyCode: () => import('./screens/CompanyCode'),
  CorvantaLogin: () => import('./sso/screens/CorvantaLogin'),
  Guide: () => import('./screens/Guide'),
  /** Every start needs it at once. */
  Launch,
  Login: () => import('./signin/screens/Login'),
  LoginNew: () => import('./signin/screens/Login'),
  MultipleLogin: () => import('./signin/screens/MultipleLogin'),
  MultipleLoginNew: () => import('./signin/screens/MultipleLogin'),
  QuellinLogin: () => import('./sso/screens/QuellinLogin'),
  RefusePrivacyAct: () => import('./agreements/screens/PrivacyRefusedPage'),
  TouchIDLogin: () => import('./screens/TouchIDLogin'),
  WebPrivacyActNewUI: () => import('./agreements/screens/PrivacyAgreementPage'),
};
