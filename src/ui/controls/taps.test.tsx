import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { Wheel } from '@/ui/pickers/Wheel';
import { Button } from './Button';
import { StepSlider } from './StepSlider';
import { AppText } from './text';
import { Touchable } from './touchable';

interface Place {
  x?: number;
  y?: number;
}

let start = 0;
beforeEach(() => {
  start += 10_000;
});

/** `at` counts from the test's start; `handled` is when a busy phone gets to it. */
function tap(text: string, at: number, { x = 100, y = 100 }: Place = {}, handled = at) {
  const nativeEvent = { pageX: x, pageY: y, timestamp: start + at };
  fireEvent.press(screen.getByText(text), { nativeEvent, timeStamp: 5e12 + start + handled });
}

const refuse = jest.fn();
afterEach(() => refuse.mockClear());

function Page({ link = false }) {
  const [isOpen, setOpen] = useState(false);
  const answer = link ? (
    <AppText onPress={refuse}>Refuse</AppText>
  ) : (
    <Button onPress={refuse} title="Refuse" />
  );
  return isOpen ? <View>{answer}</View> : <Button onPress={() => setOpen(true)} title="Open" />;
}

describe('the second tap of a double tap does not press what the first one opened', () => {
  test.each([100, 250, 390])('%i ms later', (gap) => {
    for (const link of [false, true]) {
      render(<Page link={link} />);
      tap('Open', 0);
      tap('Refuse', gap, { x: 108, y: 94 });
      tap('Refuse', gap + 200);
      expect(refuse).not.toHaveBeenCalled();
      tap('Refuse', gap + 700);
      expect(refuse).toHaveBeenCalledTimes(1);
      refuse.mockClear();
      screen.unmount();
      start += 10_000;
    }
  });

  test('on a phone that was busy with opening it', () => {
    render(<Page />);
    tap('Open', 0);
    tap('Refuse', 200, {}, 900);
    expect(refuse).not.toHaveBeenCalled();
  });
});

test('a slider that has come under the finger keeps its value', () => {
  render(<Page />);
  tap('Open', 0);
  render(<StepSlider label="Share" max={10} onChange={() => {}} value={0} />);
  const touch = (at: number) => ({ nativeEvent: { pageX: 100, pageY: 100, timestamp: start + at } });
  const takes = (at: number) => screen.getByLabelText('Share').props.onStartShouldSetResponder(touch(at));
  expect([takes(200), takes(700)]).toEqual([false, true]);
});

test.each([
  ['elsewhere', () => tap('Refuse', 120, { y: 160 })],
  [
    'by a key or a screen reader',
    () => fireEvent.press(screen.getByText('Refuse'), { timeStamp: start + 120 }),
  ],
])('what has just opened takes a quick press %s', (_, press) => {
  render(<Page />);
  tap('Open', 0);
  press();
  expect(refuse).toHaveBeenCalledTimes(1);
});

test('a control that was there takes every tap, however quick', () => {
  const press = jest.fn();
  render(
    <View>
      {['1', '2'].map((key) => (
        <Touchable key={key} onPress={() => press(key)}>
          <AppText>{key}</AppText>
        </Touchable>
      ))}
    </View>,
  );
  for (const [i, key] of ['1', '1', '2', '1'].entries()) tap(key, i * 80, { x: key === '1' ? 100 : 144 });
  expect(press.mock.calls.flat()).toEqual(['1', '1', '2', '1']);
});

test.each([
  ['a touch', 90_000, 95_000],
  ['a press by a screen reader', 1.8e12, 95_000],
  ['a touch, and then one by a screen reader', 95_000, 1.8e12],
])('a button that presses once still hears a finger after %s', (_, first, second) => {
  const press = jest.fn();
  render(<Button onPress={press} title="Punch" />);
  for (const timeStamp of [first, first + 100, second])
    fireEvent.press(screen.getByText('Punch'), { timeStamp });
  expect(press).toHaveBeenCalledTimes(2);
});

test('taps turn a wheel on, though another choice lies under the finger each time', () => {
  const choose = jest.fn();
  render(<Wheel index={0} items={['a', 'b', 'c', 'd']} label="Letter" onChange={choose} />);
  for (const [i, letter] of ['b', 'c', 'd'].entries()) tap(letter, i * 120);
  expect(choose.mock.calls.flat()).toEqual([1, 2, 3]);
});
