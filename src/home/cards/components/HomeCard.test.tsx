import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useToday } from '@/core/useToday';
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
  render(card({ list: '' as unknown as string[] }));
  fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
  expect(reload).toHaveBeenCalled();
  screen.rerender(card({ list: ['a', 'b'] }));
  expect(screen.getByText('a+b')).toBeTruthy();
  silence.mockRestore();
});

test('midnight also passes on a tablet that is never put away', () => {
  jest.useFakeTimers({ now: new Date(2026, 3, 30, 23, 59, 30) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2026-04-30');
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe('2026-05-01');
  jest.useRealTimers();
});
