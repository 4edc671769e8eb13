import type { ClockCheckResult } from '../types';
import type { PunchCode } from './payload';

/** What the camera has to do for a punch. */
export type Check = 'none' | 'photo' | 'face';

/** A punch from the press to its outcome. What was true at the press stays as it was. */
export interface Attempt {
  /** Made on the phone; the punch keeps it on whatever road it reaches the back end. */
  readonly id: string;
  readonly match: ClockCheckResult;
  /** Outside the range. */
  readonly isField: boolean;
  /** Date and time at the punch place. */
  readonly at: { date: string; time: string };
  /** To be answered first: the last punch may have got through, and this one would count beside it. */
  readonly question: string;
  readonly check: Check;
  /** The person's face is known to the back end; only asked for a face check. */
  readonly isEnrolled: boolean;
  /** The back end could not check the face. */
  readonly isVerifaceOffline: boolean;
  /** The face did not pass as the employee's. */
  readonly isOtherFace?: boolean;
  /** Base64. */
  readonly picture: string;
  readonly needsCode: boolean;
  readonly code?: PunchCode;
  readonly needsReason: boolean;
  /** Why, where the back end says so; see `ClockConsts`. */
  readonly reasonState: string;
  readonly reason: string;
}

/** What a punch still lacks before it can go out. */
export function nextStep(attempt: Attempt): 'question' | 'enrolment' | 'camera' | 'code' | 'reason' | 'send' {
  if (attempt.question) return 'question';
  if (attempt.check === 'face' && !attempt.isEnrolled) return 'enrolment';
  if (attempt.check !== 'none' && !attempt.picture) return 'camera';
  if (attempt.needsCode && !attempt.code) return 'code';
  if (attempt.needsReason && !attempt.reason) return 'reason';
  return 'send';
}
