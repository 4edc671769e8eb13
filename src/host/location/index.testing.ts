/*
 * Plays the locator for tests, which steer it through `phone`. Positions come only between start
 * and stop, whatever `enabled` says; that switch only decides what `GPSEnabled` and the listeners
 * tell. The state is shared by all tests that use the same loaded module.
 */
import type { LocationFix, LocationHost } from './types';

const listeners = new Set<(enabled: boolean) => void>();

/** Where the phone of the running test is, and what its locator answers. */
export const phone = {
  enabled: true,
  isStarted: false,
  /** The next answers, one after another; the last one stays. */
  fixes: [] as LocationFix[],
  mocked: 'real',
  /** At these coordinates in all systems. */
  place(lng: number, lat: number, address = ''): void {
    // Replaces whatever answers were still waiting.
    phone.fixes = [{ lng, lat, amaplng: lng, amaplat: lat, nativeLng: lng, nativeLat: lat, address }];
  },
  switchGPS(enabled: boolean): void {
    phone.enabled = enabled;
    // Goes through a copy, so that listeners may add or remove others while they are told.
    for (const listener of [...listeners]) listener(enabled);
  },
};

export const startLocationServiceByAmap: LocationHost['startLocationServiceByAmap'] = () => {
  phone.isStarted = true;
};
export const stopLocationServiceByAmap: LocationHost['stopLocationServiceByAmap'] = () => {
  phone.isStarted = false;
};
export const GPSEnabled: LocationHost['GPSEnabled'] = async () => phone.enabled;
export const getLocationByAmapConvertBaidu: LocationHost['getLocationByAmapConvertBaidu'] = async () => {
  // Before the start, and after the stop, the answer has no coordinates and no fix is used up.
  if (!phone.isStarted) return { address: '' };
  // With the fixes A and B, three calls give A, B and B; without any, the answer is an empty
  // address.
  const fix = phone.fixes.length > 1 ? phone.fixes.shift() : phone.fixes[0];
  return fix ?? { address: '' };
};
export const onGPSChange: LocationHost['onGPSChange'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
export const openGPS: LocationHost['openGPS'] = () => {};
export const fakeGpsCheck: LocationHost['fakeGpsCheck'] = async () => phone.mocked;

export const getPositionSource: LocationHost['getPositionSource'] = () => 'device';
export const positionSources: LocationHost['positionSources'] = ['device'];
export const setPositionSource: LocationHost['setPositionSource'] = () => {};
