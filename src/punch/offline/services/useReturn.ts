import { useEffect, useRef, useState } from 'react';
import { EnvConfig } from '@/core/config';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import { OfflineManager } from '@/core/net/offline';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { onNetworkChange } from '@/host/app';
import { AbortRequest, fetchRequest } from '@/host/http';
import { isErrorShown, showMessage, showNull } from '@/ui/overlays/message';
import '../../texts';

const SETTLE_MS = 500;
const TIME_OUT_MS = 10_000;
const TAG = 'offlineReturn';

/**
 * Whether a start would get anywhere: this file is the first thing that it needs. Asked past the request layer, which
 * holds back all answers while people punch offline.
 */
async function canStart(): Promise<boolean> {
  const options = { method: 'GET', timeOut: TIME_OUT_MS } as const;
  const list = await fetchRequest(EnvConfig.cloudDataJson, options, TAG).catch(() => undefined);
  // The login page of a public Wi-Fi answers too.
  return typeof list === 'object' && list !== null;
}

export interface Return {
  isTrying: boolean;
  /** The person asks for it, and is told when it can't be. */
  tryNow(): void;
}

/** A photo or a remark would be lost. Whoever has punched is to see that it worked, unless they want to go on. */
export type Pause = 'none' | 'punching' | 'punched';

/** Starts the app anew once its back end can be reached again and the person has paused. */
export function useReturn(navigation: Navigation, pause: Pause): Return {
  const [isBack, setBack] = useState(false);
  const [isTrying, setTrying] = useState(false);
  const isOpen = useRef(true);

  const look = async () => {
    const answer = await canStart();
    if (!isOpen.current) return false;
    // Whatever the phone has told: the start goes by it.
    if (answer) session.netinfo = { isConnected: true };
    setBack(answer);
    return answer;
  };
  const latest = useRef(look);
  latest.current = look;

  useEffect(() => {
    isOpen.current = true;
    const all = new Disposer();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const soon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => void latest.current(), SETTLE_MS);
    };
    const manager = new OfflineManager();
    const forgetOutage = () => manager.setBackEndDown(false);
    if (session.netinfo?.isConnected === false) forgetOutage();
    const woken = () => {
      forgetOutage();
      soon();
    };
    all.add(
      onNetworkChange((isConnected) => {
        if (isConnected) {
          // Android tells each new listener of a network as soon as the signal changes, which ends no outage.
          if (!manager.isBackEndDown()) soon();
          return;
        }
        forgetOutage();
        setBack(false);
        setTrying(false);
      }),
      on('ENTER_FOREGROUND', woken),
      on('ISSCREENOPEN', woken),
      () => {
        isOpen.current = false;
        clearTimeout(timer);
        AbortRequest(TAG);
      },
    );
    return () => all.dispose();
  }, []);

  useEffect(() => {
    const mayGo = pause === 'none' || (pause === 'punched' && isTrying);
    if (!isBack || !mayGo) return;
    // Nobody else tells that a punch was refused.
    if (!isErrorShown()) showNull();
    navigation.reset({ index: 0, routes: [{ name: 'Launch' }] });
  }, [isBack, pause, isTrying, navigation]);

  const tryNow = async () => {
    setTrying(true);
    const answer = await look();
    if (!isOpen.current) return;
    setTrying(answer);
    if (!answer) showMessage('warning', t('mobile.module.clock.offline.still'));
  };
  return { isTrying, tryNow };
}
