export interface CameraHost {
  /** Asks the person where that is still open. */
  checkCameraPermission(): Promise<boolean>;
}
