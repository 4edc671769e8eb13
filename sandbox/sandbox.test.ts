/** @jest-environment ./scripts/jest.node.js */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Sandbox, startSandbox } from './server';
import { Client, elsewhere } from './testing/client';
import { bodySign, encrypt, requestSign, sealed, unsealed } from './wire/ciphers';
import { keys } from './wire/settings';

/**
 * Shared by all tests here, while its contents are reset before each one.
 */
let sandbox: Sandbox;
let phone: Client;

beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
});
afterAll(() => sandbox.close());
// A new client and a reset server for each test, so sessions, punches and a changed patience don't
// carry over. This hook runs before those inside a describe block, so the login made for the
// punches comes after the reset.
beforeEach(async () => {
  phone = new Client(sandbox.url);
  await phone.control('reset', {});
});

/**
 * Serves as the probe for a working session: it succeeds only for someone who is fully let in.
 */
const modules = (client: Client) => client.get(`/mobilesaas/v1/moduleStandard?personId=${client.personId}`);

/** Sends a code to that phone, and reads it. */
async function codeFor(mobileNum: string): Promise<string> {
  // The request has to be signed, though nobody is signed in yet. The code is read from the first
  // entry of the list, so the newest one must stand there.
  const signed = phone.signed({ mobileNum, randomUid: 'r', companyCode: 'sandbox' });
  await phone.get(`/mobilesaas/v3/sendSMSMobile?${new URLSearchParams(signed as Record<string, string>)}`);
  return (await phone.control('surroundings')).codes[0].code;
}

test('signatures are those that were agreed', () => {
  // Nonce and time are fixed, so the signature can be compared with a written value. The query has
  // its parameters out of order and escaped, which pins down how both are treated. Change these
  // values only together with the other side that signs.
  const nonce = 'abcdefghijklmnopqrstuvwxyz012345';
  expect(requestSign('GET', '/x?b=%E5%BC%A0&a=%41', '', '1700000000000', nonce)).toBe(
    '2ffcde06519f7a0f0f1be395292bd27468b562a90c82d79ec9be48019047c174',
  );
  // Replaces the key for a moment, so that the expected value doesn't depend on the settings. It
  // is put back below, because later tests sign with the real one.
  const signing = jest.spyOn(keys, 'signing', 'get').mockReturnValue('abcdefgh');
  expect(bodySign({ b: 'x', a: 1 }, '20240101000000')).toBe(
    '8b4db63efef07b11460e9b0b04a875680a193eb95fc45af99a319e2a2044a9a1',
  );
  signing.mockRestore();
});

