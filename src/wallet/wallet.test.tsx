/*
 * Runs the wallet's screens and services against the test back end: payouts, the pay passwords of
 * the payment and the points wallet, bound accounts, red packets and the activation of points. A
 * test picks a scenario if it needs one, signs in, opens a route and acts through the helpers
 * below. It then checks the top route, the text shown or the requests received. The place of a
 * planted fault matters: before signIn it can hit the login's requests, after it only the later
 * ones.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { AppConfig, EnvConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { LogStore } from '@/core/log/store';
import { resetUser, session } from '@/core/session';
import { getUserVerifyInformation } from '@/esign';
import { alipayApp } from '@/host/alipay/index.testing';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { newPhoneProof } from '@/verify';
import { payPassword } from '../../sandbox/wallet/accounts';
import { sendResetCode } from './password/resetCode';
import { MultipleWalletService } from './payment/MultipleWalletService';
import { getWalletNotices, transferWallet } from './payment/packets';
import { keepPayType } from './points/payType';
import {
  authCodeIn,
  getZarnCoin,
  judgePayPassword,
  knownPointsUser,
  saveUserPwd,
} from './points/pointsService';

withBackEnd();

/**
 * Takes the last match, since a name can occur more than once when something has opened on top.
 * Settling afterwards lets the work that the press started finish before the test goes on.
 */
const press = async (name: string | RegExp) => {
  fireEvent.press((await screen.findAllByRole('button', { name })).at(-1)!);
  await settle();
};
/**
 * Only fills the field and returns it. That is enough for the payouts, which go on by themselves
 * at the sixth digit.
 */
const typePassword = async (password: string) => {
  const grid = (await screen.findAllByLabelText('Pay password')).at(-1)!;
  fireEvent.changeText(grid, password);
  return grid;
};
/**
 * For the screens that want the password submitted as well.
 */
const enter = async (password: string) => {
  fireEvent(await typePassword(password), 'submitEditing');
  await settle();
};
/**
 * Reads the newest code from the back end, so the screen must have asked for one before this is
 * called.
 */
const enterCode = async () => {
  const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
  fireEvent.changeText(await screen.findByLabelText('Enter the code'), codes[0]!.code);
  await press('Next');
};
const payOut = async (amount: string, button = 'Pay out') => {
  fireEvent.changeText(await screen.findByLabelText('Amount'), amount);
  await press(button);
};

