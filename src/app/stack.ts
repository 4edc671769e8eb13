import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { showMessage } from '@/ui/overlays/message';
import './texts';

export const container = createNavigationContainerRef<ParamListBase>();

const state = () => (container.isReady() ? container.getRootState() : undefined);

/** Bottom first. */
export const routes = () => state()?.routes ?? [];

/** A route that this version lacks leaves the user where he is. */
function canOpen(name: string): boolean {
  const names = state()?.routeNames;
  if (names && !names.includes(name)) showMessage('warning', t('mobile.app.route.missing'));
  return names?.includes(name) ?? false;
}

/** Handlers are made anew at each drawing, and say nothing about what the screen will show. */
const isSame = (a: unknown, b: unknown) =>
  Object.is(a, b) || (typeof a === 'function' && typeof b === 'function');

function sameParams(a: object = {}, b: object = {}): boolean {
  const [own, other] = [Object.entries(a), new Map(Object.entries(b))];
  return own.length === other.size && own.every(([key, value]) => isSame(value, other.get(key)));
}

function push(name: string, params?: object): void {
  if (canOpen(name)) container.dispatch(StackActions.push(name, params));
}

/** Asked twice for the same route and parameters, as by two failing requests, it opens one screen. */
export function navigate(name: string, params?: object): void {
  const top = routes().at(-1);
  if (top?.name !== name || !sameParams(top.params, params)) push(name, params);
}

export const reset: Navigation['reset'] = ({ index, routes: all }) => {
  const next = all.slice(0, index + 1);
  if (next.length === 0 || !next.every(({ name }) => canOpen(name))) return;
  container.dispatch(CommonActions.reset({ index: next.length - 1, routes: next }));
};

/** Closes a screen and all above it. The first one stays. */
export function closeFrom(key: string): void {
  const all = routes();
  const index = all.findIndex((route) => route.key === key);
  if (index > 0) container.dispatch(StackActions.pop(all.length - index));
}

/** The `navigation` of one screen. Once that is closed, it can't close or change another one by mistake. */
export function handleOf(own: NavigationProp<ParamListBase>, key: string): Navigation {
  const isOpen = () => routes().some((route) => route.key === key);
  const isFocused = () => routes().at(-1)?.key === key;

  /** A lazily loaded screen mounts after its `focus` event, a cached one before it: both are told once. */
  function onFocus(listener: () => void): () => void {
    let isTold = isFocused();
    if (isTold) listener();
    const stopFocus = own.addListener('focus', () => {
      if (isTold) return;
      isTold = true;
      listener();
    });
    const stopBlur = own.addListener('blur', () => {
      isTold = false;
    });
    return () => {
      stopFocus();
      stopBlur();
    };
  }

  return {
    navigate,
    push,
    reset,
    isFocused,
    replace(name, params) {
      if (!isOpen() || !canOpen(name)) return;
      container.dispatch({ ...StackActions.replace(name, params), source: key, target: state()?.key });
    },
    goBack: (other = key) => closeFrom(other),
    popToTop() {
      if (routes().length > 1) container.dispatch(StackActions.popToTop());
    },
    canGoBack: () => routes().length > 1,
    setParams(params) {
      if (isOpen()) own.setParams(params);
    },
    setOptions: (options) => own.setOptions(options),
    addListener: (event, listener) =>
      event === 'focus' ? onFocus(listener) : own.addListener(event, () => listener()),
  };
}
