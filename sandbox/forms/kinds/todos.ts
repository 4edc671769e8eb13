/*
 * Defines three to-dos: a change of phone, of a punch place and of a beacon box. `isTodo` keeps
 * them out of the applicant's own list and is what `signTodo` insists on; the flags '2', '3' and
 * '4' tell them apart under the shared type 'Others'. Nothing is exported, so the module has to be
 * imported for its effect.
 */
import type { Text } from '../../data/text';
import { defineKind } from '../kind';
import { type PhoneChange, samplePhoneChange } from './phoneChange';

const phoneTitle = { en: 'Change of the punching phone', zh: '打卡手机变更' };

defineKind<PhoneChange>({
  type: 'Others',
  flag: '2',
  name: phoneTitle,
  prefix: 'TD',
  record: 'none',
  isTodo: true,
  fields: ({ applicant }, { language }) => ({
    ToDoTitle: `${applicant.name[language]}: ${phoneTitle[language]}`,
    UnitId: applicant.department,
    UnitCode: applicant.department,
  }),
  // PhoneChange holds only model and version, so the device and SIM numbers are constants here and
  // stay the same whatever the data says.
  detail: ({ data: { before, after, reason } }, { language }) => ({
    OldPhoneModel: before.model,
    OldPhoneSysVer: before.version,
    OldDeviceNo: '35-209900-176148',
    OldSimId: '8986001234567890',
    NewPhoneModel: after.model,
    NewPhoneSysVer: after.version,
    NewDeviceNo: '35-881207-402913',
    NewSimId: '8986001234567890',
    IsVisible: 'Y',
    ChangeReason: reason[language],
  }),
  // Keeps the usual reply and sets an empty `isBind` on top, replacing one that is already there.
  reply: (usual) => ({ ...usual, isBind: { code: '', name: '' } }),
  seeds: () => [
    { stage: 'waiting', daysAgo: 1, data: samplePhoneChange },
    { stage: 'approved', daysAgo: 9, data: samplePhoneChange },
  ],
});

interface Place {
  longitude: number;
  latitude: number;
  distance: number;
  address: Text;
}

interface PlaceChange {
  before: Place;
  after: Place;
  /** Of a beacon; none for a place on the map. */
  major?: string;
}

const move: PlaceChange = {
  before: {
    longitude: 120.5468,
    latitude: 31.2815,
    distance: 200,
    address: { en: '18 River Road', zh: '滨河路18号' },
  },
  after: {
    longitude: 120.5512,
    latitude: 31.2843,
    distance: 150,
    address: { en: '66 River Road', zh: '滨河路66号' },
  },
};

/**
 * Builds a to-do about a place, seeded with a single waiting form. `name` serves as the title as
 * well, without the applicant's name that the phone to-do puts in front.
 */
const placeKind = (flag: string, name: Text, sample: PlaceChange) =>
  defineKind<PlaceChange>({
    type: 'Others',
    flag,
    name,
    prefix: 'TD',
    record: 'none',
    isTodo: true,
    fields: ({ applicant }, { language }) => ({
      ToDoTitle: name[language],
      UnitId: applicant.department,
      UnitCode: applicant.department,
    }),
    // `major` alone decides the device type: '1021' gives DeviceType '1', and a missing one
    // becomes '' and gives '0'.
    detail: ({ data: { before, after, major = '' } }, { language }) => {
      // `start` becomes the prefix of the keys, so PreLng and CrntLng can stand side by side in
      // one flat object.
      const place = (start: string, { longitude, latitude, distance, address }: Place) => ({
        [`${start}Lng`]: longitude,
        [`${start}Lat`]: latitude,
        [`${start}Distance`]: distance,
        [`${start}Address`]: address[language],
      });
      return {
        DeviceType: major ? '1' : '0',
        Major: major,
        ...place('Pre', before),
        ...place('Crnt', after),
      };
    },
    seeds: () => [{ stage: 'waiting', daysAgo: 2, data: sample }],
  });

placeKind('3', { en: 'Change of a punch place', zh: '考勤地点变更' }, move);
// The spread makes a new object, so `move` itself stays without a `major` and the kind above
// remains a place on the map.
placeKind('4', { en: 'Move of a beacon box', zh: '蓝牙设备变更' }, { ...move, major: '1021' });
