/*
 * Lets a person punch by the Wi-Fi network that the phone is joined to. A search reads the
 * network, then asks the back end about its BSSID and the phone for its position side by side, and
 * joins both into one match. The judgement turns that match into a normal punch, a field punch or
 * none, and the remaining parts shape the chosen punch for sending or for keeping on the phone.
 * Starting sets a watch on network changes; stopping ends the watch and aborts the request.
 */
import { appRecordLog } from '@/core/log';
import { ABORT, get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { appLog, ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { GPSEnabled } from '@/host/location';
import { getWifiConnectionInfo, onWifiChange, wifiEnabled } from '@/host/wifi';
import { getWifiLocalMatchByServerError } from '../matching/localMatch';
import { buildWifiOfflineData } from '../records/offlineData';
import { commonFields, findMatch, locationFlag } from './answer';
import { asMatch } from './asMatch';
import type { Found, PunchMethod, Search } from './method';
import { coordinates, locate, NotLocated, placeWatch } from './place';
import { newPunchId } from './punchId';

/**
 * The request is made under this tag and `stop` aborts by it, so both must go on using the same
 * one.
 */
const MATCH = 'getUserDeterminefAddressIsInRestrictionAbort';

function askBackEnd(id: string, macAddress: string, search: Search) {
  const flag = locationFlag(search.config);
  const query = {
    PersonId: session.loginResponseData?.PersonID,
    ClockType: 'APP_WIFI',
    Major: '',
    Minor: '',
    Longitude: '',
    Latitude: '',
    macAddress,
    locationFlag: flag,
    ...(!new CompanyHelper().isCompanyKelDor() && { clockFlag: id }),
  };
  return findMatch(
    search,
    () => get(UrlCatalog.getUserDeterminefAddressIsInRestriction(query), MATCH).then(asMatch),
    () => getWifiLocalMatchByServerError(macAddress, flag),
  );
}

/** How often the phone is asked for its position, and whether a punch needs it. Kept on the phone, a punch always does. */
function positionRule(): { tries: number; isNeeded: boolean } {
  // Offline a punch needs a position and gets five tries. Online it gets three when the company
  // asks for positions, else a single try whose failure does no harm.
  if (session.isOfflineMode) return { tries: 5, isNeeded: true };
  const isNeeded = session.companyResponseData?.verNine?.enableWIFIPositioning ?? false;
  return { tries: isNeeded ? 3 : 1, isNeeded };
}

async function search(own: Search): Promise<Found | undefined> {
  const { tell, isCurrent } = own;
  // Phones only name their network to apps that may know the location.
  const gps = await GPSEnabled();
  const [isOn, network] = await Promise.all([wifiEnabled(), getWifiConnectionInfo()]);
  tell({ gps, wifi: { isOn, isConnected: network !== undefined, name: network?.name ?? '' } });
  if (!network) appLog(ClockConsts.CLOCK_LOG_WIFI_NOCONNECT);
  // Ends before an id is made or "searching" is told, so the page keeps just the state of GPS and
  // Wi-Fi.
  if (!network || !gps) return undefined;
  tell({ search: 'searching' });

  // One id serves the whole attempt: it may go to the back end as `clockFlag` and comes back in
  // `offlineData`.
  const id = newPunchId();
  const { tries, isNeeded } = positionRule();
  // Not awaited here, so that the request is under way while the phone looks for its position.
  const matching = askBackEnd(id, network.BSSID, own);
  const [fix, { match, clock }] = await Promise.all([locate(own, tries), matching]);
  // The search may have been replaced during the wait; a late result must not reach the page, nor
  // a late complaint about the position.
  if (!isCurrent()) return undefined;
  if (!fix && isNeeded) throw new NotLocated();
  // Spread order matters: the phone's coordinates and BSSID replace whatever the match holds under
  // those names.
  return { id, match: { ...match, ...coordinates(fix), macAddress: network.BSSID }, clock, detail: '' };
}

const watch = placeWatch(onWifiChange);

export const wifiMethod: PunchMethod = {
  type: 'APP_Wifi',
  cardtype: 'APP_WIFI',
  logName: 'Wifi打卡',
  steps: {
    enter: ClockConsts.CLOCK_LOG_WIFI_INTO,
    leave: ClockConsts.CLOCK_LOG_WIFI_QUIT,
    normal: ClockConsts.CLOCK_LOG_WIFI_SUCCESS,
    field: ClockConsts.CLOCK_LOG_WIFI_FIELD_SUCCESS,
    none: ClockConsts.CLOCK_LOG_WIFI_NO_USE,
  },

  start(changed) {
    appRecordLog('ClockByWiFi', 'WiFi打卡');
    watch.start(changed);
  },
  stop() {
    watch.stop();
    ABORT(MATCH);
  },
  search,

  judge({ CouldClockNow, InRestricted, Flag, IsThisDep }, config) {
    const isOutside = InRestricted === '0';
    // This comes before the field case, so being outside with Flag "1" bars the punch even where
    // work outside is allowed. Outside with Flag "2" goes on to the next line and becomes "field"
    // if `isAllowOutWork` is set.
    if (CouldClockNow === '0' || (isOutside && Flag === '1')) return 'none';
    if ((isOutside && Flag === '2') || IsThisDep === '0') return config?.isAllowOutWork ? 'field' : 'none';
    return 'normal';
  },

  url: () => UrlCatalog.submitEmployeeAttendanceDataByWIFI(),
  fields: (attempt, address, config) => ({
    ...commonFields(attempt, address, config),
    MacAddress: attempt.match.macAddress,
  }),
  offlineData: ({ id }, fields) => buildWifiOfflineData(id, fields),
};
