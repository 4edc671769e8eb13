import { randomUUID } from 'node:crypto';
import {
  beaconBoxes,
  beaconUuid,
  codePlaces,
  metresBetween,
  nearestPoint,
  type Position,
  punchPoints,
  thirdBeaconUuid,
  wifiDevices,
} from '../data/places';
import { byTime, type Punch, type PunchType } from '../data/punches';
import { daysFrom, punchTimesOn } from '../data/shifts';
import { punchTypesOf } from '../data/tenants';
import type { Language, Text } from '../data/text';
import { dateText, dateTimeText, dayAfter, timeText, utcOffset } from '../data/times';
import { bodyIsSigned } from '../wire/ciphers';
import {
  Bare,
  type Call,
  type Endpoints,
  type Fields,
  fields,
  refuse,
  type SignedInCall,
  text,
} from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function checkOwner(call: SignedInCall): void {
  const { path, tenant, person } = call;
  if (path.company !== undefined && path.company.toLowerCase() !== tenant.code) {
    throw new Intruder(`The path names "${path.company}", the header "${tenant.code}"`);
  }
  const named = text(call, 'personId') || text(call, 'PersonId');
  if (named && named !== person.personId) throw new Intruder('"personId" is not the one signed in');
}

/** Punches carry a signature of their own. `clockFlag` is added after it, as are the fields named here. */
function checkPunch(call: SignedInCall, ...unsigned: string[]): void {
  checkOwner(call);
  if (!bodyIsSigned(fields(call.body), ['clockFlag', ...unsigned]))
    throw new Intruder('The signature of the punch does not match');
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

interface Device {
  id: string;
  name: Text;
  address: Text;
}

function offlineSettings(call: SignedInCall) {
  checkOwner(call);
  const zone = { utcOffset: utcOffset(call.at), openDst: false, dstConfig: '' };
  const device = ({ id, name, address }: Device) => ({
    machineID: id,
    machineName: name[call.language],
    address: address[call.language],
    ...zone,
  });
  return {
    gps_config: punchPoints.map((point) => ({
      ...device(point),
      longitude: String(point.longitude),
      latitude: String(point.latitude),
      gpsType: 'GPS_Circle',
      range: String(point.range),
      gpsPolygonVertex: '',
    })),
    wifi_config: wifiDevices.map((wifi) => ({ ...device(wifi), macAddress: wifi.macAddress })),
    bth_config: beaconBoxes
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

const positionOf = (value: unknown): Position => {
  const { longitude, latitude } = fields(value);
  return { longitude: Number(longitude), latitude: Number(latitude) };
};
const isKnown = ({ longitude, latitude }: Position) =>
  Number.isFinite(longitude + latitude) && longitude !== 0;

function matchPosition(call: SignedInCall) {
  checkOwner(call);
  const sent = fields(call.body).locationInfo;
  const nearest = nearestPoint((Array.isArray(sent) ? sent : []).map(positionOf).filter(isKnown));
  if (!nearest) return refuse('No position was sent.', '没有收到位置信息。');
  const result = matched(call, nearest.point, nearest.inRange);
  return {
    ...result,
    // Field punches may be forbidden by the caller's own settings.
    Flag: nearest.inRange || Number(fields(call.body).locationFlag) === 2 ? result.Flag : '1',
    Longitude: String(nearest.position.longitude),
    Latitude: String(nearest.position.latitude),
  };
}

const sameMac = (a: string, b: string) => a !== '' && a.toLowerCase() === b.toLowerCase();

function matchDevice(call: SignedInCall) {
  checkOwner(call);
  const wifi = wifiDevices.find((one) => sameMac(one.macAddress, text(call, 'macAddress')));
  if (text(call, 'ClockType') === 'APP_WIFI') {
    const result = matched(call, wifi, Boolean(wifi));
    return { ...result, Flag: wifi || text(call, 'locationFlag') === '2' ? result.Flag : '1' };
  }
  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'Latitude')) };
  const nearest = nearestPoint([position]);
  return matched(call, nearest?.point, nearest?.inRange ?? false);
}

/** The boxes that a phone has heard, the person's own first. */
function boxesNear(call: SignedInCall) {
  const { appBhinfos, appBh3Infos } = fields(call.body);
  const list = (sent: unknown) => (Array.isArray(sent) ? sent : []).map(fields);
  const isIn = (sent: unknown, { major, minor }: (typeof beaconBoxes)[number]) =>
    list(sent).some(({ Major, Minor }) => String(Major) === major && String(Minor) === minor);
  return beaconBoxes
    .filter((box) => isIn(box.macAddress ? appBh3Infos : appBhinfos, box))
    .sort((a, b) => Number(a.isOthers ?? false) - Number(b.isOthers ?? false));
}

