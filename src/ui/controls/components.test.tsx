/*
 * Renders controls, form fields, the header and avatars as a user would meet them and checks what
 * they show and which handlers they call. Colours are read from the flattened style, with the
 * tenant's put into the shared `session` before rendering. Double taps are imitated through the
 * `timeStamp` of press events, so no test has to wait. A few helpers, such as the one that splits
 * text for marking, are called directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Image, StyleSheet } from 'react-native';
import { resetTenant, session } from '@/core/session';
import { AppTextInput } from '@/ui/forms/inputs';
import { RemarkTextArea, TextAreaCard } from '@/ui/forms/textAreas';
import { Header } from '@/ui/layout/Header';
import { avatarColor, avatarLetter, EmployeeAvatar, freshAddress } from '@/ui/media/avatar';
import { Button } from './Button';
import { highlightPieces } from './text';

// Tenant colours live in the shared session; left there, they would colour the buttons of later
// tests.
afterEach(resetTenant);

/**
 * Styles are nested lists in which the last entry wins, so flattening gives the colour that is
 * really shown.
 */
const background = (name: string) =>
  StyleSheet.flatten(screen.getByRole('button', { name }).props.style).backgroundColor;

describe('submit buttons', () => {
  // The pressed colour is empty on purpose: a tenant needn't have set every colour.
  const tenant = { btnBg: '#111111', btnBgClick: '', btnBgUnClick: '#333333' };

  // Busy keeps the normal colour, unlike disabled. A colour in `style` beats the tenant's, and a
  // secondary button ignores the tenant altogether.
  test.each([
    ['theme', undefined, {}, '#14be4b'],
    ['theme, disabled', undefined, { disabled: true }, '#D1D1D1'],
    ['tenant', tenant, {}, '#111111'],
    ['tenant, disabled', tenant, { disabled: true }, '#333333'],
    ['tenant, busy', tenant, { busy: true }, '#111111'],
    ['own before tenant', tenant, { style: { backgroundColor: '#222222' } }, '#222222'],
    ['only the main button is the tenant’s', tenant, { variant: 'secondary' }, '#EFF3F0'],
  ] as const)('%s', (_, color, props, expected) => {
    // Must come before `render`, so that the first drawing already finds the tenant's colours.
    session.companyResponseData = { color };
    render(<Button {...props} title="Go" />);
    expect(background('Go')).toBe(expected);
  });

  // `rerender` keeps the same mounted button, so anything left over from being disabled or busy
  // would show up in the last step. A freshly rendered one could not reveal that.
  test('a button that was disabled looks and works like any other afterwards', () => {
    const press = jest.fn();
    const { rerender } = render(<Button disabled onPress={press} title="Go" />);
    fireEvent.press(screen.getByText('Go'));
    expect(press).not.toHaveBeenCalled();
    rerender(<Button busy onPress={press} title="Go" />);
    fireEvent.press(screen.getByText('Go'));
    expect(press).not.toHaveBeenCalled();
    rerender(<Button onPress={press} title="Go" />);
    fireEvent.press(screen.getByText('Go'));
    expect(press).toHaveBeenCalledTimes(1);
    expect(background('Go')).toBe('#14be4b');
  });

  test('a double tap counts once', () => {
    const press = jest.fn();
    render(<Button onPress={press} title="Go" />);
    // The tap at 1200 comes 200 ms after the first and is dropped; the one at 2000 is a press of
    // its own, which makes two.
    for (const timeStamp of [1000, 1200, 2000]) fireEvent.press(screen.getByText('Go'), { timeStamp });
    expect(press).toHaveBeenCalledTimes(2);
  });
});

test('an input shows its focus on the line', () => {
  render(<AppTextInput placeholder="Name" showLine />);
  // A function, because the style has to be read anew after the focus event.
  const line = () => StyleSheet.flatten(screen.getByLabelText('Name').props.style).borderBottomColor;
  expect(line()).toBe('#d9d9d9');
  fireEvent(screen.getByLabelText('Name'), 'focus');
  expect(line()).toBe('#74D486');
});

// The first row mixes Arabic-Indic, Persian, Thai and Latin digits, and a number keyboard turns
// them all into Latin ones. The Arabic decimal sign becomes a point. With the default keyboard the
// text stays as typed, digits included.
test.each([
  ['phone-pad', '٠٥٠۱๒3', '050123'],
  ['decimal-pad', '١٢٫٥', '12.5'],
  ['default', 'الغرفة ١٢', 'الغرفة ١٢'],
] as const)('an input with the keyboard %s reads %s as %s', (keyboardType, typed, read) => {
  const onChangeText = jest.fn();
  render(<AppTextInput keyboardType={keyboardType} onChangeText={onChangeText} placeholder="Entry" />);
  fireEvent.changeText(screen.getByPlaceholderText('Entry'), typed);
  expect(onChangeText).toHaveBeenCalledWith(read);
});

