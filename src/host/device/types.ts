/** What the phone says of itself. It doesn't change while the app runs. */
export interface DeviceFacts {
  isAndroid: boolean;
  /** The model as people call it. */
  mobileName: string;
  /** The maker's code of the model, such as "iPhone14,5"; empty where there is none. */
  modelCode: string;
  mobileOS: string;
  /** The maker, as the phone spells it; empty where there is none. */
  brand: string;
  /** The name that the owner gave the phone. */
  deviceName: string;
  /** An iPhone whose screen reaches around the camera. */
  isIphoneX: boolean;
}

/** The part of the screen that the app fills, in layout units. */
export type ScreenSize = () => { width: number; height: number };
