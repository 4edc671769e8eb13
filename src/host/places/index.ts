/*
 * Finds places with the phone's geocoder. Positions come in and go out as BD-09 but the geocoder
 * works with WGS-84, so each is converted on the way.
 */
import { geocodeAsync, reverseGeocodeAsync } from 'expo-location';
import { fixAt, fixWith } from '@/host/location/coordinates';
import type { Place, PlacesHost, Position } from './types';

/** Each one costs another question to the phone's geocoder, which rations them. */
const MOST_RESULTS = 5;

/** The phone's geocoder knows the address of a position, and nothing of its neighbours. */
async function placeAt(position: Position): Promise<Place | undefined> {
  const { nativeLng = 0, nativeLat = 0 } = fixWith('bd09', position.lng, position.lat);
  const [found] = await reverseGeocodeAsync({ longitude: nativeLng, latitude: nativeLat });
  if (!found) return undefined;
  const street = [found.street, found.streetNumber].filter(Boolean).join(' ');
  // Missing parts are dropped before joining: "Main 5", no district and "Bern" give "Main 5,
  // Bern".
  const address = found.formattedAddress ?? [street, found.district, found.city].filter(Boolean).join(', ');
  return { ...position, name: found.name ?? street, address };
}

export const placesAround: PlacesHost['placesAround'] = async (position) => {
  const place = await placeAt(position);
  return place ? [place] : [];
};

export const searchLocationByAmap: PlacesHost['searchLocationByAmap'] = async (keyword, city) => {
  const found = await geocodeAsync([keyword, city].filter(Boolean).join(', '));
  // Keeps the geocoder's order. One rejected lookup rejects the whole search.
  return Promise.all(
    found.slice(0, MOST_RESULTS).map(async ({ longitude, latitude }) => {
      const { lng = 0, lat = 0 } = fixAt(longitude, latitude);
      // A hit without an address is kept under the keyword, so it can still be chosen.
      return (await placeAt({ lng, lat })) ?? { lng, lat, name: keyword, address: '' };
    }),
  );
};
