import type { RouteName, ScreenLoader } from '@/core/routes';

/**
 * Where each route's screen stands. A screen's code is loaded when it is first opened,
 * so a line here costs nothing at start. Keep each group in alphabetical order.
 */
export const RootRouteTable: { [K in RouteName]?: ScreenLoader<K> } = {
  // Launch, login and session
  Guide: () => import('@/login/screens/Guide'),
};
