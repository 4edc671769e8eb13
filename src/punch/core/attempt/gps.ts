import { t } from '@/core/i18n';
import { appRecordLog, localActionLog } from '@/core/log';
import { ABORT, get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import { checkLocationValid, checkLocationValidV2 } from '@/core/util/punch';
import {
  fakeGpsCheck,
  GPSEnabled,
  getLocationByAmapConvertBaidu,
  onGPSChange,
  startLocationServiceByAmap,
  stopLocationServiceByAmap,
} from '@/host/location';
import type { LocationFix } from '@/host/location.types';
import { getGPSLocalMatchByServerError } from '../matching/localMatch';
import { buildGPSOfflineData } from '../records/offlineData';
import { aheadBy, HOUR, phoneClock, phoneOffset, SECOND, wallTime } from '../time/clock';
import { getEffectiveUtcOffset } from '../time/daylight';
import { serverNow } from '../time/serverClock';
import { matchValidity } from '../time/timers';
import type { ClockCheckResult, PunchTypeConfig } from '../types';
import { newPunchId } from './attempt';
import type { Found, PunchMethod, Search } from './method';

const MATCH = 'matchOptimalLocationInfoAbort';
const ADDRESS = 'getLocalAddress';
const LOG = 'GPS打卡';

/** So often the back end is asked before a place outside the range is accepted. */
const MATCHES = 3;
/** So often the phone is asked before it counts as not to be located. */
const REQUESTS = 9;

interface Position {
  longitude: string;
  latitude: string;
}

const positionAt = (lng: unknown, lat: unknown): Position => ({
  longitude: String(lng),
  latitude: String(lat),
});

const isMatch = (match: ClockCheckResult) => match.InRestricted !== '0';

/** 2: field punches are allowed. */
const locationFlag = (config: PunchTypeConfig | undefined) => (config?.isAllowOutWork ? 2 : 1);

/** Back ends and phones don't agree on numbers and texts. */
function readMatch(reply: ClockCheckResult, here: Position): ClockCheckResult {
  return {
    ...reply,
    InRestricted: String(reply.InRestricted),
    Flag: String(reply.Flag),
    Longitude: String(reply.Longitude || here.longitude),
    Latitude: String(reply.Latitude || here.latitude),
  };
}

/** The places where the phone was seen, in one search. */
class Candidates {
  readonly list: Position[] = [];

  has({ lng, lat }: LocationFix): boolean {
    return this.list.some(({ longitude, latitude }) => Number(longitude) === lng && Number(latitude) === lat);
  }

  add({ lng, lat, nativeLng, nativeLat }: LocationFix): void {
    // The back end expects each position twice, and the device's own beside it.
    this.list.push(positionAt(lng, lat), positionAt(lng, lat));
    if (checkLocationValidV2(nativeLng, nativeLat)) this.list.push(positionAt(nativeLng, nativeLat));
  }
}

type Answer = Pick<Found, 'match' | 'clock'>;

function matchHere(here: Position, address: string, { config }: Search): Answer {
  const match = getGPSLocalMatchByServerError(here, address, locationFlag(config));
  const offset = () => getEffectiveUtcOffset(match.match_config) ?? phoneOffset();
  return { match, clock: () => wallTime(serverNow() + offset() * HOUR) };
}

async function askBackEnd(id: string, places: Position[], address: string, search: Search): Promise<Answer> {
  const here = places[0]!;
  if (search.isOffline) return matchHere(here, address, search);
  const sent = phoneClock.now();
  try {
    const body = {
      personId: session.loginResponseData?.PersonID,
      locationInfo: places,
      locationFlag: locationFlag(search.config),
      clockFlag: id,
    };
    const reply = await post<ClockCheckResult>(UrlCatalog.matchOptimalLocationInfo(), body, MATCH);
    const match = readMatch(reply, here);
    const ahead = aheadBy(match.localTime || match.ServerTime || '', sent, phoneClock.now());
    const clock = () => wallTime(phoneClock.now() + (ahead || phoneOffset() * HOUR));
    return { match, clock };
  } catch (error) {
    if (error instanceof RequestError && error.useCache) return matchHere(here, address, search);
    throw error;
  }
}

/** Finds the name of the place; nothing waits for it. */
async function findAddress({ amaplng, amaplat }: LocationFix, { tell }: Search): Promise<void> {
  const query = { longitude: amaplng ?? '', latitude: amaplat ?? '' };
  const reply = await get<{ address?: string } | null>(UrlCatalog.getLocalAddressNew(query), ADDRESS);
  if (reply?.address) tell({ address: reply.address });
}

const pause = (ms: number) => new Promise((go) => setTimeout(go, ms));

async function search(own: Search): Promise<Found | undefined> {
  const { isCurrent, tell, allowed } = own;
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
  let matches = 0;
  const finish = ({ match, clock }: Answer): Found => {
    appRecordLog('GPSMatch', `${isMatch(match) ? '匹配成功' : '匹配失败'}-匹配次数:${matches}`);
    fakeGpsCheck().then(
      (text) => appRecordLog('fakeGpsCheck', text),
      () => {},
    );
    return { id, match, clock, detail: `${matches}` };
  };

  for (let requests = 1; isCurrent(); requests++) {
    const begun = phoneClock.now();
    const fix = await getLocationByAmapConvertBaidu();
    if (!isCurrent()) break;
    if (checkLocationValid(fix)) {
      if (fix.address && !fix.address.includes('null')) {
        address = fix.address;
        tell({ address });
      } else if (candidates.list.length === 0) findAddress(fix, own).catch(() => {});
      matches++;
      if (!candidates.has(fix)) {
        candidates.add(fix);
        await allowed;
        held = await askBackEnd(id, candidates.list, address, own);
        if (isMatch(held.match)) return finish(held);
      }
      if (held && matches >= MATCHES) return finish(held);
    } else if (requests >= REQUESTS) {
      appRecordLog('GPSMatch', `获取定位失败-获取次数:${requests}-匹配次数:${matches}`);
      throw new RequestError({ text: t('mobile.module.clock.invalidaddresssubtitle') });
    }
    await pause(Math.max(0, begun + SECOND - phoneClock.now()));
  }
  return undefined;
}

/** Nobody can read an address with holes; the coordinates can be looked up. */
const readable = (address: string, { Longitude, Latitude }: ClockCheckResult) =>
  address.includes('null')
    ? `接口返回数据，解析异常,经纬:“${Number(Longitude).toFixed(2)}, ${Number(Latitude).toFixed(2)}”`
    : address;

let stopListening = () => {};

export const gpsMethod: PunchMethod = {
  type: 'APP_GPS',
  cardtype: 'APP_GPS',
  logName: LOG,
  timingTags: ['GPSClockMatchTime', 'GPSClockNotMatched'],

  start(changed) {
    appRecordLog('ClockByGPS', LOG);
    startLocationServiceByAmap();
    stopListening();
    stopListening = onGPSChange(changed);
  },
  stop() {
    stopListening();
    stopLocationServiceByAmap();
    ABORT(MATCH);
    ABORT(ADDRESS);
  },
  search,

  judge: (match) => (isMatch(match) ? 'normal' : match.Flag === '2' ? 'field' : 'none'),

  url: () => UrlCatalog.submitLocationPunch(),
  fields({ match, isField, picture, reason }, address, config) {
    const ownAddress = session.companyResponseData?.verNine?.enableGPSAddress || isField;
    return {
      personId: session.loginResponseData?.PersonID,
      Longitude: match.Longitude,
      Latitude: match.Latitude,
      serverTime: match.ServerTime,
      Address: ownAddress ? readable(address, match) : match.Address,
      hasImage: picture ? '1' : '0',
      Remark: reason,
      MachineID: match.MachineID,
      overTime: matchValidity(),
      locationFlag: locationFlag(config),
    };
  },
  offlineData: ({ id }, fields) => {
    const text = (name: string) => String(fields[name] ?? '');
    return buildGPSOfflineData(
      id,
      text('Latitude'),
      text('Longitude'),
      text('Address'),
      text('MachineID'),
      text('Remark'),
    );
  },
};
