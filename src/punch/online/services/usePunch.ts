import { use, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { session } from '@/core/session';
import { onNetworkChange } from '@/host/app';
import { keepPlace, punchOfflineIfCutOff } from '@/login';
import {
  type FlowOptions,
  PunchConfig,
  type PunchFlow,
  PunchService,
  type PunchState,
  PunchTimerService,
  type PunchType,
} from '@/punch/core';
import { Covered } from '@/ui/overlays/DialogHost';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { ways } from './ways';

const QUICK_MS = 200;

const hasNoMatch = (search: PunchState['search']) => search === 'failed' || search === 'lost';

/** Why a press made no punch, as far as that is known. */
export interface Trouble {
  text: string;
  /** It may have made one all the same. */
  isUnclear?: boolean;
  /** So may this one, which nobody can repeat any more. */
  isLongAgo?: boolean;
}

export interface Punching {
  punch: PunchFlow;
  state: PunchState;
  /** Undefined if the last press made a punch, and so did those before it. */
  trouble: Trouble | undefined;
  press: () => void;
}

/**
 * A punch for as long as its page is on show. `cannotClock` says that the last one was only just made. `punchBefore` is
 * when the last one was made as the page opened, where people may change there to another way to punch.
 */
export function usePunch(
  type: PunchType,
  isSubmitOffline: boolean | undefined,
  cannotClock: () => void,
  punchBefore?: number,
): Punching {
  const way = ways[type];
  const [trouble, setTrouble] = useState<Trouble & { isBarred?: boolean }>();
  const [longAgo, setLongAgo] = useState<Trouble>();
  const wasBarred = useRef(false);
  /** Whoever has punched or may have decides alone, for as long as the page is open. */
  const isLeftToPerson = useRef(false);
  const [punch] = useState(() => {
    const notify: FlowOptions['notify'] = (kind, text, ms) => {
      const isLongAgo = kind === 'unclearLongAgo';
      const isUnclear = kind === 'unclear';
      showMessage(isUnclear || isLongAgo ? 'warning' : kind, text, ms);
      if (isLongAgo) {
        // It may have been told as one to repeat until now.
        setTrouble(undefined);
        setLongAgo({ text, isLongAgo });
        return;
      }
      if (isUnclear) isLeftToPerson.current = true;
      const { search } = flow.getState();
      // What a search lacks is said where its outcome stands.
      if (!isUnclear && (kind !== 'error' || hasNoMatch(search))) return;
      const isBarred = !isUnclear && search === 'waiting';
      if (isBarred) wasBarred.current = true;
      setTrouble({ text, isUnclear, isBarred });
    };
    const config = PunchConfig.getPunchConfigs()?.[type];
    const flow: PunchFlow = way.create({ config, isSubmitOffline, notify });
    return flow;
  });
  const state = useSyncExternalStore(punch.subscribe, punch.getState);

  useEffect(() => {
    const all = new Disposer();
    punch.open();
    const woken = () => {
      wasBarred.current = false;
      punch.resumeFromBack();
    };
    all.add(on('ENTER_FOREGROUND', woken), on('ISSCREENOPEN', woken));
    all.add(
      onNetworkChange((isConnected) => {
        if (isConnected && hasNoMatch(punch.getState().search)) punch.rescan();
      }),
    );
    all.add(() => punch.close());
    return () => all.dispose();
  }, [punch]);

  // The network may have gone while another page was on top.
  const isStuck = hasNoMatch(state.search) && !use(Covered);
  useEffect(() => {
    if (isStuck) punchOfflineIfCutOff();
  }, [isStuck]);

  // Without a network the punch goes on as well, and the page looks again after it.
  const isAsked = state.step.is === 'question' || state.step.is === 'reason';
  useEffect(() => (isAsked ? keepPlace() : undefined), [isAsked]);

  // Punches that wait on this phone go out as soon as the back end answers again.
  const isAnswering = state.match !== undefined && !state.match.isMatchOffline;
  useEffect(() => {
    if (isAnswering) void PunchService.submitOffline();
  }, [isAnswering]);

  const press = () => {
    isLeftToPerson.current = true;
    if (!PunchTimerService.canClockNow()) return cannotClock();
    // Whatever it says is about an earlier press.
    hideMessage();
    setTrouble(undefined);
    punch.press();
  };

  const isReady = state.offer !== 'none' && state.step.is === 'idle';
  const latestPress = useRef(press);
  latestPress.current = press;
  useEffect(() => {
    // A scanner that opens by itself would only be in the way.
    if (!isReady || way.isByCode || !session.companyResponseData?.quickAttendance) return;
    // Whoever had to wait until he might punch may be gone by now.
    if (wasBarred.current) return;
    // Whoever has punched here in another way is only looking.
    const hasPunched = () => punchBefore !== undefined && punchBefore !== PunchTimerService.lastClockTime;
    const mayPress = () => !isLeftToPerson.current && !hasPunched();
    const timer = setTimeout(() => mayPress() && latestPress.current(), QUICK_MS);
    return () => clearTimeout(timer);
  }, [isReady, way, punchBefore]);

  // Who was barred from punching may be free to by the next search.
  const isOver = trouble?.isBarred && state.search !== 'waiting';
  const isFree = isOver && state.search === 'found';
  useEffect(() => {
    if (isFree) setTrouble(undefined);
  }, [isFree]);
  return { punch, state, trouble: (isOver ? undefined : trouble) ?? longAgo, press };
}
