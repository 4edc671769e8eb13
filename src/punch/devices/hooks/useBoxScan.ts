/*
 * While switched on, scans for boxes, publishes each result and scans again a second after the
 * answer, until the clean-up stops the host's scan and empties the list.
 */
import { useEffect, useState } from 'react';
import { canReachBoxes, scanFor3GBTDevice, stopScanFor3GBTDevice } from '@/host/boxes';
import type { ScannedBox } from '@/host/boxes/types';

const REPEAT_MS = 1000;

/** The third-generation boxes nearby. The host answers a scan once, so it is repeated. */
export function useBoxScan(isOn: boolean): ScannedBox[] {
  const [boxes, setBoxes] = useState<ScannedBox[]>([]);
  useEffect(() => {
    if (!isOn || !canReachBoxes) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const scan = async () => {
      // A failed scan counts as one that found nothing, so the repetition goes on.
      const found = await scanFor3GBTDevice('').catch(() => []);
      // An answer that arrives after the clean-up must neither refill the list nor set another
      // timer.
      if (isOver) return;
      setBoxes(found);
      timer = setTimeout(scan, REPEAT_MS);
    };
    void scan();
    return () => {
      isOver = true;
      clearTimeout(timer);
      stopScanFor3GBTDevice();
      setBoxes([]);
    };
  }, [isOn]);
  return boxes;
}
