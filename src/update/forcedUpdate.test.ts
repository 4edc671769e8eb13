/*
 * Checks when a company's release rule calls for an update, whether that update can wait, and how
 * long a postponement holds. `want` puts a rule into the session, from where `dueUpdate` and
 * `isNeedAlert` get it.
 */
import { settings } from '@/core/config';
import { getConfig, LocalStore, setConfig } from '@/core/db';
import { type ForceUpdateConfig, type ReleaseRule, resetTenant, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { dueUpdate, isNeedAlert, saveDelayTime } from './forcedUpdate';

/**
 * Unchanged, this rule demands the update at once; each case alters only what it is about.
 */
const rule: ReleaseRule = {
  openForceUpdate: true,
  latestVertion: '26.10.0',
  updateMode: 1,
  delayUpdateTime: '',
  jumpDownloadLink: 'https://apps.example/zarn',
};

/**
 * Later spreads win even with undefined, so `androidConfig: undefined` in `more` really takes away
 * the empty rule set before it.
 */
function want(changes: ReleaseRule, more: ForceUpdateConfig = {}): void {
  const iOSConfig = { ...rule, ...changes };
  const forceUpdateConfig = { iOSConfig, androidConfig: {}, ...more };
  session.companyResponseData = { verNine: { forceUpdateConfig } };
}

// Stored reminders would silence the cases that follow, so they are wiped. The company code is set
// after the reset because it's part of the reminders' names.
beforeEach(() => {
  settings.appStoreUrl = '';
  resetTenant();
  LocalStore.write((tx) => tx.delete(LocalStore.all('Config')));
  new CompanyHelper().setCompanyCode('sandbox');
});

const later = { updateMode: '2' };
const past = '2024-06-30 23:59:59';
const farOff = '2999/12/31 23:59:59';

// Versions count part by part against the running 26.6.3: 26.5.99 is older because 5 is less than
// 6, and 27 is newer with its first part alone.
test.each<[string, ReleaseRule, 'must' | 'may' | undefined]>([
  ['at once', {}, 'must'],
  ['as a text', { updateMode: '1', openForceUpdate: '1' }, 'must'],
  ['some day', later, 'may'],
  ['until a day to come', { ...later, delayUpdateTime: farOff }, 'may'],
  ['until a day gone by', { ...later, delayUpdateTime: past }, 'must'],
  ['until nobody knows when', { ...later, delayUpdateTime: 'soon' }, 'may'],
  ['switched off', { openForceUpdate: false }, undefined],
  ['this very release', { latestVertion: '26.6.3' }, undefined],
  ['an older one with more digits', { latestVertion: '26.5.99' }, undefined],
  ['one with fewer parts', { latestVertion: '27' }, 'must'],
])('a newer release: %s', (_, changes, expected) => {
  want(changes);
  const update = dueUpdate();
  expect(update && (update.canWait ? 'may' : 'must')).toBe(expected);
  expect(isNeedAlert()).toBe(expected !== undefined);
});

test.each<[string, ReleaseRule, ForceUpdateConfig]>([
  ['no version', { latestVertion: undefined }, {}],
  ['no readable version', { latestVertion: 'newest' }, {}],
  ['nowhere to get it', { jumpDownloadLink: null }, {}],
  ['an address that opens nothing', { jumpDownloadLink: 'javascript:alert(1)' }, {}],
  ['no rule for one kind of phone', {}, { androidConfig: undefined }],
])('nobody is kept out by a rule with %s', (_, changes, more) => {
  want(changes, more);
  expect(isNeedAlert()).toBe(false);
});

// A postponement belongs to one version, so putting off 26.10.0 doesn't cover 26.11, and it ends
// once the deadline has passed.
test('a release that was put off comes back at its deadline, the next release at once', () => {
  want(later);
  saveDelayTime(dueUpdate()!);
  expect(isNeedAlert()).toBe(false);
  want({ ...later, latestVertion: '26.11' });
  expect(isNeedAlert()).toBe(true);
  want({ ...later, delayUpdateTime: past });
  expect(isNeedAlert()).toBe(true);
});

// This older entry has no version in its name. It quiets an update that can wait but not one that
// must, and no entry with a version is written along the way.
test('whom an older release of the app has asked waits for the deadline', () => {
  setConfig('ForcedUpdateRemindDatesandbox', { value: String(Date.parse('2023-03-01')) });
  want(later);
  expect(isNeedAlert()).toBe(false);
  want({});
  expect(isNeedAlert()).toBe(true);
  expect(getConfig('ForcedUpdateRemindDatesandbox_26.10.0')).toBeUndefined();
});
