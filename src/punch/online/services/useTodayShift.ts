import { useEffect, useState } from 'react';
import { isNotDone, isUnanswerable } from '@/core/outcome';
import { pauseAfter } from '@/core/pauses';
import { useToday } from '@/core/useToday';
import { readTodaySchedule, todayScheduleWithCache } from '@/login';
import { describeShift, PunchConfig, PunchTimerService, type Schedule, type ShiftText } from '@/punch/core';
import { showError } from '@/ui/overlays/showError';

const SHORTEST_PAUSE = 5000;

/** The other punch parts go by it too. */
function publish(schedules: readonly Schedule[], { hasSchedule, isDayOff }: ShiftText): void {
  const [schedule] = schedules;
  PunchConfig.setISDayOffSchedule(isDayOff);
  PunchConfig.setHasSchedule(hasSchedule);
  if (hasSchedule) PunchConfig.setScheduleDate(schedule?.wireDate ?? '');
  PunchTimerService.setScheduleData(schedule);
}

/** Today's shift as the punch pages show it; undefined until it is known. */
export function useTodayShift(): ShiftText | undefined {
  const today = useToday();
  const [shift, setShift] = useState(() => {
    const known = readTodaySchedule() as Schedule[];
    return known.length > 0 ? { day: today, text: describeShift(known) } : undefined;
  });
  const [failures, setFailures] = useState(0);
  useEffect(() => {
    let isShown = true;
    let again: ReturnType<typeof setTimeout> | undefined;
    const show = (schedules: Schedule[]) => {
      const text = describeShift(schedules);
      publish(schedules, text);
      if (isShown) setShift({ day: today, text });
    };
    const fail = (error: unknown) => {
      if (failures === 0) showError(error);
      // A phone that was just taken up may have no network yet.
      if (isShown && !isNotDone(error) && !isUnanswerable(error))
        again = setTimeout(() => setFailures(failures + 1), pauseAfter(failures, SHORTEST_PAUSE));
    };
    (todayScheduleWithCache() as Promise<Schedule[]>).then(show, fail);
    return () => {
      isShown = false;
      clearTimeout(again);
    };
  }, [today, failures]);
  return shift?.day === today ? shift.text : undefined;
}
