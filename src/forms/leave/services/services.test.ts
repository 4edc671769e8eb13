/*
 * Checks the leave form's number fields, the limit on repetition and the reading of balances, from
 * tables of literal inputs without any request. The balance cases set the company code through a
 * CompanyHelper of their own, and the totals they expect depend on the module's tenant seeing that
 * same code.
 */
import { CompanyHelper } from '@/core/tenant';
import { readCredits } from './credits';
import { repeatEndProblem } from './span';
import { typedHours, typedRepeatCount } from './typedNumbers';

// The last column says whether the person is told. A count above 365 is cut down silently, while
// "0" and "1a" become 1 with a message.
test.each([
  ['', '', false],
  ['0', '1', true],
  ['1a', '1', true],
  ['012', '12', false],
  ['400', '365', false],
])('the repeat count "%s" becomes "%s"', (typed, text, isTold) => {
  const count = typedRepeatCount(typed);
  expect([count.text, count.problem !== undefined]).toEqual([text, isTold]);
});

// "before" in a result means that the keystroke was ignored. "7." keeps its point so that typing
// can go on, and "0.125" has one decimal too many. "7.100" could be a thousand or a fraction, so
// it is also explained.
test.each([
  ['007', { text: '7' }],
  ['12a', { text: '12' }],
  ['1 200', { text: '', problem: 'wrong' }],
  ['7.', { text: '7.' }],
  ['7,05', { text: '7.05' }],
  ['7.100', { text: 'before', problem: 'This can be read in two ways. Write it like 1200 or 1.20.' }],
  ['0.125', { text: 'before' }],
  ['10000', { text: 'before' }],
  ['1.2.3', { text: '', problem: 'wrong' }],
  ['.5', { text: '', problem: 'wrong' }],
])('class hours typed as "%s"', (typed, result) => {
  expect(typedHours(typed, 'before', 'wrong')).toEqual(result);
});

// A year after a leap day is taken as 28 February, which makes 2025-02-28 the last date allowed
// and 2025-03-01 the first refused.
test.each([
  ['2024-02-29', /after the start/],
  ['2024-03-01', undefined],
  ['2025-02-28', undefined],
  ['2025-03-01', /one year/],
])('leave from 2024-02-29 repeating until %s', (until, problem) => {
  const span = { startDate: '2024-02-29', endDate: '2024-02-29', startTime: '09:00', endTime: '18:00' };
  expect(repeatEndProblem(span, until)).toEqual(problem && expect.stringMatching(problem));
});

test.each([
  ['sandbox', { total: '12', share: 0.68 }],
  ['tarvo', { total: '10', share: 0.82 }],
])('balances at %s add up exactly, and an overdrawn one has an empty bar', (company, first) => {
  new CompanyHelper().setCompanyCode(company);
  const period = { creaditName: 'Annual', creaditUnit: '0', creaditTotal: '10', LASTYEARREMAINDAYS: 2 };
  // The periods cover a title from the year, a year of "0" that falls back to the name, and an
  // overdrawn balance whose share must stay at 0.
  const creaditBranch = [
    { ...period, creaditRemain: 8.2, creaditUsed: 1.8, effectiveYear: '2026' },
    { ...period, creaditRemain: '0.05', effectiveYear: '0' },
    { ...period, creaditRemain: -1, creaditUsed: 13 },
  ];
  // The second credit has null for its periods and must still read as an empty list with "0"
  // remaining.
  expect(readCredits([{ creaditApproving: '', creaditBranch }, { creaditBranch: null }])).toMatchObject([
    {
      remain: '7.25',
      approving: '0',
      periods: [{ title: '2026', ...first }, { title: 'Annual' }, { share: 0 }],
    },
    { remain: '0', periods: [] },
  ]);
});
