import { useEffect } from 'react';
import { startLocationServiceByAmap, stopLocationServiceByAmap } from '@/host/location';

let users = 0;

/** Has the phone look for its place until all who asked for that have called what this returns. */
export function keepLocating(): () => void {
  users++;
  startLocationServiceByAmap();
  return () => {
    if (--users === 0) stopLocationServiceByAmap();
  };
}

/** The same while a screen is open. */
export function useLocationService(): void {
  useEffect(keepLocating, []);
}
