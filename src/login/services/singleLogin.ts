import { NavigationState } from '@/core/navigation';
import { ABORT, get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { AlertManager } from '@/ui/overlays/alert';

/** A tenant can keep one valid login per person. This asks whether it is still this phone's. */
const CHECK = 'checkLoginInfoForSingle';
/** On these screens nobody is signed in. */
const outside = ['Login', 'LoginNew', 'CompanyCode', 'OfflineModel', 'Launch'];

let interval = 10000;
let isRunning = false;
let timer: ReturnType<typeof setInterval> | undefined;
/** Only the answer to the newest question counts. */
let question = 0;

const personId = () => session.loginResponseData?.PersonID ?? '';

function clearTimer(): void {
  clearInterval(timer);
  timer = undefined;
}

export function stopCheckLoginInterval(): void {
  ABORT(CHECK);
  question += 1;
  isRunning = false;
  clearTimer();
}

export function pauseCheckLoginInterval(): void {
  clearTimer();
}

export function canShowAlert(): boolean {
  const routes = NavigationState.getRoutes();
  const top = routes[routes.length - 1]?.routeName;
  if (top !== undefined && !outside.includes(top)) return true;
  stopCheckLoginInterval();
  return false;
}

const alertIsUp = () => AlertManager.getAlertView()?.isShow ?? false;

/** `flag` is true while this phone's login is still the valid one. */
export async function checkLoginForSingle(): Promise<{ flag?: boolean }> {
  if (!canShowAlert() || alertIsUp()) throw new Error('nobody to ask for');
  return get(UrlCatalog.checkLoginInfoForSingle({ personId: personId() }), CHECK);
}

async function check(): Promise<void> {
  question += 1;
  const own = question;
  try {
    const reply = await checkLoginForSingle();
    if (own !== question || reply?.flag !== false || !canShowAlert() || alertIsUp()) return;
    stopCheckLoginInterval();
    AlertManager.show();
  } catch {
    // The next round asks again.
  }
}

/** The first question comes one interval from now. */
export function startCheckLoginInterval(): void {
  isRunning = true;
  clearTimer();
  timer = setInterval(check, interval);
}

/** Makes this login the person's valid one and starts to watch it; rejects where the tenant doesn't want that. */
export async function saveLoginForSingle(): Promise<void> {
  const { singleSignLoginEnable, singleSignLoginCheckJob } = session.companyResponseData?.originConfig ?? {};
  const seconds = Number.parseInt(singleSignLoginCheckJob?.configValue ?? '', 10);
  if (!singleSignLoginEnable?.configEnable || !singleSignLoginCheckJob?.configValue)
    throw new Error('not checked');
  const login = session.loginResponseData;
  await get(UrlCatalog.saveLoginInfoForSingle({ personId: personId() }));
  if (login !== session.loginResponseData) throw new Error('left meanwhile');
  if (!(seconds > 0)) throw new Error('no interval');
  interval = seconds * 1000;
  startCheckLoginInterval();
}

/** Given the app's state whenever it changes. */
export function actionChange(state: string): void {
  if (state === 'active' && isRunning) startCheckLoginInterval();
  if (state === 'background') pauseCheckLoginInterval();
}
