/*
 * Tells a phone where it may punch: the settings, the devices for punching offline, and the place
 * that fits a position, a network or a heard beacon. The matching handlers search `state.places`
 * and build their answer with `matched`, correcting single fields where needed. For beacons
 * `state.boxes` counts too: a late box is kept out of matching and reported with the current time
 * instead, and the readings that phones send in are stored there, which ends the asking for that
 * box. The checks and small tests that are exported also serve the handlers that take punches.
 */
import { type BeaconBox, beaconUuid, metresBetween, type Position, thirdBeaconUuid } from '../data/places';
import { isOlder, LOCATION_LIMIT, punchTypesOf } from '../data/tenants';
import type { Text } from '../data/text';
import { dateText, dateTimeText, timeText, utcOffset } from '../data/times';
import { type Call, type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

/** Where people may punch, and what their phones find there. */

export function checkOwner(call: SignedInCall): void {
  const { path, tenant, person } = call;
  // Paths without a company pass. Only the path is put in lower case, so `tenant.code` has to be
  // in lower case already.
  if (path.company !== undefined && path.company.toLowerCase() !== tenant.code) {
    throw new Intruder(`The path names "${path.company}", the header "${tenant.code}"`);
  }
  // Either spelling will do. A request that names nobody passes, since `person` comes with the
  // call.
  const named = text(call, 'personId') || text(call, 'PersonId');
  if (named && named !== person.personId) throw new Intruder('"personId" is not the one signed in');
}

/** Older back ends want the company's own setting back, under that name. */
export function checkLimitFlag(call: SignedInCall, name: string): void {
  // Other tenants may send any value here.
  if (isOlder(call.tenant) && text(call, name) !== LOCATION_LIMIT)
    throw new Intruder(`"${name}" is not the company's mobileLocationLimitFlag`);
}

const settings = ({ state, tenant }: SignedInCall) => {
  // What the camera has to do: "TakePhoto", "FaceDetection" or "FaceRecognition".
  const { inRange = [], field = [] } = state.scenario.punchChecks ?? {};
  const types = punchTypesOf(tenant);
  const punchConfigs = Object.fromEntries(
    types.map((type) => [type, { isAllowOutWork: true, normalCheck: inRange, fieldCheck: field }]),
  );
  return { companyCode: tenant.code, punchType: types, punchConfigs };
};

/**
 * What points, networks, boxes and code places have in common, so that `matched` and `takePunch`
 * can work with each of them.
 */
export interface Device {
  id: string;
  name: Text;
  address: Text;
}

function offlineSettings(call: SignedInCall) {
  checkOwner(call);
  // Without offline punching the app needs no list of punch devices.
  if (call.state.scenario.onlineOnly) return { noNetworkAllowOffline: false, systemFaultAllowOffline: false };
  // Worked out once, for the time of the call, and repeated on each device.
  const zone = { utcOffset: utcOffset(call.at), openDst: false, dstConfig: '' };
  const device = ({ id, name, address }: Device) => ({
    machineID: id,
    machineName: name[call.language],
    address: address[call.language],
    ...zone,
  });
  // Coordinates and `range` go out as text. Boxes marked `isOthers` are dropped, so offline a
  // phone knows only the person's own. `trueUuid` is filled for boxes with a `macAddress`, the
  // same mark by which `matchBeacon` chooses `Manufacturer` "3".
  return {
    gps_config: call.state.places.points.map((point) => ({
      ...device(point),
      longitude: String(point.longitude),
      latitude: String(point.latitude),
      gpsType: 'GPS_Circle',
      range: String(point.range),
      gpsPolygonVertex: '',
    })),
    wifi_config: call.state.places.wifi.map((wifi) => ({ ...device(wifi), macAddress: wifi.macAddress })),
    bth_config: call.state.places.boxes
      .filter(({ isOthers }) => !isOthers)
      .map((box) => ({
        ...device(box),
        major: box.major,
        minor: box.minor,
        bthName: box.name[call.language],
        bthAddress: box.address[call.language],
        trueUuid: box.macAddress ? thirdBeaconUuid : '',
      })),
    noNetworkAllowOffline: true,
    systemFaultAllowOffline: true,
  };
}

/**
 * The common answer of the matching handlers. `inside` sets the first three fields together: "1",
 * "1", "1" when true and "0", "0", "2" when false. Without a device, id, name and address are
 * empty texts and not missing. `CouldClockNow` is "1" either way, so a handler that wants to rule
 * out a field punch changes `Flag`.
 */
const matched = (call: Call, device: Device | undefined, inside: boolean) => ({
  InRestricted: inside ? '1' : '0',
  IsThisDep: inside ? '1' : '0',
  Flag: inside ? '1' : '2',
  CouldClockNow: '1',
  MachineID: device?.id ?? '',
  MachineName: device?.name[call.language] ?? '',
  Address: device?.address[call.language] ?? '',
  ServerTime: dateTimeText(call.at),
  localTime: dateTimeText(call.at),
});

/**
 * A missing coordinate becomes NaN and an empty one 0; callers have to sort these out with
 * `isKnown` where it matters.
 */
const positionOf = (value: unknown): Position => {
  const { longitude, latitude } = fields(value);
  return { longitude: Number(longitude), latitude: Number(latitude) };
};
/**
 * The sum is finite only if both parts are, so one test covers both. Longitude 0 is what an empty
 * field turns into: 0 and 51.5 count as unknown, 121.4 and 0 as known.
 */
export const isKnown = ({ longitude, latitude }: Position) =>
  Number.isFinite(longitude + latitude) && longitude !== 0;

/** A phone that can't be located may be anywhere. */
export function isNearPlace({ state }: Call, longitude: string, latitude: string): boolean {
  const position = { longitude: Number(longitude), latitude: Number(latitude) };
  // The comparison with true also covers the case that no point is found, which is not near.
  return !isKnown(position) || state.places.nearestPoint([position])?.inRange === true;
}

function matchPosition(call: SignedInCall) {
  if (isOlder(call.tenant)) throw new Intruder('Older back ends have no MatchOptimalLocationInfo');
  checkOwner(call);
  // Anything but a list counts as an empty one, and unknown positions are dropped before the
  // search, so one bad reading among several does no harm.
  const sent = fields(call.body).locationInfo;
  const nearest = call.state.places.nearestPoint(
    (Array.isArray(sent) ? sent : []).map(positionOf).filter(isKnown),
  );
  if (!nearest) return refuse('No position was sent.', '没有收到位置信息。');
  const result = matched(call, nearest.point, nearest.inRange);
  // `Flag` comes out as "1" inside, "2" outside with `locationFlag` 2, and "1" outside without it.
  // In that last case `InRestricted` "0" is what tells it from a place inside.
  return {
    ...result,
    // Field punches may be forbidden by the caller's own settings.
    Flag: nearest.inRange || Number(fields(call.body).locationFlag) === 2 ? result.Flag : '1',
    Longitude: String(nearest.position.longitude),
    Latitude: String(nearest.position.latitude),
  };
}

/**
 * Two empty addresses must not match, or a phone that sends none would find a device that has
 * none. Case doesn't matter, but separators do: "AA:BB" equals "aa:bb", not "aabb".
 */
export const sameMac = (a: string, b: string) => a !== '' && a.toLowerCase() === b.toLowerCase();

function matchDevice(call: SignedInCall) {
  checkOwner(call);
  const wifi = call.state.places.wifi.find((one) => sameMac(one.macAddress, text(call, 'macAddress')));
  // Every other `ClockType` is matched by position further down.
  if (text(call, 'ClockType') === 'APP_WIFI') {
    const result = matched(call, wifi, Boolean(wifi));
    return { ...result, Flag: wifi || text(call, 'locationFlag') === '2' ? result.Flag : '1' };
  }
  checkLimitFlag(call, 'locationFlag');
  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'Latitude')) };
  const nearest = call.state.places.nearestPoint([position]);
  // If no point is found the answer is still complete, as outside and with empty names.
  return matched(call, nearest?.point, nearest?.inRange ?? false);
}

