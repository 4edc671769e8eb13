import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsInFront } from '@/ui/layout/useIsInFront';

/** A page that is too large for the phone ends again at once. */
const LEAST_MS = 30_000;

/**
 * Phones end a page's process to get memory, and leave its view white for good. Once that is on show, it is to be made
 * anew: `run`, its key, changes. `place` is where the new one begins, as the old one's `end` has told.
 */
export function usePageProcess<Place>() {
  const isInFront = useIsInFront();
  const [view, setView] = useState<{ run: number; place?: Place }>({ run: 0 });
  const [ended, setEnded] = useState<typeof view>();
  const [hasFailed, setFailed] = useState(false);
  const begunAt = useRef(Number.NEGATIVE_INFINITY);

  const begin = (place = ended?.place) => {
    begunAt.current = Date.now();
    setFailed(false);
    setView({ run: view.run + 1, place });
  };
  const goOn = useEffectEvent(() => {
    if (Date.now() - begunAt.current < LEAST_MS) setFailed(true);
    else begin();
  });
  const isOver = ended?.run === view.run;
  useEffect(() => {
    if (isOver && isInFront) goOn();
  }, [isOver, isInFront]);

  return {
    ...view,
    /** It has ended too soon to be made anew by itself. */
    hasFailed,
    begin,
    end: (place?: Place) => setEnded({ run: view.run, place }),
  };
}
