/*
 * Signs in, sets the date that the server reports, wakes the app and looks whether the account was
 * signed out. The two rows lie on either side of the last day.
 */
import { rememberedUser } from '@/core/accounts';
import { phone } from '@/host/app/index.testing';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import { AlertManager } from '@/ui/overlays/alert';
import { listen } from './listeners';

withBackEnd();

test.each([
  ['still counts on that day', '2099-12-30', 0, 'director'],
  ['is over on the next one', '2099-12-31', 1, undefined],
])('an account whose last day is 30 December 2099 %s', async (_, date, alerts, remembered) => {
  const alert = { isShow: false, show: jest.fn() };
  AlertManager.register(alert);
  await signIn('director');
  const text = JSON.stringify({ result: true, data: { date } });
  await command('fault', { match: 'timeService', kind: 'status', status: 200, text });
  // Listening starts after the sign-in, so the wake below is what triggers the check.
  const stop = listen();
  phone.wake();
  await quiet();
  stop();
  expect([alert.show.mock.calls.length, rememberedUser()?.name]).toEqual([alerts, remembered]);
});
