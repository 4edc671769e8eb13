/*
 * Serves places from the simulated surroundings, and none where there are no surroundings.
 */
import { getSurroundings } from '@/host/shared/surroundings';
import type { PlacesHost, Position } from './types';

/** About a kilometre. */
const NEAR_DEGREES = 0.01;

/** Browsers have no geocoder; the sandbox simulates a neighbourhood. */
const known = async () => (await getSurroundings())?.places ?? [];

export const placesAround: PlacesHost['placesAround'] = async (position) => {
  // Plain distance in degrees: 0.003 east and 0.004 north make 0.005, which is near enough.
  const away = ({ lng, lat }: Position) => Math.hypot(lng - position.lng, lat - position.lat);
  // `filter` makes a new array, so sorting leaves the shared list in its order.
  return (await known()).filter((place) => away(place) < NEAR_DEGREES).sort((a, b) => away(a) - away(b));
};

export const searchLocationByAmap: PlacesHost['searchLocationByAmap'] = async (keyword) =>
  (await known()).filter(({ name, address }) =>
    `${name} ${address}`.toLowerCase().includes(keyword.toLowerCase()),
  );
