import type { View } from 'react-native';

export interface CameraHost {
  /** Asks the person where that is still open. */
  checkCameraPermission(): Promise<boolean>;
  /**
   * A view as it stands on the screen, with all that is drawn in it: a JPEG as Base64, so many pixels wide.
   * Quality from 0 to 1.
   */
  captureView(view: View, options: { width: number; quality: number }): Promise<string>;
}
