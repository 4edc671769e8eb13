/*
 * Finds a punch place by the Bluetooth beacons near the phone, and gives the punch page what it
 * needs to judge, send and store such a punch. `search` checks location and Bluetooth, then a
 * `BoxSearch` sends newly heard beacons to the back end until one is of the person's department or
 * the search runs out. If that finds nothing, a box with a wrong clock may be set right and looked
 * for once more. `here` and `lastSent` outlive the search: the punch takes its position from the
 * one, the care for boxes afterwards starts from the other.
 */
import { appRecordLog } from '@/core/log';
import { ABORT, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { appLog, ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { bluetoothEnabled, lacksNearbyDevices, onBluetoothChange } from '@/host/beacons';
import { ANY_BEACON } from '@/host/beacons/types';
import { GPSEnabled } from '@/host/location';
import type { LocationFix } from '@/host/location/types';
import { G3BeaconCalibrator } from '../boxes/calibrator';
import { careForBoxes } from '../boxes/upkeep';
import { nextBeacons } from '../matching/beaconScan';
import { getBeaconLocalMatchByServerError } from '../matching/localMatch';
import { PunchConfig } from '../punchConfig';
import { getLatestUUID, setKnownUUID } from '../punchService';
import { buildBTHOfflineData } from '../records/offlineData';
import { phoneClock, SECOND } from '../time/clock';
import type { ClockCheckResult, ScannedBeacon } from '../types';
import { type Answer, findMatch, isOlder, readable, sentLocationFlag } from './answer';
import { asMatch } from './asMatch';
import type { Found, PunchMethod, Search } from './method';
import { coordinates, locate, NotLocated, pause, placeWatch } from './place';
import { newPunchId } from './punchId';

/**
 * The requests go out under these names, and `stop` aborts them by the same ones.
 */
const MATCH = 'matchOptimalBHT';
const CALIBRATION = 'checkNeedCalibrationBHT';

/** So long a box of the person's own department is looked for. */
const LIMIT = 8 * SECOND;
/** Or for so many results of the scan, once it has found something. */
const scansEnough = () => session.companyResponseData?.verSeven?.BHTScanNum || 2;

/** Beacons by the generation of their boxes. */
interface Near {
  own: ScannedBeacon[];
  /**
   * Older back ends are not sent these, and only these can lead to a clock being set right.
   */
  third: ScannedBeacon[];
}

/**
 * The kind is part of the key because both kinds may use the same numbers: own-1-2 and third-1-2
 * are two boxes.
 */
const keyOf = (kind: keyof Near, { Major, Minor }: ScannedBeacon) => `${kind}-${Major}-${Minor}`;
const count = ({ own, third }: Near) => own.length + third.length;

/** Older back ends also know their beacons by a part of the id. */
const companyPart = () =>
  (isOlder() && session.companyResponseData?.verSix?.companyUUIDCode?.toUpperCase()) || '';

/** The company's beacons that are near, save for those that the back end has judged. */
function beaconsNear(judged: ReadonlySet<string>): Near {
  const near: Near = { own: [], third: [] };
  // Looked up with an upper-case id, so both uuids have to be in upper case. Should they be equal,
  // 'own' wins as the later key.
  const kinds = { [PunchConfig.getThirdUUID()]: 'third', [PunchConfig.getUUID()]: 'own' } as const;
  const part = companyPart();
  for (const { uuid, major, minor } of PunchConfig.getBeaconResult()) {
    if (!uuid) continue;
    const id = uuid.toUpperCase();
    const kind = kinds[id] ?? (part && id.includes(part) ? 'own' : undefined);
    const beacon = { Major: String(major), Minor: String(minor) };
    if (kind && !judged.has(keyOf(kind, beacon))) near[kind].push(beacon);
  }
  return near;
}

/**
 * The empty `IsThisDep` makes `find` take it neither for an own box nor for another department's,
 * and go on. `InRestricted` must not be empty, or `readMatch` would throw.
 */
const notOurs: ClockCheckResult = { InRestricted: '0', Flag: '1', IsThisDep: '' };

/** Answers without a box are about beacons that nobody can punch at. */
function boxOf(reply: ClockCheckResult | null | undefined): ClockCheckResult {
  // A department flag of 0 is an answer and must not be taken for a missing one, hence the
  // comparison as text.
  if (!reply?.Major || !String(reply.IsThisDep ?? '')) return notOurs;
  const box = { ...reply, InRestricted: reply.InRestricted || '1' };
  if (!isOlder()) return box;
  // Without a limit any box will do: one with `IsThisDep` '0' becomes '1' and ends the search at
  // once.
  if (!box.IsLimited) return { ...box, IsThisDep: '1', InRestricted: '1' };
  // These also want the phone to be near the place.
  const isTooFar = String(box.InRestricted) === '0' && String(box.Flag) === '1' && box.MachineID;
  return isTooFar ? { ...box, CouldClockNow: '0' } : box;
}

/** Where the phone is, as far as the last search knows by now. */
let here: LocationFix | undefined;
/** So often that is asked for. */
const TRIES = 3;

/** One search, with all that it has sent. */
class BoxSearch {
  readonly id = newPunchId();
  sent: Near = { own: [], third: [] };
  private readonly located: Promise<void>;

  constructor(private readonly search: Search) {
    // A position from an earlier search must not go out with this one.
    here = undefined;
    const located = locate(search, TRIES).then((fix) => {
      // A fix may come after the page has moved on to another search, whose position it must not
      // replace.
      if (search.isCurrent()) here = fix;
    });
    // Wherever the phone believes to be, the box tells the place: nobody waits for a second try.
    this.located = Promise.race([located, pause(SECOND)]);
  }

  private async body({ own, third }: Near) {
    const { config, isOffline } = this.search;
    // After a second the request goes out even without a position; a later fix still reaches
    // `here` for the punch itself.
    if (!isOffline) await this.located;
    const common = {
      SessionId: session.loginResponseData?.SessionId,
      ...coordinates(here),
      isNeedLocation: false,
      isNeedPunchCard: false,
      isOutWork: config?.isAllowOutWork ?? false,
      appBhinfos: own,
      flag: sentLocationFlag(config),
    };
    if (isOlder()) return { ...common, InterfaceVersion: 'v1' };
    return {
      ...common,
      personId: session.loginResponseData?.PersonID,
      appBh3Infos: third,
      suspectCheck: session.companyResponseData?.verNine?.enablePunchCheat,
      clockFlag: this.id,
    };
  }

  private async ask(near: Near): Promise<Answer> {
    // Built before `findMatch` starts to measure, so that the wait for the position doesn't count
    // as time on the network and shift the punch's clock.
    const body = await this.body(near);
    return findMatch(
      this.search,
      async () => boxOf(await post(UrlCatalog.matchOptimalBHT(), body, MATCH).then(asMatch)),
      () => boxOf(getBeaconLocalMatchByServerError(near.own, near.third)),
    );
  }

  /** A box of the person's own department at once, else another department's. */
  async find(): Promise<Answer | undefined> {
    const begun = phoneClock.ticks();
    const firstScan = PunchConfig.getBeaconScanNumber();
    const judged = new Set<string>();
    this.sent = { own: [], third: [] };
    let others: Answer | undefined;
    // Scans only count once a beacon has been judged. With the default of 2 and a first scan
    // number of 5, the search ends at number 8; with nothing judged it lasts the whole `LIMIT`.
    const isOver = () =>
      phoneClock.ticks() - begun > LIMIT ||
      (judged.size > 0 && PunchConfig.getBeaconScanNumber() - firstScan > scansEnough());
    while (this.search.isCurrent()) {
      // It goes on while the page is open: of many scans in a short time Android leaves the last ones without results.
      PunchConfig.startBeaconScan([
        PunchConfig.getUUID(),
        PunchConfig.getThirdUUID(),
        companyPart() && ANY_BEACON,
      ]);
      const near = beaconsNear(judged);
      if (count(near) > 0) {
        appRecordLog('ClockByBHT', `蓝牙扫描到的设备==${JSON.stringify(near)}`);
        try {
          const answer = await this.ask(near);
          // Marked only after an answer: beacons of a failed request stay unjudged and are sent
          // again in the next round.
          for (const kind of ['own', 'third'] as const) {
            this.sent[kind].push(...near[kind]);
            for (const beacon of near[kind]) judged.add(keyOf(kind, beacon));
          }
          // An own box ends the search. Another department's is kept while the search goes on, and
          // a later one replaces it.
          if (answer.match.IsThisDep === '1') return answer;
          if (answer.match.IsThisDep === '0') others = answer;
        } catch (error) {
          // The loop outlives a failure only if the back end hasn't refused, time is left and the
          // phone isn't known to be without a network. Otherwise a box already found counts more
          // than the error.
          const isRefused = error instanceof RequestError && error.refused;
          const mayWork = !isRefused && !isOver() && session.netinfo?.isConnected !== false;
          if (!mayWork && others) return others;
          if (!mayWork) throw error;
        }
      }
      if (isOver()) return others;
      // This has to return even when nothing is heard, or `LIMIT` would not be checked again.
      await nextBeacons();
    }
    return undefined;
  }

  /** A box whose clock is wrong can't be punched at. True when one has been set right. */
  async setClock(): Promise<boolean> {
    const { search, sent } = this;
    // Without a network nobody can tell which clock is wrong, and only boxes of the third kind are
    // asked about.
    if (search.isOffline || session.isOfflineMode || sent.third.length === 0) return false;
    try {
      // Goes by all beacons of the search just finished, so it has to run before `find` empties
      // `sent` again.
      const body = await this.body(sent);
      const url = UrlCatalog.checkNeedCalibrationBHT();
      const late = await post<{ macAddress?: string; systemTime?: number } | null>(url, body, CALIBRATION);
      if (!late?.macAddress || !late.systemTime || !search.isCurrent()) return false;
      return await G3BeaconCalibrator.startScanG3Beacon(late.macAddress, late.systemTime);
    } catch {
      // A failure here only means that there is no second search; the page then hears that no box
      // was found.
      return false;
    }
  }
}

/** What the last search has sent: after a punch the phone looks after these boxes. */
let lastSent: Near = { own: [], third: [] };

/**
 * Gives undefined when it can't scan or is no longer wanted, and throws `NotLocated` when it has
 * scanned and found no box to punch at.
 */
async function search(own: Search): Promise<Found | undefined> {
  const { tell, isCurrent } = own;
  G3BeaconCalibrator.stopG3Beacon();
  // Phones only tell beacons to apps that may know the location.
  const isLocated = await GPSEnabled();
  // Older companies may do without the position: the scan is tried, and location only named once it has found nothing.
  const gps = isLocated || (isOlder() && !session.companyResponseData?.verSix?.gpsRelyOnBluetooth);
  const isOn = await bluetoothEnabled();
  const isRefused = !isOn && (await lacksNearbyDevices());
  tell({ gps, bluetooth: { isOn, isRefused, isNear: false } });
  // Beacons heard before Bluetooth went off would otherwise pass for near ones in the next search.
  if (!isOn) PunchConfig.cleanBeacons();
  if (!gps || !isOn) return undefined;
  tell({ search: 'searching' });

  // The uuids must be known before the scan, as `beaconsNear` sorts beacons by them.
  if (own.isOffline || session.isOfflineMode) setKnownUUID();
  else await getLatestUUID();
  if (!isCurrent()) return undefined;
  appLog(ClockConsts.CLOCK_LOG_BHT_STARTSCAN);
  const boxes = new BoxSearch(own);
  let answer = await boxes.find();
  // At most one more search, and only after a clock has been set: it may take another 8 seconds.
  if (!answer && isCurrent() && (await boxes.setClock())) answer = await boxes.find();
  if (!isCurrent()) return undefined;
  // Set after the check above, so that a dropped search doesn't replace the boxes of the one
  // before.
  lastSent = boxes.sent;
  const detail = JSON.stringify(boxes.sent);
  if (answer) return { id: boxes.id, ...answer, detail };
  // `sent` holds only beacons that have been answered for, so this means boxes were near but none
  // could be used.
  const isNear = count(boxes.sent) > 0;
  appRecordLog('ClockByBHT', isNear ? '无可用设备' : '扫描超时，未搜索到设备');
  appLog(isNear ? ClockConsts.CLOCK_LOG_BHT_NO_MATCH_BEACON : ClockConsts.CLOCK_LOG_BHT_NO_FIND_BEACON);
  // If beacons were heard, the missing location was no obstacle and isn't named as the cause.
  tell({ gps: isLocated || isNear, bluetooth: { isOn, isNear } });
  const sought = JSON.stringify({ uuid: PunchConfig.getUUID(), thirduuid: PunchConfig.getThirdUUID() });
  throw new NotLocated(
    '',
    isNear
      ? { tag: 'BHTClockNotMatched', detail }
      : { tag: 'BHTClockNotFindBeacon', detail: `not find device ${sought}` },
  );
}

const watch = placeWatch(onBluetoothChange);

export const beaconMethod: PunchMethod = {
  type: 'APP_BHT',
  cardtype: 'APP_BHT',
  logName: '蓝牙打卡',
  steps: {
    enter: ClockConsts.CLOCK_LOG_BHT_INTO,
    leave: ClockConsts.CLOCK_LOG_BHT_QUIT,
    normal: ClockConsts.CLOCK_LOG_BHT_SCAN_SUCCESS,
    field: ClockConsts.CLOCK_LOG_BHT_SCAN_SUCCESS,
    none: ClockConsts.CLOCK_LOG_BHT_NO_MATCH_BEACON,
  },
  timingTags: ['BHTClockMatchTime', 'BHTClockNotMatched'],

  start(changed) {
    appRecordLog('ClockByBHT', '蓝牙打卡');
    watch.start(changed);
  },
  // Closing the page has to end the scan, the work on a box's clock and both requests, as each
  // could otherwise go on without it.
  stop() {
    watch.stop();
    PunchConfig.stopBeaconScan();
    G3BeaconCalibrator.stopG3Beacon();
    ABORT(MATCH);
    ABORT(CALIBRATION);
  },
  search,

  // The order counts: `CouldClockNow` '0' rules out even an own box, and only then do department
  // and field punches matter.
  judge({ IsThisDep, CouldClockNow }, config) {
    if (CouldClockNow === '0') return 'none';
    if (IsThisDep === '1') return 'normal';
    return config?.isAllowOutWork ? 'field' : 'none';
  },

  // Only older back ends want a reason by state. Own department: an exception only when outside.
  // Any other: always a state, with its own one for outside.
  exceptionAt({ InRestricted, IsThisDep }) {
    if (!isOlder()) return '';
    const isOutside = InRestricted === '0';
    if (IsThisDep === '1') return isOutside ? ClockConsts.CLOCK_STATE_NORMAL_EXCEPTION : '';
    return isOutside ? ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION : ClockConsts.CLOCK_STATE_OUTSIDE;
  },

  url: () => UrlCatalog.submitEmployeeAttendanceDataByBHT(),
  fields({ match, picture, reason }, address) {
    // The position is the phone's, from `here`, not the one in the match.
    const place = coordinates(here);
    const own = session.companyResponseData?.verNine?.enableGPSAddress && address;
    const ofBox = isOlder() ? '' : match.Address;
    // The phone's address comes first if the company wants it and there is one, then the box's,
    // except for older back ends. What remains is the phone's address, or its coordinates if that
    // has holes.
    return {
      Remark: reason,
      ...(picture && { imageType: 'jpg' }),
      ...place,
      ClockType: 'APP_BHT',
      Address: own || ofBox || readable(address, place),
      Major: match.Major,
      Minor: match.Minor,
      personId: session.loginResponseData?.PersonID,
    };
  },
  olderFields: ['ClockType', 'Longitude', 'Latitude', 'Address', 'Major', 'Minor', 'Remark'],
  unsigned: ({ match }, config) =>
    isOlder()
      ? { locationFlag: sentLocationFlag(config), isNeedLocation: false }
      : { locationFlag: 0, isNeedLocation: false, Manufacturer: match.Manufacturer ?? '' },
  // `fields` leaves out the manufacturer, so it is added from the match. `unusualPass` is only
  // there in offline mode, not when a single request has failed.
  offlineData: ({ id, match }, fields) => ({
    ...buildBTHOfflineData(id, { ...fields, Manufacturer: match.Manufacturer }),
    ...(session.isOfflineMode && {
      unusualPass: session.companyResponseData?.verNine?.isEnableOfflinePunchException ?? false,
    }),
  }),

  taken({ match }) {
    // Both sides are compared as text, since the match may hold numbers. The box punched at is
    // marked among all that the search has sent.
    const seen = (kind: keyof Near, uuid: string) =>
      lastSent[kind].map(({ Major, Minor }) => ({
        uuid,
        major: Major,
        minor: Minor,
        punchDevice: Major === String(match.Major) && Minor === String(match.Minor),
        ...(kind === 'third' && { manufacturer: '3' as const }),
      }));
    const boxes = [...seen('own', PunchConfig.getUUID()), ...seen('third', PunchConfig.getThirdUUID())];
    // The punch has already been taken, so trouble with looking after the boxes must not surface
    // as its failure.
    careForBoxes(boxes).catch(() => {});
  },
};
