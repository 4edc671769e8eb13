import { useEffect, useEffectEvent } from 'react';
import { type AppEvents, on } from '@/core/events';
import type { Navigation } from '@/core/routes';

export function useAppEvent<K extends keyof AppEvents>(
  event: K,
  listener: (payload: AppEvents[K]) => unknown,
): void {
  const hear = useEffectEvent(listener);
  useEffect(() => on(event, (payload) => void hear(payload)), [event]);
}

/** Called when the screens above this one have closed. */
export function useReturn(navigation: Navigation, listener: () => unknown): void {
  const hear = useEffectEvent(listener);
  useEffect(() => {
    let wasCovered = false;
    const stops = [
      navigation.addListener('blur', () => {
        wasCovered = true;
      }),
      navigation.addListener('focus', () => wasCovered && void hear()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
}
