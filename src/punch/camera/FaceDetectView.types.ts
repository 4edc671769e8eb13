import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CameraTrouble } from '@/host/camera/types';

/** What the face in view does. */
export interface FaceMeasure {
  /** Its height, as a part of the picture's. */
  size: number;
  /** How far it is from the middle of the picture; 1 is the edge. */
  offset: number;
  /** Of the head towards a shoulder; 1 is lying down. */
  tilt: number;
  /** 0 looks into the camera, 1 is seen from the side. */
  turn: number;
  /** The gap between the lips, as a part of the mouth's width. */
  mouth: number;
}

export interface FaceDetectEvent {
  /** How many faces are in view. */
  detectFaceCount: number;
  /** Of the only face or the largest one; see `isMeasuring`. */
  face?: FaceMeasure;
}

export interface FaceDetectHandle {
  /** JPEG as Base64; empty when no picture could be taken. */
  takeFaceDetectCamera(): Promise<string>;
  switchCameraFrontOrBack(): void;
}

/** A live camera that sees faces. It holds the camera for as long as it is drawn. */
export interface FaceDetectViewProps {
  ref?: Ref<FaceDetectHandle>;
  /** Strength of the beauty filter, from 0 to 1. */
  beautyLevel?: number;
  /** The camera to begin with; the person's own face unless told otherwise. */
  isFront?: boolean;
  /** Called a few times a second. Without it nobody looks for faces. */
  onFaceCallback?: (event: FaceDetectEvent) => void;
  /** Events tell what the face does as well. That is a lot more work. */
  isMeasuring?: boolean;
  /** Undefined once the camera works again. */
  onTrouble?: (trouble: CameraTrouble | undefined) => void;
  style?: StyleProp<ViewStyle>;
}