/** Null where there is nothing to punch at. */
function matchBeacon(call: SignedInCall) {
  checkOwner(call);
  const box = boxesNear(call).find(({ macAddress }) => !call.state.boxes.isLate(macAddress));
  if (!box) return null;
  const { major: Major, minor: Minor, macAddress, isOthers } = box;
  return { ...matched(call, box, !isOthers), Major, Minor, Manufacturer: macAddress ? '3' : '2' };
}

const unixTime = ({ at }: Call) => Math.floor(at.getTime() / 1000);

function lateBox(call: SignedInCall) {
  checkOwner(call);
  const late = boxesNear(call).find(({ macAddress }) => call.state.boxes.isLate(macAddress));
  return late ? { macAddress: late.macAddress, systemTime: unixTime(call) } : {};
}

/** Once for each box, phones near it are to read it. */
function boxNeeds({ body, state }: SignedInCall) {
  const heard = (Array.isArray(body) ? body : []).map(fields);
  const box = beaconBoxes.find(
    ({ major, minor }) =>
      heard.some((one) => one.major === major && one.minor === minor) &&
      !state.boxes.info.some((one) => one.major === major && one.minor === minor),
  );
  if (!box) return { needCollect: false };
  const { major, minor, macAddress } = box;
  const manufacturer = macAddress ? '3' : '2';
  return { needCollect: true, collectDevice: { major, minor, macAddress, manufacturer } };
}

const keepBoxInfo = ({ body, state }: SignedInCall) => state.boxes.info.push(fields(body)) > 0;

interface Attempt {
  type: PunchType;
  device?: Device;
  inRange: boolean;
}

/** Outside the range a reason is needed; a repeat gets the answer of the punch that was taken. */
function takePunch(call: SignedInCall, { type, device, inRange }: Attempt): Fields {
  const { state, tenant, person, language, at } = call;
  if (!inRange && !text(call, 'Remark')) {
    return { successCode: '4', deviceCheck: true, punchTime: dateTimeText(at), timestamp: timeText(at) };
  }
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
  const boundPhone = call.person.boundPhone || (call.state.scenario.otherPhones && 'the phone on record');
  if (fields(call.body).deviceCheck !== true || !boundPhone || boundPhone === text(call, 'macsn'))
    return undefined;
  return { deviceCheck: false, origPhoneModel: 'Pixel 6' };
}

function punchByPosition(call: SignedInCall): Fields {
  checkPunch(call);
  const other = otherPhone(call);
  if (other) return other;
  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'Latitude')) };
  const nearest = isKnown(position) ? nearestPoint([position]) : undefined;
  if (!nearest) return refuse('A punch needs a position.', '打卡需要位置信息。');
  if (!nearest.inRange && Number(text(call, 'locationFlag')) !== 2) {
    refuse('You are outside the punch range.', '您不在打卡范围内。');
  }
  return takePunch(call, { type: 'APP_GPS', device: nearest.point, inRange: nearest.inRange });
}

/** The access point proves the place; the device's id alone could be made up. */
function punchByWifi(call: SignedInCall): Fields {
  checkPunch(call);
  if (!text(call, 'MacAddress')) return refuse('A punch by Wi-Fi needs a network.', '打卡需要连接Wi-Fi。');
  const device = wifiDevices.find(({ macAddress }) => sameMac(macAddress, text(call, 'MacAddress')));
  if (!device && text(call, 'locationFlag') !== '2') {
    refuse('This Wi-Fi isn’t one to punch at.', '该Wi-Fi不可用于打卡。');
  }
  return otherPhone(call) ?? takePunch(call, { type: 'APP_WIFI', device, inRange: Boolean(device) });
}

function punchByBeacon(call: SignedInCall): Fields {
  checkPunch(call, 'locationFlag', 'isNeedLocation', 'Manufacturer');
  const device = beaconBoxes.find(
    ({ major, minor }) => major === text(call, 'Major') && minor === text(call, 'Minor'),
  );
  if (!device) return refuse('This punch device is unknown.', '打卡设备不存在。');
  return otherPhone(call) ?? takePunch(call, { type: 'APP_BHT', device, inRange: !device.isOthers });
}

/**
 * `state` says whose code it is and whether the phone is near it: "0" own and near, "1" own, "2" near, "3" neither.
 * All but the first need a reason; `successCode` then repeats it.
 */
