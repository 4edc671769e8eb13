import { useEffect, useState } from 'react';
import { readTodaySchedule, todayScheduleWithCache } from '@/login';
import { describeShift, PunchConfig, PunchTimerService, type Schedule, type ShiftText } from '@/punch/core';
import { showError } from '@/ui/overlays/showError';

/** The other punch parts go by it too. */
function publish(schedules: readonly Schedule[], { hasSchedule, isDayOff }: ShiftText): void {
  const [schedule] = schedules;
  PunchConfig.setISDayOffSchedule(isDayOff);
  PunchConfig.setHasSchedule(hasSchedule);
  if (hasSchedule) PunchConfig.setScheduleDate(schedule?.shiftDate ?? '');
  PunchTimerService.setScheduleData(schedule);
}

/** Today's shift as the punch pages show it; undefined until it is known. */
export function useTodayShift(): ShiftText | undefined {
  const [shift, setShift] = useState(() => {
    const known = readTodaySchedule() as Schedule[];
    return known.length > 0 ? describeShift(known) : undefined;
  });
  useEffect(() => {
    let isShown = true;
    const show = (schedules: Schedule[]) => {
      const text = describeShift(schedules);
      publish(schedules, text);
      if (isShown) setShift(text);
    };
    (todayScheduleWithCache() as Promise<Schedule[]>).then(show, showError);
    return () => {
      isShown = false;
    };
  }, []);
  return shift;
}
