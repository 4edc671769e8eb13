/*
 * Runs the search for an account, the proof by code and the choice of a new password against the
 * test back end. Most tests enter a company or sign in first, then set faults with `command`, open
 * a screen and work it as a person would. Codes are read from the back end's surroundings, and the
 * outcome is checked in the routes, the shared session, the local store and the requests sent.
 * Faults have to be set before the step that is to meet them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { encrypt } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { RouteParams } from '@/core/routes';
import { session } from '@/core/session';
import { getLastLoginName, setLoginNameType } from '@/core/session/records';
import {
  command,
  enter,
  type RenderedApp,
  renderScreen,
  requests,
  settle,
  signIn,
  withBackEnd,
} from '@/testing';
import { emailProof, forgottenPhoneProof, phoneProof } from '@/verify';
import { checkSearchLock, findAccount, isSearchLocked } from './services/accountSearch';
import type { NewPasswordRoute } from './services/newPassword';

withBackEnd();

describe('looking for an account', () => {
  // Overwrites the stored time of the lock, so that an hour passes without waiting.
  const lockedSince = (minutes: number) =>
    LocalStore.write((tx) => {
      const serverTime = dayjs().subtract(minutes, 'minute').format('YYYYMMDDHHmmss');
      tx.upsert('ErrNameServerTime', {}, { serverTime });
    });

  test('three unknown names in a row end it for an hour', async () => {
    await enter();
    // The known name in the middle starts the count anew. Without that, joy, joy and howard would
    // already be three, and the next line would find the search locked. After it, joy and howard
    // make two, and kiki is the third.
    for (const name of ['joy', 'employee', 'joy', 'howard']) await findAccount(name);
    expect(isSearchLocked()).toBe(false);
    await findAccount('kiki');
    expect(isSearchLocked()).toBe(true);

    // While the back end's time can't be had, the check fails instead of opening the search. The
    // fault is used up after one request, so the second check gets its answer.
    await command('fault', { match: 'GetServiceTime', kind: 'status', status: 500, times: 1 });
    await expect(checkSearchLock()).rejects.toBeDefined();
    expect(await checkSearchLock()).toBe(true);
    // 59 minutes are still within the hour and 62 are past it; the distance to 60 keeps a slow run
    // from changing the result.
    lockedSince(59);
    expect(await checkSearchLock()).toBe(true);
    lockedSince(62);
    // Opening the screen has to lift the lock by itself: its button is enabled before the test
    // makes its own check.
    await renderScreen('ForgetPwd', { forgetPwdName: 'employee' });
    await waitFor(() => expect(screen.getByRole('button', { name: 'Next' })).toBeEnabled());
    expect(await checkSearchLock()).toBe(false);
    expect(await findAccount('employee')).toMatchObject({ phoneNumber: '13800000001', areaCode: '+86' });
  });

  test('the third unknown name tells of the lock, also when the back end’s clock fails', async () => {
    await enter();
    await findAccount('joy');
    await findAccount('howard');
    // Two unknown names are counted before the screen opens, so the press on Next brings the
    // third. The clock fails from then on, and the text about the lock must still appear.
    await renderScreen('ForgetPwd', { forgetPwdName: 'kiki' });
    await command('fault', { match: 'GetServiceTime', kind: 'status', status: 500 });
    fireEvent.press(screen.getByText('Next'));
    expect(await screen.findByText(t('mobile.module.forgetpsd.safetips.content'))).toBeTruthy();
  });

  test('an empty record is an answer, and locks nobody out', async () => {
    await enter();
    // The data is a proper encrypted answer whose content is null. It yields no account, but
    // unlike the bare null or empty text in the next test it doesn't count towards the lock.
    const text = JSON.stringify({ result: true, data: await encrypt('null') });
    await command('fault', { match: 'userinfo', kind: 'status', status: 200, text });
    for (const name of ['joy', 'joy', 'joy']) expect(await findAccount(name)).toBeUndefined();
    expect(isSearchLocked()).toBe(false);
  });

  test.each([null, ''])('%j for a record is a name that nobody has', async (data) => {
    await enter();
    const text = JSON.stringify({ result: true, data });
    await command('fault', { match: 'userinfo', kind: 'status', status: 200, text });
    // The same name three times counts as three misses, so the lock doesn't need different names.
    for (const name of ['joy', 'joy', 'joy']) expect(await findAccount(name)).toBeUndefined();
    expect(isSearchLocked()).toBe(true);
  });

  test('a back end that fails says nothing about the name', async () => {
    await enter();
    await command('fault', { match: 'userinfo', kind: 'status', status: 500 });
    // Three failed requests reject and leave the count alone; otherwise an outage would lock
    // people out.
    for (const name of ['joy', 'joy', 'joy']) await expect(findAccount(name)).rejects.toBeDefined();
    expect(isSearchLocked()).toBe(false);
  });
});

// The six stars are fixed and don't tell the length: 91234567 has eight digits but is shown with
// eleven characters. Its owner sees 912 and 67. Whoever only knows the login name gets 912 alone,
// since with five of eight digits shown just three would be left to guess.
test.each([
  ['+86', '13912345678', '139******78', '139******78'],
  ['+852', '91234567', '912******67', '912******'],
])('%s %s is shown as %s, and as %s to whoever only knows the login name', (areaCode, phone, own, others) => {
  // The invisible left-to-right mark in front keeps digits and stars in order within Arabic text.
  expect(phoneProof(areaCode, phone).account).toBe(`\u200e${own}`);
  expect(forgottenPhoneProof(areaCode, phone).account).toBe(`\u200e${others}`);
});

test('whoever has no e-mail address for the code is told who can add one', async () => {
  await signIn('expired', 'email');
  // Has to be cleared before the screen is drawn. With this setting absent, the person can't add
  // an address here and is sent to HR.
  session.companyResponseData!.originConfig!.isAllowedUpdateBindEmail = undefined;
  await renderScreen('ChangePwdOptions', { isComing: 'Login', staffId: 'expired' });
  fireEvent.press(screen.getByText('By e-mail'));
  fireEvent.press(screen.getByText('Next'));
  expect(await screen.findByText(/ask your HR team/)).toBeTruthy();
});

describe('on the way to a new password', () => {
  const next = () => fireEvent.press(screen.getByText('Next'));
  /** Resolves with where the code went. */
  async function prove() {
    // The slider is worked through its accessibility action, which spares the test a simulated
    // drag. The field for the code appears after that.
    fireEvent(await screen.findByRole('adjustable'), 'accessibilityAction');
    const field = await screen.findByLabelText('Enter the code');
    const { codes } = await command<{ codes: { to: string; code: string }[] }>('surroundings');
    fireEvent.changeText(field, codes[0]!.code);
    next();
    return codes[0]!.to;
  }

  const abroad = { areaCode: '+852', phoneNumber: '51234567' };
  // Shared by all rows, but only the first passes it on, so one call in total is right.
  const VerificationViewBack = jest.fn();
  test.each([
    [
      'MobileVerificationView',
      { phoneCode: abroad.areaCode, phoneNumber: abroad.phoneNumber, VerificationViewBack },
    ],
    ['ForgetPwdVerifyPhone', { userName: 'employee', isUsedPhonenum: true, ...abroad }],
    ['ChangeNewPWD', { isComing: 'Safe', staffId: 'employee', isUsedPhonenum: true }],
  ] as const)('%s sends its code abroad where the phone is from there', async (name, params) => {
    await signIn();
    // The session needs the number as well, because the row for `ChangeNewPWD` has none in its
    // parameters.
    session.loginResponseData!.areaCode = abroad.areaCode;
    session.loginResponseData!.userInfo!.phoneNumber = abroad.phoneNumber;
    await renderScreen(name, params);
    // The area code goes in front without its plus: +852 and 51234567 become 85251234567.
    expect(await prove()).toBe('85251234567');
    if ('VerificationViewBack' in params)
      await waitFor(() => expect(VerificationViewBack).toHaveBeenCalledTimes(1));
  });

  test('the code for a forgotten one may come by e-mail', async () => {
    await enter('email');
    const app = await renderScreen('ForgetPwd', { forgetPwdName: 'employee' });
    fireEvent.press(screen.getByText('By e-mail'));
    next();
    await prove();
    await waitFor(() =>
      expect(app.top()).toMatchObject({ name: 'ForgetPwdNewPWD', params: { userName: 'employee' } }),
    );
  });

  test('an account without a phone gets one, also from abroad', async () => {
    await signIn('nophone');
    // Here the area code is a number without a plus. The test types just the local number, and the
    // account must end up with +852.
    session.tenantCenterConfig = { areaCode: 852 };
    const app = await renderScreen('FirstChange', { isComing: 'Login', staffId: 'nophone' });
    fireEvent.changeText(screen.getByPlaceholderText(/number/i), '51234567');
    next();
    await prove();
    await waitFor(() => expect(app.top().name).toBe('NewPWD'));
    // Asks the back end again, which shows that the number was stored and not merely kept on the
    // way to the next screen.
    expect(await findAccount('nophone')).toMatchObject({ phoneNumber: '51234567', areaCode: '+852' });
  });
});

