import { type RefObject, useRef, useState } from 'react';

/**
 * What the wheels say, as drawn and as it is. A phone that hangs gets the last turn of a wheel and the press on
 * "Confirm" in one go, and draws nothing in between.
 */
export function useChoice<T>(start: () => T): [T, (next: (now: T) => T) => void, Readonly<RefObject<T>>] {
  const [drawn, draw] = useState(start);
  const newest = useRef(drawn);
  const change = (next: (now: T) => T) => {
    newest.current = next(newest.current);
    draw(newest.current);
  };
  return [drawn, change, newest];
}
