import type { UrlBuilder } from '@/core/net';
import type { OfflineData } from '../records/offlineData';
import type { WallTime } from '../time/clock';
import type { ClockCheckResult, PunchType, PunchTypeConfig } from '../types';
import type { Attempt } from './attempt';

/** What may be done at a punch place. */
export type Offer = 'none' | 'normal' | 'field';

export interface Found {
  /** The id of the punch that may be made of it. */
  id: string;
  match: ClockCheckResult;
  /** The time at the punch place now. */
  clock(): WallTime;
  /** What the search was like, for the report of how long it took; not where the person is. */
  detail: string;
}

/** What the phone knows of its Wi-Fi. */
export interface WifiState {
  isOn: boolean;
  isConnected: boolean;
  /** The network's; may be empty. */
  name: string;
}

/** What the phone knows of the beacons around it. */
export interface BluetoothState {
  isOn: boolean;
  /** It counts as off because the phone lacks the permission "Nearby devices". */
  isRefused?: boolean;
  /** The last search found beacons of the company, though perhaps none to punch at. */
  isNear: boolean;
}

/** News of a search on its way. */
interface SearchNews {
  /** Location is on and permitted. */
  gps?: boolean;
  wifi?: WifiState;
  bluetooth?: BluetoothState;
  search?: 'searching';
  /** Where the phone is. */
  address?: string;
}

export interface Search {
  config: PunchTypeConfig | undefined;
  /** The back end has failed before: it isn't asked. */
  isOffline: boolean;
  isCurrent(): boolean;
  tell(news: SearchNews): void;
}

/** What differs between the ways to punch. Everything else is `PunchFlow`. */
export interface PunchMethod {
  type: PunchType;
  /** The type as punches are stored and uploaded. */
  cardtype: string;
  /** Begins each line of the action log. */
  logName: string;
  /** What the punch log says of coming, going and what a search has led to. */
  steps?: Partial<Record<'enter' | 'leave' | Offer, string>>;
  /** Names of the reports of how long a search took, one that led to a usable button and one that didn't. */
  timingTags?: readonly [matched: string, notMatched: string];
  /** A printed code tells the place. The back end alone judges such a punch, and wants no signature. */
  isByCode?: true;
  /** `changed` hears that a new search may find more. */
  start(changed: () => void): void;
  /** Ends what `start` began, and the requests of a search. */
  stop(): void;
  /** Undefined when what it needs is switched off. Rejects with a `RequestError`. */
  search(search: Search): Promise<Found | undefined>;
  judge(match: ClockCheckResult, config: PunchTypeConfig | undefined): Offer;
  /** Why a punch there needs a reason, though the place is one to punch at; see `ClockConsts`. */
  exceptionAt?(match: ClockCheckResult): string;
  url(): UrlBuilder;
  /** The request's own fields; those of every punch are added. */
  fields(attempt: Attempt, address: string, config: PunchTypeConfig | undefined): Record<string, unknown>;
  /** Fields that the signature doesn't cover. */
  unsigned?(attempt: Attempt, config: PunchTypeConfig | undefined): Record<string, unknown>;
  /** Those of `fields` that an older back end takes, and checks the signature over if there is one. */
  olderFields?: readonly string[];
  /** Missing when punches can't wait for the back end. */
  offlineData?(attempt: Attempt, fields: Record<string, unknown>): OfflineData;
  /** The back end has taken the punch. Nobody waits for what is done then. */
  taken?(attempt: Attempt): void;
}
