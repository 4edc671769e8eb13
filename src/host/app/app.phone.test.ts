/*
 * Plays the phone to `onForeground` and `onNetworkChange`: `expo-network` is mocked, and app
 * states are fed to the listeners that `AppState` was given. The clock is fake, so time away and
 * the delay before the second look at the network are exact.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';
import { onForeground, onNetworkChange } from './index.ts';

jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn(), getNetworkStateAsync: jest.fn() }));

/**
 * Among these listeners is the one `index.ts` adds as it is loaded, which looks at the network
 * again.
 */
const change = (state: AppStateStatus) => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

beforeEach(() => jest.useFakeTimers());

test('the app has been away once it was in the background, not after a glance at the notifications', () => {
  const heard = jest.fn();
  onForeground(heard);
  // Each state lasts 20 seconds. The background begins at 60 and the last "active" comes at 100,
  // hence 40; the first "active" has no departure to count from.
  for (const state of ['inactive', 'active', 'inactive', 'background', 'inactive', 'active'] as const) {
    change(state);
    jest.setSystemTime(Date.now() + 20_000);
  }
  expect(heard.mock.calls).toEqual([[40]]);
});

describe('an app that was cut off in the background', () => {
  const listeners = new Set<Parameters<typeof addNetworkStateListener>[0]>();
  const tell = (isConnected: boolean) => {
    for (const listener of [...listeners]) listener({ isConnected } as NetworkState);
  };

  test.each<[string, () => Promise<NetworkState>, boolean[]]>([
    ['finds its network, though nothing tells of it', async () => ({ isConnected: true }), [true]],
    ['waits for news while there is none', async () => ({ isConnected: false }), []],
    ['waits for news if the phone never answers', () => new Promise(() => {}), []],
    ['waits for news if the phone can’t answer', () => Promise.reject(new Error('No context')), []],
  ])('%s', async (_, answer, found) => {
    jest.mocked(getNetworkStateAsync).mockImplementation(answer);
    jest.mocked(addNetworkStateListener).mockImplementation((listener) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    });
    const heard: boolean[] = [];
    // Joins after the loss was told, so it hears nothing but what the second look finds.
    const heardLate: boolean[] = [];
    const stop = onNetworkChange((isConnected) => heard.push(isConnected));
    tell(true);
    change('background');
    tell(false);
    change('active');
    const stopLate = onNetworkChange((isConnected) => heardLate.push(isConnected));
    // As long as `SETTLE_MS`, so the second look has just been taken.
    await jest.advanceTimersByTimeAsync(1000);
    expect([heard, heardLate]).toEqual([[true, false, ...found], found]);
    tell(true);
    tell(false);
    // The same in all cases: where the look has already told `true`, the repeated `true` is held
    // back.
    expect(heard).toEqual([true, false, true, false]);
    stop();
    stopLate();
  });
});
