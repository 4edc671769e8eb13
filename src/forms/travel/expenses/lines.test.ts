/*
 * Checks the shared expense code: how typed amounts are read or refused, how lines add up, which
 * problem a line reports, and how the older form's advances follow its lines. The cases reuse the
 * same choice objects, because currencies are compared by identity and a copy with the same id
 * would match no line.
 */
import { type Choice, newItem } from '@/forms/common/apply';
import { followLines } from '../older/advances';
import { amountOf, amountProblem } from './amounts';
import { type Expense, emptyExpense, linesProblem, totalsOf } from './lines';

const [cny, usd, hotel] = ['CNY', 'USD', 'Hotel'].map((label) => ({ id: label, label })) as [
  Choice,
  Choice,
  Choice,
];
const choices = { categories: [hotel], currencies: [cny, usd] };
/**
 * A line starts with a category and with CNY, the first currency, so a case names only what it is
 * about.
 */
const line = (values: Partial<Expense>) =>
  newItem({ ...emptyExpense(choices, ''), category: hotel, ...values });
const shown = (totals: { amount: string; currency: Choice }[]) =>
  totals.map(({ amount, currency }) => `${amount} ${currency.label}`);

// "150.000" is refused because its point could part thousands or decimals, while "12,5" has one
// reading.
test.each([
  ['1,234.5', '1234.50'],
  ['1,234.50', '1234.50'],
  ['150.000', undefined],
  ['12,5', '12.50'],
  ['-5', '-5.00'],
  ['0', '0.00'],
  ['1.2.3', undefined],
  ['12abc', undefined],
  ['12.345', undefined],
  ['1,2345.50', undefined],
])('%s is read as %s, or refused', (typed, amount) => {
  // A text is either read or reported: one without an amount must have a problem, and one with an
  // amount must have none.
  expect([amountOf(typed), Boolean(amountProblem(typed))]).toEqual([amount, !amount]);
});

// The second case puts the USD line first and still expects CNY first, the order of the choices.
test.each<[string, Partial<Expense>[], string[]]>([
  ['are exact', [{ amount: '0.10' }, { amount: '1,234.5' }, {}, { amount: '0.2' }], ['1234.80 CNY']],
  ['follow the company’s order', [{ amount: '2', currency: usd }, { amount: '1' }], ['1.00 CNY', '2.00 USD']],
  ['leave out what adds up to nothing', [{ amount: '5' }, { amount: '-5' }], []],
])('totals %s', (_, lines, totals) => {
  expect(shown(totalsOf(lines.map(line)))).toEqual(totals);
});

// The fourth case lacks a category and an end date and has a bad amount; the category is reported
// because it is checked first.
test.each<[Partial<Expense>, boolean, string | undefined]>([
  [{}, false, undefined],
  [{ startDate: '2026-03-02', endDate: '2026-03-04' }, true, undefined],
  [{}, true, 'Please choose the end date.'],
  [{ category: undefined, amount: 'x' }, true, 'Please choose the expense type.'],
  [{ startDate: '2026-03-03', endDate: '2026-03-02' }, false, 'It ends before it starts.'],
  [{ startDate: '2026-03-01' }, false, 'It starts before the trip does.'],
  [{ endDate: '2026-03-05' }, false, 'It ends after the trip does.'],
  [{ advance: '1.2.3' }, false, amountProblem('1.2.3')],
])('the check of a second line with %j', (values, needsEndDate, problem) => {
  const trip = { startDate: '2026-03-02', endDate: '2026-03-04', needsEndDate };
  expect(linesProblem([line({ endDate: '2026-03-04' }), line(values)], trip)).toBe(
    problem && `Expense 2: ${problem}`,
  );
});

describe('the older form’s advances', () => {
  const [first, second, third] = [
    line({ amount: '100' }),
    line({ amount: '50' }),
    line({ amount: '7', currency: usd }),
  ];
  // These differ on purpose from the sums of the lines, 150 CNY and 7 USD, to tell a kept figure
  // from a recomputed one.
  const typedOver = [
    { currency: cny, amount: '80' },
    { currency: usd, amount: '5' },
  ];

  // A typed figure gives way only where its currency's sum changes: 101 + 50 makes 151.00 CNY,
  // while the 5 USD stays.
  test.each([
    [
      'stay when an amount is only rewritten',
      [{ ...first, amount: '100.00' }, second, third],
      ['80 CNY', '5 USD'],
    ],
    ['follow a changed amount', [{ ...first, amount: '101' }, second, third], ['151.00 CNY', '5 USD']],
    [
      'follow a line into its new currency',
      [first, { ...second, currency: usd }, third],
      ['100.00 CNY', '57.00 USD'],
    ],
    ['go with their currency’s last line', [first, second], ['80 CNY']],
  ])('%s', (_, lines, advances) => {
    expect(shown(followLines(typedOver, [first, second, third], lines))).toEqual(advances);
  });
});
