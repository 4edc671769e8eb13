/*
 * Settles the view once 150 ms pass without a scroll. With an offset of 88, 43 goes back to 0 and
 * 44 on to 88.
 */
import { useEffect, useRef } from 'react';
import type { UseSnap } from './useSnap.types';

const REST_MS = 150;

export const useSnap: UseSnap = (view, offset) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (y) => {
    clearTimeout(timer.current);
    if (y <= 0 || y >= offset) return;
    timer.current = setTimeout(() => view.current?.scrollTo({ y: y < offset / 2 ? 0 : offset }), REST_MS);
  };
};
