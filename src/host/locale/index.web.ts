import type { LocaleHost } from './types';

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => navigator.language;

declare const Temporal: { Now: { timeZoneId(): string } } | undefined;

/** Its first use costs `Intl` 20 ms, in the middle of the start; newer browsers can tell without. */
export const getTimeZone: LocaleHost['getTimeZone'] = () =>
  typeof Temporal === 'undefined'
    ? Intl.DateTimeFormat().resolvedOptions().timeZone
    : Temporal.Now.timeZoneId();

export const getUtcOffset: LocaleHost['getUtcOffset'] = (at) => -new Date(at).getTimezoneOffset() / 60;

export const setTextLanguage: LocaleHost['setTextLanguage'] = (tag) => {
  document.documentElement.lang = tag;
};
