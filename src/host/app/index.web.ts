import { getSystemLanguageTag } from '@/host/locale';
import type { AppHost } from './types';

export const getAPPBundleID: AppHost['getAPPBundleID'] = async () => 'app.zarn.web';

export const isForGooglePlay: AppHost['isForGooglePlay'] = async () => false;

const DIRECTION = 'zarn.direction';

/** Until the app decides, it is the system's, as on phones. */
const systemDirection = () => (getSystemLanguageTag().startsWith('ar') ? 'rtl' : 'ltr');

export const isRTL: AppHost['isRTL'] = () => (localStorage.getItem(DIRECTION) ?? systemDirection()) === 'rtl';

export const setRTL: AppHost['setRTL'] = (flag) => localStorage.setItem(DIRECTION, flag ? 'rtl' : 'ltr');

export const reloadJS: AppHost['reloadJS'] = async () => location.reload();

/**
 * The browser's back button and Escape are the back key. For the button to reach the app, one entry of our own
 * lies on top of the page's history; browsers only respect it when it is added after a touch or a key. Web pages
 * shown within the app leave theirs above it, which the button would go through one by one: then it takes a new one.
 */
interface OwnEntry {
  /** How long the history was with our first entry on top, and with this one. */
  first: number;
  length: number;
}
const entryOnShow = () => history.state as OwnEntry | null;
let latest = entryOnShow();
const isLatestOnShow = () => latest !== null && entryOnShow()?.length === latest.length;
const backListeners: (() => boolean)[] = [];
let isLeaving = false;
/** The listeners are being asked for its sake. It closes what lies on top; nobody means to leave the page by it. */
let isEscape = false;
const askListeners = () => [...backListeners].reverse().some((listener) => listener());

function addOwnEntry(): void {
  // While the app is being left, Firefox would stay for a new one.
  if (isLeaving || entryOnShow()?.length === history.length) return;
  history.pushState(null, '');
  const { length } = history;
  latest = { first: latest?.first ?? length, length };
  history.replaceState(latest, '');
}

const isPageOnShow = () =>
  document.elementFromPoint(innerWidth / 2, innerHeight / 2) instanceof HTMLIFrameElement;

function onPointerDown(): void {
  // The button first goes back within a web page. Above that page's own entries, ours would have it closed at once.
  // The one below them can't be told by the history's state: Safari has none then.
  if (latest === null || !isPageOnShow()) addOwnEntry();
}

function onPopState(): void {
  // The latter after a step forward.
  if (isLeaving || isLatestOnShow()) return;
  if (askListeners()) addOwnEntry();
  else exitApp();
}

function onKeyDown(event: KeyboardEvent): void {
  addOwnEntry();
  if (event.key !== 'Escape' || event.isComposing) return;
  isEscape = true;
  try {
    askListeners();
  } finally {
    isEscape = false;
  }
}

export const onBackKey: AppHost['onBackKey'] = (listener) => {
  if (backListeners.length === 0) {
    addEventListener('pointerdown', onPointerDown);
    // On its way in: text fields keep their keys to themselves.
    addEventListener('keydown', onKeyDown, true);
    addEventListener('popstate', onPopState);
  }
  backListeners.push(listener);
  return () => {
    const index = backListeners.indexOf(listener);
    if (index >= 0) backListeners.splice(index, 1);
    if (backListeners.length > 0) return;
    removeEventListener('pointerdown', onPointerDown);
    removeEventListener('keydown', onKeyDown, true);
    removeEventListener('popstate', onPopState);
  };
};

const LEAVING_MS = 1000;

/** A page may not close its own tab; it goes back to the page before it. Where there is none, the app goes on. */
export const exitApp: AppHost['exitApp'] = () => {
  if (isEscape) return;
  isLeaving = true;
  setTimeout(() => {
    isLeaving = false;
    // The button has taken the entry away, though there was no page to go to.
    latest = entryOnShow();
  }, LEAVING_MS);
  const passed = latest ? latest.length - latest.first : 0;
  history.go(-passed - (isLatestOnShow() ? 2 : 1));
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
