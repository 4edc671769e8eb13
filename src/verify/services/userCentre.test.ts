/*
 * Runs the calls for codes, bindings and new passwords against the test back end. Most tests enter
 * a tenant, have a code sent, read it from the back end's surroundings and use it, then look at
 * what was sent or stored. Faults replace single answers to show how refusals, lost answers and a
 * plain false are told apart.
 */
import { encrypt } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { RequestError } from '@/core/net';
import { getUserPhoneNum, setUserLoginRequest } from '@/login';
import { command, enter, requests, withBackEnd } from '@/testing/backEnd';
import { changePassword } from './passwords';
import { smsTarget } from './phoneTarget';
import { checkSMSValidationIsEffective } from './smsValidation';
import { checkCode, UserCenterService } from './userCentre';

withBackEnd();

/**
 * Reads the first code that the back end lists for this receiver. The receiver must be written as
 * it was sent, so a number abroad needs its calling code in front. If nothing was sent there, the
 * test fails at once.
 */
async function codeFor(to: string): Promise<string> {
  const { codes } = await command<{ codes: { to: string; code: string }[] }>('surroundings');
  return codes.find((sent) => sent.to === to)!.code;
}

/**
 * Returns the query parameters of the latest request to the path, all as text, which is why the
 * expectations compare with '0' and not 0. The base serves only to parse a relative address.
 */
const query = async (path: string) =>
  Object.fromEntries(new URL((await requests(path)).at(-1)!.url, 'http://x').searchParams);

// An empty area counts as home, and spaces around the number go. For +852, the calling code joins
// the number without its "+": 51234567 becomes 85251234567.
test.each([
  ['', '13800000001', '13800000001', '0', '10103'],
  ['+86', '13800000001', '13800000001', '0', '10103'],
  ['86', ' 13800000001 ', '13800000001', '0', '10103'],
  ['+852', '51234567', '85251234567', '2', '10704'],
])(
  'a code for area "%s" goes to the number in the form that SMS services know',
  async (area, phone, mobileNum, msgType, templateId) => {
    await enter();
    const target = smsTarget(area, phone);
    await UserCenterService.SendSMS(target.number, target.msgType, 0, area || undefined);
    expect(await query('sendSMSMobile')).toMatchObject({ mobileNum, msgType, templateId, flag: '0' });
    // The number that was checked travels encrypted as `sessionId`; a check that passes marks it
    // as proved, as the next expectations show.
    const sessionId = await encrypt(target.number);
    const smsCode = await codeFor(mobileNum);
    await UserCenterService.ValidateSMSCode({ language: 'EN-US', sessionId, smsCode });
    expect(checkSMSValidationIsEffective(area, phone)).toBe(true);
    expect(checkSMSValidationIsEffective(area, '13800000002')).toBe(false);
    // 300,000 ms are exactly the five minutes that a check holds. The comparison is strict, so the
    // proof has already lapsed at that moment.
    const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000);
    expect(checkSMSValidationIsEffective(area, phone)).toBe(false);
    // Otherwise the clock would stand still for the rows that follow.
    later.mockRestore();
  },
);

// A refused template does not stop the message: it goes out with template 10103. The call leaves
// out the third argument, and the flag is then 1.
test('the usual text is taken when the right one is not to be had', async () => {
  await enter();
  await command('fault', { match: 'smsLanguageTemplate', kind: 'refuse', text: 'no' });
  await UserCenterService.SendSMS('13800000001', 0);
  expect(await query('sendSMSMobile')).toMatchObject({ templateId: '10103', flag: '1' });
});

// The part before the comma names the tenant. An empty `phoneNumber` means that the binding must
// be refused and nothing stored.
test.each([
  ['sandbox', '86', '13900000009', { phoneNumber: '13900000009', areaCode: '+86' }],
  ['sandbox', '852', '51234567', { phoneNumber: '51234567', areaCode: '+852' }],
  // Older back ends keep the calling code in front of the number.
  ['sandbox2', '+852', '51234567', { phoneNumber: '85251234567' }],
  ["sandbox, a colleague's", '86', '13800000002', { phoneNumber: '' }],
])('%s: binding a phone of area %s', async (tenant, area, phone, stored) => {
  await enter(tenant.split(',')[0]);
  await setUserLoginRequest('nophone', 'sandbox');
  const { number, msgType } = smsTarget(area, phone);
  await UserCenterService.SendSMS(number, msgType, 1, area);
  // The code is looked up by the full number, whereas `BindPhone` takes the area and the bare
  // number separately.
  const code = await codeFor(number);
  const isBound = await UserCenterService.BindPhone(area, phone, code, 'EN-US', 'nophone');
  expect(isBound).toBe(stored.phoneNumber !== '');
  expect(await getUserPhoneNum('nophone')).toMatchObject(stored);
});