describe('a payout', () => {
  test('asks again after a wrong password, and names the account that is bound now', async () => {
    await signIn('manager');
    const app = await renderScreen('MultipleWithdraw');
    await screen.findByText('138***002 (陈浩)');
    // Changes the account behind the open screen, which has already shown the old one. The
    // password prompt must name the new one.
    await MultipleWalletService.bindWalletAccount('13911112222', '陈浩');
    await payOut('10');
    await screen.findByText('Alipay 139***222 (陈浩)');
    await typePassword('000000');
    await press('Try again');
    await typePassword(payPassword);
    await waitFor(() => expect(app.top().name).toBe('WithdrawBalanceSuccess'));
    // An amount of 10 is 1000 cents. The list must have exactly one entry, so the attempt with the
    // wrong password paid nothing.
    expect(await command('payouts')).toMatchObject([{ cents: 1000, account: '13911112222' }]);
    await renderScreen('MultipleWallets');
    await screen.findByText('\u200e-10.00');
    await screen.findByText('1,866.50');
    // Matches a button that shows a year and a month, with one character of any kind between them
    // that isn't a digit.
    await press(/^\d{4}\D\d\d$/);
    const [years] = screen.getAllByRole('adjustable');
    // One year back there are no records, which shows that the list follows the chosen month.
    fireEvent(years!, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
    await press('Confirm');
    await screen.findByText('No records yet');
  });

  test.each([
    ['MultipleWithdraw', 'Pay out', 'wallet/withdraw', undefined],
    ['MultipleWithdraw', 'Pay out', 'wallet/withdraw', 'lost'],
    ['WithdrawBalance', 'Withdraw', 'applyWithdraw', undefined],
    ['WithdrawBalance', 'Withdraw', 'applyWithdraw', 'lost'],
  ] as const)(
    'on %s goes out once, however often %p and the sixth digit are pressed (%s, fault: %s)',
    async (route, name, path, kind) => {
      await command('reset', { scenario: 'repeats' });
      await signIn('manager');
      keepPayType('2');
      const app = await renderScreen(route);
      fireEvent.changeText(await screen.findByLabelText('Amount'), '10');
      // With 'lost' the answer to the payout doesn't arrive. The screen must still reach success
      // without sending a second payout.
      if (kind) await command('fault', { match: path, kind });
      const button = screen.getByRole('button', { name });
      // Two presses with no settling between them, as from a quick double tap. They may open only
      // one password field.
      fireEvent.press(button);
      fireEvent.press(button);
      await settle();
      const [grid, ...others] = await screen.findAllByLabelText('Pay password');
      expect(others).toEqual([]);
      // The handler is taken once and called three times within one act, so no new render comes
      // between the calls. A guard that relied on rendered state would let the complete password
      // through twice.
      const { onChangeText } = grid!.props;
      act(() => {
        for (const text of [payPassword, payPassword.slice(0, 5), payPassword]) onChangeText(text);
      });
      // Presses the payout button once more while the payout is already under way.
      fireEvent.press(button);
      await settle();
      await waitFor(() => expect(app.top().name).toBe('WithdrawBalanceSuccess'));
      expect(screen.queryByLabelText('Pay password')).toBeNull();
      expect(await requests(path)).toHaveLength(1);
    },
  );

  test('of an amount that can’t be read says what is wrong with it', async () => {
    await signIn('manager');
    await renderScreen('MultipleWithdraw');
    // The comma may part thousands or decimals: 1200 or 1.2. The screen asks instead of choosing,
    // whereas a space inside the number is refused outright.
    await payOut('1,200');
    await screen.findByText(/^This can be read in two ways/);
    await payOut('12 50');
    await screen.findByText(/^Enter a number/);
  });

  test('stays shut while the outcome of the last one is open', async () => {
    await signIn('manager');
    await renderScreen('MultipleWithdraw');
    // One cent more than the balance of 1,366.50.
    await payOut('1366.51');
    await screen.findByText('This is more than your balance.');
    // A 502 doesn't tell whether the payout was made. The button must therefore stay disabled, or
    // the same money could be paid out twice.
    await command('fault', { match: 'wallet/withdraw', kind: 'status', status: 502 });
    await press('All of it');
    await new Promise((done) => setTimeout(done, 600));
    await press('Pay out');
    await typePassword(payPassword);
    await screen.findByText(/No answer about your payout of ¥1,366.50/);
    expect(screen.getByRole('button', { name: 'Pay out' })).toBeDisabled();
  });

  test('leads to the signature that its payee lacks', async () => {
    await command('reset', { scenario: 'unsignedpayee' });
    await signIn('manager');
    const app = await renderScreen('MultipleWithdraw', undefined, { stubs: ['BridgeWebView'] });
    await payOut('10');
    // The refusal for the missing signature comes only after the password, and it offers the way
    // to the signing page.
    await typePassword(payPassword);
    await press('Sign now');
    expect(app.top().params).toMatchObject({ webUrl: expect.stringContaining('/payment/sign') });
  });

  test('of points goes where the person has chosen just now', async () => {
    await signIn('manager', 'wallet');
    // The kept choice is Alipay. The request must carry the WeChat account picked on the screen,
    // not the kept one.
    keepPayType('2');
    const app = await renderScreen('WithdrawBalance');
    await press(/^Alipay/);
    fireEvent.press(await screen.findByRole('radio', { name: /^WeChat/ }));
    await payOut('1', 'Withdraw');
    await typePassword(payPassword);
    await waitFor(() => expect(app.top().name).toBe('WithdrawBalanceSuccess'));
    expect(await requests('applyWithdraw')).toMatchObject([{ body: { orderMeans: '1' } }]);
  });

  test('of points needs an account that is bound', async () => {
    await signIn();
    keepPayType('2');
    await renderScreen('WithdrawBalance');
    await payOut('1', 'Withdraw');
    await screen.findByText('Choose the account to pay to.');

    // The points user is remembered after the screen has loaded it and must go with the session,
    // or the next person would get it.
    expect(knownPointsUser()).toBeDefined();
    resetUser();
    expect(knownPointsUser()).toBeUndefined();
  });
});

describe('a pay password', () => {
  test('that is locked is reset by a code, also for somebody registered by bank card', async () => {
    await command('reset', { scenario: 'lockedwallets' });
    await signIn('longname');
    const app = await renderScreen('MultipleWithdraw');
    await press(/Forgot password/);
    await enterCode();
    // The two entries differ, so the password isn't set and both have to be typed again, as the
    // next loop does.
    for (const password of ['111222', '111333']) await enter(password);
    await screen.findByText('The two passwords are not the same.');
    for (const password of ['111222', '111222']) await enter(password);
    expect(app.top().name).toBe('MultipleWithdraw');
    // There is no expect here: a rejected check fails the test. The other bare calls of this
    // method work in the same way.
    await MultipleWalletService.checkWalletPassword('111222');
  });

  // The account's own number is 13800000002. When the user's data gives that number with area code
  // 852, the code goes to +85213800000002. When it gives 91234567, the code goes to the account's
  // number under +86.
  test.each([
    ['abroad where that is the account’s own number', '13800000002', ['+852', '+85213800000002']],
    ['at home where the account has another one, from abroad', '91234567', ['+86', '13800000002']],
  ])('has its reset code sent %s, though the login couldn’t have that', async (_, mobile, target) => {
    const match = 'encrypt/userinfo';
    // This makes the login go without the user's data. The second fault, planted after signing in,
    // answers the later request with the data of the case at hand.
    await command('fault', { match, kind: 'status', status: 500 });
    await signIn('manager');
    const data = await encrypt(JSON.stringify({ mobile, properties: [{ key: 'areaCode', value: '852' }] }));
    const text = JSON.stringify({ result: true, data });
    await command('fault', { match, kind: 'status', status: 200, text });
    await renderScreen('PwdWithdraw');
    await press(/Forgot password/);
    const [areaCode, phone] = target;
    expect(await requests('wallet/send')).toMatchObject([{ body: { areaCode, phone } }]);
  });

  test('is reset by the registered number, also once the account has one abroad', async () => {
    await signIn('manager');
    expect(await getUserVerifyInformation()).toMatchObject({ mobile: '13800000002' });
    // Proves a number in Singapore for an account whose registered number is a Chinese one. The
    // reset afterwards must still work with the registered number.
    const abroad = newPhoneProof('+65', '98765432', 'manager');
    await abroad.send();
    const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
    await abroad.check(codes[0]!.code);
    await renderScreen('PwdWithdraw');
    await press(/Forgot password/);
    await enterCode();
    for (const password of ['111222', '111222']) await enter(password);
    await MultipleWalletService.checkWalletPassword('111222');
  });

  test('is not taken for locked when the check fails', async () => {
    await signIn('manager');
    await command('fault', { match: 'lockAccount', kind: 'lost' });
    // Undefined stands for not known. False would claim that the account is open, and true would
    // send the person off to reset a password that isn't locked.
    expect(await MultipleWalletService.checkIsLockAccount()).toBeUndefined();
  });

  test('is changed with the old one, which reaches neither a route nor a log', async () => {
    await signIn('manager');
    // Set before any password is typed, so that every log entry of the change is seen.
    const logged = jest.spyOn(LogStore, 'recordLog');
    const app = await renderScreen('PwdWithdraw');
    await press('Change password');
    await enter('999999');
    await screen.findByText('The pay password is wrong.');
    await enter(payPassword);
    // Checked while the new password is being asked for, when the old one has to be kept
    // somewhere: it must not be among the route's parameters.
    expect(JSON.stringify(app.top())).not.toContain(payPassword);
    for (const password of ['111222', '111222']) await enter(password);
    expect(app.top().name).toBe('PwdWithdraw');
    await MultipleWalletService.checkWalletPassword('111222');
    const [{ body }] = (await requests('editPassword')) as [{ url: string; body: { data: string } }];
    // The log must hold the request itself. Without this the next line would also pass if nothing
    // had been logged at all.
    expect(JSON.stringify(logged.mock.calls)).toContain('editPassword');
    expect(JSON.stringify(logged.mock.calls)).not.toContain(body.data);
  });

  test('of the points wallet is reset there, and a refusal is no success', async () => {
    await signIn('manager');
    // Without a code sent and checked before it, the new password is refused. The refusal comes
    // back as false, not as an error.
    expect(await saveUserPwd('111222')).toBe(false);
    const app = await renderScreen('ChangeAccount');
    await press('Change Alipay account');
    await enter('000000');
    await press('Forgot password');
    await enterCode();
    for (const password of ['111222', '111222']) await enter(password);
    await press('Done');
    expect(app.top().name).toBe('ChangeAccount');
    expect(await judgePayPassword('111222')).toEqual({ is: 'right' });
    // The payment wallet keeps its old password, as the two wallets have separate ones.
    await MultipleWalletService.checkWalletPassword(payPassword);
  });

  test('is first set for the wallet that lacks it, and for that one only', async () => {
    await signIn();
    expect((await getZarnCoin()).hasPassword).toBe(false);
    const app = await renderScreen('FirstSetPwd', { wallet: 'points', fromAct: 'IntegralWallet' });
    for (const password of ['111222', '111222']) await enter(password);
    expect(app.top().name).toBe('WithdrawBalance');
    // Setting the password for points has left the payment wallet without one. It then gets
    // another password, and the last line shows that the one for points still stands.
    expect((await MultipleWalletService.getWalletMoney()).hasPassword).toBe(false);
    await app.open('FirstSetPwd', { wallet: 'payment', fromAct: 'ManageWithdraw' });
    await settle();
    for (const password of ['333444', '333444']) await enter(password);
    await screen.findByText('Set payout password');
    await MultipleWalletService.checkWalletPassword('333444');
    expect(await judgePayPassword('111222')).toEqual({ is: 'right' });
  });

  test('is not offered as a first one while it is unknown whether there is one', async () => {
    await signIn('manager');
    // Fails once, so the first press can't learn whether there is a password and stays on the
    // screen. The second press learns that there is one and leads to changing it.
    await command('fault', { match: 'findMoney', kind: 'status', times: 1 });
    const app = await renderScreen('ManageWithdraw');
    await press('Pay password');
    expect(app.top().name).toBe('ManageWithdraw');
    await press('Pay password');
    expect(app.top().name).toBe('PwdWithdraw');
  });

  test('is all that a withdrawal needs: the user centre may fail', async () => {
    // Fails the request for the user's data from the login onwards, with no end set, so the
    // withdrawal screen has to open without it.
    await command('fault', { match: 'encrypt/userinfo', kind: 'status', status: 500 });
    await signIn('manager');
    const app = await renderScreen('IntegralWallet');
    await settle();
    await press('Withdraw');
    await settle();
    expect(app.top().name).toBe('WithdrawBalance');
  });

  test('has its code sent abroad with the area code once', async () => {
    await signIn('manager');
    session.loginResponseData!.areaCode = '+852';
    // Only the request that was sent matters here, so a rejection is ignored.
    await sendResetCode('payment', '+852', '91234567').catch(() => {});
    await sendResetCode('points', '+852', '91234567');
    expect(await requests('wallet/send')).toMatchObject([
      { body: { areaCode: '+852', phone: '+85291234567' } },
    ]);
    // The lookaheads accept the parameters in any order. Here the number has the area code without
    // a plus sign, while the payment wallet sends it with one.
    expect((await requests('sendSMSMobile'))[0]?.url).toMatch(
      /^(?=.*mobileNum=85291234567)(?=.*flag=0)(?=.*msgType=2)/,
    );
  });
});

test('a payee that cannot be fetched is not taken for none, and replacing one asks for the password', async () => {
  await signIn('manager');
  await command('fault', { match: 'findPersonId', kind: 'status', times: 1 });
  const app = await renderScreen('AccountManage', { fromAct: 'ManageWithdraw' });
  // Offered because the payee couldn't be fetched. Showing an empty account instead would let
  // somebody bind a new one without the password.
  await press('Try again');
  await press(/138\*\*\*002/);
  await typePassword('000000');
  await screen.findByText('The pay password is wrong.');
  expect(app.top().name).toBe('AccountManage');
});

test('a relative’s account is bound in the relative’s name', async () => {
  await signIn('manager', 'wallet');
  await renderScreen('MultipleBindAlipay');
  await press('Link a relative’s account');
  fireEvent.changeText(screen.getByLabelText('Relative’s Alipay account'), '13911112222');
  // The account alone isn't enough: the relative's name is needed too, or the account would be
  // bound without its holder's name.
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Relative’s name'), '陈梅');
  await press('Next');
  expect(await MultipleWalletService.getPersonId()).toEqual({
    payee: { account: '13911112222', name: '陈梅' },
  });
});

test('the Alipay account that was authorized is the one for points', async () => {
  await signIn('manager');
  // The authorization that the Alipay app would do is answered by the test back end.
  alipayApp.doAPAuth = (authInfoStr) => command('alipay', { authInfoStr });
  await renderScreen('ChangeAccount');
  await press('Change Alipay account');
  await enter(payPassword);
  await screen.findByText(/^Account : .* 1$/);
});

test('Alipay’s code is the item of that very name; without one nothing is bound', async () => {
  // The name app_auth_code ends in auth_code, so a plain search for the text would find 1 instead
  // of 4b2f.
  expect(authCodeIn('app_auth_code=1&auth_code=4b2f&user_id=2')).toBe('4b2f');
  await signIn('manager');
  // The answer holds only the item with the longer name. It must end in the error message, and
  // goActyBack must not be called.
  alipayApp.doAPAuth = async () => ({ resultStatus: '9000', result: 'app_auth_code=1' });
  const goActyBack = jest.fn();
  await renderScreen('ChangeBindAccount', { goActyBack });
  await enter(payPassword);
  await screen.findByText('Alipay did not authorize the account.');
  expect(goActyBack).not.toHaveBeenCalled();
});

test('a red packet whose answer is lost counts as taken, an expired one does not', async () => {
  await signIn();
  const [fresh, , expired] = (await getWalletNotices(1)).rows;
  await command('fault', { match: 'bonus/transfer', kind: 'lost', times: 1 });
  await transferWallet(fresh!);
  // The same packet again: the first call counted as success although its answer was lost, and
  // repeating it must not fail either.
  await transferWallet(fresh!);
  await expect(transferWallet(expired!)).rejects.toThrow('expired');
  expect((await MultipleWalletService.getWalletMoney()).balance).toBe('1375.3');
});

test('a red packet that is refused is not called paid in', async () => {
  await signIn();
  await command('fault', { match: 'bonus/transfer', kind: 'refuse', text: 'Not now.' });
  // The framework's stand-in for it throws.
  jest.spyOn(Image, 'getSize').mockReturnValue(undefined);
  const app = await renderScreen('PocketList');
  await press(/^Thank-you gift/);
  await press('Open the red packet');
  // The back end's own words are shown, and the list stays on top.
  await screen.findByText('Not now.');
  expect(app.top().name).toBe('PocketList');
});

test('points are opened for whoever activates them', async () => {
  await signIn('longname');
  // The build's own gateway keeps them, whatever the company's.
  EnvConfig.baseUrlCloud = AppConfig.baseUrlCloud;
  await renderScreen('IntegralView');
  await press('Activate points');
  // Exactly one request, so one press activates the points once.
  expect(await requests('updateUserIntegralStatus')).toHaveLength(1);
});
