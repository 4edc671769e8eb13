import { useEffect, useReducer, useRef } from 'react';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { session } from '@/core/session';
import {
  countedPunches,
  getUnclearPunches,
  getValidPunches,
  isUnclear,
  loadPunches,
  PunchTimerService,
  phoneDate,
  summarize,
} from '@/punch/core';
import '../../texts';

interface Count {
  count: number;
  /** "HH:mm:ss" of the latest, or empty. */
  last: string;
  /** So many more may have been made or not. */
  unclear: number;
  /** The back end has just told, which knows those of other phones and of time clocks. */
  isComplete?: boolean;
}

export function countText({ count, unclear, isComplete }: Count): string {
  if (unclear > 0) return t('mobile.module.clock.history.count.unclear', { 0: count, 1: unclear });
  if (count > 0) return t('mobile.module.clock.update.history.count', { 0: count });
  return isComplete ? t('mobile.module.clock.new.no.record') : '';
}

const laterOf = (a: string, b: string) => (a > b ? a : b);

function countOnPhone(): Count {
  const [day, schedule] = [phoneDate(), PunchTimerService.getScheduleData()];
  return {
    ...summarize(countedPunches(getValidPunches(day), schedule)),
    unclear: countedPunches(getUnclearPunches(day), schedule).length,
  };
}

async function countEverywhere(day: string) {
  const onPhone = () => [...getValidPunches(day), ...getUnclearPunches(day)];
  const punches = await loadPunches(day, onPhone);
  const made = punches.filter((punch) => !isUnclear(punch));
  return {
    ...summarize(made),
    onPhone: getValidPunches(day).length,
    unclear: punches.length - made.length,
    unclearOnPhone: getUnclearPunches(day).length,
  };
}

/** Today's punches on this phone alone, as far as they count for the shift at hand. */
export function usePhonePunches(): Count {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => on('refreshCount', redraw), []);
  return countOnPhone();
}

/** How many punches the person made today, and when the last one was. A new one counts at once. */
export function useTodayPunches(): Count {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const day = phoneDate();
  const { data, error, isLoading, reload } = useLatest(session.isOfflineMode ? undefined : day, {
    keepAs: 'punch.today',
    load: () => countEverywhere(day),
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
  const own = { ...summarize(getValidPunches(day)), unclear: getUnclearPunches(day).length };
  if (!data) return own;
  // Since the back end's answer the phone may have got more.
  return {
    count: data.count + own.count - data.onPhone,
    last: laterOf(data.last, own.last),
    unclear: (data.unclear ?? 0) + own.unclear - (data.unclearOnPhone ?? 0),
    isComplete: !isLoading && error === undefined,
  };
}
