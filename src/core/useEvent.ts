import { useEffect, useEffectEvent } from 'react';
import { type AppEvents, on } from '@/core/events';

/** Listens for as long as the component is mounted. */
export function useEvent<K extends keyof AppEvents>(event: K, listener: (payload: AppEvents[K]) => unknown) {
  const hear = useEffectEvent(listener);
  useEffect(() => on(event, (payload) => void hear(payload)), [event]);
}
