/*
 * Checks how typed amounts are read, which keys a field takes while one is being typed, and that
 * sums stay exact.
 */
import { formatAmount } from './amounts';
import { readTypedAmount, sum, typingProblem } from './decimal';

test.each([
  ['12,5', '12.5'],
  ['0,125', '0.125'],
  ['1,234.5', '1234.5'],
  ['1.234,5', '1234.5'],
  ['1,234,567', '1234567'],
  ['1.200.000', '1200000'],
  ['1 200', '1200'],
  ['1\u202f234\u202f567,5', '1234567.5'],
  ["1'200.50", '1200.5'],
  ['1’200', '1200'],
  ['١٬٢٠٠٫٥', '1200.5'],
  ['١،٥', '1.5'],
  [' 007.50 ', '7.5'],
  ['.5', '0.5'],
  ['8.', '8'],
  ['１２。５', '12.5'],
  ['١٢٫٥', '12.5'],
  ['9007199254740993.01', '9007199254740993.01'],
])('a typed %p is %s', (typed, amount) => expect(readTypedAmount(typed)).toEqual({ amount }));

// "1e3" and "0x10" are numbers to JavaScript, but nobody types an amount that way.
test.each(['1.2.3', '12abc', '1,23,4', '1e3', '0x10', '1 2', '1 200 5', '1 200,300.5', '.', ',', '-', '--1'])(
  'a typed %p is refused',
  (typed) => expect(readTypedAmount(typed)).toEqual({ problem: 'notANumber' }),
);

// Up to two places, three digits after a lone separator could be thousands or decimals. With three
// places they count as decimals: "-2,500" is -2.5, which `min` lets through.
test.each(['1,234', '1.234', '150.000', '-2,500'])('a typed %p can mean two amounts', (typed) => {
  expect(readTypedAmount(typed, { places: 2 })).toEqual({ problem: 'ambiguous' });
  expect(readTypedAmount(typed)).toEqual({ problem: 'ambiguous' });
  expect(readTypedAmount(typed, { places: 3, min: -9 }).problem).not.toBe('ambiguous');
});

test('a field takes the keys that can still make an amount', () => {
  const rules = { places: 2, max: '9999999' };
  const taken = [
    '',
    '.',
    '1',
    '1,',
    '1,20',
    '1,200',
    '1,200,',
    '1,200,0',
    '1,200,000.5',
    '0.12',
    '10.000',
    '1 ',
    '1 2',
    '1.200.0',
    '1,2300.5',
  ];
  // "0.120" and "12345.678" can't be the start of grouped thousands, so their third decimal is one
  // too many.
  const refused = ['0.120', '1,200.505', '12345.678', '12a', '-', '-1', '10000000'];
  expect([...taken, ...refused].filter((typed) => typingProblem(typed, rules))).toEqual(refused);
});

test.each(['1,200.5', '10.125', '1.234.567,5', '1 200,5'])(
  'every character of %p can be replaced',
  (typed) => {
    const rules = { places: 2, max: '9999999' };
    // Takes out one character, then puts it back. "10.125" without its 1 is "0.125", which passes
    // only because it is shorter than the text before.
    for (let at = 0; at < typed.length; at++) {
      const left = typed.slice(0, at) + typed.slice(at + 1);
      expect([left, typingProblem(left, rules, typed)]).toEqual([left, undefined]);
      expect([typed, typingProblem(typed, rules, left)]).toEqual([typed, undefined]);
    }
  },
);

// Zeros at the end don't count as places, so "1.50" fits one place; "1,0000" looks like bad
// grouping, so there they do.
test.each([
  [' ', 'empty'],
  ['1.25', 'tooManyPlaces'],
  ['1.50', undefined],
  ['1,0000', 'tooManyPlaces'],
  ['-1', 'tooSmall'],
  ['24', undefined],
  ['24.1', 'tooLarge'],
])('%p against the rules: %s', (typed, problem) =>
  expect(readTypedAmount(typed, { places: 1, max: 24 }).problem).toBe(problem),
);

test('sums and rounding are exact', () => {
  // Plain numbers would add up to 0.30000000000000004.
  expect(sum([0.1, '0.2', null]).toFixed()).toBe('0.3');
  expect(formatAmount(1234.005)).toBe('1,234.01');
});
