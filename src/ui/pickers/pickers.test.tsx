import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InputCard, SwitchCard, settle } from '@/ui/forms/cards';
import { type DatePickerHandle, DatePickerModal } from './DatePickerModal';
import {
  type DatePart,
  type DatePickerMode,
  type DateRules,
  setPart,
  startOf,
  wheelsFor,
  writeDate,
} from './dateWheels';
import { OptionPicker } from './OptionPicker';

const rules = (mode: DatePickerMode): DateRules => ({ mode, minYear: 2024, maxYear: 2027, minuteStep: 15 });

describe('date wheels', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 20, 9, 38) }));
  afterEach(() => jest.useRealTimers());

  test.each([
    [1, '2026-01-31', 'month', 2, '2026-02-28'],
    [1, '2024-02-29', 'year', 2025, '2025-02-28'],
    [4, '2025-12', 'year', 2024, '2024-12'],
    [6, '08:37', 'hour', 23, '23:37'],
    [7, '2026-03-01 08:37', 'minute', 45, '2026-03-01 08:45'],
    [1, '', 'date', 1, '2026-05-01'],
    [6, undefined, 'hour', 9, '09:30'],
    [1, '1999-07-08', 'date', 9, '2024-07-09'],
  ] as const)('mode %i from "%s", %s turned to %i, gives %s', (mode, value, part: DatePart, to, expected) => {
    expect(writeDate(setPart(startOf(value, rules(mode)), part, to), mode)).toBe(expected);
  });

  test('a minute between two steps stays on offer', () => {
    const start = startOf('08:37', rules(6));
    expect(wheelsFor(start, start, rules(6)).at(-1)).toEqual({
      part: 'minute',
      values: [0, 15, 30, 37, 45],
      chosen: 37,
    });
  });
});

describe('pickers', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const turn = (label: string, actionName: 'increment' | 'decrement') =>
    fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName } });
  const press = (text: string) => {
    fireEvent.press(screen.getByText(text));
    act(() => jest.runOnlyPendingTimers());
  };

  test('a date is given as it was chosen, and a cancelled choice is forgotten', () => {
    let picker: DatePickerHandle | null = null;
    const onPickerConfirm = jest.fn();
    const onPickerCancel = jest.fn();
    render(
      <DatePickerModal
        datePickerMode={1}
        maxYear={2027}
        minYear={2025}
        onPickerCancel={onPickerCancel}
        onPickerConfirm={onPickerConfirm}
        ref={(handle) => {
          picker = handle;
        }}
        selectedValue="2026-01-31"
      />,
    );
    act(() => picker?.show());
    turn('Month', 'increment');
    press('Cancel');
    expect(onPickerCancel).toHaveBeenCalledTimes(1);
    act(() => picker?.show());
    turn('Year', 'increment');
    press('Confirm');
    expect(onPickerConfirm).toHaveBeenCalledWith('2027-01-31');
    expect(screen.queryByText('Confirm')).toBeNull();
  });

  test.each([
    ['as a map', { 2024: ['11', '12'], 2025: ['01', '12'] }],
    [
      'as lists',
      {
        firstData: ['2024', '2025'],
        secondData: [
          ['11', '12'],
          ['01', '12'],
        ],
      },
    ],
  ])('linked lists, %s: the second choice is one of the first', (_, dateData) => {
    const done = jest.fn();
    render(
      <OptionPicker
        component={2}
        dateData={dateData}
        onPickerDone={done}
        pickerTitle="Month"
        selectedValue={['2024', '11']}
        showPicker
      />,
    );
    const [years] = screen
      .getAllByLabelText('Month', { exact: true })
      .filter((view) => view.props.accessible);
    fireEvent(years!, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
    press('Confirm');
    expect(done).toHaveBeenCalledWith(['2025', '01']);
  });
});

describe('cards', () => {
  const hours = { maxNum: 24, keepPoint: 2, isFixed: true, keyboardType: 'numeric' } as const;
  const amount = { keepPoint: 2, isFixed: true, keyboardType: 'numeric' } as const;

  test.each([
    ['7.456', hours, '7.46'],
    ['30', hours, 24],
    ['abc', hours, 0],
    ['', hours, 0],
    ['12', hours, '12.00'],
    ['12', amount, '12'],
    ['12.5', amount, '12.50'],
    ['30', { maxNum: 24 }, '30'],
    ['  ten chars.  ', {}, '  ten chars.  '],
    ['eleven char', {}, 'eleven cha'],
  ])('"%s" left in an input with %j becomes %j', (text, numberRules, value) => {
    expect(settle(text, numberRules)).toBe(value);
  });

  test('an input shows what its owner has, and reports the value it settles on', () => {
    const onEndEditing = jest.fn();
    const { rerender } = render(<InputCard {...hours} onEndEditing={onEndEditing} title="Hours" value="1" />);
    const input = () => screen.getByLabelText('Hours');
    fireEvent.changeText(input(), '99');
    fireEvent(input(), 'endEditing', { nativeEvent: { text: '99' } });
    expect(onEndEditing).toHaveBeenCalledWith(24);
    expect(input().props.value).toBe('24');
    rerender(<InputCard {...hours} title="Hours" textValue="3" value="1" />);
    expect(input().props.value).toBe('1');
  });

  test('half an hour typed with a comma is not lost', () => {
    const onEndEditing = jest.fn();
    render(<InputCard {...hours} onEndEditing={onEndEditing} title="Hours" />);
    fireEvent.changeText(screen.getByLabelText('Hours'), '7,5');
    fireEvent(screen.getByLabelText('Hours'), 'endEditing', { nativeEvent: { text: '7,5' } });
    expect(onEndEditing).toHaveBeenCalledWith('7.50');
  });

  test('a switch changes by itself, or leaves it to its owner', () => {
    const onPress = jest.fn();
    const { rerender } = render(<SwitchCard onPress={onPress} title="Sound" />);
    const isOn = () => screen.getByRole('switch').props.accessibilityState.checked;
    fireEvent.press(screen.getByRole('switch'));
    expect([isOn(), onPress.mock.calls]).toEqual([true, [[true]]]);
    rerender(<SwitchCard flag onPress={onPress} switchState={false} title="Sound" />);
    fireEvent.press(screen.getByRole('switch'));
    expect([isOn(), onPress.mock.lastCall]).toEqual([false, []]);
  });
});
