/*
 * Takes the login services through whole journeys against the test back end: entering a tenant,
 * signing in by password, SMS code or single sign-on, starting again, and signing out.
 * `command('fault', …)` makes chosen requests fail or answer something else, and the tests then
 * look at what is left in `session`, `AppConfig` and `LocalStore`. These are shared by the whole
 * program, so a test enters its tenant first and puts back the settings it changes by hand. The
 * tables at the end check pure decisions without any request.
 */
import { request } from 'node:http';
import { AppConfig, EnvConfig } from '@/core/config';
import { encipherDerived } from '@/core/crypto/aes';
import { LocalStore } from '@/core/db';
import { device } from '@/core/device';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { setCookies } from '@/host/cookies';
import { kept as cookies } from '@/host/cookies/index.testing';
import { command, enter, forgetRun, quiet, requests, withBackEnd } from '@/testing/backEnd';
import { afterLogin, checkAfterLogin } from './afterLogin';
import { enterCompany } from './companyCode';
import { endSession } from './endSession';
import { getLoginAttempt } from './installSession';
import { getLastLoginType, LoginType } from './loginMethod';
import { sealLogin } from './loginRequest';
import { ADFSTOLogin, messageLoginCloud, setUserLoginRequest } from './logins';
import { signsInAlone } from './openTenant';
import { patience } from './patience';
import { gatewayNumber, sendSMSGateWay } from './smsGateway';
import { ADFSTokenStore } from './ssoStore';
import { loadTenant, setCompanyCodeMobileRequest } from './tenant';

withBackEnd();

const companyCode = () => new CompanyHelper().getCompanyCode();
/**
 * Only accounts with a stored password count as remembered, since a row in `User` without one
 * can't repeat a password login.
 */
const remembered = () => LocalStore.where('User', { password: { not: '' } }).map(({ name }) => name);

/**
 * A login after this has to live on what the phone has stored, because the run before it is
 * forgotten first.
 */
async function restart(code: string): Promise<void> {
  forgetRun();
  session.logSource = 'Launch';
  await enter(code);
}

const answer = (data: string) => JSON.stringify({ result: true, data });
/**
 * The row with `null` calls this while the tests are still being collected, before a tenant is
 * entered. It enciphers the text "null", which can be deciphered and parsed but holds no
 * configuration.
 */
const sealed = (configuration: unknown) =>
  answer(encipherDerived(JSON.stringify(configuration), AppConfig.aesKey, AppConfig.PBKDF2Salt));
/**
 * One string over all the places that loading a tenant could touch, so a half-applied tenant shows
 * up wherever it left something.
 */
const everything = () => JSON.stringify([session, AppConfig, EnvConfig, LocalStore.all('Company')]);

