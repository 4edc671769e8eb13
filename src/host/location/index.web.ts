/*
 * Answers the app's questions about location in a browser, either from a running `watchPosition`
 * or from the simulated surroundings. The watch callbacks write `latest` and `failure` and wake
 * whoever waits on `arrivals`; the readers look at those two variables afterwards. Which source
 * counts is not stored but worked out anew at each call, so a failure or a new choice takes effect
 * at once.
 */
import { canSimulate, getSurroundings } from '@/host/shared/surroundings';
import { waiting } from '@/host/shared/waiting';
import { fixAt } from './coordinates';
import type { LocationFix, LocationHost, PositionSource } from './types';

const CHOICE = 'zarn.position';

/** Missing on pages that didn't come over a secure connection. */
const locator = navigator.geolocation as Geolocation | undefined;
let latest: GeolocationCoordinates | undefined;
let updates: number | undefined;
/** The person said no, or the device can't tell. */
let failure: GeolocationPositionError | undefined;
const arrivals = waiting();
const listeners = new Set<(enabled: boolean) => void>();

export const positionSources: LocationHost['positionSources'] = canSimulate
  ? ['device', 'simulated']
  : ['device'];

/** The real position, unless the browser doesn't give it or the person chose the other. */
export const getPositionSource: LocationHost['getPositionSource'] = () => {
  if (!canSimulate) return 'device';
  const chosen = localStorage.getItem(CHOICE) as PositionSource | null;
  // Where simulation is possible, a failure of any kind switches to it: a timeout (code 3) gives
  // 'simulated' until the watch delivers a position and clears `failure`.
  return chosen === 'simulated' || !locator || failure ? 'simulated' : 'device';
};

/**
 * Code 1 is the refused permission. Codes 2 (no position) and 3 (timeout) leave location enabled,
 * since a later update may still succeed.
 */
const isEnabled = () => getPositionSource() === 'simulated' || (locator !== undefined && failure?.code !== 1);

const tell = () => {
  for (const listener of listeners) listener(isEnabled());
};

export const setPositionSource: LocationHost['setPositionSource'] = (source) => {
  localStorage.setItem(CHOICE, source);
  // The order matters: with the old failure still set, the source could read as 'simulated' and
  // the start would return early. It would also return early if the old watch hadn't been stopped
  // first.
  failure = undefined;
  stopLocationServiceByAmap();
  startLocationServiceByAmap();
  tell();
};

export const startLocationServiceByAmap: LocationHost['startLocationServiceByAmap'] = () => {
  if (updates !== undefined || getPositionSource() === 'simulated') return;
  updates = locator?.watchPosition(
    ({ coords }) => {
      latest = coords;
      failure = undefined;
      arrivals.tell();
    },
    (error) => {
      failure = error;
      arrivals.tell();
    },
    { enableHighAccuracy: true, maximumAge: 1000, timeout: 10_000 },
  );
};

export const stopLocationServiceByAmap: LocationHost['stopLocationServiceByAmap'] = () => {
  if (updates !== undefined) locator?.clearWatch(updates);
  updates = undefined;
  // Otherwise the next start would hand out a position from before the stop instead of waiting for
  // a new one.
  latest = undefined;
};

export const GPSEnabled: LocationHost['GPSEnabled'] = async () => {
  // The browser asks the person at the first use.
  const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  // Starting the watch is what makes the browser ask. Either callback ends the wait, so a refusal
  // is answered as promptly as a position.
  if (permission?.state === 'prompt' && !latest && !failure && getPositionSource() === 'device') {
    startLocationServiceByAmap();
    await arrivals.next(60_000);
  }
  return isEnabled();
};

async function simulatedFix(): Promise<LocationFix> {
  const position = (await getSurroundings())?.position;
  if (!position) return { address: '' };
  const { longitude: lng, latitude: lat, address } = position;
  return { lng, lat, amaplng: lng, amaplat: lat, nativeLng: lng, nativeLat: lat, address };
}

export const getLocationByAmapConvertBaidu: LocationHost['getLocationByAmapConvertBaidu'] = async () => {
  if (getPositionSource() === 'device' && !latest) await arrivals.next(1000);
  // The source is asked for again because a failure during the wait may have changed it from
  // 'device' to 'simulated'.
  if (getPositionSource() === 'simulated') return simulatedFix();
  return latest
    ? { ...fixAt(latest.longitude, latest.latitude), accuracy: latest.accuracy }
    : { address: '' };
};

export const onGPSChange: LocationHost['onGPSChange'] = (listener) => {
  listeners.add(listener);
  let permission: PermissionStatus | undefined;
  const changed = () => {
    failure = undefined;
    listener(permission?.state !== 'denied' || isEnabled());
  };
  navigator.permissions
    ?.query({ name: 'geolocation' })
    .then((status) => {
      // The remover may have run before the query was answered. It found no `permission` to detach
      // from then, so attaching now would leave a handler that nothing removes.
      if (!listeners.has(listener)) return;
      permission = status;
      status.addEventListener('change', changed);
    })
    .catch(() => {});
  return () => {
    listeners.delete(listener);
    permission?.removeEventListener('change', changed);
  };
};

/** Pages can't open the browser's settings; its address bar has them. */
export const openGPS: LocationHost['openGPS'] = () => {};

export const fakeGpsCheck: LocationHost['fakeGpsCheck'] = async () => getPositionSource();
