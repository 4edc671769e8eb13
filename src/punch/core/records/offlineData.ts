import type { Row } from '@/core/db';
import { OfflineManager } from '@/core/net/offline';

/** What a waiting punch is uploaded with, kept as JSON beside it. One of its fields is the punch's id. */
export type OfflineData = Record<string, unknown>;

/** How the upload names things, by the type of the punch. Other types can't wait. */
const uploads = {
  APP_GPS: { list: 'OfflineAttendanceDataGPS', id: 'OfflineAttendanceDataGPSID', time: 'punchTime' },
  APP_WIFI: { list: 'OfflineAttendanceDataWIFI', id: 'OfflineAttendanceDataWIFIID', time: 'PunchTime' },
  APP_BHT: { list: 'OfflineAttendanceDataBTH', id: 'OfflineAttendanceDataBHTID', time: 'PunchTime' },
} as const;

/** What the upload needs of the request that the punch was to be sent with, and why it can't be. */
function kept(fields: Record<string, unknown>, ...names: string[]): OfflineData {
  const texts = names.map((name) => [name, String(fields[name] ?? '')]);
  return { ...Object.fromEntries(texts), offlineReason: new OfflineManager().getOfflineReason() };
}

const place = ['Latitude', 'Longitude', 'Address'];

export const buildGPSOfflineData = (id: string, fields: Record<string, unknown>): OfflineData => ({
  [uploads.APP_GPS.id]: id,
  ...kept(fields, ...place, 'MachineID', 'Remark'),
});

export const buildWifiOfflineData = (id: string, fields: Record<string, unknown>): OfflineData => ({
  [uploads.APP_WIFI.id]: id,
  ...kept(fields, ...place, 'MachineID', 'MacAddress', 'Remark'),
});

export const buildBTHOfflineData = (id: string, fields: Record<string, unknown>): OfflineData => ({
  [uploads.APP_BHT.id]: id,
  ...kept(fields, ...place, 'Major', 'Minor', 'Manufacturer'),
  // Only field punches have one.
  ...(Boolean(fields.Remark) && { Remark: fields.Remark }),
});

/** The phone and the person that upload. */
export interface Uploader {
  macsn: string;
  phoneModel: string;
  personId: string;
}

export interface UploadItem {
  /** The list of the request that it goes into. */
  list: (typeof uploads)[keyof typeof uploads]['list'];
  id: string;
  fields: Record<string, unknown>;
}

/** Undefined for a row that can't be uploaded. `photo` is Base64. */
export function uploadItem(
  row: Row<'CardRecord'>,
  photo: string,
  { macsn, phoneModel, personId }: Uploader,
): UploadItem | undefined {
  const { list, id, time } = uploads[row.cardtype as keyof typeof uploads] ?? {};
  let data: OfflineData;
  try {
    data = JSON.parse(row.offlinedata);
  } catch {
    return undefined;
  }
  if (!list || !data?.[id]) return undefined;
  const fields = {
    ...data,
    [time]: row.servertime,
    ClockType: row.cardtype,
    macsn,
    phoneModel,
    imageType: photo ? 'jpg' : '',
    imageFile: photo,
    ...(row.cardtype === 'APP_BHT' && { locationFlag: '1', personId, IsNeedLocation: true }),
  };
  return { list, id: String(data[id]), fields };
}

export const uploadLists = Object.values(uploads).map(({ list }) => list);

/** The back end looks more closely at punches whose place the phone didn't know. */
export const isHighLevel = ({ fields }: UploadItem) => fields.ClockType !== 'APP_BHT' && !fields.MachineID;

/** Whose punches are made while nobody is signed in; see `unclaimed.ts`. */
export const UNKNOWN = 'unKnown';
