/*
 * Checks that a language change takes effect and renews the person's data even when the back end
 * refuses to record it.
 */
import { getLocale } from '@/core/i18n';
import { session } from '@/core/session';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { isShow } from '@/ui/overlays/message';
import { saveLanguage } from './language';

withBackEnd();

test('the language changes with all that is known of the person, also when the back end won’t note it', async () => {
  await signIn();
  await command('fault', { match: 'appSettings', kind: 'status', status: 500 });
  await saveLanguage('ZH-CN');
  expect(getLocale()).toBe('zh');
  // `saveLanguage` returns before the person's data is renewed, so reading the position without
  // this wait could still find the old one.
  await quiet();
  expect([session.loginResponseData?.userInfo?.Position, isShow()]).toEqual(['门店店员', true]);
});
