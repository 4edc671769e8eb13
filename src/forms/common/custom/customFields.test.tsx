// biome-ignore-all lint/correctness/noComponentHookFactories: defined once for each test
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { renderInApp } from '@/testing';
import { CustomFieldList } from './CustomFieldList';
import {
  type CustomFields,
  customFieldsBody,
  customFieldsProblem,
  readCustomFields,
  withChoice,
  withLevelsAfresh,
  withText,
} from './customFields';

/**
 * A field as the back end sends it. Its id is also its key and title, so the same word turns up in
 * the bodies and the messages below.
 */
const field = (Id: string, FieldType: string, more = {}) => ({
  Id,
  FieldKey: Id,
  FieldText: Id,
  FieldType,
  ...more,
});
/**
 * Unless a label is given it is the value in capitals, so `option('cn')` is sent as "cn&&CN".
 * `ParentValue` names the choice one level up under which the option is offered.
 */
const option = (SelectValue: string, ParentValue = '', SelectLabel = SelectValue.toUpperCase()) => ({
  SelectValue,
  SelectLabel,
  ParentValue,
});
/**
 * A cascade of three levels with two early ends: "b" has no shops, and "va" has no cities. Only
 * the lowest level is required.
 */
const places = [
  field('Country', '6', { FieldSelect: [option('cn'), option('de'), option('va')] }),
  field('City', '6', { ParentLevel: 'Country', FieldSelect: [option('sh', 'cn'), option('b', 'de')] }),
  field('Shop', '6', { ParentLevel: 'City', IsRequired: true, FieldSelect: [option('s1', 'sh')] }),
  field('Note', '2'),
];

/**
 * Makes the choices one after another, each on the fields the last one left. The ids must
 * therefore run from the top level down: "sh" isn't offered before "cn" is chosen, and an id that
 * isn't on offer throws.
 */
function choose(fields: CustomFields, ...ids: string[]) {
  return ids.reduce((now, id) => {
    const entry = now.shown.find(({ options }) => options.some((one) => one.id === id))!;
    return withChoice(now, entry.field, entry.options.find((one) => one.id === id)!);
  }, fields);
}

test('a new choice drops the levels below it, and offers the next one afresh', () => {
  const filled = choose(readCustomFields(places), 'cn', 'sh', 's1');
  expect(customFieldsBody(filled)).toEqual({ Country: 'cn&&CN', City: 'sh&&SH', Shop: 's1&&S1', Note: '' });
  const again = choose(filled, 'de');
  // City and Shop both have Country in their `under`, so both go. City comes back at the end,
  // behind Note, with "b" as its one option; Shop stays away until a city is chosen.
  expect(again.shown.map((entry) => [entry.field.id, entry.options.length])).toEqual([
    ['Country', 3],
    ['Note', 0],
    ['City', 1],
  ]);
  expect(customFieldsBody(again)).toEqual({ Country: 'de&&DE', City: '', Note: '' });
  expect(customFieldsBody(again, { emptyLevel: '&&' }).City).toBe('&&');
});

// With nothing or just "cn" chosen, an open level still leads down to Shop. After "de" and "b"
// Shop has no options, and after "va" City has none; a level without options has no row, so
// nothing is left to ask for.
test.each([
  [[], 'Please select Shop'],
  [['cn'], 'Please select Shop'],
  [['cn', 'sh', 's1'], undefined],
  [['de', 'b'], undefined],
  [['va'], undefined],
])('after %j a required level that can be reached is asked for: %s', (ids, problem) => {
  expect(customFieldsProblem(choose(readCustomFields(places), ...ids))).toBe(problem);
});

test('fields that are come back to ask for the levels below a choice afresh', () => {
  // Choosing "cn" once more is what clears the levels: City returns empty, and Shop is out of the
  // body but still asked for.
  const again = withLevelsAfresh(choose(readCustomFields(places), 'cn', 'sh', 's1'));
  expect(customFieldsBody(again)).toEqual({ Country: 'cn&&CN', Note: '', City: '' });
  expect(customFieldsProblem(again)).toBe('Please select Shop');
});

const required = { IsRequired: true };
// Each case holds the field, the typed text, the expected problem and the body, which is built
// even when there is a problem. "0.555" would go out as "0.56", a number nobody has seen yet, so
// it is reported. "1234.5" isn't filled up to two decimals, as "1234.50" would exceed its length
// of 6. The switch is dropped on reading, whereas the unknown type 9 is sent empty and, having no
// row, isn't asked for though required.
test.each([
  [field('Seats', '0', required), '', 'Please enter Seats', { Seats: '' }],
  [field('Seats', '0'), '12a', 'Seats must be a whole number', { Seats: '12a' }],
  [field('Fare', '1'), '1.2.3', 'Fare must be a number', { Fare: '1.2.3' }],
  [field('Fare', '1'), '5,5', undefined, { Fare: '5.50' }],
  [field('Fare', '1'), '0.555', expect.stringMatching(/^Fare: .*decimal/), { Fare: '0.56' }],
  [
    field('Fare', '1'),
    '150.000',
    'Fare: This can be read in two ways. Write it like 1200 or 1.20.',
    { Fare: '150.000' },
  ],
  [field('Fare', '1', { FieldLength: 6 }), '1234.5', undefined, { Fare: '1234.5' }],
  [
    field('Rules', '8', { ...required, IsShowCheckBox: true }),
    'false',
    'Please agree to Rules',
    { Rules: 'false' },
  ],
  [field('Rules', '8', required), '', undefined, { Rules: '' }],
  [field('Note', '2', { FieldLength: 5 }), '  Quiet ', undefined, { Note: 'Quiet' }],
  [field('Switch', '5', required), '', undefined, {}],
  [field('New', '9', required), '', undefined, { New: '' }],
])('%j with "%s": %s', (wire, text, problem, body) => {
  const read = readCustomFields([wire]);
  // For the switch `all` is empty, so no text is written and the body stays empty.
  const fields = read.all.reduce((now, one) => withText(now, one, text), read);
  expect([customFieldsProblem(fields), customFieldsBody(fields)]).toEqual([problem, body]);
});

test('a number counts before its row is left, and of two equal labels the tapped one', async () => {
  // Set at each render of `Host`, so the test can read the state from outside.
  let latest!: CustomFields;
  function Host() {
    const [fields, setFields] = useState(() =>
      readCustomFields([
        field('Fare', '1'),
        field('Shop', '4', { FieldSelect: [option('a', '', 'Central'), option('b', '', 'Central')] }),
      ]),
    );
    latest = fields;
    return <CustomFieldList fields={fields} onChange={setFields} />;
  }
  await renderInApp(<Host />);
  // No blur is fired, so the "7.00" expected below has to come from `customFieldsBody`.
  fireEvent.changeText(screen.getByLabelText('Fare'), '7');
  fireEvent.press(screen.getByLabelText('Shop'));
  // Both options read "Central". The second is "b"; finding the choice by its label would give
  // "a".
  fireEvent.press((await screen.findAllByRole('radio'))[1]!);
  // The choice is stored after the picker's promise settles, so the row has to show it before
  // `latest` is read.
  await screen.findByLabelText('Shop, Central');
  expect(customFieldsBody(latest)).toEqual({ Fare: '7.00', Shop: 'b&&Central' });
});
