import type { AppHost } from './app.types';

export const getAPPBundleID: AppHost['getAPPBundleID'] = async () => 'app.zarn.web';

export const isForGooglePlay: AppHost['isForGooglePlay'] = async () => false;

const DIRECTION = 'zarn.direction';

export const isRTL: AppHost['isRTL'] = () => localStorage.getItem(DIRECTION) === 'rtl';

export const setRTL: AppHost['setRTL'] = (flag) => localStorage.setItem(DIRECTION, flag ? 'rtl' : 'ltr');

export const reloadJS: AppHost['reloadJS'] = async () => location.reload();

/**
 * The browser's back button and Escape are the back key. For the button to reach the app, one entry of our own
 * lies on top of the page's history; browsers only respect it when it is added after a touch or a key.
 */
const OWN_ENTRY = 'zarn.back';
const backListeners: (() => boolean)[] = [];
const askListeners = () => [...backListeners].reverse().some((listener) => listener());

function addOwnEntry(): void {
  if (history.state !== OWN_ENTRY) history.pushState(OWN_ENTRY, '');
}

function onPopState(): void {
  if (history.state === OWN_ENTRY) return;
  if (askListeners()) addOwnEntry();
  else history.back();
}

function onKeyDown(event: KeyboardEvent): void {
  addOwnEntry();
  if (event.key === 'Escape' && !event.isComposing) askListeners();
}

export const onBackKey: AppHost['onBackKey'] = (listener) => {
  if (backListeners.length === 0) {
    addEventListener('pointerdown', addOwnEntry);
    // On its way in: text fields keep their keys to themselves.
    addEventListener('keydown', onKeyDown, true);
    addEventListener('popstate', onPopState);
  }
  backListeners.push(listener);
  return () => {
    const index = backListeners.indexOf(listener);
    if (index >= 0) backListeners.splice(index, 1);
    if (backListeners.length > 0) return;
    removeEventListener('pointerdown', addOwnEntry);
    removeEventListener('keydown', onKeyDown, true);
    removeEventListener('popstate', onPopState);
  };
};

/** A page may not close its own tab; it goes back to the page it was opened from. */
export const exitApp: AppHost['exitApp'] = () => {
  removeEventListener('popstate', onPopState);
  history.go(history.state === OWN_ENTRY ? -2 : -1);
};

export const onForeground: AppHost['onForeground'] = (listener) => {
  let hiddenAt: number | undefined;
  const change = () => {
    if (document.hidden) hiddenAt = Date.now();
    else if (hiddenAt !== undefined) listener(Math.round((Date.now() - hiddenAt) / 1000));
  };
  document.addEventListener('visibilitychange', change);
  return () => document.removeEventListener('visibilitychange', change);
};

export const getNetworkState: AppHost['getNetworkState'] = async () => navigator.onLine;

export const onNetworkChange: AppHost['onNetworkChange'] = (listener) => {
  const change = () => listener(navigator.onLine);
  addEventListener('online', change);
  addEventListener('offline', change);
  return () => {
    removeEventListener('online', change);
    removeEventListener('offline', change);
  };
};

export const onUncaughtError: AppHost['onUncaughtError'] = (listener) => {
  const onError = (event: ErrorEvent) => listener(event.error ?? event.message);
  const onRejection = (event: PromiseRejectionEvent) => listener(event.reason);
  addEventListener('error', onError);
  addEventListener('unhandledrejection', onRejection);
  return () => {
    removeEventListener('error', onError);
    removeEventListener('unhandledrejection', onRejection);
  };
};
