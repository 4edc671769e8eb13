import type { RouteName, ScreenLoader } from '@/core/routes';

/**
 * Where each route's screen stands. A screen's code is loaded when it is first opened,
 * so a line here costs nothing at start. Keep each group in alphabetical order.
 */
export const RootRouteTable: { [K in RouteName]?: ScreenLoader<K> } = {
  // Launch, login and session
  BindPhoneCheckView: () => import('@/login/verify/screens/BindPhoneCheckView'),
  CompanyCode: () => import('@/login/screens/CompanyCode'),
  Guide: () => import('@/login/screens/Guide'),
  Launch: () => import('@/login/screens/Launch'),
  MobileVerificationView: () => import('@/login/verify/screens/MobileVerificationView'),
  RefusePrivacyAct: () => import('@/login/agreements/screens/PrivacyRefusedPage'),
  VerifyPhone: () => import('@/login/verify/screens/VerifyPhone'),
  WebPrivacyActNewUI: () => import('@/login/agreements/screens/PrivacyAgreementPage'),
};
