/*
 * Takes in punches made offline and photos that follow a punch, and reads punches back as a
 * history, as the times of one day and as pictures. All of it works on `state.punches`: an upload
 * adds to it, a photo is attached to the punch with its `imageKey`, and the readers filter what is
 * there. The history also mixes in earlier punches, which are worked out from the schedule on each
 * request and not stored.
 */
import { randomUUID } from 'node:crypto';
import { earlierPunchesOn } from '../attendance/earlierPunches';
import { punchPoints } from '../data/places';
import { byTime, type Punch, type PunchType } from '../data/punches';
import type { Language, Text } from '../data/text';
import { dateText, daysFrom } from '../data/times';
import { Bare, type Endpoints, type Fields, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { checkOwner, type Device, sameMac } from './punchPlaces';

/** Punches that come later, their photos, and the history. */

const offlineLists: { list: string; id: string; type: PunchType }[] = [
  { list: 'OfflineAttendanceDataGPS', id: 'OfflineAttendanceDataGPSID', type: 'APP_GPS' },
  { list: 'OfflineAttendanceDataWIFI', id: 'OfflineAttendanceDataWIFIID', type: 'APP_WIFI' },
  { list: 'OfflineAttendanceDataBTH', id: 'OfflineAttendanceDataBHTID', type: 'APP_BHT' },
];

/** The punch in an uploaded item, or what is wrong with it. */
function offlinePunch(call: SignedInCall, item: Fields, id: string, type: PunchType): Punch | string {
  // With neither spelling present the time is empty, and the item is refused below.
  const at = String(item.punchTime ?? item.PunchTime ?? '');
  const [, date, time] = /^(\d{4}-\d\d-\d\d) (\d\d:\d\d:\d\d)$/.exec(at) ?? [];
  // This ends the whole upload, because without an id the answer could not name the item. Punches
  // already taken from items before it stay taken.
  if (!id) throw new Intruder('An uploaded punch has no id');
  // The pattern alone would let 25:00:00 through; `Date.parse` catches that.
  if (!date || !time || Number.isNaN(Date.parse(at.replace(' ', 'T')))) return `"${at}" is no punch time`;
  const value = (name: string) => String(item[name] ?? '');
  const { places } = call.state;
  const devices: Device[] = [...places.points, ...places.wifi, ...places.boxes];
  // The machine id goes first, then the access point, then the numbers of a box. An item that fits
  // none leaves `device` undefined.
  const device =
    devices.find((one) => one.id === value('MachineID')) ??
    places.wifi.find((one) => sameMac(one.macAddress, value('MacAddress'))) ??
    places.boxes.find(({ major, minor }) => major === value('Major') && minor === value('Minor'));
  // Used for `APP_GPS` only. For the other types a device that was found is proof enough of being
  // in range.
  const here = { longitude: Number(value('Longitude')), latitude: Number(value('Latitude')) };
  // Outside the range the phone names the nearest point.
  const inRange = type === 'APP_GPS' ? places.nearestPoint([here])?.inRange === true : device !== undefined;
  // `machine` stays empty outside the range even if a device was found. An empty `imageFile`
  // spreads to nothing, so such a punch gets no `image` field at all.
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
    // A missing list, or something that is no list, counts as having no items.
    const items = body[list];
    for (const item of Array.isArray(items) ? items.map(fields) : []) {
      const id = String(item[idName] ?? '');
      const punch = offlinePunch(call, item, id, type);
      // A text is the reason for a refusal; a punch is an object.
      if (typeof punch === 'string') refused.push({ id, errorMsg: punch });
      else {
        // The id is confirmed whatever `take` hands back, so a phone that uploads the same punch
        // again is also told that it was taken.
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
  // Only the caller's own punches are searched, and an empty key finds none.
  const punch = call.state.punches.of(call.person).find(({ imageKey }) => key !== '' && imageKey === key);
  if (!punch) return refuse('No punch waits for this photo.', '没有等待该照片的打卡记录。');
  // Cuts the head of a data URL, up to its first comma; plain base64 passes unchanged. The photo
  // is written to the very object that `of` handed out, and a second upload replaces the first.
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
  const { state, tenant, person, language } = call;
  if (state.scenario.empty) return [];
  // Every earlier punch is placed at the first point, so `punchPoints` must not be empty.
  const store = punchPoints[0]!;
  return daysFrom(from, to).flatMap((date) =>
    earlierPunchesOn(state, person, date).map((time) => ({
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
  // Without a start the range is today, and without an end it is the start day alone. The dates
  // are compared as text, which works as long as they have the fixed form of year, month and day.
  const { punchDateStart: from = dateText(call.at), punchDateEnd: to = from } = query;
  const size = Number(query.pageSize ?? 1000);
  // Pages count from 0: with a `pageSize` of 20, page 2 begins at item 40 and ends before item 60.
  const first = Number(query.pageNum ?? 0) * size;
  const own = state.punches.of(person).filter(({ date }) => date >= from && date <= to);
  // Both sources are joined and sorted before the cut, or the pages would not follow one another
  // in time.
  const all = [...earlierPunches(call, from, to), ...own].sort(byTime).slice(first, first + size);
  return { data: [{ punchRecordList: all.map((punch) => listed(punch, language, origin)) }] };
}

/** The first punch of a day is the way in and the last one the way out; between them lies the break. */
function clockTimes({ query, state, person, at }: SignedInCall) {
  const { TimeInfo: day = dateText(at) } = query;
  const own = state.punches.of(person).filter(({ date }) => date === day);
  // From 09:00, 12:00, 13:00 and 18:00 the first is split off, `pop` takes 18:00, and the two that
  // are left are the break. `pop` has to run before the break is read, or with two punches the way
  // out would also show as its start. A single punch leaves the other three empty.
  const [ClockInTime = '', ...more] = own.sort(byTime).map(({ time }) => time);
  const ClockOutTime = more.pop() ?? '';
  const [ClockInTime1 = '', ClockOutTime1 = ''] = more;
  return { ClockInTime, ClockInTime1, ClockOutTime1, ClockOutTime };
}

/**
 * An unknown name and a punch without a photo both end in the same 404.
 */
const picture = (image?: Buffer) => (image ? new Bare(image, 'image/jpeg') : new Bare('', 'text/plain', 404));

/** Their names cannot be guessed; image views send no headers. */
export const pictures: Endpoints = {
  'GET /pictures/punch/:name.jpg': ({ state, path }) =>
    picture(state.punches.all().find(({ imageKey }) => imageKey === path.name)?.image),
  'GET /pictures/face/:name.jpg': ({ state, path }) =>
    picture([...state.faces.values()].find(({ name }) => name === path.name)?.image),
};

const app = '/punching/api/v1/deviceCloud/app';

export const punchRecords: Endpoints<SignedInCall> = {
  [`POST ${app}/SubmitOfflineAttendanceData`]: uploadOffline,
  [`POST ${app}/uploadEmployeeAttendanceFile/:company`]: uploadPicture,
  'GET /devices/api/v1/deviceCloud/app/queryCardData/:company': recordedPunches,
  'GET /workforce/Attendance/GetAttendanceInfo': clockTimes,
};
