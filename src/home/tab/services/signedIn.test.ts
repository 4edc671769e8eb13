/*
 * Checks what the app does by itself around a signed-in person: prompts, the push account, and the
 * work that runs from `startSessionWork` until the function it returns is called. Before each test
 * the back end goes to the 'update' scenario and someone signs in; tests that need another
 * scenario or tenant reset or sign in again. From there `command` makes requests fail or answer
 * differently, and 'ENTER_FOREGROUND' plays the part of the app coming back on screen. Results are
 * read from the recorded requests, the prompts, or shared state such as `session` and
 * `PunchConfig`.
 */
import { waitFor } from '@testing-library/react-native';
import { LocalStore, setConfig } from '@/core/db';
import { device } from '@/core/device';
import { emit, on } from '@/core/events';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { phone } from '@/host/location/index.testing';
import { PunchConfig } from '@/punch/core';
import { command, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { lookForPrompts, type Prompt } from './prompts';
import { getAccid } from './pushAccount';
import { startSessionWork } from './sessionWork';

withBackEnd();

beforeEach(async () => {
  await command('reset', { scenario: 'update' });
  await signIn();
});

/**
 * Shared by the prompt tests. `look` empties it in place, so an expectation sees the prompts of
 * the latest look alone.
 */
const kinds: string[] = [];
async function look(): Promise<void> {
  kinds.length = 0;
  lookForPrompts(({ kind }: Prompt) => kinds.push(kind));
  // Prompts may come after an answer from the back end. Without this wait, the checks for an
  // absent prompt could pass merely by being early.
  await quiet();
}

test('people with a release too old for their company hear of the newest one once a week', async () => {
  // With this setting gone the first look stays silent, so the prompt further down can only come
  // from the changed `appVersion`.
  delete session.companyResponseData!.verNine!.forceUpdateConfig;
  await look();
  expect(kinds).toEqual([]);
  session.companyResponseData!.appVersion = '26.10';
  await look();
  await waitFor(() => expect(kinds).toEqual(['newVersion']));
  // This look follows at once, well within the week, so the same prompt has to stay away.
  await look();
  expect(kinds).toEqual([]);
});

test('after an update people read once what is new', async () => {
  await look();
  expect(kinds).not.toContain('whatsNew');
  // Overwriting the stored notes is what brings 'whatsNew' up. The look before shows that it
  // doesn't come unasked, the look after that it comes once.
  setConfig('uptodate', { value: '1.The notes of the release before.' });
  await look();
  expect(kinds).toContain('whatsNew');
  await look();
  expect(kinds).not.toContain('whatsNew');
});

test.each([
  [
    'where a person may only be signed in on one phone, the back end hears that it is this one',
    'saveLoginInfoForSingle',
  ],
  ['the back end hears where to send the person’s push notices', 'saveRegistrationIdToRedis'],
])('%s', async (_, request) => {
  await signIn('employee', 'twofactor');
  const leave = startSessionWork(() => {});
  await waitFor(async () => expect(await requests(request)).toHaveLength(1));
  leave();
});

test('a person has one push account, but none on an Android phone of another maker', async () => {
  const id = await getAccid();
  // Without this check two empty ids would pass as one and the same account.
  expect(id).not.toBe('');
  expect(await getAccid()).toBe(id);
  // Two calls and one request: the second call was answered without the back end.
  expect(await requests('createAccid')).toHaveLength(1);
  Object.assign(device, { isAndroid: true, brand: 'Nokia' });
  expect(await getAccid()).toBe('');
  // `device` outlives this test, so the platform is set back for the tests that follow.
  Object.assign(device, { isAndroid: false });
});

test('help that couldn’t be asked for is offered once the app comes back on screen', async () => {
  await command('reset', { scenario: 'help' });
  await signIn();
  const offered: unknown[] = [];
  const stop = on('serviceControlDisplay', ({ data }) => offered.push(data));
  // Only the first request fails, so the one sent on waking gets a real answer.
  await command('fault', { match: 'checkAuthority', kind: 'status', status: 500, times: 1 });
  const leave = startSessionWork(() => {});
  await waitFor(async () => expect(await requests('checkAuthority')).toHaveLength(1), { timeout: 5000 });
  await quiet();
  expect(offered).toEqual([]);
  emit('ENTER_FOREGROUND');
  await waitFor(() => expect(offered).toEqual([true]));
  emit('ENTER_FOREGROUND');
  await quiet();
  // One failed request and one answered: the second wake must not ask again, since the answer is
  // already there.
  expect(await requests('checkAuthority')).toHaveLength(2);
  leave();
  stop();
});

test('where a person may punch without a network is asked for until the phone knows it', async () => {
  const asked = async () => (await requests('getOfflinePunchConfig')).length;
  // No `times` here: the fault lasts through any number of tries, until the command with `times:
  // 0` lifts it.
  await command('fault', { match: 'getOfflinePunchConfig', kind: 'status', status: 500 });
  const leave = startSessionWork(() => {});
  await waitFor(async () => expect(await asked()).toBeGreaterThan(0));
  await quiet();
  await command('fault', { match: 'getOfflinePunchConfig', times: 0 });
  emit('ENTER_FOREGROUND');
  await waitFor(() => expect(LocalStore.first('OfflinePunchConfigNew')?.gps_config).toContain('machineID'));
  // Counted only after the configuration is stored; from then on waking the app must add nothing
  // to it.
  const untilThen = await asked();
  emit('ENTER_FOREGROUND');
  await quiet();
  expect(await asked()).toBe(untilThen);
  leave();
});

test('whoever stays signed in can punch in a new way once the phone is taken out again', async () => {
  const leave = startSessionWork(() => {});
  await waitFor(() => expect(PunchConfig.getPunchTypes()).toContain('APP_GPS'));
  // The requests of the start have to be over, or the changed answer could reach them instead of
  // the one sent on waking.
  await quiet();
  const text = JSON.stringify({ result: true, data: { punchType: ['APP_QR'], punchConfigs: {} } });
  // Status 200 with a text isn't a failure: it replaces the answer, here with 'APP_QR' as the only
  // way to punch.
  await command('fault', { match: 'getAttendancePunchConfig', kind: 'status', status: 200, text });
  emit('ENTER_FOREGROUND');
  await waitFor(() => expect(PunchConfig.getPunchTypes()).toEqual(['APP_QR']));
  leave();
});

test('where only the company’s settings tell how people may punch, a waking phone goes by the new ones', async () => {
  await signIn('employee', 'codes');
  // Without an answer about the person, the ways to punch come from the company's settings.
  // 'APP_GPS' is put into the session by hand, so the later change to 'APP_QR' shows that those
  // settings were fetched again.
  await command('fault', { match: 'getAttendancePunchConfig', kind: 'status', status: 404 });
  // As they were at the login.
  session.companyResponseData!.attendance = ['APP_GPS'];
  const leave = startSessionWork(() => {});
  await waitFor(() => expect(PunchConfig.getPunchTypes()).toEqual(['APP_GPS']));
  await quiet();
  emit('ENTER_FOREGROUND');
  await waitFor(() => expect(PunchConfig.getPunchTypes()).toEqual(['APP_QR']));
  leave();
});

test('a phone that looks for its place from the start stops when the person leaves', async () => {
  new CompanyHelper().setCompanyCode('vadavazove');
  const leave = startSessionWork(() => {});
  await waitFor(() => expect(phone.isStarted).toBe(true));
  leave();
  // Checked without waiting: the search for the place must have stopped by the time `leave`
  // returns.
  expect(phone.isStarted).toBe(false);
});
