/*
 * Checks the figures, ring and number format of a leave balance. The date is fixed at 2026-07-01,
 * so what has expired doesn't depend on the day of the run.
 */
import { figuresOf, gaugeOf, type LeaveBalance, LeaveLimitNumberFormate } from './leaveBalances';

const figures = (balance: LeaveBalance) => {
  const { remain, total, approving, isInDays, expires } = figuresOf(balance, '2026-07-01');
  return [remain, total, approving, isInDays, expires];
};

// In the second case the grants add up: 0 + 0.5 + 0.1 + 0.2 is 0.8. The earliest date has nothing
// left and the next is past, which leaves 2026-12-31 ahead of 2027-03-31.
test.each<[string, LeaveBalance, unknown[]]>([
  [
    'figures of its own, with what last year left',
    { creaditUnit: '0', creaditRemain: '3', creaditTotal: 10, LASTYEARREMAINDAYS: '2', creaditApproving: '' },
    [3, 12, 0, true, undefined],
  ],
  [
    'only those of its grants',
    {
      creaditApproving: '1.5',
      creaditBranch: [
        { creaditUnit: '1', creaditRemain: 0, creaditTotal: 8, expDate: '2026-08-31' },
        { creaditUnit: '1', creaditRemain: 0.5, creaditTotal: 1, expDate: '2026-06-30' },
        { creaditUnit: '1', creaditRemain: 0.1, creaditTotal: 4, expDate: '2027-03-31' },
        { creaditUnit: '1', creaditRemain: 0.2, creaditTotal: 4, expDate: '2026-12-31' },
      ],
    },
    [0.8, 17, 1.5, false, '2026-12-31'],
  ],
])('%s', (_, balance, expected) => expect(figures(balance)).toEqual(expected));

// 3 of 12 fills 25 per cent; more than the total stays at 100, and a total of 0 is never divided
// by.
test.each([
  [-1, 12, 100, 'orange'],
  [0, 12, 100, '#ddd'],
  [3, 12, 25, '#14be4b'],
  [15, 12, 100, '#14be4b'],
  [1, 0, 100, '#14be4b'],
])('%d of %d left', (remain, total, fill, color) => {
  expect(gaugeOf(remain, total)).toEqual({ fill, color });
});

test('amounts have two decimals', () => {
  expect(['', '7.5', 3].map(LeaveLimitNumberFormate)).toEqual(['0.00', '7.50', '3.00']);
});
