/*
 * Covers two things that are hard to see by hand: how `Loaded` recovers from bad data and failing
 * services, and how `useToday` passes midnight. The network test puts a stricter signal in place
 * of the host's, so that a listener added too often would show up as extra reloads.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useToday } from '@/core/useToday';
import * as host from '@/host/app';
import { phone } from '@/host/app/index.testing';
import { Loaded } from './HomeCard';

test('an answer that can’t be drawn leaves the card whole, and the next one is drawn', () => {
  // React reports what a boundary catches.
  const silence = jest.spyOn(console, 'error').mockImplementation(() => {});
  const reload = jest.fn();
  const card = (data: { list: string[] }) => (
    <Loaded content={{ data, isLoading: false, reload }}>
      {({ list }) => <Text>{list.join('+')}</Text>}
    </Loaded>
  );
  // A string has no `join`, so drawing throws inside the boundary, which then offers the reload
  // button.
  render(card({ list: '' as unknown as string[] }));
  fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
  expect(reload).toHaveBeenCalled();
  // The new data object is also the boundary's new `resetKey`, which lets it draw again.
  screen.rerender(card({ list: ['a', 'b'] }));
  expect(screen.getByText('a+b')).toBeTruthy();
  silence.mockRestore();
});

test('while its service fails, a card isn’t asked for at each change of the signal', () => {
  const { onNetworkChange } = host;
  // Every subscription gets its own `last`, so a new listener hears the next signal even when the
  // state is the same, while an old one hears only changes.
  jest.spyOn(host, 'onNetworkChange').mockImplementation((listener) => {
    let last: boolean | undefined;
    return onNetworkChange((isConnected) => {
      if (isConnected !== last) listener(isConnected);
      last = isConnected;
    });
  });
  const reload = jest.fn();
  const card = (error?: Error) => (
    <Loaded content={{ error, isLoading: !error, reload }}>{() => null}</Loaded>
  );
  const { rerender } = render(card());
  const hear = (...states: boolean[]) => act(() => states.forEach(phone.connect));
  // The listener hears this first `true` while there is no error, so nothing reloads. The same
  // state in the loop is then held back, unless a failure has subscribed anew.
  hear(true);
  for (let failure = 0; failure < 3; failure++) {
    rerender(card());
    rerender(card(new Error()));
    hear(true);
  }
  expect(reload).not.toHaveBeenCalled();
  // Going offline does nothing; coming back while the error stands reloads once.
  hear(false, true);
  expect(reload).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});

test('midnight also passes on a tablet that is never put away', () => {
  // Months count from 0, so 3 is April. Sixty seconds after 23:59:30 it is 00:00:30 on 1 May.
  jest.useFakeTimers({ now: new Date(2026, 3, 30, 23, 59, 30) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2026-04-30');
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe('2026-05-01');
  jest.useRealTimers();
});
