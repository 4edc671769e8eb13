import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Navigation } from '@/core/routes';
import { command, signIn, withBackEnd } from '@/login/testing/backEnd';
import CarePage from './CarePage';

withBackEnd();

test('an address that can’t be had is asked for again', async () => {
  await signIn();
  await command('fault', { match: 'employeeCare', kind: 'status', status: 500, times: 1 });
  const route = { key: 'care', name: 'VaviZara', params: undefined } as const;
  render(<CarePage navigation={{} as Navigation} route={route} />);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText(/\/care\/$/);
});