describe('who is let in', () => {
  test.each([
    ['a changed login name', 'employee', 'sandbox', { loginName: 'manager' }, /signature/],
    ['a wrong password', 'employee', 'guess', {}, /password is wrong/],
    ['a person who left', 'left', 'sandbox', {}, /disabled/],
  ])('not %s', async (_, loginName, password, after, reason) => {
    // The last argument is laid over the request after it was signed. A login name changed there
    // no longer fits the signature, and that is the first case of the table.
    const reply = await phone.login(loginName, password, {}, after);
    expect(reply).toMatchObject({ result: false, errorMsg: expect.stringMatching(reason) });
  });

  test('only with a right signature, a living session and the company it belongs to', async () => {
    await phone.login('employee');
    expect((await modules(phone)).data[0].groupId).toBe('attendance');

    // As long as a real signature, so it is refused for its value and not for its length.
    const forged = await phone.call('GET', '/mobilesaas/v1/moduleStandard', undefined, {
      sign: '0'.repeat(64),
    });
    expect(forged.errorMsg).toMatch(/signature/);
    // The session is valid, but it was opened at "sandbox". This name hides the imported
    // "elsewhere" within this test.
    const elsewhere = await phone.call('GET', '/mobilesaas/v1/moduleStandard', undefined, {
      tenant: 'platform',
    });
    expect(elsewhere.errorMsg).toMatch(/belongs to "sandbox"/);
    await phone.control('expire', {});
    expect((await modules(phone)).errorMsg).toBe('Session expired');
    await phone.login('employee');
    expect((await modules(phone)).result).toBe(true);

    // Each refusal is also noted in the log of requests. Other notes may stand there too, and the
    // order doesn't matter.
    const named = (await phone.control('requests')).map(({ note }: { note?: string }) => note);
    expect(named).toEqual(expect.arrayContaining([forged.errorMsg, elsewhere.errorMsg, 'Session expired']));
  });

  // The login itself succeeds with IsValid true, and the flag for the first change comes along.
  // Only the next call shows that the session opens nothing else yet.
  test('no further than the change of a first password, which opens the rest', async () => {
    const { data } = await phone.login('firstchange');
    expect(data).toMatchObject({ IsValid: true, IsPWDFirstChange: 1 });
    expect((await modules(phone)).errorMsg).toMatch(/password/);

    const change = (newPwd: string) =>
      phone.post(
        '/workforce/Login/SetUserPassword?',
        phone.signed({
          loginName: encrypt('firstchange'),
          oldPwd: encrypt('sandbox'),
          newPwd: encrypt(newPwd),
          language: 'EN-US',
        }),
      );
    // This call reports in its data: a text says what is wrong, and an empty text means success.
    expect((await change('short')).data).toMatch(/8 characters/);
    expect((await change('spring2026')).data).toBe('');
    // The new login also proves that the new password has taken the place of the old one.
    await phone.login('firstchange', 'spring2026');
    expect((await modules(phone)).result).toBe(true);
  });

  test('a new password only with a proof of the account', async () => {
    // Gives true for success and the message otherwise, so that each case below fits on one line.
    // The code and the new password are added after signing and are not covered by the signature.
    const change = async (loginName: string, code: string | undefined, newPassword: string) => {
      const signed = phone.signed({ loginName: encrypt(loginName), appVersion: '1', companyCode: 'sandbox' });
      const body = { ...signed, tenant: 'sandbox', code, newPassword: encrypt(newPassword) };
      const reply = await phone.post('/accounts/usercenter/user/modifypassword/appterminal', body);
      return reply.result || reply.errorMsg;
    };
    // Proves a phone number ahead of the change; the number travels enciphered as "sessionId".
    const check = (mobileNum: string, smsCode: string) => {
      const query = new URLSearchParams({ sessionId: encrypt(mobileNum), smsCode });
      return phone.get(`/mobilesaas/validateSMSCodeMobile?${query}`);
    };
    const wrong = expect.stringMatching(/correct verification code/);

    const code = await codeFor('13800000001');
    // This code went to the phone of "employee", so it can't change the password of "manager".
    // Neither this attempt nor the one with a short password uses the code up, as the third shows;
    // after that success it is spent.
    expect(await change('manager', code, 'spring2026')).toEqual(wrong);
    expect(await change('employee', code, 'short')).toMatch(/8 characters/);
    expect(await change('employee', code, 'spring2026')).toBe(true);
    expect(await change('employee', code, 'summer2026')).toEqual(wrong);

    // The other road has no code in the change itself. The number checked just before is the
    // proof, but a session of the same person is needed as well: without one the session counts as
    // expired, and the session of "manager" is no help.
    const other = await codeFor('13800000003');
    await check('13800000003', other);
    expect(await change('firstchange', undefined, 'spring2026')).toBe('Session expired');
    await phone.login('manager');
    expect(await change('firstchange', undefined, 'spring2026')).toEqual(wrong);
    await phone.login('firstchange');
    expect(await change('firstchange', undefined, 'spring2026')).toBe(true);
  });

  test('nobody who only knows the password puts another phone in the place of the one on record', async () => {
    await phone.login('firstchange');
    // A real code, sent to the very phone that is to be bound. The refusal therefore comes from
    // the session, which has not got past the change of the first password.
    const code = await codeFor('13900000009');
    const signed = phone.signed({
      loginName: encrypt('firstchange'),
      appVersion: '1',
      companyCode: 'sandbox',
    });
    const body = { ...signed, phoneNumber: encrypt('13900000009'), areaCode: '+86', code };
    expect((await phone.post('/mobilesaas/v3/phone/bind', body)).errorMsg).toMatch(/fully signed in/);
  });

  test('the phone that was accepted in place of the one on record', async () => {
    // The login is answered and gives the client its personId, which the next request needs,
    // although IsValid is false.
    expect((await phone.login('otherphone')).data.IsValid).toBe(false);
    await phone.post('/attendanceapi/phone/change', {
      personId: phone.personId,
      mobileId: 'phone-1',
      changeReason: 'Lost',
    });
    // The change counts at once; no approval stands between the request and this login.
    expect((await phone.login('otherphone')).data.IsValid).toBe(true);
  });

  test('someone with the code sent to his phone, once', async () => {
    // The signature is made by hand with the time of the server, so that the same query can be
    // sent twice.
    const { data: time } = await phone.get('/mobilesaas/v1/timestamp');
    const signed = { mobileNum: '13800000001', randomUid: 'r', companyCode: 'sandbox' };
    const query = new URLSearchParams({
      ...signed,
      sign: bodySign(signed, String(time)),
      timestamp: String(time),
    });
    expect((await phone.get(`/mobilesaas/v3/sendSMSMobile?${query}`)).result).toBe(true);
    // The identical request is told to wait, so asking again too soon is what refuses it, not the
    // signature.
    expect((await phone.get(`/mobilesaas/v3/sendSMSMobile?${query}`)).errorMsg).toMatch(/wait/);

    const [{ to, code }] = (await phone.control('surroundings')).codes;
    expect(to).toBe('13800000001');
    const record = { phoneNumber: '13800000001', areaCode: '+86', smsCode: code, companyCode: 'sandbox' };
    // Each call signs a new record. The second one can therefore fail only because the code has
    // been used.
    const login = () =>
      phone.post('/mobilesaas/v1/login/messageLogin', { data: sealed(phone.signed(record)) });
    expect(unsealed((await login()).data)).toMatchObject({ LoginName: 'employee', IsValid: true });
    expect((await login()).errorMsg).toMatch(/code is wrong/);
  });

  test('someone back from the single sign-on page, once', async () => {
    const client = new Client(sandbox.url, 'signon');
    // The form is posted as a browser would do it, and the answer is a redirect whose address
    // carries the uuid.
    const form = await client.send('POST', '/signon/page', 'name=employee&password=sandbox', {
      'content-type': 'application/x-www-form-urlencoded',
    });
    expect(form.headers.location).toContain('adfsLogin/blank-pages?loginName=employee&uuid=');
    const tokenUuid = form.headers.location?.split('uuid=')[1];
    const login = async (loginName: string) =>
      client.post('/mobilesaas/v1/adfsLogin/ssoLogin', {
        data: sealed(client.signed({ loginName, tokenUuid, companyCode: 'signon' })),
      });
    expect(unsealed((await login('employee')).data)).toMatchObject({ LoginName: 'employee', IsValid: true });
    // The uuid is worth one login, so the same name with the same uuid has to go back to the
    // sign-on page.
    expect((await login('employee')).errorMsg).toMatch(/sign in again/);
  });
});

