/*
 * Moves a signed-in person from company north to south and checks that the move happens wholly or
 * not at all. Each test starts with the employee at north; faults then refuse, delay or rewrite
 * the reply to the switch login or to the configuration request. The last two tests only fetch
 * data from the other company, which must leave the app where it is.
 */
import { AppConfig, EnvConfig } from '@/core/config';
import { encipherDerived } from '@/core/crypto/aes';
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { command, forgetRun, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { endSession } from './endSession';
import { getLastLoginType, LoginType } from './loginMethod';
import { setUserLoginRequest } from './logins';
import { getMultipleLoginType, loadTenant } from './tenant';
import { getTenantSwitchData, tenantSwitchLoginHR } from './tenantSwitch';

withBackEnd();

const companyCode = () => new CompanyHelper().getCompanyCode();
const token = () => session.loginResponseData?.SessionId ?? '';
/**
 * Serialized because these objects are changed in place: a kept reference would equal itself
 * whatever happened. The company record isn't in it, so tests check the company code separately.
 */
const everything = () => JSON.stringify([session, AppConfig, EnvConfig, LocalStore.all('User')]);

beforeEach(async () => {
  await signIn('employee', 'north');
  await quiet();
});

test('a switch takes the person along, and the next start goes there as well', async () => {
  const before = token();
  await tenantSwitchLoginHR('south', 'employee', before);
  expect(session.companyResponseData?.color?.btnBg).toBe('#1F5FBF');
  expect([companyCode(), AppConfig.sessionId === before]).toEqual(['south', false]);
  expect(session.loginResponseData?.userInfo?.phoneNumber).toBe('13800000001');
  // `tenantSwitchLoginHR` keeps the earlier method only for an SMS or single sign-on login that
  // got a refresh token; everything else is recorded as `tenantSwitch`.
  expect(getLastLoginType()).toBe(LoginType.tenantSwitch);

  await quiet();
  // Plays the next start in its order: tenant, login modes, login. `loadTenant()` gets no code
  // here, so it goes to whichever company the switch has stored.
  forgetRun();
  await loadTenant();
  await getMultipleLoginType();
  await setUserLoginRequest();
  expect([companyCode(), session.loginResponseData?.LoginName]).toEqual(['south', 'employee']);
  const refused = (await requests('')).filter((request) => 'note' in request && request.note);
  expect(refused).toEqual([]);
});

test.each(['tenantSwitchLogin', 'showNewConfigEncrypt'])(
  'a switch whose %s fails leaves everything at the old company',
  async (match) => {
    const before = everything();
    await command('fault', { match, kind: 'refuse', text: 'Closed' });
    await expect(tenantSwitchLoginHR('south', 'employee', token())).rejects.toMatchObject({ text: 'Closed' });
    expect(everything() === before).toBe(true);
    expect([companyCode(), LocalStore.first('Company')?.code]).toEqual(['north', 'north']);
  },
);

/**
 * Spelled as `signInAt` reads it, `isVaild` included. The ids are numbers on purpose: the session
 * must hold them as text, 7 as '7'.
 */
const answer = { isVaild: true, loginName: 'employee', userId: 7, personId: 8, sessionId: 'there' };

async function answerWith(change: object): Promise<void> {
  const plain = JSON.stringify({ ...answer, ...change });
  // `signInAt` decrypts the reply before parsing it, so a made-up one has to be enciphered with
  // the app's current key and salt.
  const data = encipherDerived(plain, AppConfig.aesKey, AppConfig.PBKDF2Salt);
  const text = JSON.stringify({ result: true, data });
  await command('fault', { match: 'tenantSwitchLogin', kind: 'status', status: 200, text });
}

// Columns: title, change to the reply, company and login name expected afterwards. A member set to
// `undefined` is dropped by `JSON.stringify`, so it is absent from the reply, whereas `null` is
// sent. With a null name the requested one, 'employee', is used.
test.each([
  ['with numbers', { loginName: 4711, IsPWDFirstChange: '2' }, 'south', '4711'],
  ['without a name', { loginName: null }, 'south', 'employee'],
  ['that says no in a text', { isVaild: 'false' }, 'north', 'employee'],
  ['that says no in the usual spelling', { isVaild: undefined, IsValid: false }, 'north', 'employee'],
  ['without a session', { sessionId: undefined }, 'north', 'employee'],
  ['that wants a new password', { IsPWDFirstChange: '1' }, 'north', 'employee'],
])('a switch whose answer comes %s ends wholly at one company', async (_, change, company, name) => {
  const before = everything();
  await answerWith(change);
  // Turns success and rejection into a boolean, so that one body can check both outcomes.
  const isSwitched = await tenantSwitchLoginHR('south', 'employee', token()).then(
    () => true,
    () => false,
  );
  expect([companyCode(), session.loginResponseData?.LoginName]).toEqual([company, name]);
  expect(isSwitched).toBe(company === 'south');
  if (isSwitched) expect([AppConfig.sessionId, session.loginResponseData?.UserID]).toEqual(['there', '7']);
  else expect(everything() === before).toBe(true);
});

test.each(['tenantSwitchLogin', 'showNewConfigEncrypt'])(
  'whoever has signed out before %s answers is not taken along',
  async (match) => {
    await command('fault', { match, kind: 'slow', ms: 300 });
    // The handlers are attached at once, as the switch may reject while the test is still waiting
    // below.
    const isSwitched = tenantSwitchLoginHR('south', 'employee', token()).then(
      () => true,
      () => false,
    );
    // Half of the 300 ms delay: the slowed request is still open when the person signs out. Both
    // cases then end at `isHere`, which finds another login in the session before `companyConfig`
    // has changed anything.
    await new Promise((soon) => setTimeout(soon, 150));
    endSession();
    expect([await isSwitched, companyCode(), session.loginResponseData]).toEqual([false, 'north', undefined]);
  },
);

test('a page of another company gets the data of the person there; the app stays', async () => {
  const before = token();
  const own = session.loginResponseData?.userInfo?.EmpID;
  const data = await getTenantSwitchData('south', 'employee', before);
  expect(data).toMatchObject({ companyCode: 'south', loginName: 'employee', areaCode: '+86' });
  expect(data.empID).not.toBe(own);
  expect(data.sysParaInfo?.LeaveAttachmentAmount).toBe('2');
  // `asTenant` lends the other company's code, addresses and token only while a request is being
  // prepared, then puts north's back.
  expect([companyCode(), AppConfig.sessionId]).toEqual(['north', before]);
});

test('a page of a company that turns the person down gets nothing', async () => {
  await answerWith({ isVaild: false });
  // `refused` comes from `signInAt`, which is awaited before the person's data is asked for, so a
  // refusal rejects the whole call.
  await expect(getTenantSwitchData('south', 'employee', token())).rejects.toMatchObject({ refused: true });
});
