/*
 * Follows a press from Setting to LanguageSetting on the app's real stack, and checks that the
 * back key returns to Setting.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen, signIn, withBackEnd } from '@/testing';

withBackEnd();

test('a press leads through to another screen, and the back key returns', async () => {
  await signIn();
  const app = await renderScreen('Setting');
  fireEvent.press(await screen.findByText('Language'));
  expect(await screen.findByText('English')).toBeTruthy();
  // `Opener` is the blank screen that `renderScreen` puts underneath when no `below` is given.
  expect(app.routes()).toEqual(['Opener', 'Setting', 'LanguageSetting']);
  await app.pressBack();
  expect(app.top().name).toBe('Setting');
});
