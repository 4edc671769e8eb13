import { NavigationState } from '@/core/navigation';
import type { Navigation } from '@/core/routes';

/** Closes every screen above that route; above the tabs when it isn't open. */
export function returnTo(navigation: Navigation, routeName = 'Tab'): void {
  const isOpen = NavigationState.getRoutes().some((route) => route.routeName === routeName);
  if (isOpen) NavigationState.returnToIndex({ navigation }, routeName);
  else navigation.popToTop();
}
