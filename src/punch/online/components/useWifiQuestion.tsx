import { type ReactNode, useRef } from 'react';
import { t } from '@/core/i18n';
import { canReadWifi, openWifi, wifiEnabled } from '@/host/wifi';
import { PunchTimerService, promptFor } from '@/punch/core';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import '../../texts';

/**
 * A phone finds its place better with Wi-Fi: where that is off, the person is asked once before the press goes on. The
 * answer doesn't keep anybody from punching.
 */
export function useWifiQuestion(press: () => void): { press: () => void; question: ReactNode } {
  const box = useRef<ModalHandle>(null);
  const wasAsked = useRef(!canReadWifi);
  const goOn = () => {
    wasAsked.current = true;
    box.current?.close();
    press();
  };
  const { title, message } = promptFor('wifi');
  return {
    async press() {
      const isAsked = !wasAsked.current && PunchTimerService.canClockNow();
      if (isAsked && !(await wifiEnabled().catch(() => true))) box.current?.open();
      else press();
    },
    question: (
      <Dialog
        cancel={{ title: t('mobile.module.mine.account.camerareject'), onPress: goOn }}
        confirm={{
          title: t('mobile.module.clock.openwifi'),
          onPress: () => {
            openWifi();
            goOn();
          },
        }}
        message={t(message)}
        ref={box}
        stacked
        title={t(title)}
      />
    ),
  };
}
