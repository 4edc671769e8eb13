import { session, whenTenantLeaves, whenUserLeaves } from '@/core/session';
import { beaconScan } from './matching/beaconScan';
import type { PunchType, PunchTypeConfig } from './types';

const nothing = () => ({
  punchTypes: undefined as PunchType[] | undefined,
  punchConfigs: undefined as Partial<Record<PunchType, PunchTypeConfig>> | undefined,
  hasSchedule: false,
  isDayOffSchedule: false,
  scheduleDate: '',
  clockHistoryPermission: true,
  uuid: '',
  thirduuid: '',
});

let now = nothing();
const forget = () => {
  now = nothing();
};
whenUserLeaves(forget);
whenTenantLeaves(forget);

const option = (name: string) => session.companyResponseData?.originConfig?.[name];
const isOn = (name: string) => option(name)?.configEnable ?? false;
/** People see their shift unless the tenant has switched that off. */
const isShown = (name: string) => option(name)?.configEnable ?? true;

/** How the signed-in person may punch, and what the punch screens show. One for the whole app. */
export const PunchConfig = {
  /** In the order in which the back end gives them; undefined until they are known. */
  getPunchTypes: () => now.punchTypes,
  getPunchConfigs: () => now.punchConfigs,
  setPunchTypes(types: typeof now.punchTypes, configs: typeof now.punchConfigs): void {
    now.punchTypes = types;
    now.punchConfigs = configs;
  },

  getHasSchedule: () => now.hasSchedule,
  setHasSchedule(flag: boolean): void {
    now.hasSchedule = flag;
  },
  getIsDayOffSchedule: () => now.isDayOffSchedule,
  setISDayOffSchedule(flag: boolean): void {
    now.isDayOffSchedule = flag;
  },
  getScheduleDate: () => now.scheduleDate,
  setScheduleDate(date: string): void {
    now.scheduleDate = date;
  },

  getClockHistoryPermission: () => now.clockHistoryPermission,
  setClockHistoryPermission(flag: boolean): void {
    now.clockHistoryPermission = flag;
  },

  /** The ids of the company's beacons, and of its boxes of the third generation. */
  getUUID: () => now.uuid,
  setUUID(uuid: string): void {
    now.uuid = uuid.toUpperCase();
  },
  getThirdUUID: () => now.thirduuid,
  setThirdUUID(uuid: string): void {
    now.thirduuid = uuid.toUpperCase();
  },

  ...beaconScan,

  timeOnPunchButton: () => session.companyResponseData?.verNine?.timeOnPunchButton ?? false,
  showActualPunchTime: () => session.companyResponseData?.verNine?.showActualPunchTime ?? false,
  showRecordNum: () => option('showRecordNum'),
  showRecordNumConfigEnable: () => isOn('showRecordNum'),
  isDisplayTimeOnPunchTips: () => isOn('isDisplayTimeOnPunchTips'),
  isDisplayTimeOnPunchRecord: () => isOn('isDisplayTimeOnPunchRecord'),
  isDisplayTimeOnOutsidePunchPage: () => isOn('isDisplayTimeOnOutsidePunchPage'),

  isDisplaySchedule: () => isShown('isDisplaySchedule'),
  isShowClassName: () => isShown('isShowClassName'),
  isShowClassStartDate: () => isShown('isShowClassStartDate'),
  isShowClassEndDate: () => isShown('isShowClassEndDate'),
};
