import type { PunchKind } from '@/core/punch';
import type { DeviceZone } from './time/daylight';

/** How a punch is made: by position, Wi-Fi, beacon or code. */
export type PunchType = PunchKind;

/** What the tenant asks for with one type of punch. */
export interface PunchTypeConfig {
  /** Punches outside the range are allowed. */
  isAllowOutWork?: boolean;
  /** What the camera has to do: "TakePhoto", "FaceDetection" or "FaceRecognition". */
  normalCheck?: string[];
  fieldCheck?: string[];
}

/** Where and how a punch may be made, found by the back end or on the phone. */
export interface ClockCheckResult {
  /** "1": inside the range. "0": outside. */
  InRestricted: string;
  /** Outside the range "2" allows a field punch. Inside it "3" asks for a reason. */
  Flag: string;
  /** "0": a device of another department. */
  IsThisDep?: string;
  CouldClockNow?: string;
  /** Older back ends only. False: people may punch at any device. */
  IsLimited?: boolean;
  MachineID?: string;
  MachineName?: string;
  Address?: string;
  Longitude?: string;
  Latitude?: string;
  /** The access point's, for a punch by Wi-Fi. */
  macAddress?: string;
  Major?: string;
  Minor?: string;
  /** "2" or "3": the generation of the beacon box. */
  Manufacturer?: string;
  /** The back end's time of the search, "YYYY-MM-DD HH:mm:ss". */
  ServerTime?: string;
  /** The same instant at the punch place. */
  localTime?: string;
  serverTimeStamp?: number;
  /** Found on the phone, because the back end failed. */
  isMatchOffline?: boolean;
  match_config?: DeviceZone;
}

/** A place for punches by position. */
export interface PunchPoint extends DeviceZone {
  machineID?: string;
  machineName?: string;
  longitude?: string;
  latitude?: string;
  gpsType?: string;
  /** Metres; "0" has no limit. */
  range?: string;
  /** The corners as JSON. */
  gpsPolygonVertex?: string;
}

export interface WifiDevice extends DeviceZone {
  macAddress?: string;
  machineID?: string;
  machineName?: string;
  address?: string;
}

export interface BeaconBox extends DeviceZone {
  major?: string | number;
  minor?: string | number;
  bthName?: string;
  bthAddress?: string;
  /** Only boxes of the third generation have one of their own. */
  trueUuid?: string;
}

export interface ScannedBeacon {
  Major: string;
  Minor: string;
}
