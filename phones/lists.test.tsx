import { act, render, screen } from '@testing-library/react-native';
import { Platform, Text } from 'react-native';
import { usePaged } from '@/core/paged';
import { PagedList } from '@/ui/lists/PagedList';

// React Native's own scroll view decides who gets a tap. Only the native views below it are stand-ins.
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);
jest.mock('react-native/Libraries/Components/RefreshControl/RefreshControl', () =>
  jest.requireActual('react-native/Libraries/Components/RefreshControl/RefreshControl'),
);

function Forms() {
  const paged = usePaged('all', { load: async () => ({ rows: ['Leave'] }), idOf: (row: string) => row });
  return <PagedList paged={paged} renderRow={(row) => <Text>{row}</Text>} testID="list" />;
}

test('a fling that never ends keeps taps from the rows on iPhones only', async () => {
  render(<Forms />);
  await screen.findByText('Leave');
  const { props } = screen.getByTestId('list');
  const isIPhone = Platform.OS === 'ios';
  const event = { nativeEvent: {} };
  // Android leaves out the end where pull to refresh takes the finger over; it keeps the tap that stops a fling itself.
  if (isIPhone || props.sendMomentumEvents) act(() => props.onMomentumScrollBegin(event));
  expect(props.onStartShouldSetResponderCapture(event)).toBe(isIPhone);
});
