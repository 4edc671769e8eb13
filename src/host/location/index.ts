import { requireOptionalNativeModule } from 'expo';
import {
  Accuracy,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  type LocationObject,
  type LocationSubscription,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';
import { Linking, Platform } from 'react-native';
import { onForeground } from '@/host/app';
import { onDifference } from '@/host/shared/differences';
import { requestPermission } from '@/host/shared/permission';
import { waiting } from '@/host/shared/waiting';
import { fixAt } from './coordinates';
import type { LocationHost } from './types';

/** A phone that tells nothing new for so long may be somewhere else by now. */
const FRESH_MS = 20_000;
/** GPS that is silent for so long can't see the sky. */
const SILENT_MS = 10_000;
/** Phones begin with the last position that they know, however old it is. */
const OLD_MS = 60_000;

type Position = Pick<LocationObject, 'coords' | 'mocked' | 'timestamp'> & { provider?: string };

/** See modules/location: on Android only, and a newer script package may run in an older build. */
const native = requireOptionalNativeModule<{
  addListener(event: 'onPosition', listener: (position: Position) => void): LocationSubscription;
}>('ZarnLocation');

let latest: Position | undefined;
let arrived = { ticks: 0, date: 0 };
let updates: Promise<LocationSubscription | undefined> | undefined;
let asked: Promise<unknown> | undefined;
const arrivals = waiting();

/** The one clock stands still while the phone sleeps, the other may have been set back. */
const age = () => Math.max(performance.now() - arrived.ticks, Date.now() - arrived.date);

/** An approximate position is a mile off: neither a place nor a beacon could be told by it. */
async function status() {
  const { granted, canAskAgain, android, ios } = await getForegroundPermissionsAsync();
  const isPrecise = android?.accuracy !== 'coarse' && ios?.accuracy !== 'reduced';
  return { granted: granted && isPrecise, canAskAgain };
}

/**
 * An iPhone never answers a question that went away with the app, as when it was locked. Android always answers, and
 * there the question itself puts the app into the background.
 */
async function request(): Promise<void> {
  const answer = requestForegroundPermissionsAsync();
  if (Platform.OS !== 'ios') return void (await answer);
  let stop = () => {};
  const back = new Promise<'back'>((resolve) => {
    stop = onForeground(() => resolve('back'));
  });
  if ((await Promise.race([answer, back]).finally(stop)) !== 'back') return;
  const { granted, canAskAgain } = await status();
  if (!granted && canAskAgain) await request();
}

// An iPhone takes "Allow once" back some minutes after the app was left. Android's question itself puts the app into the
// background, and would be asked without end.
if (Platform.OS === 'ios') {
  onForeground(() => {
    asked = undefined;
    if (!updates) return;
    // Leaving the app ends the updates, and those that began in the background may stay silent.
    stopLocationServiceByAmap();
    startLocationServiceByAmap();
  });
}

async function isPermitted(): Promise<boolean> {
  // Whoever asks at the very moment of the return does so before the last question is forgotten.
  if ((await status()).granted) return true;
  asked ??= requestPermission(status, request, 'requestGPSorBTH').catch(() => undefined);
  await asked;
  return (await status()).granted;
}

function take(position: Position): void {
  if (Date.now() - position.timestamp > OLD_MS) return;
  // GPS and network both answer: the coarser of them only counts once the other is silent.
  const isCoarser =
    latest &&
    latest.provider !== position.provider &&
    (latest.coords.accuracy ?? 0) < (position.coords.accuracy ?? 0);
  if (isCoarser && age() < SILENT_MS) return;
  latest = position;
  arrived = { ticks: performance.now(), date: Date.now() };
  arrivals.tell();
}

async function watch(onEnd: () => void): Promise<LocationSubscription | undefined> {
  if (!(await isPermitted())) return undefined;
  // Removing a listener removes all that are the same function, also those of a later watch.
  if (native) return native.addListener('onPosition', (position) => take(position));
  const options = {
    accuracy: Accuracy.High,
    timeInterval: 1000,
    // Otherwise Android keeps back the last fifty metres: those from the street to the door.
    distanceInterval: 0,
    // It would ask for better settings again and again. The punch page says what is off.
    mayShowUserSettingsDialog: false,
  };
  return watchPositionAsync(options, take, onEnd);
}

export const startLocationServiceByAmap: LocationHost['startLocationServiceByAmap'] = () => {
  if (updates) return;
  // One may have come after the last stop.
  latest = undefined;
  const own = watch(() => {
    if (updates !== own) return;
    // iPhones end the updates where location is switched off. Whoever finds it on again begins new ones.
    stopLocationServiceByAmap();
    updates = Promise.resolve(undefined);
  }).catch(() => undefined);
  updates = own;
};

export const stopLocationServiceByAmap: LocationHost['stopLocationServiceByAmap'] = () => {
  updates?.then((subscription) => subscription?.remove());
  updates = undefined;
  latest = undefined;
};

export const GPSEnabled: LocationHost['GPSEnabled'] = async () => {
  const [isOn, permitted] = await Promise.all([hasServicesEnabledAsync(), isPermitted()]).catch(() => []);
  // Updates that could not begin without the permission begin with it, unless somebody has seen to it meanwhile.
  const own = updates;
  if (isOn && permitted && own && !(await own) && updates === own) {
    updates = undefined;
    startLocationServiceByAmap();
  }
  return Boolean(isOn && permitted);
};

export const getLocationByAmapConvertBaidu: LocationHost['getLocationByAmapConvertBaidu'] = async () => {
  if (latest && age() > FRESH_MS) {
    stopLocationServiceByAmap();
    startLocationServiceByAmap();
  }
  if (!latest) await arrivals.next(1000);
  if (!latest) return { address: '' };
  const { longitude, latitude, accuracy } = latest.coords;
  return { ...fixAt(longitude, latitude), accuracy: accuracy ?? undefined };
};

export const onGPSChange: LocationHost['onGPSChange'] = (listener) => onDifference(GPSEnabled, listener);

export const openGPS: LocationHost['openGPS'] = async () => {
  // Where it is the permission that lacks, the phone's settings of location would be a dead end.
  const isSwitch = Platform.OS === 'android' && (await isPermitted().catch(() => true));
  const settings = isSwitch
    ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS')
    : Linking.openSettings();
  settings.catch(() => {});
};

export const fakeGpsCheck: LocationHost['fakeGpsCheck'] = async () => (latest?.mocked ? 'mocked' : 'real');

export const getPositionSource: LocationHost['getPositionSource'] = () => 'device';
export const positionSources: LocationHost['positionSources'] = ['device'];
export const setPositionSource: LocationHost['setPositionSource'] = () => {};
