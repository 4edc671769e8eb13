/*
 * Takes the punches that a phone sends by position, Wi-Fi, beacon or code, and checks a day for
 * overtime. Each punch handler first checks the request, then looks for the place and compares the
 * phone with the one on record; `takePunch` comes last, as it alone writes to `state.punches`. A
 * request of the wrong form throws `Intruder`, while what a person can put right goes through
 * `refuse` with a text in two languages. Except by Wi-Fi, `isOlder` decides which checks a
 * tenant's punches go through.
 */
import { randomUUID } from 'node:crypto';
import { metresBetween } from '../data/places';
import type { PunchType } from '../data/punches';
import { isOlder } from '../data/tenants';
import { dateText, dateTimeText, timeText } from '../data/times';
import { shiftOn } from '../schedule/roster';
import { bodyIsSigned } from '../wire/ciphers';
import { type Endpoints, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { checkLimitFlag, checkOwner, type Device, isKnown, isNearPlace, sameMac } from './punchPlaces';

function checkSigned(body: Fields, unsigned: string[]): void {
  if (!bodyIsSigned(body, unsigned)) throw new Intruder('The signature of the punch does not match');
}

/** Punches carry a signature of their own. `clockFlag` is added after it, as are the fields named here. */
function checkPunch(call: SignedInCall, ...unsigned: string[]): void {
  checkOwner(call);
  // `otherPhone` compares this same field with the phone on record, so it must not be empty.
  if (!text(call, 'macsn')) throw new Intruder('The punch does not say from which phone it comes');
  checkSigned(fields(call.body), ['clockFlag', ...unsigned]);
}

/** Older back ends know a fixed set of fields: without an id, every request is a punch of its own. */
function checkFields(call: SignedInCall, known: string[], optional: string[] = []): void {
  checkOwner(call);
  checkLimitFlag(call, 'locationFlag');
  // Presence counts, not content: an empty `Remark` passes, a missing one fails unless it is
  // optional. Missing fields are looked for before surplus ones, and the message names the first
  // that is found.
  const body = fields(call.body);
  const odd =
    known.find((name) => !(name in body)) ??
    Object.keys(body).find((name) => !known.includes(name) && !optional.includes(name));
  if (odd) throw new Intruder(`The punch lacks "${odd}", or should not have it`);
}

/** At an older back end every field of a punch is signed but the `unsigned` ones. */
function checkOlderPunch(call: SignedInCall, own: string[], ...unsigned: string[]): void {
  // These names are all required, so a punch without a reason still has to send an empty `Remark`.
  // `locationFlag` is outside the signature; its value is compared in `checkLimitFlag` instead.
  const signed = ['SessionId', 'Longitude', 'Latitude', 'Address', 'Remark', ...own];
  checkFields(call, [...signed, ...unsigned, 'locationFlag', 'sign', 'timeStamp']);
  checkSigned(fields(call.body), ['locationFlag', ...unsigned]);
}

/**
 * What a handler has found out about the place. Without a `device` the punch keeps the address
 * that the phone sent, and its machine name is empty.
 */
interface Attempt {
  type: PunchType;
  device?: Device;
  inRange: boolean;
}

/** Outside the range a reason is needed; a repeat gets the answer of the punch that was taken. */
function takePunch(call: SignedInCall, { type, device, inRange }: Attempt): Fields {
  const { state, tenant, person, language, at } = call;
  // Nothing is stored on this way out. The punch has to come again with a `Remark`.
  if (!inRange && !text(call, 'Remark')) {
    return { successCode: '4', deviceCheck: true, punchTime: dateTimeText(at), timestamp: timeText(at) };
  }
  // The answer below is built from what `take` hands back, not from `at` or `inRange`. With a
  // repeated `clockFlag` these can differ, and the phone would be told a time that is not the
  // stored one.
  const punch = state.punches.take({
    id: text(call, 'clockFlag'),
    tenant: tenant.code,
    personId: person.personId,
    date: dateText(at),
    time: timeText(at),
    type,
    address: text(call, 'Address') || (device?.address[language] ?? ''),
    machine: inRange ? (device?.name[language] ?? '') : '',
    remark: text(call, 'Remark'),
    suspectReason: text(call, 'suspectReason'),
    inRange,
    offline: false,
    imageKey: randomUUID(),
  });
  // The stored punch has a key in any case, but it is told only if a photo was announced.
  // `uploadPicture` later finds the punch by that key.
  const hasPhoto = text(call, 'hasImage') === '1' || text(call, 'imageType') === 'jpg';
  return {
    successCode: punch.inRange ? '0' : '2',
    deviceCheck: true,
    punchTime: `${punch.date} ${punch.time}`,
    timestamp: punch.time,
    needApprove: false,
    imageKey: hasPhoto ? punch.imageKey : '',
    address: punch.address,
    code: punch.machine,
  };
}

/** With `deviceCheck` only the phone on record may punch. */
function otherPhone(call: SignedInCall): Fields | undefined {
  // With `otherPhones`, a person without a phone on record gets this text to compare with, so a
  // `macsn` that differs from it counts as another phone.
  const boundPhone = call.person.boundPhone || (call.state.scenario.otherPhones && 'the phone on record');
  // Only the boolean true asks for the comparison; the text "true" doesn't.
  if (fields(call.body).deviceCheck !== true || !boundPhone || boundPhone === text(call, 'macsn'))
    return undefined;
  return { deviceCheck: false, origPhoneModel: 'Pixel 6' };
}

function punchByPosition(call: SignedInCall): Fields {
  if (isOlder(call.tenant)) checkOlderPunch(call, ['MachineID']);
  else checkPunch(call);
  // Asked before the position is read, so another phone gets this answer even when it sends no
  // position.
  const other = otherPhone(call);
  if (other) return other;
  // An empty field becomes 0, and `isKnown` turns down longitude 0. The punch then ends in the
  // refusal instead of being measured from a point in the sea.
  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'Latitude')) };
  const nearest = isKnown(position) ? call.state.places.nearestPoint([position]) : undefined;
  if (!nearest) return refuse('A punch needs a position.', '打卡需要位置信息。');
  // Outside the range only flag 2 gets any further, and `takePunch` then still wants a reason:
  // without a `Remark` the answer is code 4, with one it is code 2.
  if (!nearest.inRange && Number(text(call, 'locationFlag')) !== 2) {
    refuse('You are outside the punch range.', '您不在打卡范围内。');
  }
  return takePunch(call, { type: 'APP_GPS', device: nearest.point, inRange: nearest.inRange });
}

