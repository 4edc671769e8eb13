/*
 * Measures how many rows of the work list stay mounted once it has paged through 5,000 messages.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { mostRowsMounted, report } from '@/testing/bench';

withBackEnd();

test('a long list of work messages', async () => {
  await command('reset', { scenario: 'manymessages' });
  await signIn();
  await renderScreen('WorkList');
  await screen.findByText('Your annual leave has been approved.');
  // Reads the props afresh on each call, since every new page brings a new render.
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  // From 40 to 5,000 in steps of 20 makes 249 rounds, and each waits for its rows before the next
  // begins.
  for (let rows = 40; rows <= 5000; rows += 20) {
    await act(async () => list().onEndReached());
    await waitFor(() => expect(list().data.length).toBeGreaterThanOrEqual(rows), { interval: 5 });
  }
  report('Work messages, 5,000: rows mounted', await mostRowsMounted(100), 100);
  expect(screen.getByText('Store bulletin 5000')).toBeTruthy();
}, 300_000);
