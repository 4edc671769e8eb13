import type { View } from 'react-native';

/** Why there is no picture: not allowed, no camera there, or the phone or another app has taken it. */
export type CameraTrouble = 'refused' | 'missing' | 'interrupted';

export interface CameraHost {
  /** Asks the person where that is still open. */
  checkCameraPermission(): Promise<boolean>;
  /**
   * A view as it stands on the screen, with all that is drawn in it: a JPEG as Base64, so many pixels wide.
   * Quality from 0 to 1.
   */
  captureView(
    view: View,
    options: { width: number; quality: number; format?: 'jpg' | 'png' },
  ): Promise<string>;
}
