import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { on } from '@/core/events';
import { localActionLog } from '@/core/log';
import { OfflineManager } from '@/core/net/offline';
import type { Way } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getNetworkState, onNetworkChange } from '@/host/app';
import { initialSDK } from '@/host/push';
import {
  completeFirstConsent,
  firstPage,
  isConfirmPrivacy,
  isFirstLaunch,
  recordFirstConsent,
} from './consent';
import { OfflineReason, prepareOffline } from './offline';
import { soonOr } from './patience';
import type { Stopwatch } from './timing';

/** What the sequence needs of the launch screen. */
export interface Door {
  /** Resolves when the person has accepted the privacy agreement; whoever refuses leaves the app. */
  askConsent(): Promise<void>;
  /** Says why this phone can't be used, and leaves the app. */
  turnAway(tip: string): Promise<never>;
  /** The tenant's own privacy text, in place of its agreements. */
  showPrivacyTips(): Promise<void>;
  showError(text: string | undefined): void;
}

/** An iPhone asks at the first start whether the app may use the network; until then nothing gets through. */
async function networkAllowed(): Promise<void> {
  if (!device.isIos || !(Number.parseFloat(device.mobileOS) > 16) || !isFirstLaunch()) return;
  if (await getNetworkState()) return;
  await new Promise<void>((resolve) => {
    const stop = onNetworkChange((isConnected) => {
      if (!isConnected) return;
      stop();
      resolve();
    });
  });
}

async function askForAddresses() {
  const loading = import('./cloudAddresses');
  await networkAllowed();
  return loading.then(
    ({ getBaseMobileConfig }) => getBaseMobileConfig(new CompanyHelper().getCompanyCode()),
    () => undefined,
  );
}

let early: ReturnType<typeof askForAddresses> | undefined;

const needsFirstConsent = () => isFirstLaunch() && !isConfirmPrivacy();

/** Most of the login is only needed where there is somebody to sign in. */
const loadLogin = () => (new CompanyHelper().getCompanyCode() ? import('./openTenant') : undefined);

/** Asks for the addresses while the first screen is still being drawn. The very first one comes before them. */
export function beginStartUp(): void {
  if (needsFirstConsent()) return;
  early = askForAddresses();
  loadLogin()?.catch(() => {});
}

async function firstConsent(door: Door): Promise<void> {
  let isReading = true;
  const agreed = door.askConsent();
  let version = '';
  // While the person reads; drawing the dialog comes first.
  setTimeout(() => {
    if (isReading) {
      early = askForAddresses();
      // There is time for another try.
      early.then((list) => {
        if (!list) early = undefined;
      });
    }
    import('./agreements')
      .then(({ getCommonPrivacy }) => getCommonPrivacy())
      .then((answer) => {
        version = answer?.appZarnList?.[0]?.protocolVersion ?? '';
        completeFirstConsent(version);
      })
      .catch(() => {});
  }, 100);
  await agreed;
  isReading = false;
  recordFirstConsent(version);
}

/** What was told of the network while nobody used the app may no longer be so. */
async function isCutOff(): Promise<boolean> {
  if (session.netinfo?.isConnected !== false || !new OfflineManager().canOfflineWithNetWorkError())
    return false;
  const isConnected = await soonOr(getNetworkState(), false).catch(() => false);
  if (isConnected) session.netinfo = { isConnected };
  return !isConnected;
}

async function follow(door: Door, watch: Stopwatch): Promise<Way> {
  localActionLog('app进入启动页');
  // Whoever left the app open yesterday is signed in anew. That the old session is over must not count against it.
  AppConfig.sessionId = '';
  const known = loadLogin();
  // It is waited for below, when the addresses are here.
  known?.catch(() => {});
  if (needsFirstConsent()) await watch.time('consent', firstConsent(door));
  const asked = early ?? askForAddresses();
  early = undefined;
  const addresses = await watch.time('addresses', asked);
  if (!addresses) {
    prepareOffline(OfflineReason.serverFailed, true);
    return { name: 'OfflineModel' };
  }
  initialSDK();
  if (await isCutOff()) {
    prepareOffline(OfflineReason.noNetwork);
    return { name: 'OfflineModel' };
  }

  if (!known) return firstPage();
  return (await known).openTenant(door, watch, addresses);
}

/** Pages that lie over the screen that opens them: whoever comes back from them finds a way on there. */
export const isOver = ({ name }: Way): boolean => name === 'OfflineModel' || name === 'WebPrivacyActNewUI';

/** Where `find` leads, or to offline punching as soon as the back end turns out to fail. */
export async function orOffline(watch: Stopwatch, find: () => Promise<Way>): Promise<Way> {
  let stop = () => {};
  const offline = new Promise<Way>((resolve) => {
    stop = on('SWITCH_OFFLINE_MODULE', () => {
      watch.abandon();
      resolve({ name: 'OfflineModel' });
    });
  });
  try {
    return await Promise.race([offline, find()]);
  } finally {
    stop();
  }
}

/** From a cold start to the first page that the person can use. */
export const startUp = (door: Door, watch: Stopwatch): Promise<Way> =>
  orOffline(watch, () => follow(door, watch));
