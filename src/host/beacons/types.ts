/** Among the ids to listen for: all beacons. iPhones only hear those whose id they are given. */
export const ANY_BEACON = '*';

/** An iBeacon that the phone hears. */
export interface Beacon {
  uuid: string;
  major: string;
  minor: string;
  /** iPhones never tell it. */
  macAddress?: string;
}

export interface BeaconHost {
  /** False where nothing can hear beacons: then nobody can punch by them. */
  canRangeBeacons: boolean;
  /** Bluetooth is on and permitted. Asks for permission where that is still open. */
  bluetoothEnabled(): Promise<boolean>;
  /** The permission "Nearby devices" is missing, which Android has since version 12: Bluetooth may well be on. */
  lacksNearbyDevices(): Promise<boolean>;
  /** Tells when Bluetooth was switched on or off. Returns its own remover. */
  onBluetoothChange(listener: () => void): () => void;
  /**
   * Tells about once a second which beacons are near, until it is stopped; those of other ids may be among them. Asks
   * for nothing: without permission it hears nothing. Starting again replaces what was started before.
   */
  startBrightBeaconsRanging(uuids: readonly string[], ranged: (beacons: readonly Beacon[]) => void): void;
  stopBrightBeaconsRanging(): void;
  /** The phone's settings of Bluetooth, or those of the app where no way leads there or the app may not use it. */
  openBluetooth(): void;
}
