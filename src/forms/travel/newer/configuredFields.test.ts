/*
 * Checks which problem an entry in a configured field reports and which value is sent for it. The
 * fields are made by readConfiguredFields, so reading the reply is covered as well.
 */
import { fieldsBody, fieldsProblem, readConfiguredFields } from './configuredFields';

const field = (FieldType: string, more: object = {}) =>
  readConfiguredFields([{ FieldId: 'f', FieldName: 'Seats', FieldType, QASValuelist: {}, ...more }])[0]!;

test.each([
  ['0', '1.5', 'Seats must be a whole number above 0.'],
  ['0', '0', 'Seats must be a whole number above 0.'],
  ['0', '12', undefined],
  ['1', '1.2.3', 'Seats must be a number.'],
  ['1', '150.000', 'Seats: This can be read in two ways. Write it like 1200 or 1.20.'],
  ['2', ' ', 'Please fill in Seats.'],
])('a required field of type %s with "%s"', (type, text, problem) => {
  // The empty optional field in front must be passed over for the second one's problem to be
  // found.
  expect(fieldsProblem([field('0'), { ...field(type, { QaIsMustin: '1' }), text }])).toBe(problem);
});

test('only the option types send a key; whole-number keys come first', () => {
  // "car" is written first, yet JavaScript lists 10 and 20 before it, so "Train" is preselected.
  const QASValuelist = { car: 'Car', 20: 'Plane', 10: 'Train' };
  const fields = [
    field('4', { QASValuelist }),
    field('2', { QASValuelist }),
    { ...field('4'), text: 'Boat' },
    { ...field('1'), text: '2,5' },
  ];
  expect(fieldsBody(fields).map(({ fieldValue }) => fieldValue)).toEqual(['10', 'Train', 'Boat', '2.5']);
});
