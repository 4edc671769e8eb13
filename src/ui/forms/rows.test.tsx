/*
 * Checks how form rows treat what is typed, pressed or set by their owner. The first part runs the
 * settling of numbers as a plain table; the rest draws rows and finds them by their spoken label,
 * as a person would. The tests with a focused field follow a text that is too long from typing to
 * leaving, with a fake clock where a message waits. Messages and corrections outlive a single row,
 * so the tests ask for them through functions and not on the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { isShow, showNull } from '@/ui/overlays/message';
import { takeCorrection } from './correction';
import { InputCard } from './InputCard';
import { OptionCard } from './OptionCard';
import { SwitchCard } from './SwitchCard';
import { settleNumber } from './settleNumber';
import { RemarkTextArea, TextAreaCard } from './textAreas';

// An open message or a fake clock left by one test would otherwise reach the next.
afterEach(() => {
  jest.useRealTimers();
  showNull();
});

const hours = { maxNum: 24, keepPoint: 2 };

// '7.456' is left alone because its point may also group thousands, which it can't after a lone 0
// as in '0.456'. '30' becomes '24' and not '24.00', as the maximum is written as it was given.
// '1234.5' can't be filled up to '1234.50', which has seven characters where six are allowed.
// '007' has no number rule and isn't read as a number at all.
test.each([
  ['0.456', hours, '0.46', false],
  ['7.456', hours, '7.456', true],
  ['7,5', hours, '7.50', false],
  ['12', hours, '12.00', false],
  ['30', hours, '24', true],
  ['30', { maxNum: 24 }, '24', true],
  ['', hours, '', false],
  ['12abc', hours, '12abc', true],
  ['1,234.50', { keepPoint: 2 }, '1234.50', false],
  ['1234.5', { keepPoint: 2, maxLength: 6 }, '1234.5', true],
  ['007', {}, '007', false],
])('"%s" left in an input with %j becomes "%s"', (text, rules, expected, isTold) => {
  // Only a problem counts as told: '0.456' becomes '0.46' with a correction but without a problem.
  const { settled, problem } = settleNumber(text, rules);
  expect([settled, problem !== undefined]).toEqual([expected, isTold]);
});

test('an input reports every change, and the number it settles on', () => {
  const onChangeText = jest.fn();
  render(<InputCard {...hours} onChangeText={onChangeText} title="Hours" />);
  fireEvent.changeText(screen.getByLabelText('Hours'), '7,5');
  fireEvent(screen.getByLabelText('Hours'), 'endEditing');
  // The owner first gets the text as typed, comma included, and the settled number through the
  // same callback once editing ends.
  expect(onChangeText.mock.calls).toEqual([['7,5'], ['7.50']]);
  expect(screen.getByDisplayValue('7.50')).toBeTruthy();
});

// The first text has fourteen characters, but only ten between its outer blanks, so it is kept
// whole; the second has eleven.
test.each([
  ['  ten chars.  ', '  ten chars.  '],
  ['eleven char', 'eleven cha'],
])('of "%s" an input of ten characters keeps "%s"', (typed, kept) => {
  render(<InputCard title="Name" />);
  fireEvent.changeText(screen.getByLabelText('Name'), typed);
  expect(screen.getByLabelText('Name').props.value).toBe(kept);
});

// Blanks don't use up the limit: the six letters 'onmywa' fit, and the result is eight characters
// long.
test('a remark that is too long keeps its blanks', () => {
  render(<RemarkTextArea maxLength={6} title="Remark" />);
  fireEvent.changeText(screen.getByLabelText('Remark'), 'on my way');
  expect(screen.getByLabelText('Remark').props.value).toBe('on my wa');
});

// Both helpers look the field up anew at each call, so they see the latest drawing.
describe('while a field has the focus', () => {
  const field = () => screen.getByLabelText('City');
  const shown = () => field().props.value;

  test.each([
    ['row', InputCard],
    ['text area', TextAreaCard],
  ])('a %s leaves the letters of a word alone until it is composed', (_, Field) => {
    const onChangeText = jest.fn();
    render(<Field maxLength={10} onChangeText={onChangeText} title="City" />);
    fireEvent(field(), 'focus');
    // Each pair holds what is typed and what the owner gets. The field goes on showing all of it,
    // since cutting Latin letters that are still being composed would spoil the word; the finished
    // 'in 上海市' has only six characters and fits.
    for (const [typed, kept] of [
      ['in shang hai', 'in shang h'],
      ['in shang hai shi', 'in shang h'],
      ['in 上海市', 'in 上海市'],
    ]) {
      fireEvent.changeText(field(), typed);
      expect(shown()).toBe(typed);
      expect(onChangeText).toHaveBeenLastCalledWith(kept);
    }
    fireEvent(field(), 'endEditing');
    fireEvent(field(), 'blur');
    expect(shown()).toBe('in 上海市');
    // The text was too long only for a while, so nobody has to hear of it.
    expect(isShow()).toBe(false);
  });

  test('what is too long is counted, told after a pause, and goes when the field is left', () => {
    jest.useFakeTimers();
    render(<TextAreaCard maxLength={5} title="City" />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), 'Shanghai');
    expect(screen.getByText('8 / 5')).toBeTruthy();
    // The message is due 3000 ms after the typing: not yet at 2900, but there 100 later.
    act(() => jest.advanceTimersByTime(2900));
    expect(isShow()).toBe(false);
    act(() => jest.advanceTimersByTime(100));
    expect(isShow()).toBe(true);
    // Whoever submits right after that hasn't seen what is left.
    act(() => jest.advanceTimersByTime(1000));
    // By now 4000 ms have passed since the typing, more than the 3500 for which a correction is
    // kept, so it is still there only because its time runs from the message.
    expect(takeCorrection()).toBeTruthy();
    fireEvent(field(), 'blur');
    expect(shown()).toBe('Shang');
    fireEvent(field(), 'focus');
    // The cut is final; a new focus doesn't bring the longer text back.
    expect(shown()).toBe('Shang');
  });

  test('whoever a submission has told that a text is too long isn’t told again', () => {
    jest.useFakeTimers();
    render(<TextAreaCard maxLength={5} title="City" />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), 'Shanghai');
    act(() => jest.advanceTimersByTime(1000));
    // Taking the correction also clears it, and the message that was still waiting must then stay
    // away.
    expect(takeCorrection()).toBeTruthy();
    act(() => jest.advanceTimersByTime(5000));
    expect(isShow()).toBe(false);
  });

  test('what was pasted is cut at once', () => {
    render(<InputCard maxLength={5} title="City" />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), 'Shang');
    // 4005 characters arrive in one change. Unlike typed letters they are cut during the focus,
    // and the message comes without a pause.
    fireEvent.changeText(field(), `Shang${'hai '.repeat(1000)}`);
    expect(shown()).toBe('Shang');
    expect(isShow()).toBe(true);
  });

  test('its owner can set another text', () => {
    const { rerender } = render(<InputCard maxLength={5} title="City" value="" />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), 'Shanghai');
    rerender(<InputCard maxLength={5} title="City" value="Shang" />);
    // 'Shang' is just the cut form of what was typed, so the owner has only stored what it was
    // given and the field keeps the longer text. A different text, as below, does replace it.
    expect(shown()).toBe('Shanghai');
    rerender(<InputCard maxLength={5} title="City" value="Xi’an" />);
    expect(shown()).toBe('Xi’an');
  });

  // With `keepPoint` the row holds a number, which isn't composed from letters, so the cut needn't
  // wait.
  test('a number is cut at once', () => {
    render(<InputCard keepPoint={2} maxLength={5} title="City" />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), '1234567');
    expect(shown()).toBe('12345');
  });
});

test('a switch asks its owner for the other state', () => {
  const onPress = jest.fn();
  render(<SwitchCard onPress={onPress} switchState title="Sound" />);
  fireEvent.press(screen.getByRole('switch', { checked: true }));
  expect(onPress.mock.calls).toEqual([[false]]);
});

// The prompt fills an empty detail, and would mislead on a row that doesn't react.
test('only a row that can be pressed asks for a choice', () => {
  const { rerender } = render(<OptionCard detailText="" onPress={() => {}} title="Type" />);
  expect(screen.queryByText('Please select')).toBeTruthy();
  rerender(<OptionCard detailText="" disabled onPress={() => {}} title="Type" />);
  expect(screen.queryByText('Please select')).toBeNull();
});

test('a row opens one picker, however late a phone handles the second tap', async () => {
  let close = () => {};
  // The promise stays open until `close` is called, as a picker does until it is answered.
  const open = jest.fn(() => new Promise<void>((answer) => (close = answer)));
  render(<OptionCard detailText="Annual" onPress={open} title="Type" />);
  const tap = (timeStamp: number) => fireEvent.press(screen.getByText('Type'), { timeStamp });
  // The taps are 600 ms apart by their time stamps, and the second comes while the first picker is
  // still open.
  for (const at of [1000, 1600]) tap(at);
  expect(open).toHaveBeenCalledTimes(1);
  // Waiting inside `act` lets the row handle the closed picker before the next tap.
  await act(async () => close());
  tap(3000);
  expect(open).toHaveBeenCalledTimes(2);
});
