/** Sets the phone's clock alone: whatever takes its time goes on as ever. */
export function setClock(now: Date): void {
  jest.useFakeTimers({
    now,
    doNotFake: [
      'setTimeout',
      'clearTimeout',
      'setInterval',
      'clearInterval',
      'setImmediate',
      'clearImmediate',
      'nextTick',
      'queueMicrotask',
      'performance',
      'hrtime',
    ],
  });
}

/** For tests that count from the day on which their file begins: it may not end before they do. */
export const stopClock = () => setClock(new Date());