/** The access point proves the place; the device's id alone could be made up. */
function punchByWifi(call: SignedInCall): Fields {
  checkPunch(call);
  if (!text(call, 'MacAddress')) return refuse('A punch by Wi-Fi needs a network.', '打卡需要连接Wi-Fi。');
  // An unlisted network leaves `device` undefined. With flag 2 that is still a punch, but one out
  // of range.
  const device = call.state.places.wifi.find(({ macAddress }) =>
    sameMac(macAddress, text(call, 'MacAddress')),
  );
  if (!device && text(call, 'locationFlag') !== '2') {
    refuse('This Wi-Fi isn’t one to punch at.', '该Wi-Fi不可用于打卡。');
  }
  // `??` keeps `takePunch` from running once `otherPhone` has an answer, so nothing is stored for
  // the wrong phone.
  return otherPhone(call) ?? takePunch(call, { type: 'APP_WIFI', device, inRange: Boolean(device) });
}

/** Whose device it is and whether the phone is near it: "0" own and near, "1" own, "2" near, "3" neither. */
const stateOf = (isOwn: boolean, isNear: boolean) => (isOwn ? (isNear ? '0' : '1') : isNear ? '2' : '3');

function punchByBeacon(call: SignedInCall): Fields {
  if (isOlder(call.tenant)) checkOlderPunch(call, ['ClockType', 'Major', 'Minor'], 'isNeedLocation');
  else checkPunch(call, 'locationFlag', 'isNeedLocation', 'Manufacturer');
  // Both numbers are compared as text, so "07" is not "7".
  const device = call.state.places.boxes.find(
    ({ major, minor }) => major === text(call, 'Major') && minor === text(call, 'Minor'),
  );
  if (!device) return refuse('This punch device is unknown.', '打卡设备不存在。');
  if (!isOlder(call.tenant))
    return otherPhone(call) ?? takePunch(call, { type: 'APP_BHT', device, inRange: !device.isOthers });

  // From here on only older back ends: a box marked `isOthers` or a position away from the places
  // changes the state. An own box with no known position still gives "0", as `isNearPlace` is then
  // true.
  const state = stateOf(!device.isOthers, isNearPlace(call, text(call, 'Longitude'), text(call, 'Latitude')));
  if (state !== '0' && !text(call, 'Remark')) return { state, code: device.name[call.language] };
  // The state has to come after the spread to replace the code. An own box far from every place is
  // stored as out of range, which `takePunch` calls "2", but the phone must get "1".
  return { ...takePunch(call, { type: 'APP_BHT', device, inRange: state === '0' }), successCode: state };
}

