import type { Routes } from '@/core/routes';
import type { AccountRoad, BindParams, NewPasswordParams } from './params';

declare module '@/core/routes' {
  interface RouteParams {
    /** The forgotten password, before anybody is signed in: the account, its phone or address, and a code. */
    ForgetPwd: { forgetPwdName: string };
    ForgetPwdVerifyPhone: {
      userName: string;
      isUsedPhonenum: boolean;
      phoneNumber?: string;
      areaCode?: string;
      email?: string;
    };
    /** Offers both ways of getting a new password, by SMS and by e-mail. */
    ChangePwdOptions: AccountRoad;
    /** The phone or address of an account that has none. */
    FirstChange: AccountRoad;
    FirstChangeByEmail: AccountRoad;
    /** The code, for the account's own phone or address; without one, for the one given here, which is then added. */
    ChangeNewPWD: AccountRoad & {
      isUsedPhonenum: boolean;
      phoneCode?: string;
      phoneNumber?: string;
      email?: string;
    };
    /** Adds a phone to the account whose login waits for one and for a new password. */
    BindPhoneWithName: { userName: string };
    BindSuccess: undefined;
    /** The new password: at a login, forgotten, or changed from the settings. */
    NewPWD: NewPasswordParams & { from?: 'BindPhoneWithName' };
    ForgetPwdNewPWD: NewPasswordParams & { fromSafe?: boolean };
    ForgetPwdNewPWDNewUI: NewPasswordParams & { fromSafe?: boolean };
    ChangePWD: NewPasswordParams;
    /** Account and security. */
    Safe: undefined;
    SafeNewUI: undefined;
    /** The phone or address that the account has. */
    ChangePhone: undefined;
    ChangePhoneNewUI: undefined;
    ChangeEmail: undefined;
    /** A first one, or another in its place. */
    BindPhone: BindParams;
    BindPhoneNewUI: BindParams;
    BindEmail: BindParams;
  }
}

export const routes: Routes = {
  BindEmail: () => import('./screens/BindContact'),
  BindPhone: () => import('./screens/BindContact'),
  BindPhoneNewUI: () => import('./screens/BindContact'),
  BindPhoneWithName: () => import('./screens/BindPhoneWithName'),
  BindSuccess: () => import('./screens/BindSuccess'),
  ChangeEmail: () => import('./screens/BoundContact'),
  ChangePhone: () => import('./screens/BoundContact'),
  ChangePhoneNewUI: () => import('./screens/BoundContact'),
  ChangeNewPWD: () => import('./screens/ChangeNewPWD'),
  ChangePWD: () => import('./screens/NewPassword'),
  ChangePwdOptions: () => import('./screens/ChangePwdOptions'),
  FirstChange: () => import('./screens/FirstChange'),
  FirstChangeByEmail: () => import('./screens/FirstChange'),
  ForgetPwd: () => import('./screens/ForgetPwd'),
  ForgetPwdNewPWD: () => import('./screens/NewPassword'),
  ForgetPwdNewPWDNewUI: () => import('./screens/NewPassword'),
  ForgetPwdVerifyPhone: () => import('./screens/ForgetPwdVerifyPhone'),
  NewPWD: () => import('./screens/NewPassword'),
  Safe: () => import('./screens/Safe'),
  SafeNewUI: () => import('./screens/Safe'),
};