test('the header calls the handler of what it shows', () => {
  const back = jest.fn();
  const done = jest.fn();
  const title = jest.fn();
  const { rerender } = render(<Header onBack={back} title="Forms" />);
  fireEvent.press(screen.getByText('Forms'));
  fireEvent.press(screen.getByLabelText('Back'));
  // The title was pressed too, but without `onTitlePress` that must not reach another handler.
  expect([back, done, title].map((fn) => fn.mock.calls.length)).toEqual([1, 0, 0]);
  rerender(
    <Header
      onBack={back}
      onTitlePress={title}
      startAction={{ title: 'Done', onPress: done }}
      title="Forms"
    />,
  );
  fireEvent.press(screen.getByText('Forms'));
  fireEvent.press(screen.getByText('Done'));
  // The count for back is still 1, from before the rerender: neither the title nor the start
  // action may set it off.
  expect([back, done, title].map((fn) => fn.mock.calls.length)).toEqual([1, 1, 1]);
});

test('a double tap on a button of the header deletes one thing, not two', () => {
  const remove = jest.fn();
  render(<Header actions={[{ title: 'Delete', icon: 'delete', onPress: remove }]} />);
  for (const timeStamp of [1000, 1200]) fireEvent.press(screen.getByLabelText('Delete'), { timeStamp });
  expect(remove).toHaveBeenCalledTimes(1);
});

// Case counts, so the capital "Anna" stays unmarked. Matches don't overlap: in "aaa" the first two
// letters are taken and one is left. A point is searched as a point and not as a pattern, and an
// empty search marks nothing.
test.each([
  ['Anna, Hannah', 'anna', 'Anna, H|[anna]|h'],
  ['aaa', 'aa', '[aa]|a'],
  ['a.b', '.', 'a|[.]|b'],
  ['text', '', 'text'],
  [undefined, 'x', ''],
])('marks in "%s" every "%s"', (full, searched, expected) => {
  const pieces = highlightPieces(full, searched).map(({ text, marked }) => (marked ? `[${text}]` : text));
  expect(pieces.join('|')).toBe(expected);
});

describe('text areas', () => {
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Why'), text);
  const shown = () => screen.getByLabelText('Why').props.value;

  // The emoji is dropped before the text is cut, so five letters still fit. 𠮷 takes two UTF-16
  // units and would make the second text six long; it goes as a whole, for a cut at five would
  // leave half a character.
  test('what is too long is cut, and the owner gets what is shown', () => {
    const onChangeText = jest.fn();
    render(<TextAreaCard maxLength={5} onChangeText={onChangeText} title="Why" />);
    type('ab👍cdefgh');
    expect(onChangeText).toHaveBeenLastCalledWith('abcde');
    expect(shown()).toBe('abcde');
    expect(screen.getByText('5 / 5')).toBeTruthy();
    type('1234𠮷');
    expect(shown()).toBe('1234');
  });

  // Spaces and line breaks don't count: "a b", a break and "c d" make 4. One more letter is cut
  // together with the space before it.
  test('a remark counts what can be seen', () => {
    render(<RemarkTextArea maxLength={4} showCount title="Why" />);
    type('a b\nc d');
    expect(shown()).toBe('a b\nc d');
    expect(screen.getByText('4 / 4')).toBeTruthy();
    type('a b\nc d e');
    expect(shown()).toBe('a b\nc d');
  });

  // The limit holds for typing, not for what the owner passes in, hence 4 / 2. An empty string
  // from the owner is a value like any other and must replace the old text.
  test("the owner's text shows whole, and its owner can empty it", () => {
    const { rerender } = render(<TextAreaCard maxLength={2} textValue="long" title="Why" />);
    expect(screen.getByText('4 / 2')).toBeTruthy();
    rerender(<TextAreaCard maxLength={2} textValue="" title="Why" />);
    expect(shown()).toBe('');
    screen.unmount();
    render(<RemarkTextArea textValue="text" title="Why" />).rerender(
      <RemarkTextArea textValue="" title="Why" />,
    );
    expect(shown()).toBe('');
  });
});

describe('avatar', () => {
  // A Chinese name gives its last character, an English one its first letter. Where the wanted
  // name is missing or empty the other one serves, and with neither there is no letter.
  test.each([
    [{ EmpName: '王小明', EnglishName: 'Ming' }, true, '明'],
    [{ EmpName: '王小明', EnglishName: 'Ming' }, false, 'M'],
    [{ EmpName: '王小明' }, false, '明'],
    [{ EmpName: '', EnglishName: 'Ann' }, true, 'A'],
    [{}, true, undefined],
  ])('letter of %j, read as Chinese: %s', (person, inChinese, letter) => {
    expect(avatarLetter(person, inChinese)).toBe(letter);
  });

  test('colours and addresses', () => {
    expect(['A13', 'A1X'].map(avatarColor)).toEqual(['#f8eeb0', '#94f062']);
    const now = dayjs('2026-01-02T03:04:05');
    // The time is joined with & where the address already has a query, otherwise with a question
    // mark.
    expect(freshAddress('https://a/b?c=1', now)).toBe('https://a/b?c=1&time=20260102030405');
    expect(freshAddress('https://a/b', now)).toBe('https://a/b?time=20260102030405');
  });

  test('a photo that does not load gives way to the letter', () => {
    render(<EmployeeAvatar actor="https://a/b" actorCacheFalse EmpID="1" EnglishName="Ann" />);
    expect(screen.queryByText('A')).toBeNull();
    // The test loads no picture, so the failure is reported to the image by hand.
    fireEvent(screen.UNSAFE_getByType(Image), 'error');
    expect(screen.getByText('A')).toBeTruthy();
  });
});
