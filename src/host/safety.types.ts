export interface SafetyHost {
  /** "1" or "2": apps for cheating are installed; "4": the phone is rooted; any other: nothing found. */
  safeAppDeviceCheck(): Promise<string>;
  /** Whether the phone can ask for a fingerprint or a face now. */
  canEvaluatePolicy(): Promise<boolean>;
}
