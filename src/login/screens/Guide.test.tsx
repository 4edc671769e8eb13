/*
 * Skips the guide on a phone that still holds three kinds of sign-in records, and checks that they
 * are gone while the chosen language stays.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { getConfig, LocalStore, setConfig } from '@/core/db';
import { push } from '@/host/push/index.testing';
import { renderScreen } from '@/testing';

test('whoever used the phone before the guide is not signed in after it', async () => {
  LocalStore.write((tx) => {
    tx.create('User', { name: 'ann', password: 'pw' });
    tx.create('CodeLogin', { name: 'ann', refreshtoken: 'by SMS' });
    tx.create('ADFSToken', { userName: 'ann', astoken: 'by single sign-on' });
  });
  // The guide writes a language only where none is set, so this '2' must not turn into its '0'.
  setConfig('language', { value: '2' });
  const app = await renderScreen('Guide', undefined, { stubs: 'others' });
  expect(push.permissionAsked).toBe(1);

  fireEvent.press(screen.getByRole('button', { name: 'Skip' }));
  expect(app.routes()).toEqual(['CompanyCode']);
  // One list for all three types, so a single record left over fails the test.
  const left = (['User', 'CodeLogin', 'ADFSToken'] as const).flatMap((type) => LocalStore.all(type));
  expect([left, getConfig('language')?.value]).toEqual([[], '2']);
});
