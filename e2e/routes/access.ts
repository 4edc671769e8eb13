/*
 * Lists, as plain data, how to visit the routes for signing in, passwords, phone numbers and
 * wallets. A tour may name who is signed in and at which company, and it maps route names to what
 * a visit needs: parameters, a route to start from, or presses that lead on. plain and alike
 * spread their entries into these maps, for routes that need nothing and for routes that share one
 * visit. Within a tour, a later entry of the same name silently replaces an earlier one. The
 * constants on top keep the person the same across routes.
 */
import { type Flow, held } from '../harness';
import { alike, atSandbox, callback, plain, type Tour } from './visit';

/**
 * Spread into account, and its number is also used alone, because some routes call the area code
 * phoneCode.
 */
const phone = { phoneNumber: '13800000001', areaCode: '86' };
/**
 * One flat object with userName, phoneNumber and areaCode, which several phone and password routes
 * take as it stands; ForgetPwdVerifyPhone gets isUsedPhonenum on top.
 */
const account = { userName: 'employee', ...phone };
/**
 * "as const" keeps "Safe" a literal type where it would otherwise widen to string. ChangeNewPWD
 * spreads this object and adds its own flag.
 */
const road = { isComing: 'Safe', staffId: 'employee' } as const;
/**
 * Shared by applicant and the registered record further down, so that both speak of one person.
 */
const identity = '110101199003074514';
/**
 * Goes through held() first, as the wallet passwords below do. The number sits under phone here,
 * but under mobile in the registered record.
 */
const applicant = held({ name: 'Joy Lin', identity, phone: phone.phoneNumber });

