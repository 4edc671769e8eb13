import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Navigation } from '@/core/routes';
import { command, quiet, signIn, withBackEnd } from '@/testing/backEnd';
import CarePage from './CarePage';

withBackEnd();

const route = { key: 'care', name: 'VaviZara', params: undefined } as const;
const open = () => render(<CarePage navigation={{} as Navigation} route={route} />);

test('an address that can’t be had is asked for again', async () => {
  await signIn();
  await command('fault', { match: 'employeeCare', kind: 'status', status: 500, times: 1 });
  open();
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText(/\/care\/$/);
});

test('what fails after a visit doesn’t disturb the next one', async () => {
  await signIn();
  await command('fault', { match: 'employeeCare', kind: 'status', status: 500, ms: 400, times: 1 });
  const { unmount } = open();
  // So that it has been asked.
  await act(() => new Promise((later) => setTimeout(later, 100)));
  unmount();
  open();
  await screen.findByText(/\/care\/$/);
  await act(quiet);
  screen.getByText(/\/care\/$/);
});
