/** The app as a whole: its keys, its place on the phone, its network. Each `on...` returns its own remover. */
export interface AppHost {
  getAPPBundleID(): Promise<string>;
  /** True in the build for that store, where some links to other stores are not allowed. */
  isForGooglePlay(): Promise<boolean>;
  exitApp(): void;
  /** Starts the script package anew. */
  reloadJS(): Promise<void>;
  isRTL(): boolean;
  /** Takes effect with the next start of the script package. */
  setRTL(flag: boolean): void;
  /** The listener added last is asked first; the one that returns true ends the round. */
  onBackKey(listener: () => boolean): () => void;
  /** Tells after how many seconds in the background the app is on screen again. */
  onForeground(listener: (secondsAway: number) => void): () => void;
  getNetworkState(): Promise<boolean>;
  /** Tells each change between connected and not. */
  onNetworkChange(listener: (isConnected: boolean) => void): () => void;
  /** Errors that nobody caught. The platform's own handling still follows. */
  onUncaughtError(listener: (error: unknown) => void): () => void;
}
