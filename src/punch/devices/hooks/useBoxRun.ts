/*
 * Configures a list of scanned boxes and keeps which ones succeeded, so that the progress shown
 * and the next run both follow from the boxes still left. A ref shared by the run and the effect's
 * clean-up holds whether the screen has gone and which run is under way. On unmount the run stops
 * before its next box, and `onLeft` is called once that run has finished.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import type { ScannedBox } from '@/host/boxes/types';
import { showMessage } from '@/ui/overlays/message';
import { boxClock, boxKeys, configureBox } from '../services/thirdGenBoxes';
import '../texts';

/** Configures boxes one after the other; a later run takes only those that failed. */
export function useBoxRun(boxes: readonly ScannedBox[], onLeft?: () => void) {
  const [now] = useState(boxClock);
  const [step, setStep] = useState<'opened' | 'running' | 'ended'>('opened');
  const [current, setCurrent] = useState(boxes[0]);
  const [done, setDone] = useState<readonly ScannedBox[]>([]);
  const own = useRef({ hasLeft: false, run: undefined as Promise<void> | undefined }).current;
  // Compared by object identity: the same boxes passed as new objects would all count as left
  // again.
  const left = boxes.filter((box) => !done.includes(box));

  // The box at hand is finished and reported first: a scan beside it would disturb the connection.
  const leave = useEffectEvent(() => void Promise.resolve(own.run).then(onLeft));
  useEffect(() => {
    own.hasLeft = false;
    return () => {
      own.hasLeft = true;
      leave();
    };
  }, [own]);

  async function run(): Promise<void> {
    const keys = boxKeys();
    if (!keys) return showMessage('error', t('mobile.module.changebht.nokeys'));
    setStep('running');
    let hasFailed = false;
    for (const box of left) {
      if (own.hasLeft) return;
      setCurrent(box);
      if (await configureBox(box, keys, now)) setDone((before) => [...before, box]);
      else hasFailed = true;
    }
    setStep('ended');
    if (hasFailed) showMessage('error', t('mobile.module.changebht.incomplete'));
    else showMessage('success', t('mobile.module.changebht.success'));
  }

  return {
    current,
    doneCount: done.length,
    left,
    isRunning: step === 'running',
    failed: step === 'ended' ? left : [],
    start(): void {
      // A second start during a run finds the promise set and does nothing. Clearing it at the
      // end, even after a throw, is what permits a retry.
      own.run ??= run().finally(() => {
        own.run = undefined;
      });
    },
  };
}
