/**
 * Replaces the app's own script package without a new release in the stores. A package that fails before its first
 * screen is taken back by the phone itself and not offered again.
 */
export interface UpdatesHost {
  /** Whether there is another package than the running one for the people of that channel. */
  checkForUpdate(channel: string): Promise<boolean>;
  /** Tells the share that has arrived, 0 to 1. The next start runs what was downloaded. */
  downloadUpdate(onProgress: (share: number) => void): Promise<void>;
  /** Starts the app anew with it. */
  installNow(): Promise<void>;
}
