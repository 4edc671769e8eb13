export interface PushHost {
  /** Starts the services outside the phone. Only after the person has accepted the privacy agreement. */
  initialSDK(): void;
  /** Where push notices for this phone go; empty while the push service hasn't answered. */
  RegistrationId(): Promise<string>;
  /** The system's own question, asked once. */
  requestNotificationPermission(): Promise<void>;
  /** The same place, asked for anew where it isn't known or was given up. */
  registJPushToken(): Promise<string>;
  /** No more notices for this phone. */
  stopJPushService(): Promise<void>;
  /** Tells what came with a notice when the person opens it, also of the one that started the app. */
  onNotificationOpened(listener: (payload: unknown) => void): () => void;
  /** A notice has come while the app runs; nobody has opened it yet. */
  onNotificationReceived(listener: () => void): () => void;
  /** The number on the app's icon. */
  setBadgeForIcon(count: number): void;
}
