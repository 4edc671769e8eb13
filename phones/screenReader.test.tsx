/*
 * Checks what a screen reader can reach and what it is told, by the rules of the phone that the
 * test runs as. `wayTo` collects a text with all its ancestors, and a text counts as in reach when
 * none of them is hidden. The first test stacks dialogs and a message over a page and takes the
 * dialogs away again; the second looks at single texts inside larger controls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform, StyleSheet, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { AppFrame } from '@/ui/layout/AppFrame';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { pickDate } from '@/ui/pickers/pickDate';
import { Wheel } from '@/ui/pickers/Wheel';
import { ConsentLine } from '@/verify';

const isIPhone = Platform.OS === 'ios';

/** By the rules of the phone that the test runs as. The library's own check takes those of both together. */
function isHidden({ props }: ReactTestInstance): boolean {
  // A view that is not laid out is hidden on both phones, whatever its accessibility props say.
  if (StyleSheet.flatten(props.style)?.display === 'none') return true;
  return isIPhone
    ? props.accessibilityElementsHidden === true
    : props.importantForAccessibility === 'no-hide-descendants';
}

/** The text and all that it lies in. */
function wayTo(text: string): ReactTestInstance[] {
  // Climbs until `parent` is null, which the filter drops. A text that is not there gives an empty
  // way, so callers have to check for that.
  const way = [screen.queryByText(text, { includeHiddenElements: true })];
  while (way.at(-1)) way.push(way.at(-1)!.parent);
  return way.filter((view) => view !== null);
}

const inReach = () =>
  ['page', 'Delete it?', 'Which day?', 'Saved'].filter((text) => {
    const way = wayTo(text);
    return way.length > 0 && !way.some(isHidden);
  });

const said = () =>
  jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls.map(([text]) => text);

/**
 * Several open dialogs can have a button of the same name; the last one belongs to the dialog on
 * top. The asynchronous `act` also lets the promises run that the press settles.
 */
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!));

test('what lies on top is said and in reach, and the page again after it', async () => {
  // Makes a new element at each call, since React may skip the work when it is given the same one
  // again.
  const app = () => (
    <AppFrame>
      <Text>page</Text>
    </AppFrame>
  );
  render(app());
  expect(inReach()).toEqual(['page']);

  // The promise settles only when the dialog is answered, so waiting for it here would block the
  // test.
  act(() => void confirm({ title: 'Delete it?', message: 'It would be gone.' }));
  expect(inReach()).toEqual(['Delete it?']);
  act(() => void pickDate({ title: 'Which day?', value: '2026-03-08' }));
  expect(inReach()).toEqual(['Which day?']);
  act(() => showMessage('success', 'Saved'));
  expect(inReach()).toEqual(['Which day?', 'Saved']);

  // This answers the date picker, the upper of the two, and the question below it comes back into
  // reach.
  await press('Confirm');
  expect(inReach()).toEqual(['Delete it?', 'Saved']);
  await press('Cancel');
  expect(inReach()).toEqual(['page', 'Saved']);

  // Drawing the frame again must not announce anything a second time.
  screen.rerender(app());
  // Android reads the message out by itself, since it is a live region.
  expect(said()).toEqual(['Delete it?', 'Which day?', ...(isIPhone ? ['Saved'] : [])]);
});

const links = { onPressWebPrivacyAct() {}, onPressServiceAgreement() {} };

test.each([
  ['Terms of Service', true, () => <ConsentLine checked={false} onToggle={() => {}} {...links} />],
  ['09', false, () => <Wheel index={0} items={['08', '09']} label="Hour" onChange={() => {}} />],
])('%s is a stop of its own: %s', (text, expected, draw) => {
  render(draw());
  // The first entry is the text itself, the others are what it lies in. '09' is expected to fail
  // as a stop, being the row of the wheel that is not chosen.
  const [own, ...around] = wayTo(text);
  // An iPhone takes all that lies in an accessible view for one thing.
  const isSwallowed = isIPhone && around.some(({ props }) => props.accessible === true);
  expect(own !== undefined && !isSwallowed && !around.some(isHidden)).toBe(expected);
});
