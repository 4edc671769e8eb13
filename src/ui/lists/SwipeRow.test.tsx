/*
 * Checks that pressing an action scrolls its row back to rest: offset 0 from left to right, and
 * 84, the width of one action, from right to left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { phone } from '@/host/app/index.testing';
import { SwipeRow } from './SwipeRow';

// `phone` is shared between the cases.
afterEach(() => {
  phone.isRTL = false;
});

test.each([
  [false, 0],
  [true, 84],
])('a pressed action closes its row; from right to left: %s', (isRTL, x) => {
  phone.isRTL = isRTL;
  render(
    <SwipeRow actions={[{ title: 'Delete', onPress: () => {} }]} name="Row">
      <Text>Row</Text>
    </SwipeRow>,
  );
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  fireEvent.press(screen.getByText('Delete'));
  expect(scrollTo).toHaveBeenLastCalledWith({ x });
});
