/*
 * Imitates beacon ranging with a timer that reports `phone.beacons` each second. Tests set the
 * surroundings through `phone`, and the host functions read them from there.
 */
import type { Beacon, BeaconHost } from './types';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;
/** A scan doesn't survive that Bluetooth is off, or begin again by itself. */
let isDeaf = false;

/** The beacons around the running test. */
export const phone = {
  bluetooth: true,
  /** The app may not use it. */
  isRefused: false,
  beacons: [] as Beacon[],
  isRanging: () => timer !== undefined,
  near(...beacons: Beacon[]): void {
    phone.beacons = beacons;
  },
  switchBluetooth(isOn: boolean): void {
    phone.bluetooth = isOn;
    // Switching Bluetooth on again leaves this set: off and on, and the running scan stays silent
    // until ranging is started anew.
    isDeaf ||= !isOn;
    for (const listener of [...listeners]) listener();
  },
};

export const canRangeBeacons: BeaconHost['canRangeBeacons'] = true;
export const bluetoothEnabled: BeaconHost['bluetoothEnabled'] = async () =>
  phone.bluetooth && !phone.isRefused;
export const lacksNearbyDevices: BeaconHost['lacksNearbyDevices'] = async () => phone.isRefused;
export const onBluetoothChange: BeaconHost['onBluetoothChange'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
export const stopBrightBeaconsRanging: BeaconHost['stopBrightBeaconsRanging'] = () => {
  clearInterval(timer);
  timer = undefined;
};
export const startBrightBeaconsRanging: BeaconHost['startBrightBeaconsRanging'] = (_, ranged) => {
  // Ends the scan before; its timer would otherwise run on with nothing left to clear it by.
  stopBrightBeaconsRanging();
  isDeaf = !phone.bluetooth;
  // Reads the beacons at each tick, so a call of `near` shows in the next report; an empty list is
  // reported too.
  timer = setInterval(() => !isDeaf && ranged(phone.beacons), 1000);
};
export const openBluetooth: BeaconHost['openBluetooth'] = () => {};
