/*
 * Checks that the free room at the end of a list contains the height of the phone's bottom bar
 * exactly once. The bar is made absurdly high, so one division tells how often it was added,
 * whatever other spacing a screen has.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import type { Way } from '@/core/routes';
import { renderScreen, settle, signIn, withBackEnd } from '@/testing';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    frame: { x: 0, y: 0, width: 360, height: 780 },
    insets: { top: 0, bottom: 10_000, left: 0, right: 0 },
  },
}));

/** More than all other spacing of a screen together. */
const bar = initialWindowMetrics!.insets.bottom;

withBackEnd();

/**
 * A style without paddingBottom counts as 0. Only that exact property is seen, not padding or
 * paddingVertical.
 */
const padding = (style: StyleProp<ViewStyle>) => Number(StyleSheet.flatten(style)?.paddingBottom ?? 0);

/** The room that is left free below the last row, and around the list. */
function roomBelow(list: ReactTestInstance): number {
  let room = padding(list.props.contentContainerStyle);
  for (let view: ReactTestInstance | null = list; view; view = view.parent) {
    // Components often hand their style on to the native view they draw. Counting only views whose
    // type is a string keeps one padding from being added twice.
    if (typeof view.type === 'string') room += padding(view.props.style);
  }
  return room;
}

/**
 * The last list that scrolls vertically is measured; horizontal strips don't end at the bar.
 */
const roomAtEnd = () =>
  roomBelow(
    screen
      .UNSAFE_getAllByType(ScrollView)
      .filter(({ props }) => !props.horizontal)
      .at(-1)!,
  );

test.each<Way>([
  { name: 'AreaCodeUi' },
  { name: 'HistoryRecordUi' },
  { name: 'ClockTypeLists', params: { punchTypes: ['APP_GPS'], callback() {} } },
  { name: 'FaceEntryView' },
  { name: 'RefusePrivacyAct' },
  { name: 'MyForms' },
])('the end of $name keeps clear of the phone’s own bar once', async ({ name, params }) => {
  await signIn();
  await renderScreen(name, params as never);
  await settle();
  // With 24 of other spacing, 10,024 / 10,000 gives 1. A forgotten bar would give 0, and one added
  // by both the screen and its list 2.
  expect(Math.floor(roomAtEnd() / bar)).toBe(1);
});

test('so does a screen within another one', async () => {
  await signIn();
  await renderScreen('CheckinSummary');
  await settle();
  fireEvent.press(screen.getAllByRole('tab').at(-1)!);
  await settle();
  expect(Math.floor(roomAtEnd() / bar)).toBe(1);
});
