import dayjs from 'dayjs';
import { parseDate, parseWallTime } from '@/core/dates';
import { LocalStore, Photos } from '@/core/db';
import { appRecordLog, localActionLog } from '@/core/log';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** Punch kinds, switches and result states as the back end names them, and the steps noted in the action log. */
export const ClockConsts = {
  CLOCK_TYPE_BHT: 'APP_BHT',
  CLOCK_TYPE_WIFI: 'APP_Wifi',
  CLOCK_TYPE_GPS: 'APP_GPS',
  CLOCK_TYPE_QR: 'APP_QR',

  CLOCK_CONFIG_TAKEPHOTO: 'TakePhoto',
  CLOCK_CONFIG_FACEDETECTION: 'FaceDetection',
  CLOCK_CONFIG_FACERECOGNITION: 'FaceRecognition',

  CLOCK_STATE_NORMAL: '0',
  CLOCK_STATE_NORMAL_EXCEPTION: '1',
  CLOCK_STATE_OUTSIDE: '2',
  CLOCK_STATE_OUTSIDE_EXCEPTION: '3',
  CLOCK_STATE_INSIDE_REMARK: '4',

  CLOCK_LOG_LOGIN: '成功登陆系统',
  CLOCK_LOG_CLICK: '点击打卡按钮',
  CLOCK_LOG_SUBMIT_PIC: '上传打卡照片',
  CLOCK_LOG_SUCCESS: '打卡成功',
  CLOCK_LOG_SUBMIT_PIC_SUCCESS: '照片上传成功',
  CLOCK_LOG_SUBMIT_FIELD_REASON: '提交外勤打卡备注',
  CLOCK_LOG_BHT_INTO: '进入蓝牙打卡页面',
  CLOCK_LOG_BHT_STARTSCAN: '开始扫描蓝牙设备',
  CLOCK_LOG_BHT_SCAN_SUCCESS: '扫描到打卡设备',
  CLOCK_LOG_BHT_QUIT: '退出蓝牙打卡页面',
  CLOCK_LOG_BHT_NO_FIND_BEACON: '未扫描到设备',
  CLOCK_LOG_BHT_NO_MATCH_BEACON: '扫描到不可打卡的蓝牙设备',
  CLOCK_LOG_GPS_INTO: '进入GPS打卡页面',
  CLOCK_LOG_GPS_INTO_RANGE: '进入考勤范围',
  CLOCK_LOG_GPS_QUIT: '退出GPS打卡页面',
  CLOCK_LOG_GPS_OUT_RANGE: '未进入考勤范围',
  CLOCK_LOG_GPS_NO_SET: '未设置考勤点',
  CLOCK_LOG_QR_INTO: '进入二维码打卡页面',
  CLOCK_LOG_QR_INDEPARTMENT_INRANGE: '扫描本部门二维码，进入考勤范围内',
  CLOCK_LOG_QR_OUTDEPARTMENT_INRANGE: '扫描其他部门二维码，进入考勤范围内',
  CLOCK_LOG_QR_INDEPARTMENT_OUTRANGE: '扫描本部门二维码，进入外勤考勤范围',
  CLOCK_LOG_QR_OUTDEPARTMENT_OUTRANGE: '扫描其他部门二维码，进入外勤考勤范围',
  CLOCK_LOG_QR_INVALID: '扫描无效的二维码',
  CLOCK_LOG_QR_OUT_RANGE: '不在考勤范围内',
  CLOCK_LOG_QR_QUIT: '退出二维码打卡页面',
  CLOCK_LOG_WIFI_INTO: '进入WI-FI打卡页面',
  CLOCK_LOG_WIFI_SUCCESS: '成功连接正常考勤WI-FI',
  CLOCK_LOG_WIFI_FIELD_SUCCESS: '成功连接外勤考勤WI-FI',
  CLOCK_LOG_WIFI_NOCONNECT: '未连接WI-FI',
  CLOCK_LOG_WIFI_NO_USE: '连接的WI-FI无法打卡',
  CLOCK_LOG_WIFI_QUIT: '退出WI-FI打卡页面',
} as const;

export type PunchKind = (typeof ClockConsts)[`CLOCK_TYPE_${'BHT' | 'WIFI' | 'GPS' | 'QR'}`];

// One customer's beacons are only searched for on the punch page.

