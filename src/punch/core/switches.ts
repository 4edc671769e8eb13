/*
 * Answers yes-or-no questions about which photo and face checks a punch type's configuration asks
 * for, and supplies the texts shown during the face check. The answers share one lookup, which
 * searches either the field list or the normal list for the given checks. The check with movements
 * needs the company's own setting from the session as well. Nothing is kept between calls, so a
 * changed configuration or session counts from the next call on.
 */
import { t } from '@/core/i18n';
import { ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import type { PunchTypeConfig } from './types';
import '../texts';

type Config = PunchTypeConfig | undefined;

const { CLOCK_CONFIG_TAKEPHOTO, CLOCK_CONFIG_FACEDETECTION, CLOCK_CONFIG_FACERECOGNITION } = ClockConsts;

/**
 * One match is enough: a fieldCheck holding only CLOCK_CONFIG_FACEDETECTION makes
 * getFieldTakePhoto true. Neither list stands in for the other, and a missing configuration or
 * list gives false, not undefined.
 */
const asks = (config: Config, isField: boolean, ...checks: string[]) =>
  (isField ? config?.fieldCheck : config?.normalCheck)?.some((check) => checks.includes(check)) ?? false;

/** A punch inside the range, or a field punch, goes with a photo. */
export const getNormalTakePhoto = (config: Config) =>
  asks(config, false, CLOCK_CONFIG_TAKEPHOTO, CLOCK_CONFIG_FACEDETECTION);
export const getFieldTakePhoto = (config: Config) =>
  asks(config, true, CLOCK_CONFIG_TAKEPHOTO, CLOCK_CONFIG_FACEDETECTION);

/** The face has to be the employee's. */
export const getNormalVeriface = (config: Config) => asks(config, false, CLOCK_CONFIG_FACERECOGNITION);
export const getFieldVeriface = (config: Config) => asks(config, true, CLOCK_CONFIG_FACERECOGNITION);

/** The camera only shoots when it sees a face. */
export const getTakePhotoByFacedetect = (config: Config, isField: boolean) =>
  asks(config, isField, CLOCK_CONFIG_FACEDETECTION);

/** The face check has the person move: turn the head, open the mouth. */
export const isUseNativeFaceDetect = (config: Config, isField: boolean) =>
  asks(config, isField, CLOCK_CONFIG_FACERECOGNITION) &&
  (session.companyResponseData?.originConfig?.faceLandmarker?.configEnable ?? false);

/**
 * The left side becomes the property names of the result, the right side is looked up as text. The
 * two can't be derived from each other: turn_left_keep goes with keepleft, default with preparing.
 */
const prompts = {
  no_face: 'mobile.module.facelandmarker.noface',
  multi_face: 'mobile.module.facelandmarker.multiface',
  full_face: 'mobile.module.facelandmarker.fullface',
  face_camera: 'mobile.module.facelandmarker.facecamera',
  stayaway_screen: 'mobile.module.facelandmarker.stayawayscreen',
  stayclose_screen: 'mobile.module.facelandmarker.stayclosescreen',
  mouth_open: 'mobile.module.facelandmarker.mouthopen',
  mouth_open_keep: 'mobile.module.facelandmarker.mouthopenkeep',
  mouth_close: 'mobile.module.facelandmarker.mouthclose',
  mouth_close_keep: 'mobile.module.facelandmarker.mouthclosekeep',
  turn_left: 'mobile.module.facelandmarker.turnleft',
  turn_left_keep: 'mobile.module.facelandmarker.keepleft',
  turn_right: 'mobile.module.facelandmarker.turnright',
  turn_right_keep: 'mobile.module.facelandmarker.keepright',
  processing: 'mobile.module.facelandmarker.processing',
  face_center: 'mobile.module.facelandmarker.facecenter',
  face_validated: 'mobile.module.facelandmarker.facevalidated',
  face_initial_failed: 'mobile.module.facelandmarker.faceinitialfailed',
  face_detecting: 'mobile.module.facelandmarker.facedetecting',
  default: 'mobile.module.facelandmarker.preparing',
  keep_portrait: 'mobile.module.facelandmarker.orientationportrait',
};

/** What the camera of the face check says. */
export function getMediaPipeFaceDetectionPrompts(): Record<string, string | boolean> {
  const texts = Object.entries(prompts).map(([name, key]) => [name, t(key)]);
  // The flag is the reason for the boolean in the return type; placed last, it would win over a
  // prompt of the same name.
  return { ...Object.fromEntries(texts), isRTL: session.isRTL };
}
