import { render, screen } from '@testing-library/react-native';
import { command, signIn, withBackEnd } from '@/testing/backEnd';
import { ASSISTANT } from '../services/serviceEntry';
import ServiceEntry from './ServiceEntry';

withBackEnd();

test('what the assistant has written to one person is no news to the next', async () => {
  const entry = (permissions: string[]) => (
    <ServiceEntry close={() => {}} notice={{ payload: { data: permissions.length > 0, permissions } }} />
  );
  await command('reset', { scenario: 'help' });
  await signIn();
  render(entry([ASSISTANT]));
  await screen.findByRole('button', { name: 'Zarn assistant, something new' });

  screen.rerender(entry([]));
  await command('reset', {});
  await signIn('manager');
  screen.rerender(entry([ASSISTANT]));
  await screen.findByRole('button', { name: 'Zarn assistant' });
});
