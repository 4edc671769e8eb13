import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    VerifyPhone: { userName: string; phoneNumber: string; areaCode?: string };
    /** Before a password login: the person proves the phone on record, then the login goes on. */
    MobileVerificationView: {
      phoneCode: string;
      phoneNumber: string;
      VerificationViewBack?: () => unknown;
    };
    /** The same for an account without a phone. Its password must have been checked. */
    BindPhoneCheckView: {
      LoginName: string;
      VerificationViewBack?: (phone: string, areaCode: string) => unknown;
    };
    /** Changes a password that the person knows. */
    ChangePassword: { staffId: string; isComing: string; atFirstLogin?: boolean; loginPageFrom?: string };
    DemoBooking: undefined;
    RegisterSuccess: undefined;
    InputComponyCode: undefined;
    InputEmployeeAccount: { companyCode: string };
    DemonstrateH5: undefined;
  }
}

export const routes: Routes = {
  BindPhoneCheckView: () => import('./screens/BindPhoneCheckView'),
  ChangePassword: () => import('./screens/ChangePassword'),
  DemoBooking: () => import('./screens/DemoBookingScreen'),
  DemonstrateH5: () => import('./screens/DemoSitePage'),
  InputComponyCode: () => import('./screens/JoinCompanyCodePage'),
  InputEmployeeAccount: () => import('./screens/JoinCompanyAccountPage'),
  MobileVerificationView: () => import('./screens/MobileVerificationView'),
  RegisterSuccess: () => import('./screens/RegisterSuccessPage'),
  VerifyPhone: () => import('./screens/VerifyPhone'),
};
