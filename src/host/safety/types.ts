/** "locked": after too many others the phone takes none for now. "none": not tried, or not possible. */
export type FingerCheck = 'accepted' | 'refused' | 'locked' | 'none';

export interface SafetyHost {
  /** "1" or "2": apps for cheating are installed; "4": the phone is rooted; any other: nothing found. */
  safeAppDeviceCheck(): Promise<string>;
  /** Whether the phone knows a fingerprint or a face, even if it takes none for now. */
  canEvaluatePolicy(): Promise<boolean>;
  /** Has the phone ask for it; `reason` is what the person reads, `cancel` the button beside it. */
  evaluatePolicy(reason: string, cancel: string): Promise<FingerCheck>;
}
