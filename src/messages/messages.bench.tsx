import { screen } from '@testing-library/react-native';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { mostRowsMounted, report } from '@/testing/bench';

withBackEnd();

test('a long list of work messages', async () => {
  await command('reset', { scenario: 'manymessages' });
  await signIn();
  await renderScreen('WorkList');
  await screen.findByText('Your annual leave has been approved.');
  report('Work messages, 5,000: rows mounted', await mostRowsMounted(100), 100);
  expect(screen.getByText('Store bulletin 5000')).toBeTruthy();
}, 300_000);
