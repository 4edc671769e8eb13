import type { Held } from '@/core/held';
import type { Routes } from '@/core/routes';
import type { Notice } from './payment/packets';
import type { PayType } from './points/payType';
import type { Grant } from './salary/gesture';

/** Each has a balance and a pay password of its own. */
export type WalletName = 'points' | 'payment';

interface Road {
  /** The route on which it began, and to which it returns. */
  fromAct: string;
}

/** With `phoneNumber` the first code has been sent. `isForgetPsw`: by the payment wallet, not the user centre. */
type ResetCode = Partial<Road> & { phoneNumber?: string; phoneCode?: string; isForgetPsw?: boolean };

declare module '@/core/routes' {
  interface RouteParams {
    /** A number of the person's own, for the pass service; `callback` is called once it has one. */
    FlexiBindPhone: { callback?: (isBound: true) => void } | undefined;

    MySalary: object | undefined;
    GesturePwd: undefined;
    GetVerifyCode: undefined;
    Salary: { grant: Grant } | undefined;

    IntegralWallet: undefined;
    Detail: undefined;
    WithdrawBalance: undefined;
    PaymentAccount: { callback: (payType: PayType) => void };
    WithdrawChannels: undefined;
    ChangeAccount: undefined;
    /** `goActyBack` gets the code with which Alipay has authorized another account. */
    ChangeBindAccount: { goActyBack: (authCode: string) => void };
    IntegralView: undefined;
    IntegralViewH5: undefined;
    IntegralExplainViewH5: undefined;

    MultipleWallets: undefined;
    MultipleWalletsDetail: { itemId: string; typeValue?: number; itemTitle?: string };
    MultipleWithdraw: undefined;
    ManageWithdraw: undefined;
    AccountManage: { fromAct: 'ManageWithdraw' | 'MultipleWithdraw' };
    MultipleBindAlipay: { account?: Held<string> } | undefined;
    WithdrawBalanceSuccess: (Partial<Road> & { amount?: string }) | undefined;
    PocketList: { notiData?: { AgentID?: string } } | undefined;
    PocketPage: { rowData: Notice };

    PwdWithdraw: undefined;
    ChangePwd: undefined;
    FirstSetPwd: Road & { wallet: WalletName };
    /** A change has the old password, a reset of the payment wallet's its proof, one of the points' neither. */
    FirstForgetSetPwd: Road & { oldPassword?: Held<string>; identity?: Held<string> };
    /** The second entry of a points password. */
    ConfirmSetPwd: Road & { firstPwd: Held<string> };
    ConfirmForgetSetPwd: Road & { firstPwd: Held<string> };
    SetPwdSuccess: Road & { successType: number };
    ForgetPwdSuccess: Road & { changePwd?: 'change' };
    VerificationCodeForgetPwd: ResetCode | undefined;
    ForgetPwdVerificationCode: ResetCode | undefined;
    ForgetWalletPwd: undefined;
  }
}

export const routes: Routes = {
  AccountManage: () => import('./payment/AccountManage'),
  ChangeAccount: () => import('./points/ChangeAccount'),
  ChangeBindAccount: () => import('./points/ChangeBindAccount'),
  ChangePwd: () => import('./password/ChangePwd'),
  ConfirmForgetSetPwd: () => import('./password/ConfirmSetPwd'),
  ConfirmSetPwd: () => import('./password/ConfirmSetPwd'),
  Detail: () => import('./points/PointsHistory'),
  FirstForgetSetPwd: () => import('./password/FirstForgetSetPwd'),
  FirstSetPwd: () => import('./password/FirstSetPwd'),
  FlexiBindPhone: () => import('./pass/FlexiBindPhone'),
  ForgetPwdSuccess: () => import('./password/SetPwdSuccess'),
  ForgetPwdVerificationCode: () => import('./password/VerificationCodeForgetPwd'),
  ForgetWalletPwd: () => import('./password/ForgetWalletPwd'),
  GesturePwd: () => import('./salary/MySalary'),
  GetVerifyCode: () => import('./salary/GetVerifyCode'),
  IntegralExplainViewH5: () => import('./pass/IntegralViewH5'),
  IntegralView: () => import('./pass/IntegralView'),
  IntegralViewH5: () => import('./pass/IntegralViewH5'),
  IntegralWallet: () => import('./points/IntegralWallet'),
  ManageWithdraw: () => import('./payment/ManageWithdraw'),
  MultipleBindAlipay: () => import('./payment/MultipleBindAlipay'),
  MultipleWallets: () => import('./payment/MultipleWallets'),
  MultipleWalletsDetail: () => import('./payment/MultipleWalletsDetail'),
  MultipleWithdraw: () => import('./payment/MultipleWithdraw'),
  MySalary: () => import('./salary/MySalary'),
  PaymentAccount: () => import('./points/PayChannelList'),
  PocketList: () => import('./payment/PocketList'),
  PocketPage: () => import('./payment/PocketPage'),
  PwdWithdraw: () => import('./password/PwdWithdraw'),
  Salary: () => import('./salary/Salary'),
  SetPwdSuccess: () => import('./password/SetPwdSuccess'),
  VerificationCodeForgetPwd: () => import('./password/VerificationCodeForgetPwd'),
  WithdrawBalance: () => import('./points/WithdrawBalance'),
  WithdrawBalanceSuccess: () => import('./payout/WithdrawBalanceSuccess'),
  WithdrawChannels: () => import('./points/WithdrawChannels'),
};
