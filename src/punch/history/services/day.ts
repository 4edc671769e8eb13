import { useEffect, useRef } from 'react';
import { on } from '@/core/events';
import { useLatest } from '@/core/latest';
import { session } from '@/core/session';
import { getPhonePunches, loadPunches, type PunchEntry, PunchService } from '@/punch/core';

export interface DayEntry extends PunchEntry {
  /** Made on this phone, and not yet taken by the back end. */
  isWaiting: boolean;
}

function markWaiting(date: string, entries: PunchEntry[]): DayEntry[] {
  const waiting = new Set(
    getPhonePunches(date)
      .filter(({ offlineresult }) => offlineresult === '0')
      .map(({ carddate, cardtime }) => `${carddate} ${cardtime}`),
  );
  return entries.map((entry) => ({
    ...entry,
    isWaiting: entry.punchStatus === 99 && waiting.has(entry.servertime),
  }));
}

interface Day {
  entries: DayEntry[];
  isLoading: boolean;
  /** The back end doesn't answer: these are the phone's punches. */
  isPhoneOnly: boolean;
  reload: () => Promise<void>;
}

/** A day's punches: those of the phone at once, then with the back end's. */
export function useDay(date: string): Day {
  const isOnline = !session.isOfflineMode;
  const { data, error, isLoading, reload } = useLatest(isOnline ? date : undefined, {
    load: (day) => loadPunches(day),
  });
  const again = useRef(reload);
  again.current = reload;
  // Punches that waited have been uploaded.
  useEffect(() => on('refreshCount', () => void again.current()), []);
  return {
    entries: markWaiting(date, data ?? PunchService.getPunchRecordResult(getPhonePunches(date))),
    isLoading,
    isPhoneOnly: !isOnline || (error !== undefined && !data),
    reload,
  };
}