describe('punches', () => {
  // Sends punches the way a phone does that kept them while it was offline, several in one
  // request.
  const upload = (items: object[]) =>
    phone.post('/punching/api/v1/deviceCloud/app/SubmitOfflineAttendanceData', {
      personId: phone.personId,
      OfflineAttendanceDataGPS: items,
    });

  beforeEach(() => phone.login('employee'));

  test('one id is one punch, though its answer was lost and it came again by both roads', async () => {
    // The fault strikes once: the punch is taken, but the phone never hears of it. The next
    // attempt gets through.
    await phone.control('fault', { match: 'DataByMAP', kind: 'lost', times: 1 });
    await expect(phone.punch('press-1')).rejects.toThrow();
    const times = await phone.punchTimes();
    expect(times).toHaveLength(1);

    const again = await phone.punch('press-1');
    // The same id gives the time of the first punch, not that of the repetition.
    expect(again.data).toMatchObject({ successCode: '0', timestamp: times[0] });
    const late = { OfflineAttendanceDataGPSID: 'press-1', punchTime: '2026-01-05 07:59:00' };
    // An upload with a known id is reported as taken, so the phone can forget it, but its
    // different time changes nothing.
    expect((await upload([late])).data.taken).toEqual(['press-1']);
    expect(await phone.punchTimes()).toEqual(times);
  });

  test('it counts from its arrival, though it is worked on until the phone has given up', async () => {
    // The work takes 1100 ms while the phone waits 100 ms, so the request is given up long before
    // it is done.
    await phone.control('fault', { match: 'DataByMAP', kind: 'slow', ms: 1100 });
    const pressed = Date.now();
    phone.patience = 100;
    await expect(phone.punch('press-1')).rejects.toThrow();
    // Waits as long as the fault lasts, so that the punch is in the book when it is read.
    await new Promise((later) => setTimeout(later, 1100));
    const [{ date, time }] = await phone.control('punches');
    // The stamp must lie within 100 ms of the press. A punch stamped at the end of the work would
    // be about a second too late.
    expect(Date.parse(`${date}T${time}`)).toBeLessThan(pressed + 100);
  });

  test('it may be taken and still be answered with a failure', async () => {
    await phone.control('fault', { match: 'DataByMAP', kind: 'late', ms: 20, status: 500 });
    await expect(phone.punch('press-1')).rejects.toThrow();
    // The phone sees a failure with status 500 and yet the punch exists, so an error never proves
    // that nothing was recorded.
    expect(await phone.punchTimes()).toHaveLength(1);
  });

  // The first entry has a time that can't be read and the second is sound. One request gives both
  // lists, and the refused entry names its id, so the phone knows which one to keep or drop.
  test('of uploaded punches a bad one is refused alone, the others keep their time', async () => {
    const { data } = await upload([
      { OfflineAttendanceDataGPSID: 'a', punchTime: 'yesterday' },
      { OfflineAttendanceDataGPSID: 'b', punchTime: '2026-01-05 07:59:03', MachineID: 'GPS-RIVERSIDE' },
    ]);
    expect(data).toMatchObject({ taken: ['b'], refused: [{ id: 'a' }] });
    expect(await phone.control('punches')).toMatchObject([{ id: 'b', date: '2026-01-05', time: '07:59:03' }]);
  });

  test('away from work a reason is needed, or no punch is allowed at all', async () => {
    // Code "4" asks for a reason and records nothing. That is why the same id can be sent again
    // with a remark, and is then accepted with code "2".
    expect((await phone.punch('a', elsewhere)).data.successCode).toBe('4');
    expect(await phone.punchTimes()).toEqual([]);
    expect((await phone.punch('a', { ...elsewhere, Remark: 'At a customer' })).data.successCode).toBe('2');
    // With locationFlag 1 the punch is refused outright, as an error and not as a code in the
    // data.
    expect((await phone.punch('b', { ...elsewhere, locationFlag: 1 })).errorMsg).toMatch(/outside/);
  });
});

test('the built app is served, and nothing beside its folder', async () => {
  // The folder that is served lies next to a file that must not be reachable, so a path that
  // climbs one step up would find something.
  const folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  mkdirSync(join(folder, 'web'));
  writeFileSync(join(folder, 'web', 'index.html'), 'the app');
  writeFileSync(join(folder, 'secret'), 'not for you');
  const own = await startSandbox({ port: 0, web: join(folder, 'web') });
  const client = new Client(own.url);
  expect((await client.send('GET', '/')).text).toBe('the app');
  // The slash is escaped because a plain "/../" would be resolved before it reached the server.
  // The answer is that of any unknown path.
  expect((await client.send('GET', '/..%2fsecret')).text).toMatch(/has no GET/);
  // This server belongs to the test alone, so afterAll doesn't close it. It is closed before its
  // folder is removed.
  await own.close();
  rmSync(folder, { recursive: true });
});
