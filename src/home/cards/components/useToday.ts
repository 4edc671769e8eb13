import { useSyncExternalStore } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { on } from '@/core/events';

function whenWoken(look: () => void): () => void {
  const removers = [on('ENTER_FOREGROUND', look), on('ISSCREENOPEN', look)];
  return () => {
    for (const remove of removers) remove();
  };
}

/** The phone's date, "YYYY-MM-DD"; it changes when the phone is taken up on another day. */
export const useToday = (): string => useSyncExternalStore(whenWoken, getNowFormatDate);
