interface NearBox {
  uuid: string;
  major: string;
  minor: string;
  /** Only boxes of the third generation can be connected to, by this address. */
  macAddress?: string;
  /** The address in the code that is printed on an older box. */
  printedMac?: string;
  name?: string;
  signal?: number;
  battery?: number;
  modifyCount?: number;
}

/** What the sandbox puts around a simulated phone: for what a browser doesn't have, or may not use. */
export interface Surroundings {
  /** In the system of the back end's punch points. */
  position: { longitude: number; latitude: number; address: string } | null;
  /** Null while it is off, without an address while it is on but not connected. */
  wifi: { ssid: string; bssid: string } | null;
  /** Null while Bluetooth is off. */
  beacons: NearBox[] | null;
  /** What a map knows of the neighbourhood. */
  places?: { name: string; address: string; lng: number; lat: number }[];
  /** The text of the code that the camera sees. */
  code: string;
  /** The picture that the camera takes, as a data address. */
  face: string;
}

/** Never beside a real back end: a simulated position there would be a forged punch. */
export const canSimulate = process.env.EXPO_PUBLIC_ZARN_ENVIRONMENT === 'sandbox';

const gateway = () => process.env.EXPO_PUBLIC_ZARN_GATEWAY || location.origin;
const control = (name: string) => `${gateway()}/sandbox/${name}`;

/** The latest while the sandbox can't be reached: a phone without a network still knows where it is. */
export async function getSurroundings(): Promise<Surroundings | undefined> {
  if (!canSimulate) return undefined;
  // A browser may know several back ends, and beside a real one what the sandbox said would be a forged punch.
  const latest = `zarn.surroundings ${gateway()}`;
  try {
    const answer = await fetch(control('surroundings'));
    const { data } = await answer.json();
    if (data) localStorage.setItem(latest, JSON.stringify(data));
    return data;
  } catch {
    return JSON.parse(localStorage.getItem(latest) ?? 'null') ?? undefined;
  }
}

/** Writes into a simulated beacon box. False when it doesn't take that. */
export async function writeBox(values: object, command = 'box'): Promise<boolean> {
  if (!canSimulate) return false;
  const body = JSON.stringify(values);
  const headers = { 'Content-Type': 'application/json' };
  const answer = await fetch(control(command), { method: 'POST', headers, body }).catch(() => undefined);
  return answer?.ok ?? false;
}

/** Has the sandbox play an app or a kit of the phone. Undefined when it can't. */
export async function askSandbox<T>(name: string, question: object): Promise<T | undefined> {
  if (!canSimulate) return undefined;
  const headers = { 'Content-Type': 'application/json' };
  try {
    const answer = await fetch(control(name), { method: 'POST', headers, body: JSON.stringify(question) });
    return (await answer.json()).data;
  } catch {
    return undefined;
  }
}
