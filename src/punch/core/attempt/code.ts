/*
 * Describes punching by a scanned code to the flow that runs every kind of punch. The search only
 * finds the phone's place and prepares an id and a clock; the code itself arrives after the press.
 * When the punch is sent, fields joins place, code, reason and picture with the session and the
 * company's settings. As no offline data is defined here, such a punch is never stored to be sent
 * later.
 */
import { AppConfig } from '@/core/config';
import { appRecordLog } from '@/core/log';
import { UrlCatalog } from '@/core/net/catalogue';
import { ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { GPSEnabled } from '@/host/location';
import { HOUR, phoneOffset, wallTime } from '../time/clock';
import { serverNow } from '../time/serverClock';
import type { PunchTypeConfig } from '../types';
import { readable, sentLocationFlag } from './answer';
import type { Found, PunchMethod, Search } from './method';
import { coordinates, locate, NotLocated, placeWatch } from './place';
import { newPunchId } from './punchId';

/** So often the phone is asked before it counts as not to be located. */
const REQUESTS = 9;

/** Only the phone's own place is looked for: what it is worth shows with the code. */
async function search(own: Search): Promise<Found | undefined> {
  const gps = await GPSEnabled();
  own.tell({ gps });
  if (!gps) {
    appRecordLog('ClockByQR', '没有获取到经纬度');
    // Returning without an error puts the flow back to waiting, whereas NotLocated below makes it
    // show the place as lost.
    return undefined;
  }
  own.tell({ search: 'searching' });
  const fix = await locate(own, REQUESTS);
  if (!own.isCurrent()) return undefined;
  if (!fix) throw new NotLocated();
  return {
    id: newPunchId(),
    match: { InRestricted: '1', Flag: '1', ...coordinates(fix) },
    // Worked out at each call, so a press gets its own time and not that of the search.
    clock: () => wallTime(serverNow() + phoneOffset() * HOUR),
    detail: '',
  };
}

/**
 * For versions other than 3 this gives undefined, which adds nothing when spread into the fields.
 */
function envelope(version: string, isOutWork: boolean) {
  if (version !== '3') return undefined;
  const companyCode = new CompanyHelper().getCompanyCode();
  const { appVersion, apiAddress } = AppConfig;
  return { companyCode, appVersion, isOutWork, zudFlag: version, apiAddress };
}

/**
 * Code pages share this one watch: closing a page stops it, and the flow starts it again for the
 * page below.
 */
const watch = placeWatch();

export const codeMethod: PunchMethod = {
  type: 'APP_QR',
  cardtype: 'SCAN',
  logName: '二维码打卡',
  steps: { enter: ClockConsts.CLOCK_LOG_QR_INTO, leave: ClockConsts.CLOCK_LOG_QR_QUIT },
  isByCode: true,

  start(changed) {
    appRecordLog('ClockByQR', '二维码打卡');
    watch.start(changed);
  },
  stop: watch.stop,
  search,
  // The place can't be judged before the code is known. Whether a reason is needed shows only in
  // the answer to the submission.
  judge: () => 'normal',

  url: () => UrlCatalog.submitEmployeeAttendanceDataByQR(),
  fields({ match, code, picture, reason }, address, config) {
    const version = new CompanyHelper().getBusinessSystemVersion();
    return {
      personId: session.loginResponseData?.PersonID,
      Longitude: match.Longitude,
      latitude: match.Latitude,
      UnitID: code?.UnitID,
      Address: readable(address, match),
      punchDateTime: code?.punchDateTime,
      MachineID: '',
      locationFlag: sentLocationFlag(config),
      allowedDistance: '',
      ...envelope(version, config?.isAllowOutWork ?? false),
      ...(reason && { Remark: reason }),
      ...(picture && { imageType: 'jpg' }),
    };
  },
  olderFields: [
    'Longitude',
    'latitude',
    'UnitID',
    'Address',
    'punchDateTime',
    'MachineID',
    'locationFlag',
    'Remark',
  ],
};

/** Before the code is read nobody knows whether it will be a field punch: what either needs is asked for. */
export const withAllChecks = (config: PunchTypeConfig | undefined): PunchTypeConfig | undefined =>
  config && { ...config, normalCheck: [...(config.normalCheck ?? []), ...(config.fieldCheck ?? [])] };
