import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/routes';
import type { PunchCameraParams, PunchPhotoParams } from '../../params';

/** Whoever waits for the camera hears from it once. */
function answerOnce({ pictureCallback, rescanCallBack, cancelCallBack }: PunchCameraParams) {
  let isAnswered = false;
  const once =
    <A extends unknown[]>(answer: (...args: A) => void) =>
    (...args: A) => {
      if (isAnswered) return;
      isAnswered = true;
      answer(...args);
    };
  return { picture: once(pictureCallback), rescan: once(rescanCallBack), cancel: once(cancelCallBack) };
}

/** What a punch's camera owes to whoever has opened it: one answer, also when the person just goes back. */
export function usePunchAnswer(params: PunchCameraParams, navigation: Navigation) {
  const [answer] = useState(() => answerOnce(params));
  useEffect(() => answer.cancel, [answer]);
  const { Address, ClockDate, ClockTime, ClockLockTime, ClockType, MatchSuccessTime } = params;
  return {
    leave() {
      answer.cancel();
      navigation.goBack();
    },
    /** For the screen that makes the punch's photo of what the camera has taken. */
    photoParams: (imageData: string): PunchPhotoParams => ({
      ...{ Address, ClockDate, ClockTime, ClockLockTime, ClockType, MatchSuccessTime },
      imageData,
      pictureCallback: answer.picture,
      needRescanCallback: answer.rescan,
      returnToClockCallback: () => navigation.goBack(),
    }),
  };
}
