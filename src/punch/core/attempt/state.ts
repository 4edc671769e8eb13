import type { ClockCheckResult, PunchType, PunchTypeConfig } from '../types';
import type { BluetoothState, Offer, WifiState } from './method';

/** What a camera screen is told, under the names of its route's parameters. */
export interface CaptureRequest {
  /** `landmarks` is the face check that has the person move. */
  camera: 'photo' | 'face' | 'landmarks';
  params: {
    Address: string;
    ClockDate: string;
    ClockTime: string;
    ClockLockTime: string;
    ClockType: PunchType;
    isFaceDetect: boolean;
    isOuter: boolean;
    /** Seconds since 1970; see `PunchCameraParams`. */
    MatchSuccessTime?: number;
  };
}

/** What a camera screen answers, once. */
export interface Capture {
  /** Base64. */
  picture: string;
  /** The face is the employee's; true when it wasn't checked. */
  passed?: boolean;
  /** The back end could not check it. */
  verifiedOffline?: boolean;
}

/** What the reason prompt shows. */
export interface ReasonRequest {
  type: PunchType;
  date: string;
  time: string;
  lockTime: string;
  address: string;
  pictureBase64: string;
  /** Seconds since 1970. See `isPreviousStepExpired`. */
  matchTime?: number;
  /** Why the back end asks, if it says so; see `ClockConsts`. */
  state: string;
}

/** What the success badge tells. */
export interface PunchedNow {
  /** "HH:mm:ss" at the punch place. */
  time: string;
  /** `kept`: on this phone, until the back end can be reached. */
  state: 'taken' | 'unapproved' | 'kept';
}

/** Where the punch stands. While it is `checking` or `sending`, an overlay covers the page. */
export type PunchStep =
  | { is: 'idle' | 'checking' | 'sending' }
  /** The last punch may have got through. To be answered by `punchAgain` or `cancel`. */
  | { is: 'question'; text: string }
  /** To be answered by `captured` or `cancel`. */
  | { is: 'camera'; request: CaptureRequest }
  /** A punch code has to be read. To be answered by `scanned` or `cancel`. */
  | { is: 'code' }
  /** To be answered by `reasonDataDone` or `reasonClose`. */
  | { is: 'reason'; request: ReasonRequest }
  /** The success badge stands in place of the button. */
  | ({ is: 'done' } & PunchedNow)
  /** The punch has ended with a question to the person. */
  | { is: 'enrolFace' | 'allowCamera' }
  | { is: 'otherPhone'; model: string };

export interface PunchState {
  /** Location is on and permitted; undefined until that is known. */
  gps: boolean | undefined;
  /** Undefined until it is known, and for punches that don't go by it. */
  wifi?: WifiState;
  bluetooth?: BluetoothState;
  /**
   * `waiting`: nothing is searched for, because it can't or may not be. `lost`: the phone can't tell where it is, or
   * hears no box to punch at. `failed`: nobody could say what may be done there.
   */
  search: 'waiting' | 'searching' | 'found' | 'lost' | 'failed';
  match: ClockCheckResult | undefined;
  /** What a press of the punch button would do. */
  offer: Offer;
  /** The phone's; empty until it is known. */
  address: string;
  step: PunchStep;
}

export interface FlowOptions {
  config?: PunchTypeConfig;
  /** The back end has failed before: punches are matched and kept on the phone. */
  isSubmitOffline?: boolean;
  /** `unclear`: the punch may have been made or not. `unclearLongAgo`: and nobody can repeat it any more. */
  notify(
    type: 'success' | 'warning' | 'error' | 'unclear' | 'unclearLongAgo',
    text: string,
    ms?: number,
  ): void;
}
