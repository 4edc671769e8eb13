import type { Scenario } from '../scenarios';
import type { State } from '../state';
import type { Endpoints, Fields, SignedInCall } from './endpoint';

export type Command = (call: { state: State; body: Fields; origin: string }) => unknown;

/** What one service adds to the sandbox. Its data lives in a `shareOfState`. */
export interface Service {
  /** No header is checked: files, pages and logs. */
  anyone?: Endpoints;
  /** The request must be signed. */
  signed?: Endpoints;
  /** Signed, and from someone who gave the right password or code, though he may not be let in yet. */
  halfSignedIn?: Endpoints<SignedInCall>;
  /** Signed, and from someone signed in to the company that the request names. */
  signedIn?: Endpoints<SignedInCall>;
  /** Calls that come through the mobile gateway, by the name they carry, such as "GET Schedule/GetDepTimeClass". */
  forwarded?: Endpoints<SignedInCall>;
  /** What a reset may ask for. A service declares its switches by extending `Scenario`. */
  scenarios?: Record<string, Scenario>;
  /** Switches for tests and developers, such as "GET /sandbox/punches". */
  commands?: Record<string, Command>;
}

/** The tables of all services as one. A key that two of them claim is a mistake, not an override. */
export function joined<T>(tables: (Record<string, T> | undefined)[]): Record<string, T> {
  const all: Record<string, T> = {};
  for (const [key, value] of tables.flatMap((table) => Object.entries(table ?? {}))) {
    if (key in all) throw new Error(`The sandbox has "${key}" twice`);
    all[key] = value;
  }
  return all;
}