describe('a tenant', () => {
  test.each([
    ['is unknown', 'nowhere', {}, /no company/],
    ['is refused', 'south', { kind: 'refuse', text: 'Closed' }, /Closed/],
    ['answers with an error page', 'south', { kind: 'html' }, /wrong on the server/],
    ['answers nothing', 'south', { kind: 'empty' }, /wrong on the server/],
    ['is out of reach', 'south', { kind: 'lost' }, /Can't reach/],
    ['answers garbage', 'south', { kind: 'status', status: 200, text: answer('?') }, /wrong on the server/],
    [
      'has no configuration',
      'south',
      { kind: 'status', status: 200, text: sealed(null) },
      /wrong on the server/,
    ],
  ])('that %s leaves the one before whole', async (_, code, fault, text) => {
    await enter('north');
    await setUserLoginRequest('employee', 'sandbox');
    await quiet();
    // A page that the own company's outage would leave for offline punching.
    session.logSource = 'Tab';
    // Taken only after `quiet()`: whatever the login still changed afterwards would look like
    // damage done by the failed load.
    const before = everything();
    // The unknown tenant has no `kind`, so its row runs without a fault and fails by its code
    // alone.
    if ('kind' in fault) await command('fault', { match: 'showNewConfigEncrypt', ...fault });
    await expect(loadTenant(code)).rejects.toMatchObject({
      reason: 'failed',
      text: expect.stringMatching(text),
    });
    // Comparing to a boolean keeps a failure from printing both snapshots in full.
    expect(everything() === before).toBe(true);
  });

  test('that is being loaded disturbs nobody, and is then there with all that belongs to it', async () => {
    await enter('north');
    const { apiAddress } = AppConfig;
    const loading = loadTenant('south');
    // Gives the load a turn to begin. Without it the next line would look at a tenant that nothing
    // has yet tried to replace.
    await new Promise((soon) => setTimeout(soon));
    expect([companyCode(), AppConfig.apiAddress]).toEqual(['north', apiAddress]);
    await loading;
    expect(session.companyResponseData?.color?.btnBg).toBe('#1F5FBF');
    expect(session.multipleLoginType).toBeUndefined();
    expect([companyCode(), LocalStore.first('Company')?.code]).toEqual(['south', 'south']);
  });

  test.each([
    ['without a number', {}],
    ['always numbered alike', { showNewConfigVersion: '1' }],
  ])('that has told new ways to punch, %s, keeps them over a slow line', async (_, verNine) => {
    await enter('sandbox');
    // The answers tell APP_GPS, then APP_QR, then nothing. The second must replace the first even
    // where both carry version '1', and the empty third must not wipe it out, which leaves
    // ['APP_QR'].
    const first = { ...session.companyResponseData, verNine, attendance: ['APP_GPS'] };
    for (const told of [first, { ...first, attendance: ['APP_QR'] }, {}]) {
      const text = sealed(told);
      await command('fault', { match: 'showNewConfigEncrypt', kind: 'status', status: 200, text, times: 1 });
      await setCompanyCodeMobileRequest();
    }
    expect(session.companyResponseData?.attendance).toEqual(['APP_QR']);

    const { ms } = patience;
    // The answer takes 500 ms and the patience is 50 ms, so the call has to finish without it. The
    // old value returns before the assertion, so that a failed one doesn't leave later tests
    // impatient.
    patience.ms = 50;
    await command('fault', { match: 'showNewConfigEncrypt', kind: 'slow', ms: 500 });
    await setCompanyCodeMobileRequest();
    patience.ms = ms;
    expect(session.companyResponseData?.attendance).toEqual(['APP_QR']);
  });

  test('that is entered by its code learns nothing of the person at the one before', async () => {
    await enter('north');
    await setUserLoginRequest('employee', 'sandbox');
    // A password login leaves no single sign-on token, so one is saved by hand; otherwise the
    // check for an empty token would prove nothing.
    ADFSTokenStore.saveADFSToken('employee', 'north-token');
    await quiet();
    await enterCompany('south');
    await quiet();
    expect((await requests('')).filter((request) => 'note' in request)).toEqual([]);
    expect([session.loginResponseData, AppConfig.sessionId]).toEqual([undefined, '']);
    expect([remembered(), ADFSTokenStore.getADFSToken()]).toEqual([[], '']);
  });
});

// A JSON table is searched for this phone's model, so "iPhone14,5" gives "iPhone 13". Plain text
// isn't a table, and the general name "iPhone" stays.
test.each([
  ['{"iPhone14,5":"iPhone 13"}', 'iPhone 13'],
  ['iPhone 13', 'iPhone'],
])('the config centre calls this phone %s, and so do logins: %s', async (names, name) => {
  // The name from the config centre ends up in the shared `device`, from which `sealLogin` takes
  // `phoneModel`, so the old one is put back at the end.
  const { mobileName } = device;
  const text = JSON.stringify({ result: true, data: { 'App.Device.DeviceName.iOS': names } });
  await command('fault', { match: 'configCenter', kind: 'status', status: 200, text });
  await enter('sandbox');
  await quiet();
  expect((await sealLogin({ loginName: 'employee' })).request.phoneModel).toBe(name);
  device.mobileName = mobileName;
});

describe('a login with a password', () => {
  test('fills the session and is remembered for the next start', async () => {
    await enter('sandbox');
    await setUserLoginRequest('employee', 'sandbox');
    expect(session.loginResponseData).toMatchObject({
      IsValid: true,
      areaCode: '+86',
      loginPwd: true,
      SysParaInfo: { LeaveAttachmentAmount: '2' },
      userInfo: { LoginName: 'employee', phoneNumber: '13800000001' },
    });
    await restart('sandbox');
    expect(getLastLoginType()).toBe(LoginType.password);
    // Without arguments the login takes name and password from the remembered account, which is
    // what a start of the app relies on.
    await setUserLoginRequest();
    expect(session.loginResponseData?.LoginName).toBe('employee');
  });

  // Reaching the tabs isn't enough to be remembered: "employee" gets there at both tenants, but at
  // "twofactor" nothing may stay on the phone. Accounts that still have a step before them aren't
  // kept either.
  test.each([
    ['employee', 'sandbox', 'tab', ['employee']],
    ['firstchange', 'sandbox', 'changePassword', []],
    ['otherphone', 'sandbox', 'deviceChange', []],
    ['employee', 'twofactor', 'tab', []],
  ])('of "%s" at "%s" leads to %s and leaves %j on the phone', async (name, tenant, next, left) => {
    await enter(tenant);
    await setUserLoginRequest(name, 'sandbox');
    expect(await checkAfterLogin()).toBe(next);
    expect(remembered()).toEqual(left);
  });

  test('leaves neither cookies nor what was typed once it is over', async () => {
    await enter('sandbox');
    await setUserLoginRequest('employee', 'sandbox');
    await setCookies('https://page', [{ name: 'session', value: 'own', domain: 'page' }]);
    expect(getLoginAttempt()).toEqual({ loginName: 'employee', password: 'sandbox' });
    endSession();
    expect([cookies, getLoginAttempt()]).toEqual([[], undefined]);
  });

  test('that is refused leaves no session', async () => {
    await enter('sandbox');
    await expect(setUserLoginRequest('employee', 'wrong')).rejects.toMatchObject({ refused: true });
    expect([session.loginResponseData, AppConfig.sessionId, remembered()]).toEqual([undefined, '', []]);
  });

  // A typed login tells `loginWithCache` that it is not for the remembered account, so the outage
  // reaches the person and a guessed password opens nothing. The call without arguments may fall
  // back on the answer kept earlier. The fault has no `times` and still holds for it.
  test('gets by while the back end fails only for the remembered account', async () => {
    await enter('sandbox');
    await setUserLoginRequest('employee', 'sandbox');
    await restart('sandbox');
    await command('fault', { match: 'login/login', kind: 'status', status: 500 });
    await expect(setUserLoginRequest('employee', 'guessed')).rejects.toBeTruthy();
    expect(session.loginResponseData).toBeUndefined();
    await setUserLoginRequest();
    expect(session.loginResponseData?.LoginName).toBe('employee');
  });

  test('goes on when the requests around it fail', async () => {
    await enter('sandbox');
    for (const match of [
      'GetSysParaInfo',
      'encrypt/userinfo',
      'UserBaseInfoWithSign',
      'getCommonAndStoreConfigNew',
    ]) {
      await command('fault', { match, kind: 'refuse' });
    }
    await setUserLoginRequest('employee', 'sandbox');
    // The area code is there without the refused requests, while the parameters stay undefined,
    // meaning unknown rather than empty.
    expect(session.loginResponseData).toMatchObject({ areaCode: '+86', SysParaInfo: undefined });
    expect(await checkAfterLogin()).toBe('tab');
    expect(remembered()).toEqual(['employee']);
  });
});

/** The next answer is lost, and the phone knows that the network has gone. */
async function loseAnswer(match: string): Promise<void> {
  // Only the first matching request loses its answer; a repeated one gets through.
  await command('fault', { match, kind: 'lost', times: 1 });
  session.netinfo = { isConnected: false };
}

test('a login by SMS code is repeated at the next start without one, also over a gap in the network', async () => {
  await enter('sandbox');
  await sendSMSGateWay('+8613800000001', 0, 10103);
  const { codes } = await command<{ codes: { code: string }[] }>('surroundings');
  await messageLoginCloud('13800000001', codes[0]!.code, 'employee', '86');
  expect(session.loginResponseData).toMatchObject({ IsValid: true, loginPwd: false });

  await restart('sandbox');
  expect(getLastLoginType()).toBe(LoginType.sms);
  await loseAnswer('messageLogin');
  // An empty phone number makes the login use the refresh token that the first one left, so no
  // code is needed.
  await messageLoginCloud('', '', 'employee');
  expect(session.loginResponseData?.LoginName).toBe('employee');
});

test('a single sign-on is repeated at the next start with the token it left, also over a gap in the network, until the person signs out', async () => {
  await enter('signon');
  const ticket = await new Promise<string>((resolve) => {
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    // Node's `request` doesn't follow redirects, so the one-time ticket can be read from the
    // `location` header of the reply to the form.
    const page = request(
      `${AppConfig.baseSSOCenter}page`,
      { method: 'POST', headers },
      ({ headers: { location } }) => resolve(/uuid=([^&]+)/.exec(location ?? '')?.[1] ?? ''),
    );
    page.end('name=employee&password=sandbox');
  });
  await ADFSTOLogin('employee', ticket, '');
  expect(session.loginResponseData?.IsValid).toBe(true);

  await restart('signon');
  expect(getLastLoginType()).toBe(LoginType.singleSignOn);
  await loseAnswer('ssoLogin');
  // The first login passed a ticket and no token. This one is the reverse: the empty ticket marks
  // it as a repeat, and the token is the one saved from the first reply.
  await ADFSTOLogin(ADFSTokenStore.getADFSName(), '', ADFSTokenStore.getADFSToken());
  expect(session.loginResponseData?.LoginName).toBe('employee');

  endSession();
  await restart('signon');
  expect(signsInAlone()).toBe(false);
});

// `IsPWDFirstChange` 0 asks for a new password even though the login is valid. Agreements matter
// only when due, and `tipsOnly` then chooses the milder page.
test.each([
  [{ IsValid: true, IsPWDFirstChange: 0 }, undefined, 'changePassword'],
  [{ IsValid: false, IsPWDFirstChange: 2 }, undefined, 'deviceChange'],
  [{ IsValid: true }, { due: true, tipsOnly: false }, 'agreements'],
  [{ IsValid: true }, { due: true, tipsOnly: true }, 'privacyTips'],
  [{ IsValid: true }, { due: false, tipsOnly: false }, 'tab'],
] as const)('after %j with %j comes %s', (reply, agreements, next) => {
  expect(afterLogin(reply, agreements)).toBe(next);
});

// Only "+86" is taken off as a whole. Without the plus, 86 stays part of the number, and other
// countries lose just the plus.
test.each([
  ['+8613800000001', '13800000001'],
  ['8613800000001', '8613800000001'],
  ['+85291234567', '85291234567'],
])('the gateway gets %s as %s', (phone, number) => {
  expect(gatewayNumber(phone)).toBe(number);
});