describe('a new password', () => {
  // Set by `choose`, or by the test itself where it renders its own screen; `resetTo` reads it and
  // so has to come afterwards.
  let app: RenderedApp;
  const areaCode = '+86';
  const phoneNumber = '13800000001';

  /** The code that has just proved the account. */
  async function proved(by = phoneProof(areaCode, phoneNumber)) {
    // A code has to be sent before there is one to check. The result is wrapped by `hold`, the
    // form in which the screens get it as a parameter.
    await by.send();
    const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
    await by.check(codes[0]!.code);
    return hold(codes[0]!.code);
  }

  async function choose(
    name: NewPasswordRoute,
    params: Partial<RouteParams['NewPWD']>,
    password = 'Marigold7',
  ) {
    // Renders the screen anew at each call, so a second try in the same test starts with empty
    // fields but may bring the same code.
    app = await renderScreen(name, { userName: 'employee', ...params }, { stubs: 'others' });
    fireEvent.changeText(screen.getByLabelText('Enter a new password'), password);
    fireEvent.changeText(screen.getByLabelText('Enter it again'), password);
    fireEvent.press(screen.getByText('Submit'));
  }
  // Compares the whole list of routes: nothing may be left below to go back to.
  const resetTo = (name: string) => waitFor(() => expect(app.routes()).toEqual([name]));

  test('signs in whoever had forgotten the old one, and a better one can be tried with the same code', async () => {
    await enter();
    const code = await proved();
    // Five characters break the rule of at least 8. The refusal must not use up the code, as the
    // next try sends it again.
    await choose('ForgetPwdNewPWD', { code }, 'short');
    expect(await screen.findByText(/breaks a rule: At least 8/)).toBeTruthy();
    await choose('ForgetPwdNewPWD', { code });
    await resetTo('Tab');
    expect(session.loginResponseData?.LoginName).toBe('employee');
  });

  test('is no way around the company’s agreements', async () => {
    // The scenario has to be in place before `enter`, which meets the back end as it is then.
    await command('reset', { scenario: 'agreements' });
    await enter();
    await choose('ForgetPwdNewPWD', { code: await proved() });
    await resetTo('Login');
    expect(app.top().params).toMatchObject({ isRefused: true });
  });

  test.each([{ data: {} }, { data: {}, warnMsg: 'No rules yet' }, { data: [null, 8] }])(
    'can be set when the rules come as %j',
    async (answer) => {
      await enter();
      const text = JSON.stringify({ result: true, ...answer });
      await command('fault', { match: 'passwordpolicy', kind: 'status', status: 200, text });
      await renderScreen('ForgetPwdNewPWD', { userName: 'employee', code: hold('123456') });
      await settle();
      // One request shows that the rules were really asked for; the field alone could be there
      // before their answer.
      expect(await requests('passwordpolicy')).toHaveLength(1);
      expect(screen.getByLabelText('Enter a new password')).toBeTruthy();
    },
  );

  test('holds when the login after it is refused, and the reason is told', async () => {
    await enter();
    const code = await proved();
    // Only the login that follows is refused, not the change. The message must tell both, or the
    // person would go on trying the old password.
    await command('fault', { match: 'login/login', kind: 'refuse', text: 'Account is locked.' });
    await choose('ForgetPwdNewPWD', { code });
    expect(await screen.findByText(/password has been changed\.\s+Account is locked\./)).toBeTruthy();
    expect(app.routes()).toEqual(['Login']);
  });

  test('holds although the answer was lost, and without the blank that the keyboard has added', async () => {
    await enter();
    const code = await proved();
    // The answer is lost once, so the app can't know whether the change took place and has to say
    // so. The second submit gets through.
    await command('fault', { match: 'modifypassword', kind: 'lost', times: 1 });
    await choose('ForgetPwdNewPWD', { code }, 'Marigold7 ');
    expect(await screen.findByText(/new password may already be in effect/)).toBeTruthy();
    fireEvent.changeText(screen.getByLabelText('Enter it again'), 'Marigold8');
    fireEvent.press(screen.getByText('Submit'));
    expect(await screen.findByText('The new passwords don’t match.')).toBeTruthy();
    // The first field still holds the blank at its end, yet the two now count as equal. Signing in
    // below without the blank shows that it wasn't sent as part of the password.
    fireEvent.changeText(screen.getByLabelText('Enter it again'), 'Marigold7');
    fireEvent.press(screen.getByText('Submit'));
    await resetTo('Tab');
    await signIn('employee', 'sandbox', 'Marigold7');
  });

  test('at the first login is for whoever signs in, not for who used the phone before', async () => {
    // The employee signs in first to leave their data on the phone. The change must then go to
    // firstchange, whose name the session has at the end.
    await signIn();
    await signIn('firstchange');
    const params = { isComing: 'Login', staffId: 'firstchange', atFirstLogin: true } as const;
    app = await renderScreen('ChangePassword', params, { stubs: 'others' });
    fireEvent.changeText(screen.getByPlaceholderText('Enter your current password'), 'sandbox');
    fireEvent.changeText(screen.getByLabelText('Enter a new password'), 'Marigold7');
    fireEvent.changeText(screen.getByLabelText('Enter it again'), 'Marigold7');
    fireEvent.press(screen.getByText('OK'));
    await resetTo('Tab');
    expect(session.loginResponseData?.LoginName).toBe('firstchange');
  });

  test('of somebody who is signed in ends the session; the old one is not tried again', async () => {
    await signIn();
    // Even when the back end refuses the logout, the session on the phone has to end.
    await command('fault', { match: 'login/logout', kind: 'refuse', text: 'Not now', times: 1 });
    await choose('ChangePWD', { phoneNumber, areaCode, code: await proved() });
    expect(await screen.findByText('Your password has been changed.')).toBeTruthy();
    expect(app.top().name).toBe('Login');
    // No stored user may keep a password, since the old one would be tried again at the next
    // start.
    expect(LocalStore.where('User', { password: { not: '' } })).toEqual([]);
    expect(session.loginResponseData).toBeUndefined();

    // Signing in with Marigold7 proves that the first change took effect. The second one goes
    // without a code and has to end the session as well.
    await signIn('employee', 'sandbox', 'Marigold7');
    await choose('ChangePWD', { phoneNumber, areaCode }, 'Marigold8');
    await resetTo('Login');
    expect(session.loginResponseData).toBeUndefined();
  });

  test.each([
    ['', true],
    [', nor while nobody can tell whether one is needed', false],
  ])('proved by e-mail is no way around the code to the phone%s', async (_, isKnown) => {
    await enter('twofactor');
    // Without this value the app can't tell whether a code to the phone is needed. It then has to
    // ask for the login as if one were.
    if (!isKnown) session.multipleLoginType = undefined;
    // Stores another name beforehand, so that finding employee at the end shows that this change
    // of password put it there.
    setLoginNameType('manager');
    const code = await proved(emailProof('employee@twofactor.example', 'employee'));
    await choose('ForgetPwdNewPWD', { code });
    await resetTo('Login');
    expect(app.top().params).toMatchObject({ userName: 'employee' });
    expect(session.loginResponseData).toBeUndefined();
    expect(getLastLoginName()).toBe('employee');
  });

  test.each([
    ['NewPWD', {}, 'back'],
    ['ForgetPwdNewPWD', {}, 'back'],
    ['NewPWD', { from: 'BindPhoneWithName' }, 'VerifyPhone'],
  ] as const)('%s %j: a code that has run out has to be replaced', async (name, params, way) => {
    await enter();
    const callback = jest.fn();
    // This code was not sent to anybody, so the back end refuses it as it would one that has run
    // out.
    await choose(name, { ...params, phoneNumber, code: hold('000000'), callback });
    expect(await screen.findByText(/correct verification code/)).toBeTruthy();
    const sent = JSON.stringify(await requests('modifypassword'));
    // The number is encrypted in the request, so its encrypted form is looked for. `NewPWD` sends
    // it; `ForgetPwdNewPWD` leaves it out although it gets the same parameter.
    expect(sent.includes(await encrypt(phoneNumber))).toBe(name === 'NewPWD');
    // Going back closes the screen and calls the callback once, so that the opener can ask for a
    // new code. From `BindPhoneWithName`, `VerifyPhone` takes the screen's place instead and is
    // told the user's name.
    if (way === 'back') expect([app.routes(), callback.mock.calls.length]).toEqual([['Opener'], 1]);
    else expect([app.routes(), app.top().params]).toMatchObject([['Opener', way], { userName: 'employee' }]);
  });
});
