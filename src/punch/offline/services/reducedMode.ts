/*
 * Gives beginOffline its fallback when no settings could be read from the phone: the ways to
 * punch, which then need no kept devices, and a company record used in place of the kept one.
 */
import type { CompanyResponse } from '@/core/session';
import { PunchConfig, type PunchType } from '@/punch/core';

/** Offline punching on a phone that has kept no punch settings: it counts as in range everywhere. */
export const reducedTypes: PunchType[] = ['APP_GPS', 'APP_Wifi'];

/**
 * A function, so that showRecordNumConfigEnable is asked anew at each start of offline punching.
 */
export const reducedCompany = (): CompanyResponse => ({
  punchTime: 15,
  quickAttendance: false,
  appPunchRecord: { refreshPeriod: '2.5', refreshType: '2' },
  color: { btnBg: '#14be4b', btnBgClick: '#15a53c', btnBgUnClick: '#7df5aa', progressBarBg: '#14be4b' },
  verSix: { attendanceTermOfValidity: '30' },
  verSeven: { showPunchLogEntry: false },
  verNine: {
    enablePhoto: false,
    isEnableOfflinePunchException: false,
    timeOnPunchButton: false,
    enableOuterFrontCamera: true,
    enableFrontCamera: true,
  },
  originConfig: {
    showRecordNum: { configEnable: PunchConfig.showRecordNumConfigEnable(), enable: true },
    promptResidenceTime: { configEnable: false, enable: true, configValue: '2' },
  },
});
