/*
 * Turns a punch that lacks a picture or a reason into what the screen asking for it is given. Both
 * requests take their times from the attempt through `timesOf`, so a screen that opens late still
 * shows the moment of the punch.
 */
import { getTakePhotoByFacedetect, isUseNativeFaceDetect } from '../switches';
import { digitsOf, joined } from '../time/clock';
import type { PunchType, PunchTypeConfig } from '../types';
import type { Attempt } from './attempt';
import type { CaptureRequest, ReasonRequest } from './state';

/** A punch that lacks something, and what the person is shown beside the question. */
export interface Asked {
  attempt: Attempt;
  type: PunchType;
  config: PunchTypeConfig | undefined;
  address: string;
  /** Seconds since 1970. Missing where nothing was found that could grow too old. */
  matchTime?: number;
}

/**
 * An empty `ServerTime` falls back to the attempt's own time as well. It only affects `lockTime`;
 * `time` stays the attempt's.
 */
const timesOf = ({ match, at }: Attempt) => {
  const time = joined(at);
  return { time, lockTime: digitsOf(match.ServerTime || time) };
};

export function captureRequest({ attempt, type, config, address, matchTime }: Asked): CaptureRequest {
  const { check, isField } = attempt;
  const { time, lockTime } = timesOf(attempt);
  // Has no effect where the check is a plain photo. `isFaceDetect` below comes from a switch of
  // its own.
  const face = isUseNativeFaceDetect(config, isField) ? 'landmarks' : 'face';
  return {
    camera: check === 'photo' ? 'photo' : face,
    params: {
      Address: address,
      ClockDate: time,
      ClockTime: time,
      ClockLockTime: lockTime,
      ClockType: type,
      isFaceDetect: getTakePhotoByFacedetect(config, isField),
      isOuter: isField,
      MatchSuccessTime: matchTime,
    },
  };
}

export function reasonRequest({ attempt, type, address, matchTime }: Asked): ReasonRequest {
  const { time, lockTime } = timesOf(attempt);
  const { picture: pictureBase64, reasonState: state } = attempt;
  return { type, date: time, time, lockTime, address, pictureBase64, matchTime, state };
}
