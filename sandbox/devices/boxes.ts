/*
 * Serves managers who set up beacon boxes, in two separate courses. To renumber, the phone sends
 * the boxes it heard, gets back those that need the next major, and reports each change, which is
 * then written to the box. To activate, it fetches the ordered boxes and reports the ones it has
 * set up, which join the boxes in the state. `freshBoxes` computes its boxes from their position
 * alone, so the ordered list and the later check agree without anything being stored.
 */
import { beaconUuid, thirdBeaconUuid } from '../data/places';
import type { NearBox } from '../data/surroundings';
import { checkOwner } from '../services/punchPlaces';
import { type Endpoints, fields, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function checkRight(call: SignedInCall): void {
  checkOwner(call);
  if (!call.person.manager) throw new Intruder('Only managers set up beacon boxes');
}

/** The back office wants the boxes of this major to have the next one. */
const RETIRED_MAJOR = '10018';
const NEXT_MAJOR = '10019';

function boxesToRenumber(call: SignedInCall) {
  checkRight(call);
  const { appBhinfos } = fields(call.body);
  if (!Array.isArray(appBhinfos)) throw new Intruder('"appBhinfos" must be a list');
  // Major and minor are compared as one text such as "10018/7", so a box counts as heard only if
  // both belong to the same beacon, and numbers match as well as strings.
  const heard = appBhinfos.map(fields).map(({ Major, Minor }) => `${Major}/${Minor}`);
  return call.state.places.boxes
    .filter(({ major, minor }) => major === RETIRED_MAJOR && heard.includes(`${major}/${minor}`))
    .map(({ major, minor, name }) => ({
      Major: major,
      Minor: minor,
      MachineName: name[call.language],
      newMajor: NEXT_MAJOR,
      newMinor: minor,
    }));
}

function renumbered(call: SignedInCall): true {
  checkRight(call);
  if (text(call, 'sysParamUUID') !== beaconUuid) throw new Intruder('That is not the UUID of the company');
  const [minor, newMajor, newMinor] = [text(call, 'minor'), text(call, 'newMajor'), text(call, 'newMinor')];
  // A box that already has the next major is found too, so reporting the same change twice
  // succeeds and leaves the box as it is.
  const box = call.state.places.boxes.find(
    (one) => one.minor === minor && [RETIRED_MAJOR, NEXT_MAJOR].includes(one.major),
  );
  if (!box || text(call, 'major') !== RETIRED_MAJOR || newMajor !== NEXT_MAJOR || newMinor !== minor)
    return refuse('This box isn’t to be renumbered.', '该盒子无需更新。');
  box.major = newMajor;
  return true;
}

/**
 * Majors count up from here: 50 boxes run from 30002 to 30051, and the first is named "ZB-30002".
 */
const FIRST_MAJOR = 30_002;
const ORDERED = 50;

/** Third-generation boxes as they come from the maker. */
export const freshBoxes = (count: number): NearBox[] =>
  Array.from({ length: count }, (_, index) => ({
    uuid: '',
    major: String(FIRST_MAJOR + index),
    minor: '1',
    macAddress: `AC:23:3F:5A:20:${(index + 1).toString(16).padStart(2, '0').toUpperCase()}`,
    name: `ZB-${FIRST_MAJOR + index}`,
    signal: -58 - ((index * 22) % 66),
    battery: 100 - ((index * 41) % 90),
    modifyCount: index % 2 ? 255 : 0,
  }));

function orderedBoxes(call: SignedInCall) {
  checkRight(call);
  const list = freshBoxes(ORDERED).map(({ major, name }, index) => ({
    id: index + 1,
    uuid: thirdBeaconUuid,
    major,
    deviceName: name,
    txPower: '4',
    intervalMillisecond: '100',
    batteryVoltage: '1.5V',
    state: 0,
    tenantCode: call.tenant.code,
  }));
  return { list, config: { uuid: thirdBeaconUuid, clockPeriod: 30, clockScope: 60, faultToleranceCycle: 2 } };
}

function activated(call: SignedInCall): true {
  checkRight(call);
  if (!Array.isArray(call.body)) throw new Intruder('The body must be a list of boxes');
  const { boxes } = call.state.places;
  // Boxes are handled one by one, and the first that fails ends the call. Those before it in the
  // list stay added.
  for (const { major, macAddress, activationTime, deviceClock, state } of call.body.map(fields)) {
    // Major and address must belong to the same ordered box. The major may come as a number or as
    // text, but the address must match to the letter, with capitals.
    const box = freshBoxes(ORDERED).find(
      (one) => one.major === String(major) && one.macAddress === macAddress,
    );
    if (!box?.name) return refuse('This box isn’t one of the company’s.', '该盒子不属于本公司。');
    // Both times must be identical and less than a minute away from the clock here. The comparison
    // is negated so that a time that isn't a number fails too: NaN is never less than 60,000.
    if (
      state !== 0 ||
      activationTime !== deviceClock ||
      !(Math.abs(Number(deviceClock) - Date.now()) < 60_000)
    )
      throw new Intruder('The times of an activation are the box clock, in milliseconds');
    const name = { en: box.name, zh: box.name };
    // A box whose address is already listed is passed over, so a repeated activation adds no
    // duplicate.
    if (boxes.every((one) => one.macAddress !== macAddress))
      boxes.push({
        id: `BHT-${box.name}`,
        name,
        address: name,
        major: box.major,
        minor: '1',
        macAddress: box.macAddress,
      });
  }
  return true;
}

export const boxes: Endpoints<SignedInCall> = {
  'POST /devices/api/v1/deviceCloud/app/checkValidBHT/:company': boxesToRenumber,
  'POST /devices/api/v1/deviceCloud/app/updateDeviceMajorMinor/:company': renumbered,
  'GET /devices/api/deviceCloud/app/getThirdBeaconInfo/:company': orderedBoxes,
  'POST /devices/api/deviceCloud/app/updateBeaconInfo/:company': activated,
  'GET /devices/api/deviceCloud/app/getSystemTime/:company': ({ at }) => Math.floor(at.getTime() / 1000),
};
