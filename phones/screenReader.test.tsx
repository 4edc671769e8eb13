import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform, StyleSheet, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { AppFrame } from '@/ui/layout/AppFrame';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { pickDate } from '@/ui/pickers/pickDate';

const isIPhone = Platform.OS === 'ios';

/** By the rules of the phone that the test runs as. The library's own check takes those of both together. */
function isHidden({ props }: ReactTestInstance): boolean {
  if (StyleSheet.flatten(props.style)?.display === 'none') return true;
  return isIPhone
    ? props.accessibilityElementsHidden === true
    : props.importantForAccessibility === 'no-hide-descendants';
}

function inReach(): string[] {
  return ['page', 'Delete it?', 'Which day?', 'Saved'].filter((text) => {
    let view: ReactTestInstance | null = screen.queryByText(text, { includeHiddenElements: true });
    if (!view) return false;
    while (view && !isHidden(view)) view = view.parent;
    return view === null;
  });
}

const said = () =>
  jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls.map(([text]) => text);

const press = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!));

test('what lies on top is said and in reach, and the page again after it', async () => {
  const app = () => (
    <AppFrame>
      <Text>page</Text>
    </AppFrame>
  );
  render(app());
  expect(inReach()).toEqual(['page']);

  act(() => void confirm({ title: 'Delete it?', message: 'It would be gone.' }));
  expect(inReach()).toEqual(['Delete it?']);
  act(() => void pickDate({ title: 'Which day?', value: '2026-03-08' }));
  expect(inReach()).toEqual(['Which day?']);
  act(() => showMessage('success', 'Saved'));
  expect(inReach()).toEqual(['Which day?', 'Saved']);

  await press('Confirm');
  expect(inReach()).toEqual(['Delete it?', 'Saved']);
  await press('Cancel');
  expect(inReach()).toEqual(['page', 'Saved']);

  screen.rerender(app());
  // Android reads the message out by itself, since it is a live region.
  expect(said()).toEqual(['Delete it?', 'Which day?', ...(isIPhone ? ['Saved'] : [])]);
});
