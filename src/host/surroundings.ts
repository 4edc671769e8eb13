/** What the sandbox puts around a simulated phone: for what a browser doesn't have, or may not use. */
export interface Surroundings {
  /** In the system of the back end's punch points. */
  position: { longitude: number; latitude: number; address: string } | null;
  /** Null while it is off, without an address while it is on but not connected. */
  wifi: { ssid: string; bssid: string } | null;
  beacons: { uuid: string; major: string; minor: string }[];
  /** The text of the code that the camera sees. */
  code: string;
  /** The picture that the camera takes, as a data address. */
  face: string;
}

/** Never beside a real back end: a simulated position there would be a forged punch. */
export const canSimulate = process.env.EXPO_PUBLIC_ZARN_ENVIRONMENT === 'sandbox';

const LATEST = 'zarn.surroundings';

/** The latest while the sandbox can't be reached: a phone without a network still knows where it is. */
export async function getSurroundings(): Promise<Surroundings | undefined> {
  if (!canSimulate) return undefined;
  const gateway = process.env.EXPO_PUBLIC_ZARN_GATEWAY || location.origin;
  try {
    const answer = await fetch(`${gateway}/sandbox/surroundings`);
    const { data } = await answer.json();
    localStorage.setItem(LATEST, JSON.stringify(data));
    return data;
  } catch {
    return JSON.parse(localStorage.getItem(LATEST) ?? 'null') ?? undefined;
  }
}
