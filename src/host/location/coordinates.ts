import type { LocationFix } from './types';

/** Chinese maps are shifted by some hundred metres: their points lie in systems of their own. */
const isOnShiftedMaps = (lng: number, lat: number) =>
  lng > 72.004 && lng < 137.8347 && lat > 0.8293 && lat < 55.8271;

const radians = Math.PI / 180;
const RADIUS = 6378245;
const ECCENTRICITY = 0.006693421622965943;

/** The sine of so many half turns. */
const wave = (halfTurns: number) => Math.sin(halfTurns * Math.PI);

/** From WGS-84 to GCJ-02. */
function shift(lng: number, lat: number): [number, number] {
  const [x, y] = [lng - 105, lat - 35];
  const root = Math.sqrt(Math.abs(x));
  const ripples = 20 * wave(6 * x) + 20 * wave(2 * x);
  const east = ripples + 20 * wave(x) + 40 * wave(x / 3) + 150 * wave(x / 12) + 300 * wave(x / 30);
  const north = ripples + 20 * wave(y) + 40 * wave(y / 3) + 160 * wave(y / 12) + 320 * wave(y / 30);
  const metresEast = 300 + x + 2 * y + 0.1 * x * (x + y) + 0.1 * root + (east * 2) / 3;
  const metresNorth = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * root + (north * 2) / 3;

  const bend = 1 - ECCENTRICITY * Math.sin(lat * radians) ** 2;
  const meridian = (RADIUS * (1 - ECCENTRICITY)) / bend ** 1.5;
  const parallel = (RADIUS / Math.sqrt(bend)) * Math.cos(lat * radians);
  return [lng + metresEast / (parallel * radians), lat + metresNorth / (meridian * radians)];
}

/** From GCJ-02 to BD-09. */
function shiftAgain(lng: number, lat: number): [number, number] {
  const frequency = 3000 * radians;
  const length = Math.hypot(lng, lat) + 0.00002 * Math.sin(lat * frequency);
  const angle = Math.atan2(lat, lng) + 0.000003 * Math.cos(lng * frequency);
  return [length * Math.cos(angle) + 0.0065, length * Math.sin(angle) + 0.006];
}

/** A position as a device measures it, in all three systems. */
export function fixAt(nativeLng: number, nativeLat: number): LocationFix {
  const shifted = isOnShiftedMaps(nativeLng, nativeLat);
  const [amaplng, amaplat] = shifted ? shift(nativeLng, nativeLat) : [nativeLng, nativeLat];
  const [lng, lat] = shifted ? shiftAgain(amaplng, amaplat) : [nativeLng, nativeLat];
  return { lng, lat, amaplng, amaplat, nativeLng, nativeLat, address: '' };
}

/** The other way round: the position that has these coordinates in the system of the punch points, or the map's. */
export function fixWith(system: 'bd09' | 'gcj02', lng: number, lat: number): LocationFix {
  let [x, y] = [lng, lat];
  // Neither shift has an inverse, but both are so smooth that a few corrections come within a millimetre.
  for (let step = 0; step < 6; step++) {
    const fix = fixAt(x, y);
    x -= (system === 'bd09' ? fix.lng! : fix.amaplng!) - lng;
    y -= (system === 'bd09' ? fix.lat! : fix.amaplat!) - lat;
  }
  return fixAt(x, y);
}
