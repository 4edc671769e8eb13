import { emit } from '@/core/events';
import { NavigationService } from '@/core/navigation';
import { OfflineManager } from '@/core/net/offline';
import { session } from '@/core/session';

/** Why the app punches offline; sent with each of those punches. */
export const OfflineReason = { noNetwork: 1, serverFailed: 2 } as const;

const offlineManager = new OfflineManager();

/** Says how offline punching starts. `low` is the reduced mode, without the person's own punch configuration. */
export function prepareOffline(reason: number, low = offlineManager.checkIsOfflineLowModel()): void {
  offlineManager.setOfflineReason(reason);
  session.isofflineLowMode = low;
}

/** The back end fails: people can still punch. */
export function switchToOffline(reason: number): void {
  prepareOffline(reason);
  NavigationService.goToRouterName('OfflineModel');
}

/** A short gap in the network is no reason to leave the page. */
const PATIENCE_MS = 5000;
let patience: ReturnType<typeof setTimeout> | undefined;

/** The network is gone: opens offline punching where the tenant allows that and it doesn't come back soon. */
export function checkNetChangeTimeout(): void {
  clearTimeout(patience);
  if (!offlineManager.canOfflineWithNetWorkError()) return;
  patience = setTimeout(() => {
    // By now the person may be filling in a form.
    if (session.netinfo?.isConnected === false && offlineManager.canOfflineWithNetWorkError())
      emit('SWITCH_OFFLINE_MODULE', OfflineReason.noNetwork);
  }, PATIENCE_MS);
}
