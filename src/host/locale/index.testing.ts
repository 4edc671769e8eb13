import { offsetIn } from './offset';
import type { LocaleHost } from './types';

let languageTag = 'en-US';
let timeZone = process.env.TZ!;

/** Makes the phone of a test speak another language. */
export function setSystemLanguageTag(tag: string): void {
  languageTag = tag;
}

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => languageTag;

/** Takes the phone of a test on a journey. `Date` stays behind, as it does on phones. */
export function setTimeZone(name: string): void {
  timeZone = name;
}

export const getTimeZone: LocaleHost['getTimeZone'] = () => timeZone;

export const getUtcOffset: LocaleHost['getUtcOffset'] = (at) => offsetIn(timeZone, at)!;

export const setTextLanguage: LocaleHost['setTextLanguage'] = () => {};
