import { reloadAppAsync, requireOptionalNativeModule } from 'expo';
import { applicationId } from 'expo-application';
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState, BackHandler, I18nManager } from 'react-native';
import type { AppHost } from './types';

export const getAPPBundleID: AppHost['getAPPBundleID'] = async () => applicationId ?? '';

export const isForGooglePlay: AppHost['isForGooglePlay'] = async () =>
  process.env.EXPO_PUBLIC_GOOGLE_PLAY === 'true';

/** Only on iPhones, where `BackHandler` does nothing. See modules/exit. */
const iPhone = requireOptionalNativeModule<{ leave(): Promise<void> }>('ZarnExit');

export const exitApp: AppHost['exitApp'] = () => {
  if (iPhone) void iPhone.leave();
  else BackHandler.exitApp();
};

export const reloadJS: AppHost['reloadJS'] = () => reloadAppAsync();

export const isRTL: AppHost['isRTL'] = () => I18nManager.getConstants().isRTL;

export const setRTL: AppHost['setRTL'] = (flag) => {
  I18nManager.allowRTL(flag);
  I18nManager.forceRTL(flag);
};

export const onBackKey: AppHost['onBackKey'] = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

export const onForeground: AppHost['onForeground'] = (listener) => {
  let leftAt: number | undefined;
  const subscription = AppState.addEventListener('change', (state) => {
    // "inactive" is only a glance at the notifications or the app switcher.
    if (state === 'background') leftAt ??= Date.now();
    if (state !== 'active' || leftAt === undefined) return;
    const seconds = Math.round((Date.now() - leftAt) / 1000);
    leftAt = undefined;
    listener(seconds);
  });
  return () => subscription.remove();
};

export const getNetworkState: AppHost['getNetworkState'] = async () =>
  (await getNetworkStateAsync()).isConnected ?? false;

const SETTLE_MS = 1000;
const listeners = new Set<(isConnected: boolean) => void>();
let latest: boolean | undefined;

/**
 * Android bars apps in the background from the network, and tells nobody when that ends. An answer that there is none
 * counts for nothing: the bar may end a moment later, and of a real loss the phone has told.
 */
async function lookAgain(): Promise<void> {
  if (latest || !(await getNetworkState())) return;
  latest = true;
  for (const tell of [...listeners]) tell(true);
}
onForeground(() => setTimeout(() => lookAgain().catch(() => {}), SETTLE_MS));

export const onNetworkChange: AppHost['onNetworkChange'] = (listener) => {
  let last: boolean | undefined;
  const tell = (isConnected: boolean) => {
    if (isConnected !== last) listener(isConnected);
    last = isConnected;
  };
  const subscription = addNetworkStateListener(({ isConnected = false }) => {
    latest = isConnected;
    tell(isConnected);
  });
  listeners.add(tell);
  return () => {
    listeners.delete(tell);
    subscription.remove();
  };
};

interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, reason: unknown): void;
  }): void;
}

export const onUncaughtError: AppHost['onUncaughtError'] = (listener) => {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    previous(error, isFatal);
  });
  // Development builds have a tracker of their own, with a red box.
  if (!__DEV__) {
    (HermesInternal as RejectionTracker | null)?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, reason) => listener(reason),
    });
  }
  return () => ErrorUtils.setGlobalHandler(previous);
};