/**
 * Names are compared with their case: a capital `Longitude` stands beside a small `latitude`, and
 * `punchByCode` reads them in just this spelling.
 */
const olderCodeFields = [
  'SessionId',
  'Longitude',
  'latitude',
  'UnitID',
  'Address',
  'punchDateTime',
  'MachineID',
  'locationFlag',
];

/** All states but the first need a reason; `successCode` then repeats them. */
function punchByCode(call: SignedInCall): Fields {
  if (isOlder(call.tenant)) checkFields(call, olderCodeFields, ['Remark']);
  else checkOwner(call);
  const unit = text(call, 'UnitID');
  const place = call.state.places.codePlace(unit);
  // The blank becomes a "T" to give `Date.parse` the ISO form. The sent time is only tested for
  // being readable; `takePunch` stores the time of the call.
  if (!place || Number.isNaN(Date.parse(text(call, 'punchDateTime').replace(' ', 'T'))))
    return refuse('This is not a punch code.', '这不是打卡二维码。');
  const other = otherPhone(call);
  if (other) return other;

  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'latitude')) };
  // Exactly at `range` still counts as near. An unknown position is not near here, unlike in
  // `isNearPlace`.
  const isNear = isKnown(position) && metresBetween(position, place) <= place.range;
  const isOwn = call.person.department === unit;
  const state = stateOf(isOwn, isNear);
  // At the person's own unit a reason is enough; elsewhere flag 2 is needed as well. State "1"
  // with a `Remark` therefore passes, while state "2" with a `Remark` and another flag gets only
  // the state back.
  const mayPunch = state === '0' || (text(call, 'Remark') && (isOwn || text(call, 'locationFlag') === '2'));
  if (!mayPunch) return { state, deviceCheck: true, code: place.name[call.language] };
  const taken = takePunch(call, { type: 'APP_QR', device: place, inRange: isOwn && isNear });
  return { ...taken, successCode: state };
}

/** Overtime is counted by the day on which a shift begins. */
function checkOvertime(call: SignedInCall): boolean {
  checkOwner(call);
  // No shift at all and a shift with an empty `code` are treated alike.
  const hasShift = shiftOn(call.state, call.person, text(call, 'scheduleDate'))?.code;
  return Boolean(hasShift) || refuse('You have no shift on that day.', '您当天没有排班。');
}

const app = '/punching/api/v1/deviceCloud/app';

export const punching: Endpoints<SignedInCall> = {
  'POST /workforce/attendance/CheckOTLimitPunch': checkOvertime,
  [`POST ${app}/SubmitEmployeeAttendanceDataByMAP/:company`]: punchByPosition,
  [`POST ${app}/submitEmployeeAttendanceDataByWIFI/:company`]: punchByWifi,
  [`POST ${app}/submitEmployeeAttendanceDataByBHT/:company`]: punchByBeacon,
  [`POST ${app}/submitEmployeeAttendanceDataByQR/:company`]: punchByCode,
};
