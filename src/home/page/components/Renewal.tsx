import { use, useEffect, useRef, useState } from 'react';
import { useEvent } from '@/core/useEvent';
import { useToday } from '@/core/useToday';
import { Covered } from '@/ui/overlays/DialogHost';

/**
 * Has the cards loaded anew once they are on show, however often the app woke or forms changed meanwhile. It draws
 * nothing: that way the cards aren't drawn anew whenever something covers them.
 */
export function Renewal({ renew }: { renew: () => void }) {
  const isCovered = use(Covered);
  const [isDue, setDue] = useState(false);
  useEvent('ENTER_FOREGROUND', () => setDue(true));
  useEvent('ISSCREENOPEN', (isOpen) => isOpen && setDue(true));
  useEvent('REFRESH_CORNER_EVENT', (isNeeded) => isNeeded && setDue(true));

  // Midnight may also pass while the app is open.
  const today = useToday();
  const seen = useRef(today);
  useEffect(() => {
    if (seen.current !== today) setDue(true);
    seen.current = today;
  }, [today]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time that it is due
  useEffect(() => {
    if (!isDue || isCovered) return;
    setDue(false);
    renew();
  }, [isDue, isCovered]);
  return null;
}
