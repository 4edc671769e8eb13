import { getConfig, LocalStore, setConfig } from '@/core/db';
import { type LoginResponse, session } from '@/core/session';
import { phone } from '@/host/storage/index.testing';
import { initGlobalUserInfo, LoginOut, saveLoginResponse, sessionExp, setUserData } from './records';

beforeEach(() => phone.reset());

function signIn(name: string, password: string, userId: string, updatePassword?: boolean): void {
  const reply: LoginResponse = {
    SessionId: `token of ${userId}`,
    UserID: userId,
    PersonID: '',
    LoginName: name,
    refreshToken: `refresh of ${userId}`,
    userInfo: { EmpID: `emp ${userId}`, EmpName: name },
  };
  session.loginResponseData = reply;
  setUserData(reply, name, password, updatePassword);
}

const users = () => LocalStore.all('User').map(({ name, password, user_id }) => [name, password, user_id]);

test('one account at a time is remembered, under the id of whoever signed in last', () => {
  signIn('CORP\\ann', 'pw "1"', '1');
  signIn('bo', 'pw2', '2');
  // A new account on the same name: punches made offline must go to it.
  signIn('BO', 'pw3', '3');
  expect(users()).toEqual([
    ['CORP\\ann', '', '1'],
    ['bo', 'pw3', '3'],
  ]);
  signIn('bo', '', '3', false);
  expect(users()[1]).toEqual(['bo', 'pw3', '3']);
  phone.restart();
  signIn('CORP\\ann', 'pw "1"', '1');
  expect(users()).toEqual([
    ['CORP\\ann', 'pw "1"', '1'],
    ['bo', '', '3'],
  ]);
});

test('what is known of a person stays while the employee record is missing, but not for the next person', () => {
  signIn('ann', 'pw', '1');
  const again = { UserID: '1', userInfo: undefined };
  session.loginResponseData!.userInfo = undefined;
  setUserData(again, 'ann', 'pw');
  expect(LocalStore.first('User')).toMatchObject({ emp_name: 'ann', emp_id: 'emp 1' });
  setUserData({ ...again, UserID: '2' }, 'ann', 'pw');
  expect(LocalStore.first('User')).toMatchObject({ emp_name: '', emp_id: '', user_id: '2' });
});

test.each([
  ['trial', ''],
  ['acme', 'acme'],
])('logging out of %s leaves no credential on the phone', (code, left) => {
  signIn('ann', 'pw', '1');
  signIn('bo', 'pw', '2');
  saveLoginResponse('token', 'reply');
  setConfig('touchIDEnable', { enable: true });
  LocalStore.write((tx) => {
    tx.create('Company', { code });
    for (const refreshtoken of ['a', 'b', 'c']) tx.create('CodeLogin', { refreshtoken, phoneNum: '1' });
    tx.create('CardRecord', { user_id: '1' });
  });
  LoginOut();
  phone.restart();

  const secrets = [...LocalStore.all('User'), ...LocalStore.all('CodeLogin')].flatMap((row) => [
    row.refreshtoken,
    'password' in row ? row.password + row.accessToken : '',
  ]);
  expect(secrets).toHaveLength(10);
  expect(secrets.join('')).toBe('');
  expect(LocalStore.all('LoginReply')).toEqual([]);
  expect(getConfig('touchIDEnable')?.enable).toBe(false);
  expect(LocalStore.first('Company')?.code).toBe(left);
  expect(LocalStore.all('CardRecord')).toHaveLength(1);
});

test('a token counts as expired with less than half an hour left', () => {
  const now = 1700000000;
  jest.useFakeTimers({ now: now * 1000 });
  const token = (payload: object) => `h.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.s`;
  expect(sessionExp(token({ exp: now + 1799, corp_code: '多租户>>??' }))).toBe(true);
  expect(sessionExp(token({ exp: now + 1800, corp_code: '多租户>>??' }))).toBe(false);
  for (const odd of ['', undefined, 'opaque', 'a.!.c', token({})]) expect(sessionExp(odd)).toBe(false);

  // A phone whose clock is a day ahead can still sign in.
  const SessionId = token({ exp: now - 3600 });
  session.loginResponseData = { SessionId, UserID: '1', PersonID: '', LoginName: 'ann' };
  initGlobalUserInfo();
  expect(sessionExp(SessionId)).toBe(false);
  expect(sessionExp(token({ exp: now - 3601 }))).toBe(true);
  jest.useRealTimers();
});
