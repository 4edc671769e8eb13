/*
 * Opens the care page while the request for its address is made to fail once, and checks that it
 * recovers by the button or on a new visit.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { command, quiet, renderScreen, signIn, withBackEnd } from '@/testing';

withBackEnd();

const open = () => renderScreen('VaviZara');

test('an address that can’t be had is asked for again', async () => {
  await signIn();
  await command('fault', { match: 'employeeCare', kind: 'status', status: 500, times: 1 });
  await open();
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText(/\/care\/$/);
});

test('what fails after a visit doesn’t disturb the next one', async () => {
  await signIn();
  // The failure takes 400 ms and the page is left after about 100, so it comes in when the second
  // visit has begun.
  await command('fault', { match: 'employeeCare', kind: 'status', status: 500, ms: 400, times: 1 });
  await open();
  // So that it has been asked.
  await act(() => new Promise((later) => setTimeout(later, 100)));
  screen.unmount();
  await open();
  await screen.findByText(/\/care\/$/);
  await act(quiet);
  screen.getByText(/\/care\/$/);
});
