export interface Reminder {
  /** Begins with "10000_" before work and with "20000_" after it. */
  name: string;
  /** Milliseconds since 1970. */
  at: number;
  /** What a notification says. */
  title: string;
  /** What a calendar event says. */
  text: string;
}

/** Notifications on iPhones; events in a calendar on Android, where makers stop the alarms of closed apps. */
export interface RemindersHost {
  /** Asks the person where that is still open. */
  allowReminders(): Promise<boolean>;
  /** Replaces all that were placed before. They come soonest first; `label` names them as a whole. */
  placeReminders(reminders: readonly Reminder[], label: string): Promise<void>;
}
