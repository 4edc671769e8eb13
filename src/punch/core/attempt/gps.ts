/*
 * Finds out by position whether a punch can be made, and supplies that way of punching to the
 * common flow. Each located fix goes into a list of candidates, and the back end or the phone's
 * own match judges it. The search ends at the first place inside the range, or with the last
 * answer once enough fixes were tried. `judge` then turns the answer into an offer. One punch id
 * runs through the match request and the result, and `stop` aborts requests by the key they were
 * sent under.
 */
import { appRecordLog, localActionLog } from '@/core/log';
import { ABORT, get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { appLog, ClockConsts, checkLocationValid, checkLocationValidV2 } from '@/core/punch';
import { session } from '@/core/session';
import { fakeGpsCheck, GPSEnabled, getLocationByAmapConvertBaidu } from '@/host/location';
import type { LocationFix } from '@/host/location/types';
import { getGPSLocalMatchByServerError } from '../matching/localMatch';
import { buildGPSOfflineData } from '../records/offlineData';
import { phoneClock, SECOND } from '../time/clock';
import type { ClockCheckResult } from '../types';
import { type Answer, commonFields, findMatch, isOlder, locationFlag, sentLocationFlag } from './answer';
import { asMatch } from './asMatch';
import type { Found, PunchMethod, Search } from './method';
import { NotLocated, pause, placeWatch, tellAddress } from './place';
import { newPunchId } from './punchId';

const MATCH = 'matchOptimalLocationInfoAbort';
const LOG = 'GPS打卡';

/** So often the back end is asked before a place outside the range is accepted. */
const MATCHES = 3;
/** So often the phone is asked before it counts as not to be located. */
const REQUESTS = 9;
/** A position that may be further off can't tell yet that somebody is outside the range. */
const ROUGH_METRES = 200;

interface Position {
  longitude: string;
  latitude: string;
}

const positionAt = (lng: unknown, lat: unknown): Position => ({
  longitude: String(lng),
  latitude: String(lat),
});

/**
 * Only the text '0' means outside the range; a missing value counts as inside.
 */
const isMatch = (match: ClockCheckResult) => match.InRestricted !== '0';

/**
 * A fix that doesn't tell its accuracy counts as exact, so it becomes the best one and is never
 * too rough.
 */
const metresOff = ({ accuracy = 0 }: LocationFix) => accuracy;

/** The places where the phone was seen, in one search. */
class Candidates {
  readonly list: Position[] = [];

  /**
   * Compares exact numbers, so a phone that reports the same position again causes no second
   * request.
   */
  has({ lng, lat }: LocationFix): boolean {
    return this.list.some(({ longitude, latitude }) => Number(longitude) === lng && Number(latitude) === lat);
  }

  add({ lng, lat, nativeLng, nativeLat }: LocationFix): void {
    // The back end expects each position twice, and the device's own beside it.
    this.list.push(positionAt(lng, lat), positionAt(lng, lat));
    // One fix therefore adds two entries, or three with a valid native position.
    if (checkLocationValidV2(nativeLng, nativeLat)) this.list.push(positionAt(nativeLng, nativeLat));
  }
}

async function askBackEnd(
  id: string,
  { lng, lat }: LocationFix,
  places: Position[],
  address: string,
  search: Search,
): Promise<Answer> {
  const here = positionAt(lng, lat);
  const flag = locationFlag(search.config);
  const ask = () => {
    // An older back end gets the one position in the query, without the punch id; a newer one gets
    // the whole list and the id.
    if (isOlder()) {
      const query = {
        ClockType: 'APP_GPS',
        Major: '',
        Minor: '',
        Longitude: here.longitude,
        Latitude: here.latitude,
        locationFlag: sentLocationFlag(search.config),
        Address: address,
      };
      return get(UrlCatalog.getUserDeterminefAddressIsInRestriction(query), MATCH).then(asMatch);
    }
    const body = {
      personId: session.loginResponseData?.PersonID,
      locationInfo: places,
      locationFlag: flag,
      clockFlag: id,
    };
    return post(UrlCatalog.matchOptimalLocationInfo(), body, MATCH).then(asMatch);
  };
  const { match, clock } = await findMatch(search, ask, () =>
    getGPSLocalMatchByServerError(here, address, flag),
  );
  // An empty text falls back to the phone's position too, which `??` would let through.
  const Longitude = String(match.Longitude || here.longitude);
  const Latitude = String(match.Latitude || here.latitude);
  return { match: { ...match, Longitude, Latitude }, clock };
}

/**
 * Undefined means that location is off or the search was given up; a phone that can't be located
 * rejects with `NotLocated` instead.
 */
async function search(own: Search): Promise<Found | undefined> {
  const { isCurrent, tell } = own;
  const gps = await GPSEnabled();
  tell({ gps });
  if (!gps) {
    appRecordLog('ClockByGPS', '没有获取定位权限，或者定位权限没有开启');
    return undefined;
  }
  tell({ search: 'searching' });
  localActionLog(`${LOG}-匹配流程-开始获取定位`);

  const id = newPunchId();
  const candidates = new Candidates();
  let address = '';
  let held: Answer | undefined;
  let best: LocationFix = { address: '', accuracy: Number.POSITIVE_INFINITY };
  let matches = 0;
  const finish = ({ match, clock }: Answer): Found => {
    appRecordLog('GPSMatch', `${isMatch(match) ? '匹配成功' : '匹配失败'}-匹配次数:${matches}`);
    if (!match.MachineID) appLog(ClockConsts.CLOCK_LOG_GPS_NO_SET);
    // Goes only into the log, so the result doesn't wait for it, and a failure is swallowed lest
    // it become an unhandled rejection.
    fakeGpsCheck().then(
      (text) => appRecordLog('fakeGpsCheck', text),
      () => {},
    );
    return { id, match, clock, detail: `${matches}` };
  };

  for (let requests = 1; isCurrent(); requests++) {
    const begun = phoneClock.ticks();
    const fix = await getLocationByAmapConvertBaidu();
    // The page may have closed while the phone was being located; its late fix must not be told or
    // sent.
    if (!isCurrent()) break;
    const isLocated = checkLocationValid(fix);
    if (isLocated) {
      matches++;
      const isBetter = metresOff(fix) < metresOff(best);
      if (isBetter) best = fix;
      // From the fourth located fix on, only a more accurate one is worth a request: after 80, 60
      // and 90 metres, one of 70 is skipped and one of 40 is asked about.
      if (!candidates.has(fix) && (isBetter || matches <= MATCHES)) {
        candidates.add(fix);
        // The name may still be on its way, and then the one known before stays.
        address = tellAddress(fix, own) || address;
        // Older back ends judge one position at a time.
        held = await askBackEnd(id, isOlder() ? fix : best, candidates.list, address, own);
        if (isMatch(held.match)) return finish(held);
      }
    }
    // Indoors nothing better may come.
    const isLast = requests >= REQUESTS;
    // With fixes of 500, 400 and 300 metres the search goes on after the third, since 300 is over
    // the limit, and takes the answer at the ninth request at the latest.
    const isEnough = matches >= MATCHES && (isLast || metresOff(best) <= ROUGH_METRES);
    if (held && isEnough) return finish(held);
    // Fewer than three fixes were located by now. A located ninth request doesn't end the search:
    // the tenth then either completes the three or fails here.
    if (isLast && !isLocated) {
      appRecordLog('GPSMatch', `获取定位失败-获取次数:${requests}-匹配次数:${matches}`);
      throw new NotLocated();
    }
    // The time spent locating and asking counts: after 300 ms the pause is 700, after 1400 there
    // is none.
    await pause(Math.max(0, begun + SECOND - phoneClock.ticks()));
  }
  return undefined;
}

const watch = placeWatch();

export const gpsMethod: PunchMethod = {
  type: 'APP_GPS',
  cardtype: 'APP_GPS',
  logName: LOG,
  steps: {
    enter: ClockConsts.CLOCK_LOG_GPS_INTO,
    leave: ClockConsts.CLOCK_LOG_GPS_QUIT,
    normal: ClockConsts.CLOCK_LOG_GPS_INTO_RANGE,
    field: ClockConsts.CLOCK_LOG_GPS_OUT_RANGE,
    none: ClockConsts.CLOCK_LOG_GPS_OUT_RANGE,
  },
  timingTags: ['GPSClockMatchTime', 'GPSClockNotMatched'],

  start(changed) {
    appRecordLog('ClockByGPS', LOG);
    watch.start(changed);
  },
  stop() {
    watch.stop();
    ABORT(MATCH);
  },
  search,

  // Outside the range with Flag '2', a newer back end's word is enough for a field punch; with an
  // older one the company's setting must allow it as well.
  judge(match, config) {
    if (isMatch(match)) return 'normal';
    // Older back ends don't know whether the company allows field punches.
    return match.Flag === '2' && (config?.isAllowOutWork || !isOlder()) ? 'field' : 'none';
  },

  url: () => UrlCatalog.submitLocationPunch(),
  fields: commonFields,
  olderFields: ['Longitude', 'Latitude', 'Address', 'Remark', 'MachineID'],
  // An older back end gets the flag beside the signed fields, which is why `olderFields` doesn't
  // list it.
  unsigned: (_, config) => (isOlder() ? { locationFlag: sentLocationFlag(config) } : {}),
  offlineData: ({ id }, fields) => buildGPSOfflineData(id, fields),
};