/** The boxes that a phone has heard, the person's own first. */
function boxesNear(call: SignedInCall) {
  // The body has one list for each kind of box. A box with a `macAddress` is looked for only in
  // `appBh3Infos`, the others only in `appBhinfos`, so the right numbers in the other list are no
  // match.
  const { appBhinfos, appBh3Infos } = fields(call.body);
  const list = (sent: unknown) => (Array.isArray(sent) ? sent : []).map(fields);
  // `String` lets a phone send the number 7 where the box has the text "7".
  const isIn = (sent: unknown, { major, minor }: BeaconBox) =>
    list(sent).some(({ Major, Minor }) => String(Major) === major && String(Minor) === minor);
  // `filter` makes a new array, so sorting doesn't disturb the order in `state.places`. Boxes of
  // equal rank keep that order.
  return call.state.places.boxes
    .filter((box) => isIn(box.macAddress ? appBh3Infos : appBhinfos, box))
    .sort((a, b) => Number(a.isOthers ?? false) - Number(b.isOthers ?? false));
}

/** Null where there is nothing to punch at. */
function matchBeacon(call: SignedInCall) {
  checkOwner(call);
  checkLimitFlag(call, 'flag');
  // As own boxes come first, another's is chosen only if no own one was heard or all of those are
  // late.
  const box = boxesNear(call).find(({ macAddress }) => !call.state.boxes.isLate(macAddress));
  if (!box) return null;
  const { major: Major, minor: Minor, macAddress, isOthers } = box;
  const found = { ...matched(call, box, !isOthers), Major, Minor, Manufacturer: macAddress ? '3' : '2' };
  if (!isOlder(call.tenant)) return found;
  // Older back ends also check the position.
  const isInArea = isNearPlace(call, text(call, 'Longitude'), text(call, 'Latitude'));
  // For these two fields the position overrides the box: near a place, a box marked `isOthers`
  // gives "1" and "1", while `IsThisDep` stays "0".
  return { ...found, IsLimited: true, InRestricted: isInArea ? '1' : '0', Flag: isInArea ? '1' : '2' };
}

