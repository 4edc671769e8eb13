/*
 * Checks which address openStore ends up at, with Linking.openURL replaced by a phone that takes
 * only what matches taken. Other addresses reject, which moves openStore on to its next choice.
 * The list of stores comes from the test back end, where a scenario or a fault changes the reply,
 * so each test sets taken and the reply before it opens anything.
 */
import { Linking } from 'react-native';
import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { session } from '@/core/session';
import { command, enter, requests, withBackEnd } from '@/testing/backEnd';
import { openStore, storePage } from './store';

withBackEnd();

const link = 'https://apps.example/zarn';
let taken: RegExp;
const opened = jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => {
  if (!taken.test(address)) throw new Error('no app takes it');
});

beforeEach(async () => {
  // Clears the recorded calls but keeps the replacement above.
  opened.mockClear();
  session.appBundleID = 'app.zarn';
  Object.assign(device, { isAndroid: true, isIos: false });
  await enter();
});
// These objects are shared by the whole module, so a test's changes would otherwise reach the next
// one.
afterEach(() => {
  Object.assign(device, { isAndroid: false, isIos: true });
  AppConfig.isForGooglePlay = false;
});

test.each<[string, RegExp, string | undefined]>([
  ['the first store on the list that the phone has', /^(mi|samsung|https)/, 'mimarket://details?id=app.zarn'],
  ['the link where it has none of them', /^https/, link],
  ['nothing where even that fails', /^$/, undefined],
])('an Android phone opens %s', async (_, phoneTakes, expected) => {
  taken = phoneTakes;
  expect(await openStore(link)).toBe(expected !== undefined);
  // Refused addresses are recorded too, so only the last call tells what opened. In the first case
  // the link would be taken as well, but store apps are tried before it.
  if (expected) expect(opened.mock.lastCall).toEqual([expected]);
});

test.each([
  ['as it is', 'updatelater', 'appmarket://details?id=app.zarn'],
  ['inside "data"', 'update', 'appmarket://details?id=app.zarn'],
  ['not at all', 'empty', link],
])('the list of stores may come %s', async (_, scenario, expected) => {
  taken = /./;
  await command('reset', { scenario });
  expect(await openStore(link)).toBe(true);
  expect(opened.mock.calls).toEqual([[expected]]);
});

test('without the list there is still the link; without both the person can try again', async () => {
  taken = /./;
  await command('fault', { match: 'getStoresPackageArray', kind: 'status', status: 500 });
  expect(await openStore(link)).toBe(true);
  expect(opened.mock.calls).toEqual([[link]]);
  // It rejects instead of answering false, because ForcedUpdate takes false to mean that this
  // phone has no way to a store.
  await expect(openStore('')).rejects.toThrow();
});

test('the release of Google’s store leads nowhere else', async () => {
  AppConfig.isForGooglePlay = true;
  // The market address is refused here, so the web page is reached, and storePage has already
  // dropped the company's link.
  taken = /^https/;
  expect(await openStore(storePage(link))).toBe(true);
  expect(opened.mock.lastCall?.[0]).toBe('https://play.google.com/store/apps/details?id=app.zarn');
  expect(await requests('getStoresPackageArray')).toEqual([]);
});
