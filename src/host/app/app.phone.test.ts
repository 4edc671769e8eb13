import { AppState, type AppStateStatus } from 'react-native';
import { onForeground } from './index.ts';

test('the app has been away once it was in the background, not after a glance at the notifications', () => {
  jest.useFakeTimers();
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const heard = jest.fn();
  onForeground(heard);
  for (const state of ['inactive', 'active', 'inactive', 'background', 'inactive', 'active'] as const) {
    change(state);
    jest.setSystemTime(Date.now() + 20_000);
  }
  expect(heard.mock.calls).toEqual([[40]]);
});
