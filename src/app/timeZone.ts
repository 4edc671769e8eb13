import { NavigationState } from '@/core/navigation';
import { hasRequests } from '@/core/net/request';
import { session } from '@/core/session';
import { reloadJS } from '@/host/app';
import { getTimeZone, getUtcOffset } from '@/host/locale';
import { signsInAlone } from '@/login/services/openTenant';
import { isDialogOpen } from '@/ui/overlays/DialogHost';

/** By then a notice that was tapped has led to its page. */
const LOOK_MS = 1000;

/** On phones, `Date` stays in the time zone in which the scripts began. */
const isBehind = (now = Date.now()) => getUtcOffset(now) !== -new Date(now).getTimezoneOffset() / 60;

/** A new start now would lose nothing, and lead back to the tabs. */
function mayRestart(): boolean {
  const routes = NavigationState.getRoutes();
  const onlyTabs = routes.length === 1 && routes[0]?.routeName === 'Tab';
  return onlyTabs && !isDialogOpen() && !hasRequests() && session.netinfo?.isConnected === true;
}

let timer: ReturnType<typeof setInterval> | undefined;

/**
 * After a journey, the scripts start anew as soon as they may. Those who would have to prove again who they are, which
 * may not be possible abroad, keep their session instead.
 */
export function followTimeZone(atStart: string): void {
  clearInterval(timer);
  timer = setInterval(() => {
    // Without a new zone, a restart would change nothing, and be followed by the next.
    const isElsewhere = getTimeZone() !== atStart && isBehind() && signsInAlone();
    if (isElsewhere && !mayRestart()) return;
    clearInterval(timer);
    if (isElsewhere) void reloadJS();
  }, LOOK_MS);
}
