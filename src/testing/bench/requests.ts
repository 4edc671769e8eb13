import { act } from '@testing-library/react-native';
import { network } from '@/host/http/index.testing';
import { settle } from '../backEnd';

/** The requests that `action` leads to, as "METHOD url body". `.length` counts them. */
export async function countRequests(action: () => unknown): Promise<string[]> {
  await settle();
  const before = network.sent.length;
  await action();
  await settle();
  return network.sent.slice(before);
}

const MOST_TRIPS = 20;

/**
 * How many answers must come one after the other between `action` and `isThere`. Answers are held back until the
 * app has sent all that it can, and then handed over together: requests sent side by side count as one trip.
 */
export async function countRoundTrips(action: () => unknown, isThere: () => unknown): Promise<number> {
  const held: (() => void)[] = [];
  network.hold = () => new Promise((release) => held.push(release));
  const releaseAll = () => {
    for (const release of held.splice(0)) release();
  };
  try {
    await action();
    for (let trips = 0; trips <= MOST_TRIPS; trips++) {
      await settle();
      if (await isThere()) return trips;
      await act(async () => releaseAll());
    }
    throw new Error(`Not there after ${MOST_TRIPS} round trips`);
  } finally {
    network.hold = undefined;
    await act(async () => releaseAll());
  }
}
