/*
 * Tells the person that a search has run out of time and offers another. The parent opens it
 * through the ref with the kind of search that failed, which picks both the message and the
 * button's label.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import '../../texts';

export const CLOCK_TYPE_BTH = 0;
export const CLOCK_TYPE_LOCATION = 1;

type Sought = typeof CLOCK_TYPE_BTH | typeof CLOCK_TYPE_LOCATION;

/**
 * For each kind the message comes first and the button label second, the order in which the render
 * takes them apart.
 */
const texts = {
  [CLOCK_TYPE_BTH]: ['mobile.module.clock.update.timeout.bht.hint', 'mobile.module.temporaryauth.scan.retry'],
  [CLOCK_TYPE_LOCATION]: ['mobile.module.clock.update.timeout.gps.hint', 'mobile.module.clock.locateagain'],
} as const;

export interface TimeoutHandle {
  open(sought: Sought): void;
  close(): void;
}

interface Props {
  ref?: Ref<TimeoutHandle>;
  rePlayCallback?: () => void;
}

/** On the older pages: beacons, or the phone's place, could not be found in time. */
export function PunchTimeoutModal({ ref, rePlayCallback }: Props) {
  const box = useRef<ModalHandle>(null);
  // Needs a valid kind from the start, because the texts are looked up even while the dialog is
  // closed.
  const [sought, setSought] = useState<Sought>(CLOCK_TYPE_LOCATION);
  useImperativeHandle(ref, () => ({
    open(what) {
      setSought(what);
      box.current?.open();
    },
    close: () => box.current?.close(),
  }));
  const [message, again] = texts[sought];
  return (
    <Dialog
      backdropPressToClose
      confirm={{
        title: t(again),
        // Closes before the new search begins, so a timeout that follows can open the dialog
        // again. Dismissing it starts no search.
        onPress: () => {
          box.current?.close();
          rePlayCallback?.();
        },
      }}
      message={t(message)}
      onDismiss={() => box.current?.close()}
      ref={box}
    />
  );
}
