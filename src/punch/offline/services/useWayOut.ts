import { clockRouteRule, NavigationState, type StackRoute } from '@/core/navigation';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';

/** The screen to close with all above it, or undefined where only the app itself can be left. */
function wayOut(by: 'arrow' | 'key', routes: readonly StackRoute[]): string | undefined {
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
  useOwnWayBack(navigation, () => go('key'));
  return () => go('arrow');
}
