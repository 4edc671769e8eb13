/*
 * Feeds malformed and oddly spelled back-end values to the field readers and the shapes, and pins
 * what each makes of them. Readers fall back to an empty text, `undefined` or an empty list, while
 * shapes leave the key out.
 */
import { fieldsOf, readDay, readDayText, readFlag, readNumber, readTime } from '.';
import { asFigure, asFlag, asList, asRecord, texts } from './shapes';

test('a spoiled reply is read as far as it goes', () => {
  // `null` and 'x' are no records, so two rows remain; in the first, the null `Name` gives way to
  // `Title`, and `Owner` 3 reads as an empty record.
  const reply = fieldsOf({ list: [null, 'x', { ID: 7, Name: null, Title: 'A', Owner: 3 }, { Name: {} }] });
  const rows = reply.rows('List', (row) => [
    row.text('Id'),
    row.text('Name', 'Title'),
    row.record('Owner').text('Name'),
  ]);
  expect(rows).toEqual([
    ['7', 'A', ''],
    ['', '', ''],
  ]);
  expect(fieldsOf(null).rows('List', (row) => row)).toEqual([]);
});

// The exact spelling `id` exists, so its null settles the lookup and `ID` is never tried.
test('an empty field is not filled from one that differs in case only', () => {
  expect(fieldsOf({ id: null, ID: 5 }).text('id')).toBe('');
});

// The +14:00 offset is cut off, not converted, so the day stays the 5th. 02:30 on 2026-03-08 is
// skipped by US clocks, yet must survive.
test.each([
  [readNumber, '1,234.5', 1234.5],
  [readNumber, '', undefined],
  [readNumber, '12abc', undefined],
  [readNumber, null, undefined],
  [readFlag, 'True', true],
  [readFlag, 1, true],
  [readFlag, '0', false],
  [readFlag, 'false', false],
  [readDay, '2026/3/5 0:00:00', '2026-03-05'],
  [readDay, '2026-03-05T00:00:00+14:00', '2026-03-05'],
  [readDay, 20260305, '2026-03-05'],
  [readDay, '2026-02-30', ''],
  [readDay, '0001-01-01T00:00:00', ''],
  [readDayText, '2026-12-31T00:00:00', '2026-12-31'],
  [readDayText, '0001-01-01T00:00:00', ''],
  [readDayText, 'Until further notice', 'Until further notice'],
  [readTime, '9:30:00', '09:30'],
  [readTime, '2026-03-08T02:30:00', '02:30'],
  [readTime, '2026-03-08', ''],
] as [(value: unknown) => unknown, unknown, unknown][])('%p of %p is %p', (read, value, expected) =>
  expect(read(value)).toBe(expected),
);

test('of several spellings in another case the first one asked for counts, not the first one sent', () => {
  expect(fieldsOf({ empName: '林悦', englishName: 'Joy' }).text('EnglishName', 'EmpName')).toBe('Joy');
  // An exact match on the second name doesn't beat a case-blind match on the first.
  expect(fieldsOf({ EmpName: '林悦', EngLishName: 'Joy' }).text('EnglishName', 'EmpName')).toBe('Joy');
});

test('a shape keeps what fits it and what it does not name, and drops the rest', () => {
  const asDay = asRecord({
    ...texts('name', 'note', 'code'),
    isOff: asFlag,
    parts: asList(asRecord({ hours: asFigure })),
  });
  const parts = [null, 7, { hours: '7.50' }, { hours: 'x' }];
  // `toStrictEqual` also fails on keys holding `undefined`, so `name` must be absent.
  expect(asDay({ name: {}, note: '', code: 0, isOff: 'false', parts, other: [1] })).toStrictEqual({
    note: '',
    code: '0',
    isOff: false,
    parts: [{ hours: '7.50' }, {}],
    other: [1],
  });
  // 'x' follows whichever fallback `readFlag` gets, which `asFlag` takes as no flag.
  expect(asDay({ isOff: 'x', parts: '' })).toStrictEqual({});
  expect(asDay([7])).toBeUndefined();
});
