/*
 * Lists and changes the devices of one group: punch points, Wi-Fi, QR code points and beacon
 * boxes. Each request brings a token, which `authorized` turns into a grant, and the group of that
 * grant decides which devices the request can reach. The writes change the objects in
 * `call.state.places` directly, so the next list shows the new values.
 */
import type { PunchPoint } from '../data/places';
import { isKnown } from '../services/punchPlaces';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { type Authorization, authorized } from './authorizations';

/**
 * Turns "MG-RIVERSIDE" into "RIVERSIDE", the form in which device ids carry the place, as in
 * "BHT-RIVERSIDE".
 */
const placeOf = ({ group }: Authorization) => group.replace('MG-', '');

/** A device belongs to the group of the place that its id names. */
const within = <T extends { id: string }>(devices: T[], authorization: Authorization) =>
  devices.filter(({ id }) => id.split('-')[1] === placeOf(authorization));

/**
 * Searches only within the group, so a device of another group and one that doesn't exist end in
 * the same error.
 */
function deviceNamed<T extends { id: string }>(devices: T[], id: string, authorization: Authorization): T {
  const device = within(devices, authorization).find((one) => one.id === id);
  if (!device) throw new Intruder(`The authorization doesn't cover the device "${id}"`);
  return device;
}

/**
 * Asks only that each name is present in the body. An empty value passes, so callers still have to
 * check the contents.
 */
function demand(call: SignedInCall, names: string): void {
  const sent = Object.keys(fields(call.body));
  const missing = names.split(' ').filter((name) => !sent.includes(name));
  if (missing.length > 0) throw new Intruder(`The body lacks ${missing.join(', ')}`);
}

function devicesOfGroup(call: SignedInCall) {
  const authorization = authorized(call, call.path.token ?? '');
  // Group and token both come in the path, and the list follows the token's grant, so the two have
  // to agree.
  if (authorization.group !== call.path.group) throw new Intruder('The token is that of another group');
  const { language, person, state } = call;
  const record = (type: string, { id, name }: Pick<PunchPoint, 'id' | 'name'>) => ({
    type,
    code: name[language],
    shop: name[language],
    // The service that binds a Wi-Fi has ids of its own.
    MachineID: `M-${id}`,
    machineId: id,
    personId: person.personId,
  });
  // Adds position and range to a record. QR code points use it too and then replace `code`, which
  // works because later keys win in a spread.
  const point = (type: string) => (one: PunchPoint) => ({
    ...record(type, one),
    address: one.address[language],
    latitude: one.latitude,
    longitude: one.longitude,
    allowedDistance: one.range,
  });
  const { points, codePoints, wifi, boxes } = state.places;
  return [
    ...within(points, authorization).map(point('9')),
    ...within(wifi, authorization).map((one) => ({
      ...record('11', one),
      macAddress: one.macAddress,
      wifiName: one.wifiName,
    })),
    ...within(codePoints, authorization).map((one) => ({
      ...point('5')(one),
      code: `${one.name[language]} QR`,
    })),
    ...within(boxes, authorization).map((one) => record('3', one)),
  ];
}

function movePoint(call: SignedInCall): true {
  demand(call, 'tokenId id address macAddress longitude latitude wifiName allowedDistance createUser');
  const { points, codePoints } = call.state.places;
  const point = deviceNamed(
    [...points, ...codePoints],
    text(call, 'id'),
    authorized(call, text(call, 'tokenId')),
  );
  const position = { longitude: Number(text(call, 'longitude')), latitude: Number(text(call, 'latitude')) };
  // `refuse` throws, so the point stays untouched unless position and range both pass.
  if (!isKnown(position)) refuse('A punch point needs a position.', '打卡点需要位置信息。');
  const range = text(call, 'allowedDistance');
  // Whole metres or one decimal: "50" and "50.5" pass, while "50.55", "-5" and an empty text
  // don't.
  if (!/^\d+(\.\d)?$/.test(range)) refuse('The range must be a number of metres.', '误差范围必须是数字。');
  const address = text(call, 'address');
  // The address is typed in one language only, so both languages get the same text.
  Object.assign(point, position, { range: Number(range), address: { en: address, zh: address } });
  return true;
}

function bindWifi(call: SignedInCall): true {
  demand(call, 'TokenID MachineID sessionId title macAddress longitude latitude wifiName major minor range');
  const authorization = authorized(call, text(call, 'TokenID'));
  // Takes off the "M-" that `devicesOfGroup` puts before the id. Without that prefix the id is
  // empty, which matches no device of the group.
  const [, id = ''] = /^M-(.*)/.exec(text(call, 'MachineID')) ?? [];
  const device = deviceNamed(call.state.places.wifi, id, authorization);
  Object.assign(device, { macAddress: text(call, 'macAddress'), wifiName: text(call, 'wifiName') });
  return true;
}

function addBeacon(call: SignedInCall): true {
  demand(call, 'token deviceType deviceName macAddress majar minor');
  const authorization = authorized(call, text(call, 'token'));
  if (fields(call.body).deviceType !== '3') throw new Intruder('Only beacons are added from a phone');
  // The request spells this field `majar`, here and in the list that `demand` checks, so both have
  // to stay the same.
  const [name, major, minor] = [text(call, 'deviceName'), text(call, 'majar'), text(call, 'minor')];
  if (!name || name.length > 10) refuse('The name needs 1 to 10 characters.', '名称须为1至10个字符。');
  const { boxes } = call.state.places;
  // Looks through the boxes of all groups, since the same major and minor may not occur twice
  // anywhere.
  if (boxes.some((box) => box.major === major && box.minor === minor))
    refuse('This beacon has been added already.', '该蓝牙设备已添加。');
  // The place has to be the second part of the id, or `within` would not find the new box in its
  // group. With six boxes so far, the next one at Riverside becomes "BHT-RIVERSIDE-7".
  const id = `BHT-${placeOf(authorization)}-${boxes.length + 1}`;
  boxes.push({ id, name: { en: name, zh: name }, address: authorization.name, major, minor });
  return true;
}

export const groups: Endpoints<SignedInCall> = {
  'GET /devices/api/v1/deviceCloud/:company/groupDevice/mobile/:group/:token': devicesOfGroup,
  'POST /devices/api/v1/deviceCloud/:company/deviceUpdate/mobile': movePoint,
  'POST /workforce/Attendance/ChangeMachineInfo': bindWifi,
  'POST /mobilesaas/api/addAppCompanyDevice': addBeacon,
};
