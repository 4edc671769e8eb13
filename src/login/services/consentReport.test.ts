/*
 * Takes a first-launch consent through sign-in, one refused report and a retry, counting the
 * requests sent and the local rows still marked as unreported.
 */
import { LocalStore } from '@/core/db';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { recordFirstConsent } from './consent';
import { reportConsents } from './consentReport';

withBackEnd();

const sent = async () => (await requests('userPrivacyProtocol')).length;
const waiting = () => LocalStore.where('privacyVersion', { isUpdateToCloud: false }).length;

test('a consent given before the first login reaches the back end once, also after a failure', async () => {
  recordFirstConsent('1.0');
  await signIn();

  await command('fault', { match: 'userPrivacyProtocol', kind: 'refuse', text: 'no', times: 1 });
  await expect(reportConsents()).rejects.toThrow('no');
  // The refusal throws before the local write, so the row stays due for the retry.
  expect(waiting()).toBe(1);

  await reportConsents();
  // Counted after the retry, so the third call must add nothing.
  const before = await sent();
  expect(waiting()).toBe(0);
  expect(LocalStore.where('privacyVersion', { isFirst: false, companyCode: 'sandbox' })).toHaveLength(1);
  await reportConsents();
  expect(await sent()).toBe(before);
});
