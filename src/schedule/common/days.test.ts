/*
 * Checks the date arithmetic behind the schedule: ends of months, runs of days, the grid's weeks
 * and the hours of a shift part.
 */
import { datesOf, monthsOf, rangeOfMonth, sameDayIn } from '@/core/dates/days';
import { periodOf } from '../grid/periods';
import { hoursOfPart } from './shiftTimes';

// 1900 is divisible by 100 but not by 400, so its February has 28 days.
test.each([
  ['2024-02', '2024-02-29'],
  ['2023-02', '2023-02-28'],
  ['1900-02', '1900-02-28'],
  ['2024-12', '2024-12-31'],
])('%s ends on %s, which stands in for a 31st', (month, last) => {
  expect(rangeOfMonth(month).endDate).toBe(last);
  expect(sameDayIn(month, '2025-01-31')).toBe(last);
});

// The March and October rows cross European clock changes, where steps of 24 hours in local time
// could skip or repeat a date.
test.each([
  ['2024-03-30', '2024-04-01', ['2024-03-30', '2024-03-31', '2024-04-01']],
  ['2024-10-26', '2024-10-28', ['2024-10-26', '2024-10-27', '2024-10-28']],
  ['2024-02-28', '2024-03-01', ['2024-02-28', '2024-02-29', '2024-03-01']],
  ['2024-03-02', '2024-03-01', []],
  ['', '', []],
])('from %p to %p every day comes once', (startDate, endDate, dates) => {
  expect(datesOf({ startDate, endDate })).toEqual(dates);
});

test('a period has the months between its ends as well', () => {
  expect(monthsOf({ startDate: '2024-11-30', endDate: '2025-01-01' })).toEqual([
    '2024-11',
    '2024-12',
    '2025-01',
  ]);
});

// 2024-05-05 is a Sunday and still belongs to the week from 29 April.
test.each([
  [0, '2024-05-05', '2024-04-29', '2024-05-05'],
  [0, '2024-05-06', '2024-05-06', '2024-05-12'],
  [1, '2024-05-05', '2024-04-22', '2024-04-28'],
  [2, '2024-05-05', '2024-05-06', '2024-05-12'],
] as const)('the grid’s week %i on %s runs from Monday %s to %s', (option, today, startDate, endDate) => {
  expect(periodOf(option, today)).toEqual({ option, dates: datesOf({ startDate, endDate }) });
});

// 22:00 to 02:00 is -1200 minutes, and 1440 more makes 240, or 4 hours.
test.each([
  ['22:00', '02:00', 4],
  ['09:00', '09:00', 24],
  ['09:00', '12:20', 3.33],
])('a part from %s to %s has %d hours', (from, to, hours) => {
  expect(hoursOfPart([from, to])).toBe(hours);
});
