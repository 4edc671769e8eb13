import { useEffect, useState } from 'react';
import { getHHmmFormat, getNowFormatDate } from '@/core/dates';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { ABORT, get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asRecord, texts } from '@/core/read/shapes';
import { dispatch } from '@/core/store';
import type { UserClockInfo } from '@/core/store/rootReducer';
import { useToday } from '@/core/useToday';
import { onNetworkChange } from '@/host/app';
import { readTodaySchedule, todayScheduleWithCache } from '@/login';
import { PunchTimerService, plannedShift, type Schedule, shiftTimes } from '@/punch/core';
import { showError } from '@/ui/overlays/showError';
import '../../texts';

/** What the older punch pages share about today. An empty text stands for the one at start. */
export const MobileCheckInActions = {
  changeUserClockInfo: (userClockInfo?: UserClockInfo) =>
    ({ type: 'CHANGE_USER_CLOCK_INFO', userClockInfo }) as const,
  changeUserShift: (userShift?: string) => ({ type: 'CHANGE_USER_SHIFT', userShift }) as const,
  changeUserWorkingTime: (userWorkingTime?: string) =>
    ({ type: 'CHANGE_USER_WORKING_TIME', userWorkingTime }) as const,
};

function setUserShiftInfo(shift: string, workingTime: string): void {
  dispatch(MobileCheckInActions.changeUserShift(shift));
  dispatch(MobileCheckInActions.changeUserWorkingTime(workingTime));
}

function showShift(schedules: readonly Schedule[]): void {
  const schedule = plannedShift(schedules);
  PunchTimerService.setScheduleData(schedule);
  const isDayOff = !schedule || Number(schedule.hours) === 0;
  const name = schedule ? (schedule.shiftName ?? '') : t('mobile.module.clock.noworktoday');
  const times = isDayOff
    ? t('mobile.module.clock.havegoodtime')
    : shiftTimes(schedule, (time) => getHHmmFormat(time));
  setUserShiftInfo(name, times);
}

async function getUserShiftInfo(): Promise<void> {
  try {
    showShift((await todayScheduleWithCache()) as Schedule[]);
  } catch (error) {
    showError(error);
    setUserShiftInfo(t('mobile.module.clock.cannotgetshiftnow'), t('mobile.module.clock.pleasetrylater'));
  }
}

/** Puts today's shift where `TodayShiftHeader` shows it. */
export function useShiftInfo(): void {
  const today = useToday();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each day has its own
  useEffect(() => {
    // An earlier day's may stand there.
    const known = readTodaySchedule() as Schedule[];
    if (known.length > 0) showShift(known);
    else setUserShiftInfo('', '');
    void getUserShiftInfo();
  }, [today]);
}

const asClockInfo = asRecord(texts('ClockInTime', 'ClockOutTime', 'ClockInTime1', 'ClockOutTime1'));

const CLOCK_INFO = 'getUserClockInAndOutInformationAbort';

async function getUserClockInformation(): Promise<void> {
  ABORT(CLOCK_INFO);
  const url = UrlCatalog.getUserClockInAndOutInformation({ TimeInfo: getNowFormatDate() });
  const info = asClockInfo(await get(url, CLOCK_INFO));
  dispatch(MobileCheckInActions.changeUserClockInfo(info));
}

/**
 * Keeps the times at which the person has clocked in and out today where `TodayClockTimes` shows them. False while the
 * back end has not told the latest.
 */
export function useClockInfo(): boolean {
  const [isKnown, setKnown] = useState(false);
  const today = useToday();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each day has its own
  useEffect(() => {
    // They may be somebody else's, or yesterday's.
    dispatch(MobileCheckInActions.changeUserClockInfo());
    const load = () => {
      setKnown(false);
      // Nobody is told of a failure: it would read as if there could be no punch now, or as if the last one had failed.
      getUserClockInformation().then(
        () => setKnown(true),
        () => {},
      );
    };
    load();
    const all = new Disposer();
    all.add(
      on('refreshCount', load),
      onNetworkChange((isConnected) => isConnected && load()),
      () => ABORT(CLOCK_INFO),
    );
    return () => all.dispose();
  }, [today]);
  return isKnown;
}
