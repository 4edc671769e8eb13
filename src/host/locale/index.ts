import { getCalendars, getLocales } from 'expo-localization';
import type { LocaleHost } from './types';

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => getLocales()[0].languageTag;

export const getTimeZone: LocaleHost['getTimeZone'] = () => getCalendars()[0].timeZone ?? 'UTC';

export const setTextLanguage: LocaleHost['setTextLanguage'] = () => {};
