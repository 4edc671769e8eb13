import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';

/** "Saturday, December 26" in the app's language. */
export function dayTitle(date: string): string {
  const language = AppConfig.appLanguage === 'Arabic' ? 'ar' : AppConfig.appLanguage;
  const parts = { weekday: 'long', month: 'long', day: 'numeric', numberingSystem: 'latn' } as const;
  return dayjs(date).toDate().toLocaleDateString(language, parts);
}
