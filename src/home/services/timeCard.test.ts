/*
 * Opens the time card through openFeature and checks two things: where the app navigated and which
 * login name the other system received. Each case first waits for the remembered user to be
 * stored, because the hand-off reads the login from there.
 */
import { waitFor } from '@testing-library/react-native';
import { LocalStore } from '@/core/db';
import { NavigationService } from '@/core/navigation';
import { command, requests, signIn, withBackEnd } from '@/testing/backEnd';
import * as messages from '@/ui/overlays/message';
import { waiting } from '@/ui/overlays/waiting';
import { openFeature } from './openFeature';

withBackEnd();

const opened: string[] = [];

/**
 * openFeature returns nothing to await, so the end of the waiting overlay stands for the end of
 * the hand-off. The list is shared and therefore emptied first.
 */
async function press(): Promise<string[]> {
  opened.length = 0;
  NavigationService.setNavigation({ navigate: (route) => opened.push(route), reset: () => {} });
  openFeature('SSSSSSS');
  await waitFor(() => expect(waiting.latest()).toBeUndefined());
  return opened;
}

/** Names that the system was given. */
const handedOver = async () =>
  (await requests('zud/token')).flatMap(({ body }) =>
    body ? [(body as { loginName: string }).loginName] : [],
  );

test('the time card opens once its system has taken the login', async () => {
  await signIn('employee', 'lorvanetw');
  await waitFor(() => expect(LocalStore.where('User', { password: 'sandbox' })).toHaveLength(1));
  // Fails once only, so the first press shows the error and the second gets through.
  await command('fault', { match: 'zud/token', kind: 'status', status: 500, times: 1 });
  const told = jest.spyOn(messages, 'showMessage');
  expect(await press()).toEqual([]);
  expect(told.mock.calls).toEqual([['error', expect.stringContaining('try again')]]);
  expect(await press()).toEqual(['AttendanceTimeCard']);
  expect(await handedOver()).toEqual(['employee']);
});

test('nobody sees the card of the person whose password is still on the phone', async () => {
  await signIn('employee', 'lorvanetw');
  await waitFor(() => expect(LocalStore.where('User', { password: 'sandbox' })).toHaveLength(1));
  // With a foreign user_id the remembered user no longer matches the session, and the hand-off
  // sends an empty name instead.
  LocalStore.write((tx) => tx.update(LocalStore.first('User')!, { user_id: 'a colleague' }));
  await press();
  expect(await handedOver()).toEqual(['']);
});
