import { useEffect, useEffectEvent } from 'react';
import { NavigationState } from '@/core/navigation';
import type { Navigation } from '@/core/routes';
import { onBackKey } from '@/host/app';

/** Closes every screen above that route; above the tabs when it isn't open. */
export function returnTo(navigation: Navigation, routeName = 'Tab'): void {
  const isOpen = NavigationState.getRoutes().some((route) => route.routeName === routeName);
  if (isOpen) NavigationState.returnToIndex({ navigation }, routeName);
  else navigation.popToTop();
}

/** For a screen whose way back is not to the one below: the back key calls `leave`, and swiping is off. */
export function useOwnWayBack(navigation: Navigation, leave: () => void): void {
  const press = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    leave();
    return true;
  });
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    return onBackKey(() => press());
  }, [navigation]);
}
