import { t } from '@/core/i18n';
import { ABORT, get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { checkLocationValid } from '@/core/punch';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { keepLocating } from '@/core/useLocationService';
import { getLocationByAmapConvertBaidu, onGPSChange } from '@/host/location';
import type { LocationFix } from '@/host/location/types';
import { phoneClock, SECOND } from '../time/clock';
import type { ClockCheckResult } from '../types';
import type { Search } from './method';
import '../../texts';

const ADDRESS = 'getLocalAddress';

/** Nobody can tell where the phone is. */
export class NotLocated extends RequestError {
  constructor(
    text = t('mobile.module.clock.invalidaddresssubtitle'),
    /** For the report of how long the search took. */
    readonly timing?: { tag: string; detail: string },
  ) {
    super({ text });
  }
}

export const pause = (ms: number) => new Promise<void>((go) => setTimeout(go, ms));

type Listen = (changed: () => void) => () => void;

/** Has the phone look for its place while a punch page is open; tells when location, or one of the others, changes. */
export function placeWatch(...others: Listen[]) {
  let stops: (() => void)[] = [];
  const stopListening = () => {
    for (const stop of stops) stop();
    stops = [];
  };
  return {
    start(changed: () => void): void {
      const stopLocating = keepLocating();
      stopListening();
      stops = [stopLocating, ...[onGPSChange, ...others].map((listen) => listen(changed))];
    },
    stop(): void {
      stopListening();
      ABORT(ADDRESS);
    },
  };
}

/** The last place whose name was asked for, to about a hundred metres. */
let named = { at: '', address: '' };

/** Tells the name of the place, and returns it. Where the phone doesn't know it, it is told later: nothing waits for it. */
export function tellAddress(
  { address, amaplng, amaplat }: LocationFix,
  { tell, isOffline }: Pick<Search, 'tell'> & Partial<Search>,
): string {
  if (address && !address.includes('null')) {
    tell({ address });
    return address;
  }
  const at = `${amaplng?.toFixed(3)} ${amaplat?.toFixed(3)}`;
  // The name of another place would go into the punch's record.
  if (named.at !== at) named = { at, address: '' };
  tell({ address: named.address });
  if (named.address) return named.address;
  // A search of offline punching may go on for a moment after that has ended.
  if (isOffline || session.isOfflineMode) return '';
  const query = { longitude: amaplng ?? '', latitude: amaplat ?? '' };
  get(UrlCatalog.getLocalAddressNew(query), ADDRESS).then(
    (reply) => {
      const found = fieldsOf(reply).text('address');
      if (!found) return;
      if (named.at === at) named.address = found;
      tell({ address: found });
    },
    () => {},
  );
  return '';
}

/** As the back end takes them; empty where nobody knows. */
export const coordinates = (fix: LocationFix | undefined) => ({
  Longitude: String(fix?.lng ?? ''),
  Latitude: String(fix?.lat ?? ''),
});

/** Where the phone is. Undefined when it can't be told in so many tries, a second apart. */
export async function locate(search: Search, tries: number): Promise<LocationFix | undefined> {
  for (let tried = 1; search.isCurrent(); tried++) {
    const begun = phoneClock.ticks();
    const fix = await getLocationByAmapConvertBaidu();
    if (checkLocationValid(fix)) {
      tellAddress(fix, search);
      return fix;
    }
    if (tried >= tries) break;
    await pause(Math.max(0, begun + SECOND - phoneClock.ticks()));
  }
  return undefined;
}

/** The same with where the phone is by now, if that can be told. */
export async function relocated(match: ClockCheckResult, tell: Search['tell']): Promise<ClockCheckResult> {
  const fix = await getLocationByAmapConvertBaidu();
  if (!checkLocationValid(fix)) return match;
  tellAddress(fix, { tell });
  return { ...match, ...coordinates(fix) };
}
