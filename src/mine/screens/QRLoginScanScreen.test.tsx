/*
 * Runs the sign-in scanner against the test back end, with text entered at the `camera` label in
 * place of a scanned picture. The cases cover a refused inquiry, a sign-in the person declines,
 * and a code that is no sign-in code.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { command, renderScreen, requests, signIn, withBackEnd } from '@/testing';

withBackEnd();

test('a code that stays in front of the camera is not asked for again and again', async () => {
  await signIn();
  await command('fault', { match: 'CheckQRLogin', kind: 'refuse', text: 'Not now' });
  await renderScreen('QRLogin');
  const see = () => fireEvent.changeText(screen.getByLabelText('camera'), 'https://web.test/login?UID=abc');
  see();
  expect(await screen.findByText('Not now')).toBeTruthy();
  see();
  // Gives a second request time to show up. Counting at once would pass even if the repeated code
  // were sent again.
  await act(() => new Promise((later) => setTimeout(later, 300)));
  expect(await requests('CheckQRLogin')).toHaveLength(1);
});

test('nobody is signed in on a page whose code turns out to be a stranger’s', async () => {
  await signIn();
  const { code } = await command<{ code: string }>('weblogin', {});
  const app = await renderScreen('QRLogin');
  fireEvent.changeText(screen.getByLabelText('camera'), code);
  fireEvent.press(await screen.findByText('Don’t sign in'));
  // Declining must close the scanner as well as the question, so only the opening route may
  // remain.
  await waitFor(() => expect(app.routes()).toEqual(['Opener']));
  expect(await command('surroundings')).toMatchObject({ webLogins: [{ state: 'cancelled' }] });
});

test('the back key on a wrong code leaves no dead scanner behind', async () => {
  await signIn();
  const app = await renderScreen('QRLogin');
  fireEvent.changeText(screen.getByLabelText('camera'), 'not a sign-in code');
  expect(await screen.findByText('Scan again')).toBeTruthy();
  await app.pressBack();
  expect(app.routes()).toEqual(['Opener']);
});
