/*
 * Runs the whole start against a test back end and checks which page it leads to, what the person
 * was asked and what stays stored. A later start is played by signing in with yesterday,
 * disturbing the back end or the stored records, and then calling start. The order matters, as a
 * fault set before yesterday would hit that sign-in too. The door notes in asked whatever it is
 * called for. patience, AppConfig and EnvConfig are shared, so tests that change them put the old
 * values back.
 */
import { AppConfig, EnvConfig, getBaseUrlMobileAndlogUrl } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { LocalStore, setConfig } from '@/core/db';
import { emit } from '@/core/events';
import { OfflineManager } from '@/core/net/offline';
import { session } from '@/core/session';
import { setUserData } from '@/core/session/records';
import * as app from '@/host/app';
import { phone as line } from '@/host/app/index.testing';
import { push } from '@/host/push/index.testing';
import { phone } from '@/host/safety/index.testing';
import { phone as storage } from '@/host/storage/index.testing';
import { command, enter, forgetRun, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { getBaseMobileConfig } from './cloudAddresses';
import { patience } from './patience';
import { type Door, startUp } from './startUp';
import { Stopwatch } from './timing';

withBackEnd();

const asked: string[] = [];
const door: Door = {
  askConsent: async () => void asked.push('consent'),
  showPrivacyTips: async () => void asked.push('tips'),
  turnAway: async (tip) => {
    asked.push(tip);
    // turnAway must not return, so it throws, and the start it belongs to rejects with 'left'.
    throw new Error('left');
  },
  showError: (text) => void asked.push(text ?? ''),
};

async function start() {
  forgetRun();
  session.logSource = 'Launch';
  return (await startUp(door, new Stopwatch('start'))).name;
}

/** Somebody who signed in yesterday. */
async function yesterday(tenant: string, name = 'employee'): Promise<void> {
  setConfig('parameterAboutGuide', { value: AppConfig.parameterToControlGuideShow });
  await signIn(name, tenant);
}

const password = () => LocalStore.first('User')?.password;

beforeEach(() => {
  asked.length = 0;
  phone.finding = '0';
});
afterEach(() => storage.fail());

test('nothing outside the phone is started before the first consent, which is asked for once', async () => {
  const before = push.started;
  const startedWhenAsked: number[] = [];
  // Notes the count at the moment of asking. initialSDK comes after the consent in the sequence,
  // so the difference has to be 0.
  const askConsent = async () => void startedWhenAsked.push(push.started - before);
  expect((await startUp({ ...door, askConsent }, new Stopwatch('start'))).name).toBe('Guide');
  expect(startedWhenAsked).toEqual([0]);
  // The dialog is answered at once, before the version of the agreement has been fetched. Work
  // that nobody waits for fills it in, hence quiet before the look at the record.
  await quiet();
  expect(LocalStore.all('privacyVersion')).toMatchObject([
    { isFirst: true, version: expect.stringMatching(/./) },
  ]);
  expect(await start()).toBe('Guide');
  expect(asked).toEqual([]);
});

test('the first start of an iPhone waits until the app may use the network', async () => {
  line.connect(false);
  // A request for the addresses sent too early would be lost and lead to OfflineModel. So 'Guide'
  // shows that the start waited for connect(true), by which time the fault is lifted.
  await command('fault', { match: 'cloudDESDate', kind: 'lost' });
  const way = start();
  await quiet();
  await command('fault', { match: 'cloudDESDate', times: 0 });
  line.connect(true);
  expect(await way).toBe('Guide');
});

test('a full phone keeps nobody out', async () => {
  storage.fail('full');
  expect([await start(), asked]).toEqual(['Guide', ['consent']]);
  storage.fail();
  await yesterday('sandbox');
  setConfig('language', { value: '3' });
  storage.fail('full');
  expect(await start()).toBe('Tab');
});

// Each row gives the fault, the page it leads to and the password left afterwards. Only a login
// that is refused empties the password; a lost, empty, unreadable or 503 answer keeps it, since it
// says nothing about the password.
test.each([
  ['signs in who signed in yesterday', {}, 'Tab', 'sandbox'],
  [
    'keeps the password without a network',
    { match: 'cloudDESDate', kind: 'lost' },
    'OfflineModel',
    'sandbox',
  ],
  [
    'keeps the password while the back end fails',
    { match: 'login/login', kind: 'empty' },
    'Login',
    'sandbox',
  ],
  [
    'gets in although the logins fail',
    { match: 'login/login', kind: 'status', status: 503 },
    'Tab',
    'sandbox',
  ],
  ['gets in with the last configuration', { match: 'showNewConfig', kind: 'html' }, 'Tab', 'sandbox'],
  ['does without the user centre', { match: 'encrypt/userinfo', kind: 'html' }, 'Tab', 'sandbox'],
  [
    'leads to the login page when the login can’t be read',
    { match: 'login/login', kind: 'status', status: 200, text: '{"result":true,"data":"?"}' },
    'Login',
    'sandbox',
  ],
  ['drops a password that is refused', { match: 'login/login', kind: 'refuse', text: 'No' }, 'Login', ''],
  ['does without the login ways', { match: 'loginmode', kind: 'refuse' }, 'Tab', 'sandbox'],
  ['goes by the last login ways', { match: 'loginmode', kind: 'html' }, 'Tab', 'sandbox'],
])('a later start %s', async (_, fault, way, left) => {
  await yesterday('sandbox');
  if ('kind' in fault) await command('fault', fault);
  expect([await start(), password()]).toEqual([way, left]);
  await quiet();
  // Without it no push notice would reach the phone.
  expect(await requests('saveRegistrationIdToRedis')).toHaveLength(way === 'Tab' ? 1 : 0);
});

test('a back end that is slow with what the phone knows keeps nobody at the door', async () => {
  await yesterday('sandbox');
  await start();
  // Waiting out even one of these takes 1500 ms and breaks the limit below. With 50 ms of patience
  // for each, four in a row would cost about 200 ms.
  for (const match of ['showNewConfig', 'loginmode', 'GetSysParaInfo', 'getCommonAndStoreConfigNew'])
    await command('fault', { match, kind: 'slow', ms: 1500 });
  const { ms } = patience;
  patience.ms = 50;
  const begun = Date.now();
  expect(await start()).toBe('Tab');
  expect(Date.now() - begun).toBeLessThan(1500);
  patience.ms = ms;
});

test('a silent agreement service keeps nobody at the door, and what it says late counts at the next start', async () => {
  await yesterday('sandbox');
  await quiet();
  // The start goes by the configuration of last time, which is known at once.
  const kept = LocalStore.first('ShowNewConfig')!;
  const configuration = JSON.parse(kept.data);
  configuration.originConfig.enableCommonPrivacy = { configEnable: true };
  LocalStore.write((tx) => tx.update(kept, { data: JSON.stringify(configuration) }));
  await command('fault', { match: 'showNewConfig', kind: 'status', status: 503 });
  await command('fault', { match: 'validateLatestPrivacy', kind: 'slow', ms: 1500 });
  const { ms } = patience;
  patience.ms = 50;
  const begun = Date.now();
  expect([await start(), asked]).toEqual(['Tab', []]);
  expect(Date.now() - begun).toBeLessThan(1500);
  // The late answer has to be stored first, because the next lines overwrite that very record with
  // one that says the agreement is out of date.
  await quiet();
  const data = JSON.stringify({ isLatestPrivacy: false, latestVersion: '9' });
  LocalStore.write((tx) => tx.update(LocalStore.first('LatestPrivacyVersion')!, { data }));
  expect([await start(), asked]).toEqual(['Tab', ['consent']]);
  // asked isn't emptied in between, so the same single 'consent' means that this start didn't ask
  // again.
  expect([await start(), asked]).toEqual(['Tab', ['consent']]);
  patience.ms = ms;
});

test('a silent copy of the address list only holds up the companies that the main list lacks', async () => {
  await enter();
  const { cloudDataJSONS, cloudDataJSONPT } = AppConfig;
  const { currentEnv } = EnvConfig;
  const address = 'https://elsewhere.example/';
  // The query sets the copies apart from the main list, so that the fault matches only them.
  AppConfig.cloudDataJSONS = AppConfig.cloudDataJSONPT = `${EnvConfig.cloudDataJson}?copy`;
  EnvConfig.currentEnv = 'release';
  const copy = [{ tenantCodeList: ['elsewhere'], serviceAddress: { mobileSaasAddress: address } }];
  const text = JSON.stringify({ data: await encrypt(JSON.stringify(copy)) });
  await command('fault', { match: '?copy', kind: 'status', status: 200, text, ms: 1000 });
  const addressOf = async (code: string) =>
    getBaseUrlMobileAndlogUrl((await getBaseMobileConfig(code)) ?? [], code).baseUrlMobile;
  // The main list knows Sandbox, so its address must come before the copy's 1000 ms are over. The
  // code elsewhere is found only in the copy, so that call has to wait for it.
  const begun = Date.now();
  expect(await addressOf('Sandbox')).toBe(EnvConfig.baseUrlMobile);
  expect(Date.now() - begun).toBeLessThan(1000);
  expect(await addressOf('elsewhere')).toBe(address);
  Object.assign(AppConfig, { cloudDataJSONS, cloudDataJSONPT });
  EnvConfig.currentEnv = currentEnv;
});

test('the end of the last session does not end the next one', async () => {
  await yesterday('sandbox');
  session.logSource = 'Launch';
  await command('fault', { match: 'loginmode', kind: 'refuse', text: 'Session expired' });
  // start isn't used, as it would call forgetRun first; this sequence begins on top of the earlier
  // sign-in. follow empties AppConfig.sessionId before anything is asked, and the refusal for an
  // expired session must cost neither the tabs nor the password.
  expect((await startUp(door, new Stopwatch('start'))).name).toBe('Tab');
  expect(password()).toBe('sandbox');
});

// Only a clear yes from getNetworkState overrules the old report. A no, an error and silence all
// count as cut off, silence once the 500 ms of patience are over.
test.each<[string, () => Promise<boolean>, string]>([
  ['has found it again since', async () => true, 'Tab'],
  ['still has none', async () => false, 'OfflineModel'],
  ['doesn’t answer', () => new Promise(() => {}), 'OfflineModel'],
  ['can’t answer', () => Promise.reject(new Error('No context')), 'OfflineModel'],
])('a start on a phone that has told of a lost network and %s', async (_, answer, way) => {
  await yesterday('sandbox');
  forgetRun();
  // isCutOff asks for the present state only if this returns true and netinfo says disconnected.
  jest.spyOn(OfflineManager.prototype, 'canOfflineWithNetWorkError').mockReturnValue(true);
  jest.spyOn(app, 'getNetworkState').mockImplementation(answer);
  session.netinfo = { isConnected: false };
  const { ms } = patience;
  patience.ms = 500;
  expect((await startUp(door, new Stopwatch('start'))).name).toBe(way);
  // The tabs would make way for offline punching.
  expect(session.netinfo).toEqual({ isConnected: way === 'Tab' });
  if (way === 'OfflineModel') expect(new OfflineManager().getOfflineReason()).toBe(1);
  patience.ms = ms;
  jest.restoreAllMocks();
});

test('behind the page for offline punching nobody is signed in', async () => {
  await yesterday('sandbox');
  const logins = async () => (await requests('login/login')).length;
  const before = await logins();
  await command('fault', { match: 'loginmode', kind: 'slow', ms: 200 });
  // The switch comes at 100 ms, while the login modes take 200. That decides the race, but the
  // sequence behind it runs on, so quiet lets it finish before the logins are counted.
  setTimeout(() => emit('SWITCH_OFFLINE_MODULE', 1), 100);
  expect(await start()).toBe('OfflineModel');
  await quiet();
  expect([await logins(), session.loginResponseData]).toEqual([before, undefined]);
});

test.each([
  ['whose phone is no longer accepted', 'otherphone'],
  ['who has to change the password', 'firstchange'],
])('a person %s has to sign in', async (_, name) => {
  await yesterday('sandbox');
  // yesterday needs an account that can sign in, so the name is swapped only afterwards, in the
  // stored record.
  LocalStore.write((tx) => tx.update(LocalStore.first('User')!, { name }));
  forgetRun();
  const way = await startUp(door, new Stopwatch('start'));
  expect([way, password()]).toEqual([{ name: 'Login', params: { isRefused: true } }, '']);
});

test('a password that was kept before does not do where a second proof is asked for', async () => {
  await yesterday('twofactor');
  setUserData({ UserID: '1' }, 'employee', 'sandbox');
  expect(await start()).toBe('Login');
});

test('a kept password waits on the login page while nobody can tell whether it is enough', async () => {
  await yesterday('sandbox');
  await quiet();
  // With stored modes a refused request still leads to Tab, as the table above shows. Both sources
  // have to be gone for the start to stop at the login page, and the password stays for later.
  LocalStore.write((tx) => tx.delete(LocalStore.where('Config', { name: 'loginModes_sandbox' })));
  await command('fault', { match: 'loginmode', kind: 'refuse' });
  expect([await start(), password()]).toEqual(['Login', 'sandbox']);
});

test('a customer’s own page opens for whoever signed in there last', async () => {
  await yesterday('quellin');
  expect(await start()).toBe('Tab');
  setConfig('quellinLoginName', { value: 'employee' });
  expect(await start()).toBe('QuellinLogin');
});

test('agreements that are due come before the tabs', async () => {
  await yesterday('sandbox');
  await command('reset', { scenario: 'agreements' });
  expect(await start()).toBe('WebPrivacyActNewUI');
});

test.each([
  ['1', 'mobile.module.login.cheat.tips'],
  ['4', 'mobile.module.login.root.tips'],
])('a phone with the finding %s is turned away where the company looks', async (finding, tip) => {
  await yesterday('sandbox');
  phone.finding = finding;
  // The finding alone stops nobody: this start still reaches the tabs and adds nothing to asked.
  // Only the start after the fault calls turnAway, so exactly one tip is expected.
  expect(await start()).toBe('Tab');
  await command('fault', { match: 'showNewConfigEncrypt', kind: 'refuse' });
  await expect(start()).rejects.toThrow('left');
  expect(asked).toEqual([tip]);
});

test('login modes that were asked for ahead do not count once the tenant’s services have moved', async () => {
  await yesterday('sandbox');
  await quiet();
  const kept = LocalStore.first('ShowNewConfig')!;
  const configuration = JSON.parse(kept.data);
  // Rewriting the text moves every such address at once, so the request made ahead goes to
  // /former. The fresh configuration still says /accounts, which is why the modes are asked for a
  // second time.
  const moved = JSON.stringify(configuration.serviceAddresses).replaceAll('/accounts', '/former');
  const data = JSON.stringify({ ...configuration, serviceAddresses: JSON.parse(moved) });
  LocalStore.write((tx) => tx.update(kept, { data }));
  await command('reset', {});

  expect(await start()).toBe('Tab');
  // The first path segment tells the two services apart: a path that begins with /former/ splits
  // into '', 'former' and the rest, so index 1 is 'former'.
  const asked = (await requests('loginmode')).map(({ url }) => url.split('/')[1]);
  expect(asked).toEqual(['former', 'accounts']);
  expect(session.multipleLoginType).toBeDefined();
});