test('a new password is taken with the code sent to the phone on record', async () => {
  await enter();
  await UserCenterService.SendSMS('13800000001', 0, 0);
  const code = await codeFor('13800000001');
  const loginName = await encrypt('employee');
  const change = async (password: string) =>
    UserCenterService.ChangePsd({ loginName, passWord: await encrypt(password), code, language: 'EN-US' });

  // The objection arrives as markup and only once. Its tags are dropped and the break becomes a
  // new line, so "Try<br/>again." reads as two lines.
  await command('fault', {
    match: 'modifypassword',
    kind: 'refuse',
    times: 1,
    text: '<p class="a">Too short.</p>Try<br/>again.',
  });
  await expect(change('short')).rejects.toMatchObject({ text: 'Too short.Try\nagain.' });
  await change('Marigold7');
  await setUserLoginRequest('employee', 'Marigold7');
  // After signing in with the new password, exactly one user is remembered with a password.
  expect(LocalStore.where('User', { password: { not: '' } })).toHaveLength(1);
});

// When an answer is lost, the back end may still have done the work. The message must say so, and
// `refused` stays undefined, because nobody has said no. The empty `repeated` does no harm, since
// `changePassword` never reads it.
test.each<[string, string, () => Promise<unknown>, RegExp]>([
  ['a code by SMS', 'sendSMSMobile', () => UserCenterService.SendSMS('13800000001', 0), /may be on its way/],
  [
    'a code by e-mail',
    'email/send',
    () => UserCenterService.SendEmailSMS('employee', 'joy@new.example'),
    /may be on its way/,
  ],
  [
    'a new password',
    'SetUserPassword',
    () =>
      changePassword({ oldPassword: 'sandbox', newPassword: 'Marigold7', repeated: '' }, 'employee', 'Login'),
    /may already be in effect/,
  ],
  [
    'a new phone number',
    'phone/bind',
    () => UserCenterService.BindPhone('86', '13900000009', '123456', 'EN-US', 'employee'),
    /new number may already be in effect/,
  ],
  [
    'a new e-mail address',
    'email/bind',
    () => UserCenterService.BindEmail('joy@new.example', '123456', 'employee'),
    /new address may already be in effect/,
  ],
])('%s whose answer is lost is not told as failed', async (_, match, write, text) => {
  await enter();
  await command('fault', { match, kind: 'lost' });
  await expect(write()).rejects.toMatchObject({ text: expect.stringMatching(text), refused: undefined });
});

test('an e-mail address is proved and bound', async () => {
  await enter();
  await setUserLoginRequest('employee', 'sandbox');
  const address = 'joy@new.example';
  await UserCenterService.SendEmailSMS('employee', address);
  // A wrong code rejects but does not use up the right one, which is then good for both the check
  // and the binding.
  await expect(UserCenterService.ValidateEmailSMSCode('000000', address)).rejects.toBeInstanceOf(
    RequestError,
  );
  const code = await codeFor(address);
  await UserCenterService.ValidateEmailSMSCode(code, address);
  expect(await UserCenterService.BindEmail(address, code, 'employee')).toBe(true);
});

// The request itself succeeds with `result: true`; only `data` says no, as a boolean or as text.
// Both forms must count as a refusal.
test.each([false, 'false'])('codes and passwords answered with %j are refused', async (data) => {
  await enter();
  await setUserLoginRequest('nophone', 'sandbox');
  const text = JSON.stringify({ result: true, data });
  for (const match of ['validateSMSCode', 'email/validate', 'modifypassword', 'phone/bind']) {
    await command('fault', { match, kind: 'status', status: 200, text });
  }
  const [loginName, passWord] = await Promise.all([encrypt('nophone'), encrypt('Marigold7')]);
  const refused = { refused: true, text: expect.any(String) };
  await expect(checkCode('13800000009', '123456')).rejects.toMatchObject(refused);
  // A refused code must not leave the number marked as proved, or the next change of password
  // would skip its check.
  expect(checkSMSValidationIsEffective('86', '13800000009')).toBe(false);
  await expect(UserCenterService.ValidateEmailSMSCode('123456', 'joy@new.example')).rejects.toMatchObject(
    refused,
  );
  await expect(UserCenterService.ChangePsd({ loginName, passWord, language: 'EN-US' })).rejects.toMatchObject(
    refused,
  );
  // `BindPhone` answers a refusal with false instead of rejecting, so its callers have to look at
  // the result.
  expect(await UserCenterService.BindPhone('86', '13800000009', '123456', 'EN-US', 'nophone')).toBe(false);
});
