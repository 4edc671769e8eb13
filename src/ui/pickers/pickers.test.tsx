/*
 * Tests the pickers on three levels: the date arithmetic without a screen, one Wheel by itself,
 * and whole sheets inside AppFrame, worked by taps, scroll events and screen reader actions. The
 * sheet tests open a picker, turn and press, and only then await the answer, because the promise
 * stays open until the sheet is confirmed or closed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { phone } from '@/host/app/index.testing';
import { AppFrame } from '@/ui/layout/AppFrame';
import {
  type DatePart,
  type DatePickerMode,
  type DateRules,
  setPart,
  startOf,
  wheelsFor,
  writeDate,
} from './dateWheels';
import { pick, pickMany } from './pick';
import { pickDate, pickDateTime, pickMonth, pickTime } from './pickDate';
import { pickLinked } from './pickLinked';
import { ROW, Wheel } from './Wheel';

const rules = (mode: DatePickerMode): DateRules => ({ mode, minYear: 2024, maxYear: 2027, minuteStep: 15 });

describe('date wheels', () => {
  // May 20, 09:38, as months count from 0. Without a value the step of 15 starts the minutes at
  // 30.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 20, 9, 38) }));
  afterEach(() => jest.useRealTimers());

  // Each row holds the mode, the value, the part turned, its new value and the text expected. 1999
  // lies before minYear, so that case starts in 2024.
  test.each([
    [1, '2026-01-31', 'month', 2, '2026-02-28'],
    [1, '2024-02-29', 'year', 2025, '2025-02-28'],
    [4, '2025-12', 'year', 2024, '2024-12'],
    [6, '08:37', 'hour', 23, '23:37'],
    [7, '2026-03-01 08:37', 'minute', 45, '2026-03-01 08:45'],
    [2, '9:30', 'minute', 45, '09:45'],
    [2, '09:30:00', 'hour', 7, '07:30'],
    [2, '2026-03-01 18:15:00', 'minute', 0, '18:00'],
    [5, '02-29', 'month', 3, '03-29'],
    // The days on which summer time begins in America and in Europe.
    [3, '2026-03-08 01:30', 'hour', 2, '2026-03-08 02:30'],
    [3, '2026-03-29 02:30', 'minute', 45, '2026-03-29 02:45'],
    [1, '', 'date', 1, '2026-05-01'],
    [6, undefined, 'hour', 9, '09:30'],
    [1, '1999-07-08', 'date', 9, '2024-07-09'],
  ] as const)('mode %i from "%s", %s turned to %i, gives %s', (mode, value, part: DatePart, to, expected) => {
    expect(writeDate(setPart(startOf(value, rules(mode)), part, to), mode)).toBe(expected);
  });

  test('a minute between two steps stays on offer', () => {
    const start = startOf('08:37', rules(6));
    // The minute wheel is the last one; 37 is sorted in between the steps.
    expect(wheelsFor(start, start, rules(6)).at(-1)).toEqual({
      part: 'minute',
      values: [0, 15, 30, 37, 45],
      chosen: 37,
    });
  });
});

test('a wheel that turns slowly chooses nothing on its way, and then follows the finger', () => {
  jest.useFakeTimers();
  const choose = jest.fn();
  render(<Wheel index={1} items={['a', 'b', 'c', 'd']} label="Letter" onChange={choose} />);
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  expect(scrollTo).toHaveBeenLastCalledWith({ y: ROW, animated: false });
  // The rows are hidden from screen readers, so a plain search by text would miss them.
  const item = (text: string) => screen.getByText(text, { includeHiddenElements: true });
  fireEvent.press(item('d'));
  const at = (row: number) =>
    fireEvent.scroll(item('a'), { nativeEvent: { contentOffset: { y: row * ROW } } });
  at(1);
  // Time alone must not end the turning, however slow the phone.
  jest.advanceTimersByTime(3000);
  // Row 2 is passed over; row 3 is the target and ends the muting without a second report.
  for (const row of [2, 3]) at(row);
  expect(choose.mock.calls.flat()).toEqual([3]);
  // Already chosen, so nothing is reported, but the wheel starts turning to row 3 again. The touch
  // ends that, and row 2 then counts.
  fireEvent.press(item('d'));
  fireEvent(item('a'), 'touchStart');
  at(2);
  expect(choose.mock.calls.flat()).toEqual([3, 2]);
  jest.useRealTimers();
});

describe('pickers', () => {
  beforeEach(() => {
    jest.useFakeTimers();
    render(<AppFrame>{null}</AppFrame>);
  });
  afterEach(() => jest.useRealTimers());
  const turn = (label: string, actionName: 'increment' | 'decrement') =>
    fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName } });
  const press = (text: string) => fireEvent.press(screen.getByText(text));

  // Asks within act, so the sheet is drawn when the test goes on; the promise comes back still
  // open.
  function open<T>(ask: () => Promise<T>): Promise<T> {
    let answer!: Promise<T>;
    act(() => {
      answer = ask();
    });
    return answer;
  }

  test('a date is given as it was chosen, and a cancelled choice is forgotten', async () => {
    const ask = () => pickDate({ value: '2026-01-31', min: '2025-01-01', max: '2027-12-31' });
    const cancelled = open(ask);
    turn('Month', 'increment');
    press('Cancel');
    expect(await cancelled).toBeUndefined();
    const chosen = open(ask);
    // From January 31: had the cancelled turn to February stayed, the day would be 28.
    turn('Year', 'increment');
    press('Confirm');
    expect(await chosen).toBe('2027-01-31');
    expect(screen.queryByText('Confirm')).toBeNull();
  });

  test.each([
    ['08:30', [10, 11, 9, 8]],
    ['09:30', [10, 11, 9]],
  ])(
    'a phone that hangs gives what lies in the window, %s, whatever it drew last',
    async (chosen, passed) => {
      const answer = open(() => pickTime({ value: '09:30' }));
      const wheel = screen.getByText('23', { includeHiddenElements: true });
      // One act for all of it, so nothing is drawn between the last scroll event and the press.
      act(() => {
        for (const hour of passed)
          fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { y: hour * ROW } } });
        press('Confirm');
      });
      expect(await answer).toBe(chosen);
    },
  );

  // In order: April 20 is cut to the 10th; 1988 widens the years on offer; May isn't on the wheel,
  // so the turn does nothing; 07:00 starts at 08:30 and goes on to 09:30; the last day includes
  // 18:00.
  test.each([
    [pickDate, { value: '2026-03-20', max: '2026-04-10' }, 'Month', '2026-04-10'],
    [pickDate, { value: '1988-07-08' }, 'Day', '1988-07-09'],
    [pickMonth, { value: '2026-04', max: '2026-04-10' }, 'Month', '2026-04'],
    [pickTime, { value: '07:00', min: '08:30' }, 'Hour', '09:30'],
    [pickDateTime, { value: '2026-04-09 18:00', max: '2026-04-10' }, 'Day', '2026-04-10 18:00'],
  ])('limits, case %#', async (picker, options, wheel, expected) => {
    const answer = open(() => picker(options));
    turn(wheel, 'increment');
    press('Confirm');
    expect(await answer).toBe(expected);
  });

  test('the back key and the owner both close it without a choice', async () => {
    const owner = new AbortController();
    // The abort comes last, because the signal stays aborted and both pickers share it.
    for (const close of [() => phone.pressBack(), () => owner.abort()]) {
      const answer = open(() => pickTime({ signal: owner.signal }));
      act(() => void close());
      expect(await answer).toBeUndefined();
      expect(screen.queryByText('Confirm')).toBeNull();
    }
  });

  test('linked lists: the second choice is one of the first', async () => {
    const months: Record<string, string[]> = { 2024: ['11', '12'], 2025: ['01', '12'] };
    const answer = open(() =>
      pickLinked({
        title: 'Month',
        options: Object.keys(months),
        childrenOf: (year) => months[year]!,
        isSelected: (year, month) => year === '2024' && month === '11',
      }),
    );
    // Both wheels bear the title as their label; the filter keeps the views that a screen reader
    // can reach.
    const wheels = screen.getAllByLabelText('Month', { exact: true }).filter((view) => view.props.accessible);
    // 2025 has no 11, so the first turn puts the second wheel on 01, and the second turn moves it
    // to 12.
    for (const wheel of wheels)
      fireEvent(wheel, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
    press('Confirm');
    expect(await answer).toEqual(['2025', '12']);
  });

  test('of two people with one name, the one that was tapped is chosen, also after a search', async () => {
    // Enough options for the search field; the last two share a name.
    const options = Array.from({ length: 14 }, (_, id) => ({
      id,
      name: id < 12 ? `Person ${id}` : 'Li Wei',
    }));
    const one = open(() => pick({ options, label: ({ name }) => name }));
    fireEvent.changeText(screen.getByLabelText('Search'), 'li w');
    fireEvent.press(screen.getAllByText('Li Wei')[1]!);
    expect(await one).toBe(options[13]);

    // Persons 0 and 1 start ticked. 0 is unticked, and 1 stays in the answer though the search
    // hides it.
    const many = open(() => pickMany({ options, label: ({ name }) => name, isSelected: ({ id }) => id < 2 }));
    press('Person 0');
    fireEvent.changeText(screen.getByLabelText('Search'), 'li w');
    fireEvent.press(screen.getAllByText('Li Wei')[0]!);
    press('Confirm');
    expect(await many).toEqual([options[1], options[12]]);
  });
});
