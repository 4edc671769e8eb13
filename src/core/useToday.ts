import { useSyncExternalStore } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { on } from '@/core/events';

const EVERY_MS = 60_000;

function whenDayMayChange(look: () => void): () => void {
  const removers = [on('ENTER_FOREGROUND', look), on('ISSCREENOPEN', look)];
  // Some phones are never put away.
  const timer = setInterval(look, EVERY_MS);
  return () => {
    for (const remove of removers) remove();
    clearInterval(timer);
  };
}

/** The phone's date, "YYYY-MM-DD", also for a page that stays open overnight. */
export const useToday = (): string => useSyncExternalStore(whenDayMayChange, getNowFormatDate);
