/**
 * What every camera of a punch is opened with. It answers once, by one of the three functions, also when the person
 * just goes back.
 */
export interface PunchCameraParams {
  /** The punch's address, date and time, as its photo will show them. */
  Address: string;
  ClockDate: string;
  ClockTime: string;
  ClockLockTime?: string;
  ClockType?: string;
  /** Seconds since 1970 at which the punch place was found; a punch by code has none. */
  MatchSuccessTime?: number;
  /** Gets the photo in Base64; after a face check also whether it was passed, and whether the back end missed it. */
  pictureCallback: (picture: string, passed?: boolean, verifiedOffline?: boolean) => void;
  /** What was found has become too old. */
  rescanCallBack: () => void;
  cancelCallBack: () => void;
}

/** What the camera has taken, to be made into the punch's photo. */
export interface PunchPhotoParams extends Omit<PunchCameraParams, 'rescanCallBack' | 'cancelCallBack'> {
  /** JPEG as Base64. */
  imageData: string;
  /** Closes the camera and the screen with the photo. */
  returnToClockCallback: () => void;
  needRescanCallback: () => void;
}

export interface PunchPageParams {
  shouldBackHome?: boolean;
  /** The back end has failed: punches are kept on the phone until it can be reached. */
  isSubmitOffline?: boolean;
}
