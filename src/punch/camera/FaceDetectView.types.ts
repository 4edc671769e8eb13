import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CameraTrouble } from '@/host/camera.types';

export interface FaceDetectEvent {
  /** How many faces are in view. */
  detectFaceCount: number;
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
  /** Undefined once the camera works again. */
  onTrouble?: (trouble: CameraTrouble | undefined) => void;
  style?: StyleProp<ViewStyle>;
}
