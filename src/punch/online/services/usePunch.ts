import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { onNetworkChange } from '@/host/app';
import { type PunchFlow, type PunchState, PunchTimerService } from '@/punch/core';

const QUICK_MS = 200;

/** A punch for as long as its page is on show. `press` asks `cannotClock` to say that the last one was only just made. */
export function usePunch(create: () => PunchFlow, cannotClock: () => void) {
  const [punch] = useState(create);
  const state: PunchState = useSyncExternalStore(punch.subscribe, punch.getState);

  useEffect(() => {
    const all = new Disposer();
    punch.open();
    const woken = () => punch.resumeFromBack();
    all.add(on('ENTER_FOREGROUND', woken), on('ISSCREENOPEN', woken));
    all.add(
      onNetworkChange((isConnected) => {
        if (isConnected && punch.getState().search === 'failed') punch.rescan();
      }),
    );
    all.add(() => punch.close());
    return () => all.dispose();
  }, [punch]);

  const press = () => {
    if (PunchTimerService.canClockNow()) punch.press();
    else cannotClock();
  };

  const isReady = state.offer !== 'none' && state.step.is === 'idle';
  const wasQuick = useRef(false);
  const latestPress = useRef(press);
  latestPress.current = press;
  useEffect(() => {
    if (!isReady || wasQuick.current || !session.companyResponseData?.quickAttendance) return;
    const timer = setTimeout(() => {
      wasQuick.current = true;
      latestPress.current();
    }, QUICK_MS);
    return () => clearTimeout(timer);
  }, [isReady]);

  return { punch, state, press };
}
