import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { checkLocationValid } from '@/core/punch';
import { fieldsOf } from '@/core/read';
import { getLocationByAmapConvertBaidu } from '@/host/location';
import { fixWith } from '@/host/location/coordinates';
import type { LocationFix } from '@/host/location/types';
import { placesAround } from '@/host/places';
import type { Place, Position } from '@/host/places/types';
import { getDistanceNew } from '../../core/matching/geometry';

const SEARCH_MS = 5000;
const POLL_MS = 1000;
/** Nearer than this, a place is what the pin points at. */
const AT_PIN_METRES = 25;

/** Undefined when the phone has found none within five seconds. */
export async function findFix(): Promise<(LocationFix & Position) | undefined> {
  for (const end = Date.now() + SEARCH_MS; Date.now() < end; ) {
    const pause = new Promise((next) => setTimeout(next, POLL_MS));
    const fix = await getLocationByAmapConvertBaidu();
    if (checkLocationValid(fix)) return { ...fix, lng: fix.lng!, lat: fix.lat! };
    await pause;
  }
  return undefined;
}

export async function describeFix(
  fix: LocationFix,
  tag: string,
): Promise<{ address: string; province: string }> {
  const reply = fieldsOf(
    await get(UrlCatalog.getLocalAddressNew({ longitude: fix.amaplng, latitude: fix.amaplat }), tag),
  );
  return { address: reply.text('address'), province: reply.text('province') };
}

/** The coordinates where nobody knows a better one. */
async function addressAt(pin: Position, tag: string, fix?: LocationFix): Promise<string> {
  if (fix?.address && fix.lng === pin.lng && fix.lat === pin.lat) return fix.address;
  const found = await describeFix(fixWith('bd09', pin.lng, pin.lat), tag).catch(() => undefined);
  return found?.address || `${pin.lat.toFixed(5)}, ${pin.lng.toFixed(5)}`;
}

/** Begins with the very spot under the pin, so that any spot can be chosen, also where no place is known. */
export async function placesAt(
  pin: Position,
  pinName: string,
  tag: string,
  fix?: LocationFix,
): Promise<Place[]> {
  const known = await placesAround(pin).catch(() => []);
  const [nearest, ...others] = known;
  if (nearest && getDistanceNew(pin, nearest) < AT_PIN_METRES) return [{ ...nearest, ...pin }, ...others];
  return [{ ...pin, name: pinName, address: await addressAt(pin, tag, fix) }, ...known];
}
