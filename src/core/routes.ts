import type { ComponentType } from 'react';

/**
 * Route names and what each is opened with. Every feature adds its own, in its `routes.ts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features merge into it
export interface RouteParams {}

export type RouteName = keyof RouteParams;

/** Where something leads: a route with its parameters. */
export type Way = { [K in RouteName]: { name: K; params?: RouteParams[K] } }[RouteName];

/** The handle that every screen gets; the root stack's own. */
export interface Navigation {
  navigate<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  push<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  replace<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  /** With the key of a route: closes that one and every screen above it. */
  goBack(key?: string): void;
  popToTop(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  reset(state: { index: number; routes: { name: RouteName; params?: object }[] }): void;
  setParams(params: object): void;
  setOptions(options: { gestureEnabled?: boolean }): void;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

export interface ScreenProps<K extends RouteName> {
  navigation: Navigation;
  route: { key: string; name: K; params: RouteParams[K] };
}

interface ScreenModule<K extends RouteName> {
  default: ComponentType<ScreenProps<K>>;
}

export type ScreenLoader<K extends RouteName> = () => Promise<ScreenModule<K>>;

/** A feature's screens by route name. A screen's code is loaded when it is first opened. */
export type Routes = { [K in RouteName]?: ScreenLoader<K> | ScreenModule<K> };