const unixTime = ({ at }: Call) => Math.floor(at.getTime() / 1000);

function lateBox(call: SignedInCall) {
  checkOwner(call);
  // The same list as in `matchBeacon` with the opposite test, so a box that is reported here can't
  // be matched there.
  const late = boxesNear(call).find(({ macAddress }) => call.state.boxes.isLate(macAddress));
  return late ? { macAddress: late.macAddress, systemTime: unixTime(call) } : {};
}

/** Once for each box, phones near it are to read it. */
function boxNeeds({ body, state }: SignedInCall) {
  // Here the body itself is the list, with `major` and `minor` in small letters. They are compared
  // without conversion, so they have to be text.
  const heard = (Array.isArray(body) ? body : []).map(fields);
  // A box stays wanted until `keepBoxInfo` has stored an entry with its two numbers; until then
  // several phones may be asked for it.
  const box = state.places.boxes.find(
    ({ major, minor }) =>
      heard.some((one) => one.major === major && one.minor === minor) &&
      !state.boxes.info.some((one) => one.major === major && one.minor === minor),
  );
  if (!box) return { needCollect: false };
  const { major, minor, macAddress } = box;
  const manufacturer = macAddress ? '3' : '2';
  return { needCollect: true, collectDevice: { major, minor, macAddress, manufacturer } };
}

/**
 * `push` returns the new length, so the answer is true. A second entry for the same box does no
 * harm, as `boxNeeds` only asks whether there is one.
 */
const keepBoxInfo = ({ body, state }: SignedInCall) => state.boxes.info.push(fields(body)) > 0;

/** The simulated phone's own address is the only other one that is known. */
const KNOWN_METRES = 2000;

const addressOf = (call: Call) => {
  const asked = positionOf(call.query);
  const nearest = call.state.places.nearestPoint([asked]);
  if (nearest?.inRange) return { address: nearest.point.address[call.language] };
  const here = call.state.surroundings.position;
  // At 1999 metres the phone's own address is told; at 2000, or without a position of its own, the
  // answer is empty.
  return { address: here && metresBetween(here, asked) < KNOWN_METRES ? here.address : '' };
};

const serverTime = ({ at }: Call) => ({ date: dateText(at), time: timeText(at), offSet: utcOffset(at) });
const beaconUuids = () => ({ sysParamUUID: beaconUuid, thirdSysParamUUID: thirdBeaconUuid });

/** Also asked without a session, by a phone that only has its stored punches. */
export const clock: Endpoints = {
  'GET /interfaceservice/api/v1/timeService/getServerTime': serverTime,
  'GET /workforce/v5/Other/GetServiceTime': serverTime,
  'GET /interfacecloud/api/v5/other/getServiceTime': serverTime,
};

const app = '/punching/api/v1/deviceCloud/app';

export const punchPlaces: Endpoints<SignedInCall> = {
  [`GET ${app}/getAttendancePunchConfig/:company`]: settings,
  [`POST ${app}/getOfflinePunchConfig`]: offlineSettings,
  [`GET ${app}/getThirdSysParamUUID/:company`]: beaconUuids,
  [`GET ${app}/getSysParamUUID/:company`]: beaconUuids,
  [`POST ${app}/MatchOptimalLocationInfo/:company`]: matchPosition,
  [`GET ${app}/getUserDetermineAddressIsInRestriction/:company`]: matchDevice,
  [`POST ${app}/matchOptimalBHT/:company`]: matchBeacon,
  [`POST ${app}/checkNeedCalibrationBHT/:company`]: lateBox,
  'POST /devices/api/v1/deviceCloud/beacon/checkIfNeedInfo': boxNeeds,
  'POST /devices/api/v1/deviceCloud/beacon/saveUpdateBeaconInfo': keepBoxInfo,
  'GET /interfacecloud/api/v1/analysisGaodeMapAddress': addressOf,
  'GET /interfacecloud/api/v1/analysisBaiduMapAddress': addressOf,
};
