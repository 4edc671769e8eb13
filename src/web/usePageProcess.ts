import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsInFront } from '@/ui/layout/useIsInFront';

/** A page that is too large for the phone ends again at once. */
const LEAST_MS = 30_000;

/**
 * Phones end a page's process to get memory, and leave its view white for good. Once that is on show, it is made anew
 * where it was opened: `run`, its key, changes.
 */
export function usePageProcess(onEnded?: () => void) {
  const isInFront = useIsInFront();
  const [run, setRun] = useState(0);
  const [ended, setEnded] = useState<number>();
  const [hasFailed, setFailed] = useState(false);
  const begunAt = useRef(Number.NEGATIVE_INFINITY);

  const begin = () => {
    begunAt.current = Date.now();
    setFailed(false);
    setRun(run + 1);
  };
  const goOn = useEffectEvent(() => {
    if (Date.now() - begunAt.current < LEAST_MS) setFailed(true);
    else begin();
  });
  const isOver = ended === run;
  useEffect(() => {
    if (isOver && isInFront) goOn();
  }, [isOver, isInFront]);

  return {
    run,
    /** It has ended too soon to be made anew by itself. */
    hasFailed,
    begin,
    end() {
      setEnded(run);
      onEnded?.();
    },
  };
}