/** Signing in, passwords, and proving who one is. */
export const access: Tour[] = [
  {
    visits: {
      ...plain('CompanyCode', 'Guide', 'Login', 'LoginNew', 'RefusePrivacyAct'),
      ...plain(
        'DemoBooking',
        'RegisterSuccess',
        'InputComponyCode',
        'DemonstrateH5',
        'BindSuccess',
        'ServiceStopped',
      ),
      InputEmployeeAccount: { params: { companyCode: 'sandbox' } },
      WebPrivacyActNewUI: {
        params: {
          agreementTag: '0',
          CommonData: {
            protocolType: '0',
            protocolName: 'Privacy policy',
            protocolCode: 'P1',
            protocolSequence: '1',
            protocolVersion: '1',
            protocolContent: '<p>We keep your punches for two years.</p>',
          },
        },
      },
      ForgetPwd: { params: { forgetPwdName: 'employee' } },
      ForgetPwdVerifyPhone: { params: { ...account, isUsedPhonenum: true } },
      VerifyPhone: { params: account },
      MobileVerificationView: { params: { phoneCode: '86', phoneNumber: phone.phoneNumber } },
      BindPhoneCheckView: { params: { LoginName: 'nophone' } },
      BindPhoneWithName: { params: { userName: 'expired' } },
      ...alike(['NewPWD', 'ForgetPwdNewPWD', 'ForgetPwdNewPWDNewUI'], { params: account }),
      ADFSLogin: {
        // A function where other visits have an object, because the address depends on the running
        // app, which doesn't exist yet when this table is built.
        params: async (app) => ({
          isComing: 'adfsLogin',
          displayName: 'Copperfield ID',
          weburl: atSandbox(app, '/signon/page'),
        }),
      },
      TouchIDLogin: { params: { keepTime: 0 }, movesOn: true },
      Launch: { movesOn: true },
    },
  },
  { company: 'signon', visits: plain('MultipleLogin', 'MultipleLoginNew') },
  { company: 'quellin', visits: { QuellinLogin: { params: { name: 'employee' } } } },
  { company: 'rudovovideva', visits: { CorvantaLogin: {} } },
  {
    as: 'employee',
    company: 'email',
    visits: {
      ...plain('Safe', 'SafeNewUI', 'ChangePhone', 'ChangePhoneNewUI', 'ChangeEmail'),
      ...alike(['BindPhone', 'BindPhoneNewUI', 'BindEmail'], { params: { from: 'change' } }),
      ...alike(['ChangePwdOptions', 'FirstChange', 'FirstChangeByEmail', 'ChangePassword'], { params: road }),
      ChangeNewPWD: { params: { ...road, isUsedPhonenum: true } },
      GetVerifyCode: {},
      ChangePWD: { params: account },
    },
  },
  {
    as: 'employee',
    company: 'wallet',
    visits: {
      ...plain('NewPhoneRegister', 'NewPhoneRegisterNewUI'),
      ...plain('PhoneRegister', 'VerificationCode', 'MySalary', 'GesturePwd'),
      ...alike(['NewVerificationCode', 'NewRetryVerificationCode'], { params: { applicant } }),
      RetryVerificationCode: { params: { applicant, phoneCode: '86' } },
      BestSignRegister: { params: { phoneNum: phone.phoneNumber } },
      ...alike(['BestSignRegisterSuccess', 'BestSignRegisterSuccessNewUI'], {
        params: { registered: held({ name: 'Joy Lin', identity, mobile: phone.phoneNumber }) },
      }),
      Cream: {
        params: { passProps: { type: 'Choose_IDCard_Camera', banknum: 'front' }, onResult: callback },
      },
      Photo: {
        params: { passProps: { type: 'Choose_IDCard_Photo', banknum: 'front' }, onResult: callback },
        movesOn: true,
      },
      CoinDetail: { from: { name: 'CoinList' }, presses: [{ nth: -1 }] },
      Salary: {
        from: { name: 'MySalary' },
        presses: [{ key: 'mobile.module.salary.draw' }, drawGesture, drawGesture],
      },
    },
  },
  {
    as: 'manager',
    company: 'wallet',
    visits: {
      ...plain(
        'BestSignRegisterInfo',
        'BestSignRegisterInfoNewUI',
        'FlexiBindPhone',
        'IntegralWallet',
        'Detail',
      ),
      ...plain('WithdrawBalance', 'WithdrawChannels', 'ChangeAccount', 'IntegralView', 'IntegralViewH5'),
      ...plain(
        'IntegralExplainViewH5',
        'MultipleWallets',
        'MultipleWithdraw',
        'ManageWithdraw',
        'MultipleBindAlipay',
      ),
      ...plain('PocketList', 'PwdWithdraw', 'ChangePwd'),
      ForgetWalletPwd: { isBare: true },
      VerificationCodeForgetPwd: {},
      ForgetPwdVerificationCode: { params: { phoneNumber: '13800000002', phoneCode: '86' } },
      ...plain('NewRetryBindPhone', 'NewRetryBindPhoneNewUI', 'RetryBindPhone'),
      PaymentAccount: { params: { callback } },
      ChangeBindAccount: { params: { goActyBack: callback } },
      MultipleWalletsDetail: { from: { name: 'MultipleWallets' }, presses: [{ nth: -1 }] },
      AccountManage: { params: { fromAct: 'ManageWithdraw' } },
      WithdrawBalanceSuccess: { params: { fromAct: 'MultipleWallets', amount: '120.00' } },
      CoinList: {},
      PocketPage: { from: { name: 'PocketList' }, presses: [{ nth: -2 }] },
      FirstSetPwd: { params: { fromAct: 'MultipleWallets', wallet: 'payment' } },
      FirstForgetSetPwd: { params: { fromAct: 'MultipleWallets', oldPassword: held('135790') } },
      ...alike(['ConfirmSetPwd', 'ConfirmForgetSetPwd'], {
        params: { fromAct: 'IntegralWallet', firstPwd: held('246801') },
      }),
      SetPwdSuccess: { params: { fromAct: 'MultipleWallets', successType: 1 } },
      ForgetPwdSuccess: { params: { fromAct: 'MultipleWallets', changePwd: 'change' } },
    },
  },
];

/**
 * A function declaration is hoisted, so the table above can name it while the module loads; a
 * const in this place would throw there. The Salary visit runs it twice in a row, with the same
 * stroke both times.
 */
async function drawGesture({ page }: Flow): Promise<void> {
  // boundingBox gives null for a pad that isn't visible, and the destructuring then throws.
  const { x, y, width } = (await page.getByTestId('gesture-pad').boundingBox())!;
  // Aims at the centres of a three by three grid: on a pad 300 wide, columns 0, 1 and 2 lie 50,
  // 150 and 250 from the left edge. Rows are measured by the width too, which takes the pad to be
  // square.
  const at = (column: number, row: number) =>
    page.mouse.move(x + ((column + 0.5) * width) / 3, y + ((row + 0.5) * width) / 3);
  // The pointer must be on the first cell before the button goes down, or the stroke would begin
  // elsewhere.
  await at(0, 0);
  await page.mouse.down();
  // One stroke from top left to top right and down to bottom right; the button stays pressed until
  // the end, since letting go would finish the gesture.
  await at(2, 0);
  await at(2, 2);
  await page.mouse.up();
}
