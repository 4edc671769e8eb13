import { getLocale } from './translate';

const arabic = { d: 'يوم', h: 'س', H: 'س', s: 'ث' };

/** "8h", "2d", "60s". The letters serve every language but Arabic, where they would run against the line. */
export function withUnitLetter(amount: string | number, letter: keyof typeof arabic): string {
  return getLocale() === 'ar' ? `${amount} ${arabic[letter]}` : `${amount}${letter}`;
}
