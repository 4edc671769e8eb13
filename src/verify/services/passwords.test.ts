/*
 * Tests how a person gets to a new password, how the form and the back end's answer are judged,
 * and how another phone or a demonstration is requested. The routing, form and booking tests work
 * on values set here, while the others send requests to the test back end and set up faults in it.
 * Tenant and user are shared state in `session`, so they are reset after each test.
 */
import type { LoginResponse } from '@/core/session';
import { resetTenant, resetUser, session } from '@/core/session';
import { getMultipleLoginType, loadTenant, setUserLoginRequest } from '@/login';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { bookingPhoneProblem, isComplete } from './demoBooking';
import { changePassword, passwordProblem, wayToNewPassword } from './passwords';
import { submitSIMChange } from './phoneChange';
import { updateLatestSMSValidationState } from './smsValidation';

withBackEnd();

afterEach(() => {
  resetTenant();
  resetUser();
});

const phoneNumber = '13800000001';
const email = 'joy@sandbox.example';

// SMS counts as allowed and e-mail as not allowed unless a row says otherwise. The last column is
// a route name or, where something is missing, the key of its text.
test.each<[string, { sms?: boolean; mail?: boolean; phoneNumber?: string; email?: string }, unknown]>([
  ['both ways', { mail: true }, 'ChangePwdOptions'],
  ['a code by SMS', { phoneNumber }, 'ChangeNewPWD'],
  ['a phone proved a moment ago', { phoneNumber: '13900000000' }, 'NewPWD'],
  ['no phone', {}, 'ChangePassword'],
  ['neither way', { sms: false, phoneNumber }, 'ChangePassword'],
  ['a code by e-mail', { sms: false, mail: true, email }, 'ChangeNewPWD'],
  ['no e-mail address', { sms: false, mail: true }, 'mobile.module.login.email.maintain'],
  [
    'a broken e-mail address',
    { sms: false, mail: true, email: 'joy' },
    'mobile.module.quickexperience.emailerror',
  ],
])('to a new password with %s', async (_, { sms = true, mail = false, ...contact }, expected) => {
  // `isAllowedUpdateBindEmail` is left out, so an account without an address gets an error key
  // instead of the way to add one.
  session.companyResponseData = {
    originConfig: { smsResetPassword: { configEnable: sms }, emailResetPassword: { configEnable: mail } },
  };
  session.loginResponseData = {
    areaCode: '+86',
    userInfo: { phoneNumber: '', email: '', ...contact },
  } as LoginResponse;
  // This marks one number as just proved. Only the row with 13900000000 matches it and skips the
  // code, going straight to "NewPWD"; 13800000001 still has to ask for one.
  updateLatestSMSValidationState('13900000000');
  const way = await wayToNewPassword('joy');
  expect(way && 'error' in way ? way.error : way?.name).toBe(expected);
});

// Each row breaks one rule later than the row before, which fixes the order of the checks. "grün"
// is repeated correctly, so only the "ü" can be at fault. The last row holds a space and "~", the
// two ends of the permitted range.
test.each([
  ['', 'a', 'a', 'pwidemptyold'],
  ['old', '', '', 'pwidemptynew'],
  ['old', 'a', '', 'pwidemptynewagain'],
  ['old', 'a', 'b', 'twiceerror'],
  ['old', 'grün', 'grün', 'specialcharacters'],
  ['old', 'a B-7~', 'a B-7~', undefined],
])('a form with "%s", "%s", "%s"', (oldPassword, newPassword, repeated, problem) => {
  expect(passwordProblem({ oldPassword, newPassword, repeated })?.split('.').at(-1)).toBe(problem);
});

test.each(['Login', 'tabBind'])(
  'from "%s", only a password that was taken counts as changed',
  async (isComing) => {
    await signIn('firstchange');
    const change = (newPassword: string) =>
      changePassword({ oldPassword: 'sandbox', newPassword, repeated: newPassword }, 'firstchange', isComing);
    // `changePassword` does not look at the length itself; the objection comes with the answer and
    // becomes the error's text.
    await expect(change('short')).rejects.toMatchObject({ text: expect.stringContaining('8') });
    await change('Marigold7');
    // Signing in with the new password shows that it really was stored.
    expect((await setUserLoginRequest('firstchange', 'Marigold7')).IsPWDFirstChange).toBe(2);
  },
);

// From "Login", an answer without a text counts as taken unless it says false, so null will do.
// From "Safe", only the empty text does, so null is a failure.
test.each([
  ['Login', null, true],
  ['Login', true, true],
  ['Login', false, false],
  ['Safe', null, false],
  ['Safe', false, false],
  ['Safe', '', true],
])('from "%s", the answer %j says that the password was taken: %s', async (isComing, data, isTaken) => {
  await signIn();
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'SetUserPassword', kind: 'status', status: 200, text });
  const form = { oldPassword: 'sandbox', newPassword: 'Marigold7', repeated: 'Marigold7' };
  // Both outcomes become a boolean, so one expectation serves the rows that resolve and those that
  // reject.
  const change = changePassword(form, 'employee', isComing).then(
    () => true,
    () => false,
  );
  expect(await change).toBe(isTaken);
});

test('another phone is accepted on request', async () => {
  await loadTenant('sandbox');
  await getMultipleLoginType();
  expect((await setUserLoginRequest('otherphone', 'sandbox')).IsValid).toBe(false);
  // The refusal holds for one request only, so the second attempt below gets through.
  await command('fault', { match: 'phone/change', kind: 'refuse', text: 'Not now', times: 1 });
  await expect(submitSIMChange(undefined)).rejects.toMatchObject({ text: 'Not now' });
  expect(await submitSIMChange('My phone broke')).toBeUndefined();
  expect((await requests('phone/change')).at(-1)?.body).toMatchObject({
    changeReason: 'My phone broke',
    changeType: '0',
    source: 1,
  });
  expect((await setUserLoginRequest('otherphone', 'sandbox')).IsValid).toBe(true);
});

/**
 * Complete as it stands; the rows below change one or two fields. The spaces around the phone are
 * part of the test, as they must not count against it.
 */
const booking = {
  companyName: 'Marigold',
  applicant: 'Joy',
  email: 'Joy.Lin_1@marigold.com.cn',
  area: '86',
  phone: ` ${phoneNumber} `,
  code: '1234',
};

// "12345678" is refused at home but accepted for +852, where any digits will do. "1234 5678" fails
// even there, since only spaces at the ends are trimmed.
test.each([
  [{}, true],
  [{ companyName: ' ' }, false],
  [{ email: 'joy@mail.marigold.com' }, true],
  [{ email: 'joy@my-marigold.info' }, true],
  [{ email: 'joy@marigold' }, false],
  [{ phone: '12345678' }, false],
  [{ area: '+852', phone: '12345678' }, true],
  [{ area: '852', phone: '1234 5678' }, false],
  [{ code: '' }, false],
])('a demonstration can be booked with %j: %s', (change, complete) => {
  expect(isComplete({ ...booking, ...change })).toBe(complete);
});

// A blank number asks for one, ten digits are too few at home, and letters are refused for any
// area.
test.each([
  ['86', ' ', 'mobile.module.quickexperience.yourphone'],
  ['86', '1380000000', 'mobile.module.forgetpsd.verify.phone'],
  ['852', 'abc', 'mobile.module.forgetpsd.verify.phone'],
])('no code for %s %s', (area, phone, problem) => {
  expect(bookingPhoneProblem(area, phone)).toBe(problem);
});
