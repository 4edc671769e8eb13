import { AppState } from 'react-native';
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
/** When the phone wakes up, the news that the network is back comes a moment late. */
const SETTLE_MS = 500;
let patience: ReturnType<typeof setTimeout> | undefined;
let goneSince = 0;
let answering = 0;

/** While the person answers a question of a punch, its page keeps its place as well. Returns what ends that. */
export function keepPlace(): () => void {
  answering++;
  return () => {
    answering--;
  };
}

/**
 * Opens offline punching where the tenant allows that and the network doesn't come back soon. Most pages keep their
 * place when it goes, so those that make way ask again when they come on top.
 */
export function punchOfflineIfCutOff(): void {
  clearTimeout(patience);
  const isCutOff = () =>
    session.netinfo?.isConnected === false && offlineManager.canOfflineWithNetWorkError();
  if (!isCutOff()) return;
  const left = goneSince + PATIENCE_MS - performance.now();
  patience = setTimeout(
    () => {
      // Phones cut off apps that nobody looks at. The wait begins anew when the person comes back.
      if (AppState.currentState === 'background') return;
      // By now the person may be filling in a form.
      if (isCutOff() && answering === 0) emit('SWITCH_OFFLINE_MODULE', OfflineReason.noNetwork);
    },
    Math.max(left, SETTLE_MS),
  );
}

/** The network has just gone, or the person come back without one. */
export function checkNetChangeTimeout(): void {
  goneSince = performance.now();
  punchOfflineIfCutOff();
}
