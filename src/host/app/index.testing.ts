/*
 * Takes the phone's place in tests. The host functions put their listeners into shared arrays,
 * which `phone` calls to make things happen; what the app does in return is counted or kept in
 * `phone`.
 */
import type { AppHost } from './types';

type Listeners = {
  back: () => boolean;
  foreground: (secondsAway: number) => void;
  network: (isConnected: boolean) => void;
  error: (error: unknown) => void;
};

const listeners: { [K in keyof Listeners]: Listeners[K][] } = {
  back: [],
  foreground: [],
  network: [],
  error: [],
};

/**
 * Keeps the order of adding, on which `pressBack` relies.
 */
function add<K extends keyof Listeners>(kind: K, listener: Listeners[K]): () => void {
  listeners[kind].push(listener);
  return () => {
    listeners[kind].splice(listeners[kind].indexOf(listener), 1);
  };
}

/** What happened to the app, and the ways for a test to be the phone. */
export const phone = {
  isConnected: true,
  isRTL: false,
  exits: 0,
  reloads: 0,
  // Copied first, as `reverse` would turn the stored array itself. `some` stops at the first
  // listener that returns true; the result is false if none does.
  pressBack: () => [...listeners.back].reverse().some((listener) => listener()),
  wake: (secondsAway = 1) => {
    // Goes through a copy, so a listener may remove itself during the round without another being
    // skipped.
    for (const listener of [...listeners.foreground]) listener(secondsAway);
  },
  connect: (isConnected: boolean) => {
    // Set before the listeners hear of it, so that one asking `getNetworkState` gets the new
    // value. A repeated value is passed on as well.
    phone.isConnected = isConnected;
    for (const listener of [...listeners.network]) listener(isConnected);
  },
  fail: (error: unknown) => {
    for (const listener of [...listeners.error]) listener(error);
  },
};

export const getAPPBundleID: AppHost['getAPPBundleID'] = async () => 'app.zarn.test';
export const isForGooglePlay: AppHost['isForGooglePlay'] = async () => false;
export const exitApp: AppHost['exitApp'] = () => {
  phone.exits++;
};
export const reloadJS: AppHost['reloadJS'] = async () => {
  phone.reloads++;
};
export const isRTL: AppHost['isRTL'] = () => phone.isRTL;
export const setRTL: AppHost['setRTL'] = (flag) => {
  phone.isRTL = flag;
};
export const onBackKey: AppHost['onBackKey'] = (listener) => add('back', listener);
export const onForeground: AppHost['onForeground'] = (listener) => add('foreground', listener);
export const getNetworkState: AppHost['getNetworkState'] = async () => phone.isConnected;
export const onNetworkChange: AppHost['onNetworkChange'] = (listener) => add('network', listener);
export const onUncaughtError: AppHost['onUncaughtError'] = (listener) => add('error', listener);
