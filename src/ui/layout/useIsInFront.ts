import { use, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { Covered } from '@/ui/overlays/DialogHost';

/** False while the app is in the background or another screen lies over this one. */
export function useIsInFront(): boolean {
  const [isActive, setActive] = useState(true);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setActive(state === 'active'));
    return () => subscription.remove();
  }, []);
  return !use(Covered) && isActive;
}
