import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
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
