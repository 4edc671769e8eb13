/*
 * Checks that the frame of the app keeps its content clear of a camera at the right edge, in both
 * reading directions. No layout runs here, so `span` works out from the styles where a view
 * reaches, one host view at a time up to the root.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { phone } from '@/host/app/index.testing';
import { ModalBox } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { AppFrame } from './AppFrame';
import { Header } from './Header';
import { useScreenSize } from './insets';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 0, bottom: 0, left: 0, right: 84 },
  },
}));

// The flag is shared by the tests, so it goes back to left to right after each.
afterEach(() => {
  phone.isRTL = false;
});

const styleOf = (view: ReactTestInstance) => StyleSheet.flatten(view.props.style) ?? {};

/** From where to where it reaches on the screen. A padding only moves what isn't placed absolutely. */
function span(view: ReactTestInstance): [left: number, right: number] {
  // Components have no box of their own; a host view has a string as its type. Above the topmost
  // one lies the whole width, 390.
  let up = view.parent;
  while (up && typeof up.type !== 'string') up = up.parent;
  if (!up) return [0, 390];
  const [left, right] = span(up);
  const { position, start = 0, end = 0 } = styleOf(view);
  const { paddingStart = 0, paddingEnd = 0 } = styleOf(up);
  const room = position === 'absolute' ? [start, end] : [paddingStart, paddingEnd];
  // Start is the right side when reading from right to left. There a start padding of 84 makes
  // [84, 0] into [0, 84], so the camera's room stays at the right.
  const [before, after] = (phone.isRTL ? room.reverse() : room) as [number, number];
  return [left + before, right - after];
}

/**
 * Takes its width from the hook, so that 390 - 84 = 306 can be held against what the frame leaves.
 */
const Page = () => <View testID="page" style={{ width: useScreenSize().width }} />;

test.each([false, true])(
  'a camera at the right edge covers nothing; from right to left: %s',
  async (isRTL) => {
    phone.isRTL = isRTL;
    render(
      <AppFrame>
        <Page />
        <ModalBox animationDuration={0} visible>
          <Text>Sure?</Text>
        </ModalBox>
      </AppFrame>,
    );
    await act(async () => showMessage('success', 'Saved'));
    const page = screen.getByTestId('page', { includeHiddenElements: true });
    expect(span(page)).toEqual([0, 306]);
    expect(styleOf(page).width).toBe(306);
    // The bar keeps 12 free at both sides of the page: 0 + 12 and 306 - 12.
    expect(span(screen.getByRole('alert'))).toEqual([12, 294]);
    // Only what is dimmed goes on to the edge.
    const [backdrop] = screen.root.findAll((view) => styleOf(view).backgroundColor === '#000');
    expect(span(backdrop!)).toEqual([0, 390]);
  },
);

test('the clock beside a dark page can be read', () => {
  render(
    <AppFrame>
      <Header backgroundColor="#333" title="Location punch" />
    </AppFrame>,
  );
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe('dark-content');
});