export function isLimitAuthority(): boolean {
  return ['ostrel', 'ostreltest'].includes(new CompanyHelper().getCompanyCode());
}

export function isStartBeaconScan(): boolean {
  return session.logSource === 'ClockNew' || !isLimitAuthority();
}

/** Notes a step of a punch, one of the `CLOCK_LOG_` texts. */
export const appLog = localActionLog;

/** Remembers how this tenant's last punch was made; the punch page opens with it. */
export function saveClockType(clockType: PunchKind): void {
  const companycode = new CompanyHelper().getCompanyCode();
  LocalStore.write((tx) => tx.upsert('LocalClockType', { companycode }, { clockType }));
}

/** Marks a punch's photo as uploaded ("1") or not ("0"). The photo stays with the punch, to be sent again. */
export async function saveClockImage(base64: string, imagekey: string, upload: '0' | '1'): Promise<void> {
  const punch = imagekey && LocalStore.first('CardRecord', { imagekey });
  if (!punch) return;
  const clockpicture = punch.clockpicture || (await Photos.save(base64));
  LocalStore.write((tx) => tx.update(punch, { clockpicture, upload }));
}

/** False where the tenant protects expectant employees and, by the last answer, this one may not punch now. */
export function checkPregnancyTCEnabled(): boolean {
  const controlled = session.companyResponseData?.originConfig?.pregnancyTimeControl?.configEnable;
  return !(controlled && session.loginResponseData?.SysParaInfo?.isPregnancyTimeControl === 'Y');
}

interface Elapsed {
  starTime: string;
  endTime: string;
  /** Milliseconds. */
  duration: string;
}

function elapsedSince(starTime: string, format: string): Elapsed {
  const now = dayjs();
  const start = parseDate(starTime) ?? now;
  return { starTime, endTime: now.format(format), duration: String(now.diff(start)) };
}

/** Reports how long a search for the punch place took. */
export function uploadTimeToLogServer(tag: string, starTime: string, format: string, detail: string): void {
  appRecordLog(tag, JSON.stringify({ ...elapsedSince(starTime, format), detail }));
}

type Coordinate = string | number | null | undefined;

/** Locators report a failure as zeros, as next to nothing, or as an empty text. */
export function checkLocationValidV2(lng: Coordinate, lat: Coordinate): boolean {
  const [x, y] = [Math.abs(Number(lng)), Math.abs(Number(lat))];
  return x <= 180 && y <= 90 && (x > 1e-6 || y > 1e-6);
}

export function checkLocationValid(
  location: { lng?: Coordinate; lat?: Coordinate } | null | undefined,
): boolean {
  return checkLocationValidV2(location?.lng, location?.lat);
}

/** Orders punches by time, in place; a punch without date or time keeps its place. */
export function selectSort<T extends { carddate?: string; cardtime?: string }>(punches: T[]): T[] {
  const timed = punches.flatMap((punch, at) => {
    const time = punch.carddate && punch.cardtime && parseWallTime(`${punch.carddate} ${punch.cardtime}`);
    return time ? [{ punch, at, time: time.unix() }] : [];
  });
  const ordered = [...timed].sort((a, b) => a.time - b.time);
  timed.forEach(({ at }, i) => {
    punches[at] = ordered[i]!.punch;
  });
  return punches;
}

export interface ShiftSegment {
  beginTime?: string;
  endTime?: string;
}

const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

/** The end of one segment and the begin of the next that can be punched now, for shifts of several segments. */
export function getDisplayPunchTimeList<T extends ShiftSegment>(segments: readonly T[]): T[] {
  const windows = [...segments, undefined].map((segment, at) =>
    [segments[at - 1], segment].filter((one) => one !== undefined),
  );
  const now = minutes(dayjs().format('HH:mm'));
  let chosen: T[] | undefined;
  let offset = 0;
  for (const window of windows) {
    for (const { beginTime, endTime } of window) {
      if (!beginTime || !endTime) continue;
      const overnight = beginTime > endTime;
      const begin = minutes(beginTime) + (overnight ? 0 : offset);
      if (overnight) offset = 24 * 60;
      const end = minutes(endTime) + offset;
      if (now < begin) chosen ??= window;
      else if (now > begin && now < end) chosen = window;
    }
  }
  return chosen ?? windows.at(-1)!;
}
