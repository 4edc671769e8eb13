export interface LocaleHost {
  /** The phone's full language tag, such as "zh-Hant-TW". */
  getSystemLanguageTag(): string;
  /** The IANA name of the phone's time zone, such as "Asia/Shanghai". */
  getTimeZone(): string;
  /** How many hours the phone is ahead of UTC at that moment, where it is now. */
  getUtcOffset(at: number): number;
  /** Tells screen readers in which language the app's texts are. Phones know by themselves. */
  setTextLanguage(tag: string): void;
}
