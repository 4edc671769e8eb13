/*
 * Checks when a lost network or a failing back end may lead to offline punching, who counts as the
 * remembered person, and how addresses are matched. The cases work by changing stored records and
 * session fields, which are set anew before each test. The address table belongs to the module and
 * is not reset, so the last test leaves its changes behind and a test added after it would see
 * them.
 */
import { LocalStore } from '@/core/db';
import { session } from '@/core/session';
import { OfflineManager, OfflineUrlConfig } from './offline';

const manager = new OfflineManager();

/**
 * APP_GPS is what makes this person eligible; APP_QR does not count as a way to punch offline.
 */
const allowed = {
  punchTypes: ['APP_QR', 'APP_GPS'],
  isEnablePunchWithoutNetwork: true,
  isEnablePunchWithoutsystemFault: true,
};

/** Somebody who is signed in and may punch offline. */
function person(config: object | string = allowed): void {
  LocalStore.write((tx) => {
    // All login traces go, not just the users, because getCurrentUserID falls back on code and
    // ADFS logins.
    for (const type of ['User', 'CodeLogin', 'ADFSToken', 'OfflinePunchConfigNew'] as const)
      tx.delete(LocalStore.all(type));
    tx.upsert('Company', {}, { code: 'demo4' });
    tx.create('User', { user_id: 'u1', name: 'ann', password: 'kept' });
    // A string is stored as it stands, so that a case can keep settings that do not parse, such as
    // '{' or an empty text.
    const text = typeof config === 'string' ? config : JSON.stringify(config);
    tx.create('OfflinePunchConfigNew', { companyCode: 'demo4', userId: 'u1', config: text });
  });
}

beforeEach(() => {
  session.logSource = 'ClockNew';
  session.isOfflineMode = false;
  person();
});

describe('a lost network leads to offline punching', () => {
  // Returns a function, since the table of cases is built before beforeEach has run; a deletion
  // made there would be undone by person().
  const forget = (type: 'User' | 'Company') => () =>
    LocalStore.write((tx) => tx.delete(LocalStore.all(type)));

  // Each refusal changes one thing in the state that beforeEach sets up, so the first case proves
  // that nothing else stands in the way.
  test.each<[string, boolean, () => void]>([
    ['for a person who may', true, () => {}],
    ['not from other pages', false, () => (session.logSource = 'Setting')],
    ['not twice', false, () => (session.isOfflineMode = true)],
    ['not without a person', false, forget('User')],
    ['not without a tenant', false, forget('Company')],
    [
      'not when the tenant forbids it',
      false,
      () => person({ ...allowed, isEnablePunchWithoutNetwork: false }),
    ],
    ['not with codes to scan alone', false, () => person({ ...allowed, punchTypes: ['APP_QR'] })],
    ['not with damaged settings', false, () => person('{')],
  ])('%s', (_, expected, change) => {
    change();
    expect(manager.canOfflineWithNetWorkError()).toBe(expected);
  });
});

test('a failing back end counts as the tenant wants it, and without settings always', () => {
  const match = 'http://h/deviceCloud/app/matchOptimalBHT/demo4';
  expect(manager.canOfflineWithServerError(503, match)).toBe(true);
  expect(manager.canOfflineWithServerError(503, 'http://h/form')).toBe(false);
  person({ ...allowed, isEnablePunchWithoutsystemFault: false });
  expect(manager.canOfflineWithServerError(503, match)).toBe(false);
  // Empty text does not parse, so there are no settings and the known tenant is enough. A lost
  // network is judged the other way: without settings it refuses.
  person('');
  expect(manager.canOfflineWithServerError(503, match)).toBe(true);
  expect(manager.checkIsOfflineLowModel()).toBe(true);
});

test('the person is the last who is remembered, by whatever login', () => {
  LocalStore.write((tx) => {
    tx.create('User', { user_id: 'u2', name: 'bob', password: 'kept' });
    tx.create('User', { user_id: 'u3', name: 'cid' });
  });
  // u3 is newer but has no password, so the search by password ends at u2.
  expect(manager.getCurrentUserID()).toBe('u2');
  LocalStore.write((tx) => {
    for (const user of LocalStore.all('User')) tx.update(user, { password: '' });
    tx.create('ADFSToken', { userName: 'cid' });
  });
  expect(manager.getCurrentUserID()).toBe('u3');
  LocalStore.write((tx) => tx.create('CodeLogin', { name: 'ann', refreshtoken: 'x' }));
  // A code login is asked before an ADFS token, so ann wins although cid's token is still stored.
  expect(manager.getCurrentUserID()).toBe('u1');
});

test('the first address that fits decides about the copy', () => {
  const urls = new OfflineUrlConfig();
  const url = 'http://h/v1/login/loginByADDomain';
  urls.setLoginByADDomaiConfig(true);
  // The address contains both 'login/login' and 'login/loginByADDomai'. The shorter part stands
  // first in the table and decides, so the setter above has no effect here.
  expect(urls.isHasCache(url)).toBe(false);
  new OfflineUrlConfig().setLoginConfig(true);
  expect(urls.isHasCache(url)).toBe(true);

  // The setter replaces hasCache only; the mark that the failure belongs to the screen has to
  // survive.
  urls.setUserInfoConfig(false);
  expect(manager.isErrorBackToFront('http://h/usercenter/app/encrypt/userinfo')).toBe(true);
});
