import { t } from '@/core/i18n';
import '@/forms/texts';

/** "HH:mm", or '' until picked. An end before the start lies on the next day. */
export interface MealBreak {
  startTime: string;
  endTime: string;
}

const DAY = 24 * 60;
/** What would last longer has been moved past its own other end. */
const LONGEST = 12 * 60;

const minuteOfDay = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

const minutesBetween = (from: string, to: string) => (minuteOfDay(to) - minuteOfDay(from) + DAY) % DAY;

export const isComplete = ({ startTime, endTime }: MealBreak): boolean => startTime !== '' && endTime !== '';

export const minutesOf = (one: MealBreak): number =>
  isComplete(one) ? minutesBetween(one.startTime, one.endTime) : 0;

export const totalMinutes = (breaks: readonly MealBreak[]): number =>
  breaks.reduce((sum, one) => sum + minutesOf(one), 0);

/** Measured around the clock, so that 23:30-00:30 collides with 00:00-00:30. Breaks may touch. */
function overlaps(own: MealBreak, other: MealBreak): boolean {
  const length = minutesOf(other);
  const startsInside = own.startTime !== '' && minutesBetween(other.startTime, own.startTime) < length;
  const endsInside = own.endTime !== '' && minutesBetween(own.endTime, other.endTime) < length;
  const encloses = isComplete(own) && minutesBetween(own.startTime, other.startTime) < minutesOf(own);
  return startsInside || endsInside || encloses;
}

/** The breaks with one time changed, or why that time is refused. A break lasts a multiple of `limit`, unless 0. */
export function pickBreakTime(
  breaks: readonly MealBreak[],
  index: number,
  side: keyof MealBreak,
  time: string,
  limit = 0,
): { breaks: MealBreak[] } | { problem: string } {
  const moved = { ...breaks[index]!, [side]: time };
  const other = side === 'startTime' ? 'endTime' : 'startTime';
  const changed = minutesOf(moved) > LONGEST ? { ...moved, [other]: '' } : moved;
  if (breaks.some((one, at) => at !== index && isComplete(one) && overlaps(changed, one))) {
    return { problem: t('mobile.module.overtime.time.prompt') };
  }
  if (limit > 0 && isComplete(changed)) {
    const minutes = minutesOf(changed);
    if (minutes < limit) {
      const least = `${limit}${t('mobile.module.overtime.minute')}`;
      return { problem: `${t('mobile.module.overtime.meallist.over')} ${least}` };
    }
    if (minutes % limit !== 0) return { problem: t('mobile.module.overtime.meallist.multiple', { limit }) };
  }
  return { breaks: breaks.map((one, at) => (at === index ? changed : one)) };
}
