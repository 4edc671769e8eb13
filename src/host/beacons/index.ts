/*
 * Links the app to the native beacon module; without that module, state questions answer false and
 * the other module calls do nothing. State questions first pass through the permission check,
 * whose single request is shared in `asked`. Ranging keeps one subscription in `results`, which
 * start replaces and stop removes. Failures of the native ranging calls are swallowed, so callers
 * just hear no beacons.
 */
import { requireOptionalNativeModule } from 'expo';
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is there on iPhones, where nobody asks it
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import { requestPermission } from '@/host/shared/permission';
import type { Beacon, BeaconHost } from './types';

interface Subscription {
  remove(): void;
}

/** See modules/beacons. */
interface BeaconModule {
  addListener(event: 'onRanged', listener: (event: { beacons: Beacon[] }) => void): Subscription;
  addListener(event: 'onBluetoothChange', listener: () => void): Subscription;
  isOn(): Promise<boolean>;
  startRanging(uuids: readonly string[]): Promise<void>;
  stopRanging(): Promise<void>;
}

// A newer script package may run in an older build.
const native = requireOptionalNativeModule<BeaconModule>('ZarnBeacons');

export const canRangeBeacons: BeaconHost['canRangeBeacons'] = native !== null;

const SCAN = PermissionsAndroid.PERMISSIONS.BLUETOOTH_SCAN;
/**
 * Keeps the first request, so callers arriving together wait for one dialog and later calls never
 * open another while the app runs.
 */
let asked: Promise<unknown> | undefined;

/** iPhones ask by themselves; older Androids go by the permission for the location alone. */
async function isPermitted(): Promise<boolean> {
  // Android 12 is API level 31: on level 30 this returns true without asking.
  if (Platform.OS !== 'android' || Platform.Version < 31 || !SCAN) return true;
  asked ??= requestPermission(
    async () => ({ granted: await PermissionsAndroid.check(SCAN) }),
    () => PermissionsAndroid.request(SCAN),
    'requestGPSorBTH',
  ).catch(() => undefined);
  await asked;
  // Checked afresh on each call, so a permission changed later in the settings counts although
  // `asked` is long settled.
  return PermissionsAndroid.check(SCAN);
}

/**
 * The permission comes before the question to the module, and a failing `isOn` counts as off.
 */
export const bluetoothEnabled: BeaconHost['bluetoothEnabled'] = async () =>
  Boolean(native && (await isPermitted()) && (await native.isOn().catch(() => false)));

export const lacksNearbyDevices: BeaconHost['lacksNearbyDevices'] = async () =>
  native !== null && !(await isPermitted());

export const onBluetoothChange: BeaconHost['onBluetoothChange'] = (listener) => {
  const subscription = native?.addListener('onBluetoothChange', listener);
  return () => subscription?.remove();
};

let results: Subscription | undefined;

export const stopBrightBeaconsRanging: BeaconHost['stopBrightBeaconsRanging'] = () => {
  // Drops the listener before the native side is told to stop, so an event still under way reaches
  // nobody.
  results?.remove();
  results = undefined;
  native?.stopRanging().catch(() => {});
};

export const startBrightBeaconsRanging: BeaconHost['startBrightBeaconsRanging'] = (uuids, ranged) => {
  // Without this, a second start would leave the earlier callback listening too. The new listener
  // is in place before ranging starts, so it can't miss the first event.
  results?.remove();
  results = native?.addListener('onRanged', ({ beacons }) => ranged(beacons));
  native?.startRanging(uuids).catch(() => {});
};

export const openBluetooth: BeaconHost['openBluetooth'] = async () => {
  // Only a permitted Android gets the Bluetooth page; a refused one needs the app's own settings
  // to grant it. If the check itself fails, the Bluetooth page is tried.
  const isSwitch = Platform.OS === 'android' && (await isPermitted().catch(() => true));
  const settings = isSwitch
    ? Linking.sendIntent('android.settings.BLUETOOTH_SETTINGS')
    : Linking.openSettings();
  settings.catch(() => {});
};
