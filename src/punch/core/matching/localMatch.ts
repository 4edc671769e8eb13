/*
 * Answers on the phone what the back end would otherwise tell: whether a position, network or
 * beacon belongs to a punch device. The device lists come from the kept snapshot, and each matcher
 * returns the same kind of result as a back-end check, marked `isMatchOffline`. Times start from
 * the server's clock and are shifted to the device's zone. The matchers take their lists as
 * arguments, while the thin functions near the end supply the kept ones.
 */
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { PunchConfig } from '../punchConfig';
import { HOUR, joined, phoneOffset, wallTime } from '../time/clock';
import { type DeviceZone, getEffectiveUtcOffset } from '../time/daylight';
import { serverNow } from '../time/serverClock';
import type { BeaconBox, ClockCheckResult, PunchPoint, ScannedBeacon, WifiDevice } from '../types';
import { getDistanceNew, isPointInPolygon } from './geometry';
import { getPunchDevices, parseList } from './snapshot';
import '../../texts';

/** The time at a punch device; the phone's where it doesn't tell its zone. */
function timeAt(device?: DeviceZone): string {
  // `??` keeps an offset of 0, so a device on UTC isn't given the phone's zone.
  return joined(wallTime(serverNow() + (getEffectiveUtcOffset(device) ?? phoneOffset()) * HOUR));
}

interface Position {
  longitude: string;
  latitude: string;
}

function isInside(point: PunchPoint, phone: Position, metres: number): boolean {
  if (point.gpsType === 'GPS_Polygon') {
    return isPointInPolygon(phone.longitude, phone.latitude, parseList(point.gpsPolygonVertex));
  }
  // A circle needs a centre and a range; a point of an unknown kind contains nobody.
  if (point.gpsType !== 'GPS_Circle' || !point.longitude || !point.latitude || !point.range) return false;
  // A range of "0" sets no limit. Otherwise whole metres are compared: 100.9 metres arrive here as
  // 100 and are still inside a range of "100".
  return point.range === '0' || metres <= Math.trunc(Number(point.range));
}

/** The nearest point that the phone is inside of, else the nearest one. Without any point everywhere is inside. */
export function matchPosition(
  points: readonly PunchPoint[],
  phone: Position,
  address: string,
  locationFlag: number,
): ClockCheckResult {
  const found = { CouldClockNow: '1', Address: address, ServerTime: timeAt(), isMatchOffline: true };
  const here = { Longitude: phone.longitude, Latitude: phone.latitude };
  const [first, ...others] = points.map((point) => {
    // Number('') is 0, which would put a point without coordinates at 0,0. NaN makes its distance
    // unusable instead.
    const place = { lng: point.longitude || Number.NaN, lat: point.latitude || Number.NaN };
    const metres = Math.trunc(getDistanceNew({ lng: phone.longitude, lat: phone.latitude }, place));
    // NaN fails the comparison and becomes Infinity, so such a point ranks behind those with a
    // distance. A polygon without a centre can still be inside.
    return { point, metres: metres >= 0 ? metres : Infinity, inside: isInside(point, phone, metres) };
  });
  if (!first) {
    const everywhere = { InRestricted: '1', IsThisDep: '1', Flag: '2', MachineID: '', MachineName: address };
    return { ...found, ...here, ...everywhere, localTime: timeAt() };
  }
  // Being inside outranks distance: a polygon around the phone with its centre 80 metres off beats
  // a circle missed at 20. Between equals the shorter distance wins, and a tie keeps the earlier
  // point.
  const { point, inside } = others.reduce(
    (best, one) =>
      (one.inside && !best.inside) || (one.inside === best.inside && one.metres < best.metres) ? one : best,
    first,
  );
  return {
    ...found,
    ...(inside ? { Longitude: point.longitude, Latitude: point.latitude } : here),
    InRestricted: inside ? '1' : '0',
    IsThisDep: inside ? '1' : '0',
    Flag: String(locationFlag),
    MachineID: point.machineID,
    MachineName: point.machineName,
    localTime: timeAt(point),
    match_config: point,
  };
}

export function matchWifi(
  devices: readonly WifiDevice[],
  macAddress: string,
  locationFlag: number,
): ClockCheckResult {
  const own = macAddress.toLowerCase();
  // The empty address is ruled out first, or it would match a device whose address is empty too.
  const device = devices.find((one) => own !== '' && one.macAddress?.toLowerCase() === own);
  // A company without any Wi-Fi devices accepts every network, as `matchPosition` does with
  // places.
  const isHere = device !== undefined || devices.length === 0;
  return {
    Address: device?.address ?? '',
    CouldClockNow: '1',
    Flag: String(locationFlag),
    InRestricted: isHere ? '1' : '0',
    IsThisDep: isHere ? '1' : '0',
    MachineID: device?.machineID ?? '',
    // Offline the person reads this as the punch's place.
    MachineName: device ? device.machineName : session.isOfflineMode ? '' : 'APP_WiFi',
    localTime: timeAt(device),
    serverTimeStamp: serverNow(),
    isMatchOffline: true,
    ...(device && { match_config: device }),
  };
}

