import { fireEvent, render, screen } from '@testing-library/react-native';
import { InputCard } from './InputCard';
import { OptionCard } from './OptionCard';
import { SwitchCard } from './SwitchCard';
import { settleNumber } from './settleNumber';
import { RemarkTextArea } from './textAreas';

const hours = { maxNum: 24, keepPoint: 2 };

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
  const { settled, problem } = settleNumber(text, rules);
  expect([settled, problem !== undefined]).toEqual([expected, isTold]);
});

test('an input reports every change, and the number it settles on', () => {
  const onChangeText = jest.fn();
  render(<InputCard {...hours} onChangeText={onChangeText} title="Hours" />);
  fireEvent.changeText(screen.getByLabelText('Hours'), '7,5');
  fireEvent(screen.getByLabelText('Hours'), 'endEditing');
  expect(onChangeText.mock.calls).toEqual([['7,5'], ['7.50']]);
  expect(screen.getByDisplayValue('7.50')).toBeTruthy();
});

test.each([
  ['  ten chars.  ', '  ten chars.  '],
  ['eleven char', 'eleven cha'],
])('of "%s" an input of ten characters keeps "%s"', (typed, kept) => {
  render(<InputCard title="Name" />);
  fireEvent.changeText(screen.getByLabelText('Name'), typed);
  expect(screen.getByLabelText('Name').props.value).toBe(kept);
});

test('a remark that is too long keeps its blanks', () => {
  render(<RemarkTextArea maxLength={6} title="Remark" />);
  fireEvent.changeText(screen.getByLabelText('Remark'), 'on my way');
  expect(screen.getByLabelText('Remark').props.value).toBe('on my wa');
});

test('a switch asks its owner for the other state', () => {
  const onPress = jest.fn();
  render(<SwitchCard onPress={onPress} switchState title="Sound" />);
  fireEvent.press(screen.getByRole('switch', { checked: true }));
  expect(onPress.mock.calls).toEqual([[false]]);
});

test('only a row that can be pressed asks for a choice', () => {
  const { rerender } = render(<OptionCard detailText="" onPress={() => {}} title="Type" />);
  expect(screen.queryByText('Please select')).toBeTruthy();
  rerender(<OptionCard detailText="" disabled onPress={() => {}} title="Type" />);
  expect(screen.queryByText('Please select')).toBeNull();
});
