/*
 * Checks the rules for dividing a leave, picking a side, reading a leave of a day and validating a
 * range, without rendering a screen. Rows are made with `fieldsOf` from plain objects, so the
 * reading of the fields is tested along with the rules.
 */
import { fieldsOf } from '@/core/read';
import { pickProblem, wireSpanOf } from './partial';
import { readRecord } from './records';
import { rangeProblem, readLeaveOfDay } from './timeRange';

test.each([
  ['0', 1, 0.5, true, true],
  ['0', 0.5, 0.25, true, false],
  ['0', 1, 0.5, false, false],
  ['0', 1, 1, true, false],
  ['1', '10', '9', false, true],
  ['1', 4, 4, true, false],
  ['2', 8, 1, true, false],
])(
  'unit %p, amount %p, least %p, scheduled %p: divisible is %p',
  (leaveUnit, payHours, minHour, scheduleOnTimecard, is) => {
    expect(readRecord(fieldsOf({ leaveUnit, payHours, minHour, scheduleOnTimecard })).isDivisible).toBe(is);
  },
);

describe('a part of a leave', () => {
  const leave = readRecord(fieldsOf({ startDTM: '2024-05-06 09:00:00', endDTM: '2024-05-08 18:00:00' }));
  const endMoved = { start: leave.start, end: '2024-05-07 18:00' };
  const startMoved = { start: '2024-05-07 09:00', end: leave.end };

  // `current` is the span before the pick. With the end already moved, the start may go back to
  // the start of the leave but not to the second day.
  test.each([
    [leave, 'start', '2024-05-07 09:00', undefined],
    [leave, 'end', '2024-05-08 18:00', undefined],
    [leave, 'start', '2024-05-06 08:55', 'revokeovertime'],
    [leave, 'end', '2024-05-08 18:05', 'revokeovertime'],
    [endMoved, 'start', '2024-05-07 09:00', 'revokebetwentime'],
    [endMoved, 'start', '2024-05-06 09:00', undefined],
    [startMoved, 'end', '2024-05-07 18:00', 'revokebetwentime'],
    [startMoved, 'start', '2024-05-08 09:00', undefined],
  ] as const)('pick %#', (current, side, value, problem) => {
    expect(pickProblem(leave, current, side, value)).toBe(problem && `mobile.module.revoke.${problem}`);
  });

  test('the side that stays goes back with its seconds', () => {
    expect(wireSpanOf(leave, endMoved)).toEqual({
      startDTM: '2024-05-06 09:00:00',
      endDTM: '2024-05-07 18:00',
    });
  });
});

// Without an end from the back end, 06:00 is earlier than 22:00 and so falls on the next day. A
// given end wins over the times.
test.each([
  ['08:00', '08:00', '2024-05-07 08:00', '2024-05-07 08:00'],
  ['22:00', '06:00', '', '2024-05-07 06:00'],
  ['09:00', '18:00', null, '2024-05-06 18:00'],
])('a leave from %s to %s with the end %p ends at %s', (STIME, ETIME, ENDDTM, end) => {
  expect(readLeaveOfDay(fieldsOf({ TIMECARDDATE: '2024-05-06', STIME, ETIME, ENDDTM })).end).toBe(end);
});

// Each change is laid over a valid form. Where several things are wrong, the first check decides:
// all three fields empty reports the start.
test.each([
  [{}, undefined],
  [{ start: '', end: '', remark: '' }, 'starttimeempty'],
  [{ end: '', remark: '' }, 'endtimeempty'],
  [{ remark: '  ', hours: 0 }, 'reasondetailshint'],
  [{ start: '2024-05-07 09:00', hours: undefined }, 'starttimelow'],
  [{ hours: undefined }, 'amountunknown'],
  [{ end: '2024-05-06 09:00', hours: 0 }, 'hourscannotempty'],
])('a range with %j: %s', (change, problem) => {
  const form = { start: '2024-05-06 09:00', end: '2024-05-06 18:00', remark: 'Back', hours: 8, ...change };
  expect(rangeProblem(form)?.split('.').at(-1)).toBe(problem);
});
