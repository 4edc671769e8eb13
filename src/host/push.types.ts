export interface PushHost {
  /** Starts the services outside the phone. Only after the person has accepted the privacy agreement. */
  initialSDK(): void;
  /** Where push notices for this phone go; empty while the push service hasn't answered. */
  RegistrationId(): Promise<string>;
  /** The system's own question, asked once. */
  requestNotificationPermission(): Promise<void>;
}
