import { useEffect, useReducer } from 'react';
import type { Navigation } from '@/core/routes';

/** For screens that show what is changed on the screens above them. */
export function useFocusRedraw(navigation: Navigation): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => navigation.addListener('focus', () => redraw()), [navigation]);
}
