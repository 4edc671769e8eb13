import { on } from '@/core/events';
import { whenTenantLeaves, whenUserLeaves } from '@/core/session';
import { startBrightBeaconsRanging, stopBrightBeaconsRanging } from '@/host/beacons';
import type { Beacon } from '@/host/beacons/types';
import { waiting } from '@/host/shared/waiting';
import { phoneClock, SECOND } from '../time/clock';
import { matchValidity } from '../time/timers';

/** Beacons call several times a second: one that is silent for so long has been left behind. */
const SILENCE = 10 * SECOND;

/**
 * Phones tell every second, if only that nothing is near. A scan that began without Bluetooth or permission never does,
 * not even when both are there.
 */
const DEAF = 3 * SECOND;

interface Heard extends Beacon {
  /** By the clock that nobody sets. */
  at: number;
}

let heard = new Map<string, Heard>();
let isScanning = false;
let ranged = '';
let scanNumber = 0;
let told = 0;
let scanTimer: ReturnType<typeof setTimeout> | undefined;
const results = waiting();

function collect(beacons: readonly Beacon[]): void {
  told = phoneClock.ticks();
  if (beacons.length > 0) scanNumber++;
  for (const beacon of beacons) {
    const key = `${beacon.uuid}-${beacon.major}-${beacon.minor}`.toUpperCase();
    heard.set(key, { ...beacon, at: phoneClock.ticks() });
  }
  results.tell();
}

/** The one search for beacons, which goes on while punch pages open and close. */
export const beaconScan = {
  /** Goes on with a running one. It ends by itself when nobody has wanted it for as long as a match is good for. */
  startBeaconScan(uuids: readonly string[]): void {
    const known = uuids.filter(Boolean);
    if (known.length === 0) return;
    clearTimeout(scanTimer);
    scanTimer = setTimeout(beaconScan.stopBeaconScan, matchValidity() * SECOND);
    const isDeaf = phoneClock.ticks() - told > DEAF;
    if (isScanning && !isDeaf && ranged === known.join()) return;
    isScanning = true;
    ranged = known.join();
    told = phoneClock.ticks();
    startBrightBeaconsRanging(known, collect);
  },
  stopBeaconScan(): void {
    clearTimeout(scanTimer);
    if (!isScanning) return;
    isScanning = false;
    stopBrightBeaconsRanging();
  },
  getBeaconScanState: () => isScanning,
  /** How often scans have told of beacons in this run. */
  getBeaconScanNumber: () => scanNumber,
  /** Those that are near now. */
  getBeaconResult(): readonly Beacon[] {
    const oldest = phoneClock.ticks() - SILENCE;
    return [...heard.values()].filter(({ at }) => at > oldest);
  },
  cleanBeacons(): void {
    heard = new Map();
  },
};

/** The next result of the scan, or a second without one. */
export const nextBeacons = () => results.next(SECOND);

const forget = () => {
  beaconScan.stopBeaconScan();
  beaconScan.cleanBeacons();
};
whenUserLeaves(forget);
whenTenantLeaves(forget);

// Who takes the phone out of the pocket may be elsewhere by now. Punch pages, which search then, listen later.
on('ENTER_FOREGROUND', beaconScan.cleanBeacons);
on('ISSCREENOPEN', (isOpen) => isOpen && beaconScan.cleanBeacons());
