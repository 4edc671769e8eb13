import { useEffect, useReducer, useRef } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { on } from '@/core/events';
import { useLatest } from '@/core/latest';
import { session } from '@/core/session';
import { countedPunches, getValidPunches, loadPunches, PunchTimerService, summarize } from '@/punch/core';

interface Count {
  count: number;
  /** "HH:mm:ss" of the latest, or empty. */
  last: string;
}

const laterOf = (a: string, b: string) => (a > b ? a : b);

const countOnPhone = (): Count =>
  summarize(countedPunches(getValidPunches(getNowFormatDate()), PunchTimerService.getScheduleData()));

/** Today's punches on this phone alone, as far as they count for the shift at hand. */
export function usePhonePunches(): Count {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => on('refreshCount', redraw), []);
  return countOnPhone();
}

/** How many punches the person made today, and when the last one was. A new one counts at once. */
export function useTodayPunches(): Count {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const day = getNowFormatDate();
  const { data, reload } = useLatest(session.isOfflineMode ? undefined : day, {
    keepAs: 'punch.today',
    load: async () => ({
      ...summarize(await loadPunches(day, getValidPunches)),
      onPhone: getValidPunches(day).length,
    }),
  });
  const again = useRef(reload);
  again.current = reload;
  useEffect(
    () =>
      on('refreshCount', () => {
        redraw();
        void again.current();
      }),
    [],
  );
  if (session.isOfflineMode) return countOnPhone();
  const own = summarize(getValidPunches(day));
  // Since the back end's answer the phone may have got more.
  return data ? { count: data.count + own.count - data.onPhone, last: laterOf(data.last, own.last) } : own;
}
