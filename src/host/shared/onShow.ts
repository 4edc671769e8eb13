import { AppState, Platform } from 'react-native';

/** Android shows no question that comes while the app is in the background, and leaves most of them unanswered. */
export async function untilOnShow(): Promise<void> {
  if (Platform.OS !== 'android' || AppState.currentState !== 'background') return;
  await new Promise<void>((resolve) => {
    const changes = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      changes.remove();
      resolve();
    });
  });
}
