import type { LocaleHost } from './types';

let languageTag = 'en-US';

/** Makes the phone of a test speak another language. */
export function setSystemLanguageTag(tag: string): void {
  languageTag = tag;
}

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => languageTag;

export const getTimeZone: LocaleHost['getTimeZone'] = () => 'Asia/Shanghai';

export const setTextLanguage: LocaleHost['setTextLanguage'] = () => {};
