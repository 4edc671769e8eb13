import { useEffect, useEffectEvent } from 'react';
import type { Navigation } from '@/core/routes';
import { onBackKey } from '@/host/app';

/**
 * For a screen whose way back does more than close it: the back key calls `leave`, as the bar's arrow does, and
 * swiping is off while that is so.
 */
export function useOwnWayBack(navigation: Navigation, leave: () => void, isOwn = true): void {
  const press = useEffectEvent(() => {
    if (!isOwn || !navigation.isFocused()) return false;
    leave();
    return true;
  });
  useEffect(() => navigation.setOptions({ gestureEnabled: !isOwn }), [navigation, isOwn]);
  // Once: a dialog that opened later is asked first.
  useEffect(() => onBackKey(() => press()), []);
}
