/*
 * Plays beacon ranging in the browser from the sandbox's surroundings. Bluetooth state and beacons
 * come from the same `read`, and the module-wide `timer` marks the one ranging that is current.
 */
import { onDifference } from '@/host/shared/differences';
import { canSimulate, getSurroundings } from '@/host/shared/surroundings';
import type { BeaconHost } from './types';

const SCAN_MS = 1000;

/** Browsers don't hear beacons; the sandbox simulates some. */
export const canRangeBeacons: BeaconHost['canRangeBeacons'] = canSimulate;

const read = async () => (await getSurroundings())?.beacons ?? undefined;

/**
 * An empty list still counts as switched on, since `Boolean([])` is true; only missing beacons
 * mean off.
 */
export const bluetoothEnabled: BeaconHost['bluetoothEnabled'] = async () => Boolean(await read());

export const lacksNearbyDevices: BeaconHost['lacksNearbyDevices'] = async () => false;

export const onBluetoothChange: BeaconHost['onBluetoothChange'] = (listener) =>
  onDifference(bluetoothEnabled, listener);

let timer: ReturnType<typeof setInterval> | undefined;

export const stopBrightBeaconsRanging: BeaconHost['stopBrightBeaconsRanging'] = () => {
  clearInterval(timer);
  timer = undefined;
};

export const startBrightBeaconsRanging: BeaconHost['startBrightBeaconsRanging'] = (_, ranged) => {
  stopBrightBeaconsRanging();
  if (!canSimulate) return;
  const look = async () => {
    const beacons = await read();
    // Reading takes time, and meanwhile ranging may have been stopped or started again. Comparing
    // timers keeps a late answer from reaching a callback that was replaced.
    if (timer === own) ranged(beacons ?? []);
  };
  const own = setInterval(look, SCAN_MS);
  timer = own;
  // The interval first fires after a second, so this look gives the first result sooner. It comes
  // after `timer` is set, or its answer would be dropped.
  void look();
};

export const openBluetooth: BeaconHost['openBluetooth'] = () => {};
