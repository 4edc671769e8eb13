/*
 * Answers with the browser's preferred language and the time zone that `Intl` resolves.
 */
import type { LocaleHost } from './locale.types';

export const getSystemLanguageTag: LocaleHost['getSystemLanguageTag'] = () => navigator.language;

export const getTimeZone: LocaleHost['getTimeZone'] = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
