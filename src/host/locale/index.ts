import { getCalendars, getLocales } from 'expo-localization';
import { offsetIn } from './offset';
import type { LocaleHost } from './types';

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => getLocales()[0].languageTag;

export const getTimeZone: LocaleHost['getTimeZone'] = () => getCalendars()[0].timeZone ?? 'UTC';

/** `Date` stays in the time zone that the phone had when the scripts began, whatever journeys it makes. */
export const getUtcOffset: LocaleHost['getUtcOffset'] = (at) =>
  offsetIn(getCalendars()[0].timeZone ?? '', at) ?? -new Date(at).getTimezoneOffset() / 60;

export const setTextLanguage: LocaleHost['setTextLanguage'] = () => {};
