/*
 * Tells a screen that it has come back into view, by waiting for a `blur` before it lets a `focus`
 * through to the listener.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Navigation } from '@/core/routes';

/** Called when the screens above this one have closed. */
export function useReturn(navigation: Navigation, listener: () => unknown): void {
  // Runs the listener of the latest render, so callers can pass an inline function without the
  // effect subscribing anew each time.
  const hear = useEffectEvent(listener);
  useEffect(() => {
    // Keeps the first `focus`, when the screen opens, from counting as a return.
    let wasCovered = false;
    const stops = [
      navigation.addListener('blur', () => {
        // Never set back: a later `focus` can only follow another `blur`, so each one is a return.
        wasCovered = true;
      }),
      navigation.addListener('focus', () => wasCovered && void hear()),
    ];
    // `addListener` hands back its own unsubscriber; both must run, or a closed screen would go on
    // hearing events.
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
}
