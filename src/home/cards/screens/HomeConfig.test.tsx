/*
 * Takes hold of the first card's handle and lets it go, and checks that the list cannot scroll in
 * between.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { renderScreen, signIn, withBackEnd } from '@/testing';

withBackEnd();

test('the page stands still while a card is dragged', async () => {
  await signIn();
  await renderScreen('HomeConfig');
  const [handle] = await screen.findAllByRole('adjustable');
  // React Native's PanResponder reads touchHistory on each event, so even a touch without movement
  // has to bring one.
  const touch = {
    touchHistory: { touchBank: [], numberActiveTouches: 0, mostRecentTimeStamp: 1 },
    nativeEvent: {},
  };
  const scrolls = () => screen.UNSAFE_getByType(ScrollView).props.scrollEnabled;
  fireEvent(handle!, 'responderGrant', touch);
  expect(scrolls()).toBe(false);
  fireEvent(handle!, 'responderRelease', touch);
  expect(scrolls()).toBe(true);
});