function punchByCode(call: SignedInCall): Fields {
  checkOwner(call);
  const unit = text(call, 'UnitID');
  const place = codePlaces[unit];
  if (!place || Number.isNaN(Date.parse(text(call, 'punchDateTime').replace(' ', 'T'))))
    return refuse('This is not a punch code.', '这不是打卡二维码。');
  const other = otherPhone(call);
  if (other) return other;

  const position = { longitude: Number(text(call, 'Longitude')), latitude: Number(text(call, 'latitude')) };
  const isNear = isKnown(position) && metresBetween(position, place) <= place.range;
  const isOwn = call.person.department === unit;
  const state = isOwn ? (isNear ? '0' : '1') : isNear ? '2' : '3';
  const mayPunch = state === '0' || (text(call, 'Remark') && (isOwn || text(call, 'locationFlag') === '2'));
  if (!mayPunch) return { state, deviceCheck: true, code: place.name[call.language] };
  const taken = takePunch(call, { type: 'APP_QR', device: place, inRange: isOwn && isNear });
  return { ...taken, successCode: state };
}

const offlineLists: { list: string; id: string; type: PunchType }[] = [
  { list: 'OfflineAttendanceDataGPS', id: 'OfflineAttendanceDataGPSID', type: 'APP_GPS' },
  { list: 'OfflineAttendanceDataWIFI', id: 'OfflineAttendanceDataWIFIID', type: 'APP_WIFI' },
  { list: 'OfflineAttendanceDataBTH', id: 'OfflineAttendanceDataBHTID', type: 'APP_BHT' },
];

/** The punch in an uploaded item, or what is wrong with it. */
function offlinePunch(call: SignedInCall, item: Fields, id: string, type: PunchType): Punch | string {
  const at = String(item.punchTime ?? item.PunchTime ?? '');
  const [, date, time] = /^(\d{4}-\d\d-\d\d) (\d\d:\d\d:\d\d)$/.exec(at) ?? [];
  if (!id) return 'The item has no id';
  if (!date || !time || Number.isNaN(Date.parse(at.replace(' ', 'T')))) return `"${at}" is no punch time`;
  const value = (name: string) => String(item[name] ?? '');
  const devices: Device[] = [...punchPoints, ...wifiDevices, ...beaconBoxes];
  const device =
    devices.find((one) => one.id === value('MachineID')) ??
    wifiDevices.find((one) => sameMac(one.macAddress, value('MacAddress'))) ??
    beaconBoxes.find(({ major, minor }) => major === value('Major') && minor === value('Minor'));
  const here = { longitude: Number(value('Longitude')), latitude: Number(value('Latitude')) };
  // Outside the range the phone names the nearest point.
  const inRange = type === 'APP_GPS' ? nearestPoint([here])?.inRange === true : device !== undefined;
  return {
    id,
    tenant: call.tenant.code,
    personId: call.person.personId,
    date,
    time,
    type,
    address: value('Address'),
    machine: (inRange && device?.name[call.language]) || '',
    remark: value('Remark'),
    inRange,
    offline: true,
    imageKey: randomUUID(),
    ...(value('imageFile') && { image: Buffer.from(value('imageFile'), 'base64') }),
  };
}

/** Each item stands for itself: `taken` and `refused` name every one of them by its id. */
function uploadOffline(call: SignedInCall) {
  checkOwner(call);
  const body = fields(call.body);
  const taken: string[] = [];
  const refused: { id: string; errorMsg: string }[] = [];
  for (const { list, id: idName, type } of offlineLists) {
    const items = body[list];
    for (const item of Array.isArray(items) ? items.map(fields) : []) {
      const id = String(item[idName] ?? '');
      const punch = offlinePunch(call, item, id, type);
      if (typeof punch === 'string') refused.push({ id, errorMsg: punch });
      else {
        call.state.punches.take(punch);
        taken.push(id);
      }
    }
  }
  return { taken, refused };
}

function uploadPicture(call: SignedInCall): boolean {
  checkOwner(call);
  const key = text(call, 'imageKey');
  const punch = call.state.punches.of(call.person).find(({ imageKey }) => key !== '' && imageKey === key);
  if (!punch) return refuse('No punch waits for this photo.', '没有等待该照片的打卡记录。');
  punch.image = Buffer.from(text(call, 'imageFile').replace(/^data:[^,]*,/, ''), 'base64');
  return true;
}

const typeNames: Record<PunchType, Text> = {
  APP_GPS: { en: 'App, by position', zh: 'App定位打卡' },
  APP_QR: { en: 'App, by code', zh: 'App扫码打卡' },
  APP_WIFI: { en: 'App, by Wi-Fi', zh: 'App Wi-Fi打卡' },
  APP_BHT: { en: 'App, by beacon', zh: 'App蓝牙打卡' },
};

const listed = (punch: Omit<Punch, 'id'>, language: Language, origin: string) => ({
  punchDate: punch.date,
  punchTime: punch.time,
  punchAddress: punch.address,
  machineCode: punch.machine,
  fPunchtype: punch.type,
  punchStatus: 1,
  deviceTypeDesc: typeNames[punch.type][language],
  imageFile: punch.image ? { url: `${origin}/pictures/punch/${punch.imageKey}.jpg` } : {},
});

