import { useCallback, useEffect, useRef, useState } from 'react';

/** Whoever comes back, or puts a notice away, still has the last code in front of the camera. */
const PAUSE_MS = 1200;

/** Reads one code at a time: the camera reports the same one many times. */
export function useCodeScan(found: (code: string) => void, isOnAtFirst = true) {
  const [isOn, setOn] = useState(isOnAtFirst);
  const isTaken = useRef(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const scan = useCallback(() => {
    isTaken.current = false;
    setOn(true);
  }, []);
  const scanAgain = useCallback(() => {
    clearTimeout(pause.current);
    pause.current = setTimeout(scan, PAUSE_MS);
  }, [scan]);
  const onCode = (code: string) => {
    if (isTaken.current || !code) return;
    isTaken.current = true;
    clearTimeout(pause.current);
    setOn(false);
    found(code);
  };
  return { isOn, onCode, scan, scanAgain };
}