/**
 * The kept boxes and the scan may hold the same number as text or as a number; 7 and "7" are equal
 * here, "07" and 7 are not.
 */
const sameText = (a: unknown, b: unknown) => String(a) === String(b);

/** Boxes of the third generation are told apart by their major alone. */
function findBox(
  boxes: readonly BeaconBox[],
  thirdUUID: string,
  own: readonly ScannedBeacon[],
  third: readonly ScannedBeacon[],
): { box: BeaconBox; Manufacturer: string } | undefined {
  // The order of the company's list decides when several boxes are near, not the order in which
  // they were heard.
  for (const box of boxes) {
    const isThird = thirdUUID !== '' && box.trueUuid?.toUpperCase() === thirdUUID.toUpperCase();
    // Beacons from the third-generation scan are left out for such a box, so that they fall
    // through to the test below and get Manufacturer "3". A box with major 5 and minor 1 is found
    // there by a beacon 5/9.
    const near = isThird ? own : [...own, ...third];
    if (near.some(({ Major, Minor }) => sameText(Major, box.major) && sameText(Minor, box.minor)))
      return { box, Manufacturer: '2' };
    if (isThird && third.some(({ Major }) => sameText(Major, box.major))) return { box, Manufacturer: '3' };
  }
  return undefined;
}

/** Without any box the first beacon counts. Undefined when none of the beacons is a box of the company. */
export function matchBeacons(
  boxes: readonly BeaconBox[],
  thirdUUID: string,
  own: readonly ScannedBeacon[],
  third: readonly ScannedBeacon[],
): ClockCheckResult | undefined {
  const found = boxes.length > 0 ? findBox(boxes, thirdUUID, own, third) : undefined;
  // Boxes exist but none was heard, which differs from having no boxes at all: that case goes on
  // with the first beacon.
  if (boxes.length > 0 && !found) return undefined;
  // Counts just where there are no boxes, since a found box supplies its own numbers below. With
  // no beacon either, the numbers stay empty.
  const beacon = own[0] ?? third[0];
  const Manufacturer = own[0] ? '2' : third[0] ? '3' : '';
  return {
    Address: found?.box.bthAddress ?? '',
    CouldClockNow: '1',
    Flag: '1',
    InRestricted: '',
    IsThisDep: '1',
    MachineID: '',
    MachineName: found ? found.box.bthName : t('mobile.module.temporaryauth.device.bht'),
    Major: String(found?.box.major ?? beacon?.Major ?? ''),
    Minor: String(found?.box.minor ?? beacon?.Minor ?? ''),
    Manufacturer: found?.Manufacturer ?? Manufacturer,
    localTime: timeAt(found?.box),
    isMatchOffline: true,
    ...(found && { match_config: found.box }),
  };
}

/** The devices kept on the phone stand in for a back end that fails. */
export const getGPSLocalMatchByServerError = (phone: Position, address: string, locationFlag: number) =>
  matchPosition(getPunchDevices('gps_config'), phone, address, locationFlag);

export const getWifiLocalMatchByServerError = (macAddress: string, locationFlag: number) =>
  matchWifi(getPunchDevices('wifi_config'), macAddress, locationFlag);

export const getLocalOfflineGPSConfig = (machineID: string | undefined): PunchPoint | undefined =>
  getPunchDevices('gps_config').find((point) => point.machineID === machineID);

export const getBeaconLocalMatchByServerError = (
  own: readonly ScannedBeacon[],
  third: readonly ScannedBeacon[],
) => matchBeacons(getPunchDevices('bth_config'), PunchConfig.getThirdUUID(), own, third);

/** How far ahead of UTC a beacon box stands. `manufacturer` is "3" for the third generation. */
export function getBTHDeviceutcOffset(
  Major: string,
  Minor: string,
  manufacturer: string,
): number | undefined {
  // A third-generation beacon goes into both lists, so it is found by major and minor or by major
  // alone. For others the second list stays empty, which rules out a match by major alone.
  const third = manufacturer === '3' ? [{ Major, Minor }] : [];
  const found = findBox(getPunchDevices('bth_config'), PunchConfig.getThirdUUID(), [{ Major, Minor }], third);
  return getEffectiveUtcOffset(found?.box);
}