/** What was punched before the sandbox started, by the schedule of those days. */
function earlierPunches(call: SignedInCall, from: string, to: string): Omit<Punch, 'id'>[] {
  const { state, tenant, person, language, at } = call;
  if (state.scenario.empty) return [];
  const yesterday = dateText(dayAfter(at, -1));
  const store = punchPoints[0]!;
  return daysFrom(from, to < yesterday ? to : yesterday).flatMap((date) =>
    punchTimesOn(date, person).map((time) => ({
      tenant: tenant.code,
      personId: person.personId,
      date,
      time,
      type: 'APP_GPS' as const,
      address: store.address[language],
      machine: store.name[language],
      remark: '',
      inRange: true,
      offline: false,
      imageKey: '',
    })),
  );
}

function recordedPunches(call: SignedInCall) {
  checkOwner(call);
  const { query, state, person, language, origin } = call;
  const { punchDateStart: from = dateText(call.at), punchDateEnd: to = from } = query;
  const size = Number(query.pageSize ?? 1000);
  const first = Number(query.pageNum ?? 0) * size;
  const own = state.punches.of(person).filter(({ date }) => date >= from && date <= to);
  const all = [...earlierPunches(call, from, to), ...own].sort(byTime).slice(first, first + size);
  return { data: [{ punchRecordList: all.map((punch) => listed(punch, language, origin)) }] };
}

const addressOf = (call: Call) => {
  const nearest = nearestPoint([positionOf(call.query)]);
  const here = call.state.surroundings.position?.address;
  return { address: nearest?.inRange ? nearest.point.address[call.language] : (here ?? '') };
};

const serverTime = ({ at }: Call) => ({ date: dateText(at), time: timeText(at), offSet: utcOffset(at) });
const beaconUuids = () => ({ sysParamUUID: beaconUuid, thirdSysParamUUID: thirdBeaconUuid });

/** Also asked without a session, by a phone that only has its stored punches. */
export const clock: Endpoints = {
  'GET /interfaceservice/api/v1/timeService/getServerTime': serverTime,
  'GET /workforce/v5/Other/GetServiceTime': serverTime,
  'GET /interfacecloud/api/v5/other/getServiceTime': serverTime,
};

const picture = (image?: Buffer) => (image ? new Bare(image, 'image/jpeg') : new Bare('', 'text/plain', 404));

/** Their names cannot be guessed; image views send no headers. */
export const pictures: Endpoints = {
  'GET /pictures/punch/:name.jpg': ({ state, path }) =>
    picture(state.punches.all().find(({ imageKey }) => imageKey === path.name)?.image),
  'GET /pictures/face/:name.jpg': ({ state, path }) =>
    picture([...state.faces.values()].find(({ name }) => name === path.name)?.image),
};

const app = '/punching/api/v1/deviceCloud/app';

export const punching: Endpoints<SignedInCall> = {
  [`GET ${app}/getAttendancePunchConfig/:company`]: settings,
  [`POST ${app}/getOfflinePunchConfig`]: offlineSettings,
  [`GET ${app}/getThirdSysParamUUID/:company`]: beaconUuids,
  [`GET ${app}/getSysParamUUID/:company`]: beaconUuids,
  'POST /workforce/attendance/CheckOTLimitPunch': () => true,

  [`POST ${app}/MatchOptimalLocationInfo/:company`]: matchPosition,
  [`GET ${app}/getUserDetermineAddressIsInRestriction/:company`]: matchDevice,
  [`POST ${app}/matchOptimalBHT/:company`]: matchBeacon,
  [`POST ${app}/checkNeedCalibrationBHT/:company`]: lateBox,
  'POST /devices/api/v1/deviceCloud/beacon/checkIfNeedInfo': boxNeeds,
  'POST /devices/api/v1/deviceCloud/beacon/saveUpdateBeaconInfo': keepBoxInfo,

  [`POST ${app}/SubmitEmployeeAttendanceDataByMAP/:company`]: punchByPosition,
  [`POST ${app}/submitEmployeeAttendanceDataByWIFI/:company`]: punchByWifi,
  [`POST ${app}/submitEmployeeAttendanceDataByBHT/:company`]: punchByBeacon,
  [`POST ${app}/submitEmployeeAttendanceDataByQR/:company`]: punchByCode,
  [`POST ${app}/SubmitOfflineAttendanceData`]: uploadOffline,
  [`POST ${app}/uploadEmployeeAttendanceFile/:company`]: uploadPicture,

  'GET /devices/api/v1/deviceCloud/app/queryCardData/:company': recordedPunches,
  'GET /interfacecloud/api/v1/analysisGaodeMapAddress': addressOf,
  'GET /interfacecloud/api/v1/analysisBaiduMapAddress': addressOf,
};
