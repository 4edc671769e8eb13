import { useEffect } from 'react';
import { dispatch } from '@/app/store';
import { t } from '@/core/i18n';
import { getHHmmFormat } from '@/core/util/dates';
import { todayScheduleWithCache } from '@/login';
import { PunchTimerService, type Schedule, shiftTimes } from '@/punch/core';
import { showError } from '@/ui/showError';

/** What the older punch pages share about today. An empty text stands for the one at start. */
export const MobileCheckInActions = {
  changeUserClockInfo: (userClockInfo?: unknown[]) =>
    ({ type: 'CHANGE_USER_CLOCK_INFO', userClockInfo }) as const,
  changeUserShift: (userShift?: string) => ({ type: 'CHANGE_USER_SHIFT', userShift }) as const,
  changeUserWorkingTime: (userWorkingTime?: string) =>
    ({ type: 'CHANGE_USER_WORKING_TIME', userWorkingTime }) as const,
};

function setUserShiftInfo(shift: string, workingTime: string): void {
  dispatch(MobileCheckInActions.changeUserShift(shift));
  dispatch(MobileCheckInActions.changeUserWorkingTime(workingTime));
}

async function getUserShiftInfo(): Promise<void> {
  try {
    const [schedule] = (await todayScheduleWithCache()) as Schedule[];
    PunchTimerService.setScheduleData(schedule);
    const isDayOff = !schedule || Number(schedule.hours) === 0;
    const name = schedule ? (schedule.shiftName ?? '') : t('mobile.module.clock.noworktoday');
    const times = isDayOff
      ? t('mobile.module.clock.havegoodtime')
      : shiftTimes(schedule, (time) => getHHmmFormat(time));
    setUserShiftInfo(name, times);
  } catch (error) {
    showError(error);
    setUserShiftInfo(t('mobile.module.clock.cannotgetshiftnow'), t('mobile.module.clock.pleasetrylater'));
  }
}

/** Puts today's shift where `TodayShiftHeader` shows it. */
export const useShiftInfo = () => useEffect(() => void getUserShiftInfo(), []);
