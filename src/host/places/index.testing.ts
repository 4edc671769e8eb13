import type { Place, PlacesHost } from './types';

/** What the map of the running test knows. */
export const map = { around: [] as Place[], found: [] as Place[], searches: [] as [string, string][] };

export const placesAround: PlacesHost['placesAround'] = async () => map.around;
export const searchLocationByAmap: PlacesHost['searchLocationByAmap'] = async (keyword, city) => {
  map.searches.push([keyword, city]);
  return map.found;
};
