const LONGEST_MS = 60_000;

/**
 * How long to wait before a service that has failed so many times is asked again. No two phones wait equally long, or
 * thousands of them would come back at the same moment and keep it down.
 */
export const pauseAfter = (failures: number, shortest: number): number =>
  Math.min(shortest * 2 ** failures, LONGEST_MS) * (0.5 + Math.random() / 2);
