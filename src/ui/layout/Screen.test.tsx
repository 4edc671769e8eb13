import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Loadable } from './LoadState';
import { Screen } from './Screen';

const error = { text: 'Server is down' };

function show(state: Partial<Loadable<string[] | null>>, reload = () => {}) {
  render(
    <Screen
      empty={{ title: 'No forms' }}
      footer={<Text>Submit</Text>}
      state={{ isLoading: false, reload, ...state }}
    >
      {(rows) => <Text>{rows.join()}</Text>}
    </Screen>,
  );
}

test.each([
  ['loading', { isLoading: true }, ['Loading…']],
  ['loaded', { data: ['leave'] }, ['leave', 'Submit']],
  ['refreshing', { data: ['leave'], isLoading: true }, ['leave', 'Submit']],
  ['an empty list', { data: [] }, ['No forms', 'Submit']],
  ['no record', { data: null }, ['No forms']],
  ['failed', { error }, ['Server is down', 'Try again']],
  ['failed after an empty answer', { data: [], error }, ['Server is down', 'Try again', 'Submit']],
  ['a failed refresh', { data: ['leave'], error }, ['leave', 'Server is down', 'Try again', 'Submit']],
])('%s', (_, state, expected) => {
  show(state);
  const texts = ['Loading…', 'leave', 'No forms', 'Server is down', 'Try again', 'Submit'];
  const isShown = (text: string) =>
    screen.queryByText(text, { exact: false }) ?? screen.queryByLabelText(text);
  expect(texts.filter(isShown)).toEqual(expected);
});

test('another try loads again', () => {
  const reload = jest.fn();
  show({ error }, reload);
  fireEvent.press(screen.getByText('Try again'));
  expect(reload).toHaveBeenCalledTimes(1);
});
