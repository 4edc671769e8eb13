import { useEffect, useRef } from 'react';
import { clockRouteRule, NavigationState, type StackRoute } from '@/core/navigation';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { onBackKey } from '@/host/app';

/** The screen to close with all above it, or undefined where only the app itself can be left. */
export function wayOut(by: 'arrow' | 'key', routes: readonly StackRoute[]): string | undefined {
  // The pages below could show nothing.
  if (session.netinfo?.isConnected === false) return undefined;
  if (by === 'arrow') return routes[0]?.routeName === 'Tab' ? routes[1]?.key : undefined;
  const punchPage = clockRouteRule(new CompanyHelper().getClockRouteName());
  return routes.find(({ routeName }) => routeName === punchPage)?.key;
}

/** Goes back where that leads anywhere; else `askToLeave`. Returns what the bar's arrow does. */
export function useWayOut(navigation: Navigation, askToLeave: () => void): () => void {
  const go = (by: 'arrow' | 'key') => {
    const key = wayOut(by, NavigationState.getRoutes());
    if (key) navigation.goBack(key);
    else askToLeave();
  };
  const latest = useRef(go);
  latest.current = go;
  useEffect(() => {
    // A swipe would not ask.
    navigation.setOptions({ gestureEnabled: false });
    return onBackKey(() => {
      if (!navigation.isFocused()) return false;
      latest.current('key');
      return true;
    });
  }, [navigation]);
  return () => go('arrow');
}
