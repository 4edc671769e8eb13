/*
 * Checks that the finger check, a permission request and an explained permission request all hold
 * back while Android has the app in the background. Each question goes through mockShow, which
 * counts it and answers only if the app is active. A question asked too early would therefore stay
 * open, and the test would hang.
 */
import { Alert, AppState, type AppStateStatus, Platform } from 'react-native';
import { evaluatePolicy } from '@/host/safety/index.ts';
import { requestPermission } from './permission';
import { setPermissionTips } from './permissionTips';

/** Android: whatever comes while the app is in the background is never shown, nor answered. */
const mockShow = jest.fn((answer: () => void) => {
  if (AppState.currentState === 'active') answer();
});

jest.mock('expo-local-authentication', () => ({
  authenticateAsync: () => new Promise((answer) => mockShow(() => answer({ success: true }))),
}));

let granted: boolean;
const status = async () => ({ granted });
const request = () =>
  new Promise<void>((answer) =>
    mockShow(() => {
      granted = true;
      answer();
    }),
  );

// The number is how many questions are expected: with a reason there are two, the app's own alert
// and then the system's.
test.each([
  ['for the finger', 1, () => evaluatePolicy('', ''), 'accepted'],
  ['for a permission', 1, () => requestPermission(status, request), true],
  ['with a reason', 2, () => requestPermission(status, request, 'requestCamera'), true],
])('a question %s waits until the app is on show', async (_, questions, ask, expected) => {
  granted = false;
  mockShow.mockClear();
  jest.replaceProperty(Platform, 'OS', 'android');
  AppState.currentState = 'background';
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    // Keeps the listener that untilOnShow adds, so the test can bring the app back itself.
    change = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _text, buttons) => {
    mockShow(() => buttons?.[0]?.onPress?.());
  });
  // Without tips no reason is shown and only one question would come. The proxy gives an empty
  // text for every key.
  setPermissionTips(() => new Proxy({} as never, { get: () => '' }));

  const answer = ask();
  await new Promise(setImmediate);
  expect(mockShow).not.toHaveBeenCalled();
  // Set before the change is told, since mockShow looks at the current state when the question
  // comes.
  AppState.currentState = 'active';
  change('active');
  expect(await answer).toBe(expected);
  expect(mockShow).toHaveBeenCalledTimes(questions);
});
