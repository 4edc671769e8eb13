import type { Navigation, RouteName, RouteParams } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

export interface StackRoute {
  routeName: string;
  key: string;
  params?: object;
}

export interface StackState {
  index: number;
  /** Bottom first; the last one is on show. */
  routes: StackRoute[];
}

export interface NavigateAction {
  type: 'NAVIGATE';
  componentName: string;
  params?: object;
}

/** Dispatched to the store, it opens the route through `NavigationService`. */
export function navigateToComponent<K extends RouteName>(
  componentName: K,
  params?: RouteParams[K],
): NavigateAction {
  return { type: 'NAVIGATE', componentName, params };
}

/** The tenant's punch page, by the generation of its back end and the ways to punch that it allows. */
export function clockRouteRule(routeName: string): string {
  const company = new CompanyHelper();
  if (!session.companyResponseData || routeName !== company.getClockRouteName()) return routeName;
  if (!company.hasOlderPunchPage()) return routeName;
  const { attendance = [] } = session.companyResponseData;
  const ways = company.isCompanyIn40() ? attendance.filter((way) => way !== 'APP_Wifi') : attendance;
  return ways.length === 1 && ways[0] === 'APP_QR' ? 'ScanQrCheckIn' : 'MobileCheckIn';
}

interface RootHandle extends Pick<Navigation, 'navigate' | 'reset'> {
  prepare?(routeName: RouteName): void;
}

let handle: RootHandle | undefined;

/** For code without a navigation handle of its own: services, overlays, the root. */
export const NavigationService = {
  setNavigation(navigation: RootHandle | undefined): void {
    handle = navigation;
  },

  goToRouterName<K extends RouteName>(routeName: K, params?: RouteParams[K]): void {
    NavigationService.goToUncheckedName(routeName, params);
  },

  /** For a name that is only known at run time. One that this version lacks is answered with a message. */
  goToUncheckedName(routeName: string, params?: object): void {
    handle?.navigate(clockRouteRule(routeName) as RouteName, params as never);
  },

  /** Loads the code of a screen that is about to open. */
  prepare(routeName: RouteName): void {
    handle?.prepare?.(routeName);
  },

  /** Leaves this one screen on the stack. */
  resetTo<K extends RouteName>(routeName: K, params?: RouteParams[K]): void {
    handle?.reset({ index: 0, routes: [{ name: routeName, params }] });
  },
};

let state: StackState | undefined;
let currentTabIndex = 0;

/** A mirror of the root stack that any screen can read. */
export const NavigationState = {
  /** Only the root navigator calls it. */
  setState(next: StackState): void {
    state = next;
    session.logSource = next.routes[next.index]?.routeName || session.logSource;
  },
  getState: (): StackState | undefined => state,
  getRoutes: (): StackRoute[] => state?.routes ?? [],
  getCurrentRoute: (): StackRoute | undefined => state?.routes[state.index],

  /** Closes every screen above the lowest one of that name. */
  returnToIndex(screen: { navigation: Pick<Navigation, 'goBack'> }, routeName: string): void {
    const routes = NavigationState.getRoutes();
    const lowest = routes.findIndex((route) => route.routeName === routeName);
    const above = lowest < 0 ? undefined : routes[lowest + 1];
    if (above) screen.navigation.goBack(above.key);
  },

  setCurrentTabIndex(index: number): void {
    currentTabIndex = index;
  },
  getCurrentTabIndex: (): number => currentTabIndex,
};
