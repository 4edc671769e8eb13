import { useLayoutEffect, useRef } from 'react';
import type { UseTextHeight } from './textHeight.types';

/** The browser's fields never report less than their own height, so it is measured without one. */
export const useTextHeight: UseTextHeight = (text, tell) => {
  const field = useRef<HTMLElement>(undefined);
  const told = useRef(tell);
  told.current = tell;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another height
  useLayoutEffect(() => {
    if (!field.current) return;
    const { style } = field.current;
    const { height } = style;
    style.height = '0';
    const needed = field.current.scrollHeight;
    style.height = height;
    told.current(needed);
  }, [text]);
  return {
    refs: (input) => {
      field.current = input as unknown as HTMLElement;
    },
  };
};
