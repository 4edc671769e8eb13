import dayjs from 'dayjs';
import { AppConfig } from '@/core/config';

/** "Sat, Dec 26" in the app's language. */
export function dayTitle(date: string): string {
  const language = AppConfig.appLanguage === 'Arabic' ? 'ar' : AppConfig.appLanguage;
  const parts = { weekday: 'short', month: 'short', day: 'numeric', numberingSystem: 'latn' } as const;
  return dayjs(date).toDate().toLocaleDateString(language, parts);
}
