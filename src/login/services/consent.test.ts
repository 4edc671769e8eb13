/*
 * Each case replaces the stored consents and asks whether person u1 at company demo must accept
 * version 2.
 */
import { LocalStore } from '@/core/db';
import { needsConsent } from './consent';

const first = (version: string) => ({ isFirst: true, version });
const own = (version: string, user_id = 'u1') => ({ isFirst: false, version, user_id, companyCode: 'demo' });

// In the last case the first consent already names version 2, but u2's row makes `needsConsent`
// return true before it compares that version.
test.each([
  ['the version accepted before any sign-in', [first('2')], false],
  ['an older one', [first('1')], true],
  ['nothing yet', [], true],
  ['their own consent to it', [first('1'), own('2')], false],
  ['their own consent to an older one', [first('2'), own('1')], true],
  ["somebody else's consent only", [first('2'), own('2', 'u2')], true],
])('with %s, a person is asked: %#', (_, rows, isAsked) => {
  LocalStore.write((tx) => {
    tx.delete(LocalStore.all('privacyVersion'));
    for (const row of rows) tx.create('privacyVersion', row);
  });
  expect(needsConsent('2', 'u1', 'demo')).toBe(isAsked);
});
