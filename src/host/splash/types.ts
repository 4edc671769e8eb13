export interface SplashHost {
  /** Leaves the start picture over the app until `hideSplash`, or until something must have gone wrong. */
  keepSplash(): void;
  hideSplash(): void;
}
