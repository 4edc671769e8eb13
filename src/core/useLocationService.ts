import { useEffect } from 'react';
import { startLocationServiceByAmap, stopLocationServiceByAmap } from '@/host/location';

let users = 0;

/** Keeps the phone's locator running while a screen is open, also when one above it that used it too has closed. */
export function useLocationService(): void {
  useEffect(() => {
    users++;
    startLocationServiceByAmap();
    return () => {
      if (--users === 0) stopLocationServiceByAmap();
    };
  }, []);
}
