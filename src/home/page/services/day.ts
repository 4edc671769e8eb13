import { spellDate } from '@/core/dates';

/** "Sat, Dec 26" in the app's language. */
export const dayTitle = (date: string): string =>
  spellDate(date, { weekday: 'short', month: 'short', day: 'numeric' });
