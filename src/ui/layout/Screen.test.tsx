/*
 * Checks what `Screen` shows in each state of a load, that another try reloads, and how much room
 * it leaves at the bottom for the phone's bar and the keyboard. The tests of states render through
 * `show`; those of room wrap the screen in fixed insets and read `paddingBottom`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DeviceEventEmitter, KeyboardAvoidingView, StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import { ActionBar } from '@/ui/controls/ActionBar';
import type { Loadable } from './LoadState';
import { Screen } from './Screen';

const error = { text: 'Server is down' };

/**
 * Fills in what a case leaves out. Without `data` it is undefined, which `Screen` treats
 * differently from null.
 */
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

// The footer goes with an answer: it is there for an empty list, even after a failure, but not for
// null or before the first data.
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
  // `expected` has to follow the order of this array, which says nothing about the order on the
  // screen.
  const texts = ['Loading…', 'leave', 'No forms', 'Server is down', 'Try again', 'Submit'];
  // Not exact, because a notice joins its note and the reason into one text. The placeholder has
  // only a label.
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

const BAR = 48;

const onPhone = (content: ReactElement) => (
  <SafeAreaInsetsContext value={{ top: 0, bottom: BAR, left: 0, right: 0 }}>{content}</SafeAreaInsetsContext>
);

// Above the footer the list itself is to leave 0, or the 48 of the bar would count twice.
test.each([
  ['a list', { scroll: false }, BAR],
  ['a list above a footer', { scroll: false, footer: <ActionBar>{null}</ActionBar> }, 0],
])('%s keeps clear of the phone’s own bar once', (_, props, room) => {
  render(onPhone(<Screen {...props}>{<Text>last row</Text>}</Screen>));
  // Climbs two levels to the view with the padding, so another wrapper in between would break
  // this.
  const place = screen.getByText('last row').parent!.parent!;
  expect(StyleSheet.flatten(place.props.style).paddingBottom).toBe(room);
});

// Of 800 points the keyboard covers the lower 300. On Android the navigator has made room for it, but for the phone's bar.
const ios = 800;
const android = 500 + BAR;
// The keyboard begins at 500. On iOS the frame ends at 800, so 300 are covered; a list or footer
// that keeps 48 for the bar needs only 252 more. On Android the frame ends at 548: the 48 left
// over are that same bar, which gives 0, while fields get the 48.
test.each([
  ['a list on iOS', { scroll: false }, ios, 300 - BAR],
  ['a list on Android', { scroll: false }, android, 0],
  ['a footer on iOS', { footer: <ActionBar>{null}</ActionBar> }, ios, 300 - BAR],
  ['a footer on Android', { footer: <ActionBar>{null}</ActionBar> }, android, 0],
  ['fields on iOS', {}, ios, 300],
  ['fields on Android', {}, android, BAR],
])('the keyboard neither covers nor lifts %s too far', async (_, props, height, room) => {
  render(onPhone(<Screen {...props}>{null}</Screen>));
  const frame = () => screen.UNSAFE_getByType(KeyboardAvoidingView).children[0] as ReactTestInstance;
  const layout = { x: 0, y: 100, width: 360, height: height - 100 };
  // Nothing is laid out in a test, and without a frame `KeyboardAvoidingView` finds no overlap, so
  // the frame is passed in by hand. Its handler calls `persist` on the event.
  await act(async () => frame().props.onLayout({ nativeEvent: { layout }, persist() {} }));
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates: { screenY: 500 } }));
  expect(StyleSheet.flatten(frame().props.style).paddingBottom).toBe(room);
});
