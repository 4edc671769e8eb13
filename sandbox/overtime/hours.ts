/*
 * Turns a stretch of overtime and its deductions into hours. A stretch carries full dates while
 * breaks and meals carry clock times only, so these are laid out as minutes counted from the start
 * of the stretch. overtimeHours checks the breaks, merges them with the ticked meals in one set
 * and takes the result off the length.
 */
import { addDays, daysBetween } from '../data/times';
import { minutesOf, type Span } from '../schedule/shifts';
import { refuse } from '../wire/endpoint';
import { FIXED_MEAL_MINUTES, mealTypes } from './rules';

/** "YYYY-MM-DD HH:mm". */
export interface Stretch {
  from: string;
  to: string;
}

export interface Meals {
  deductsMeal: boolean;
  mealIds: string[];
  /** Typed by hand. */
  mealMinutes: number;
  breaks: Span[];
}

export const noMeals: Meals = { deductsMeal: false, mealIds: [], mealMinutes: 0, breaks: [] };

const DAY = 1440;

/** An end before the start lies on the next day. */
export const stretchOn = (date: string, start: string, end: string): Stretch => ({
  from: `${date} ${start}`,
  to: `${end < start ? addDays(date, 1) : date} ${end}`,
});

const minutesIn = ({ from, to }: Stretch) =>
  daysBetween(from.slice(0, 10), to.slice(0, 10)) * DAY + minutesOf(to.slice(11)) - minutesOf(from.slice(11));

/**
 * The modulo carries a span over midnight: 23:30 to 00:30 gives 30 - 1410 + 1440 = 60. Equal times
 * give 0, not a full day.
 */
export const spanMinutes = ([start, end]: Span) => (minutesOf(end) - minutesOf(start) + DAY) % DAY;

/** The minutes of a break, counted from the start of the overtime. */
function minutesTaken({ from }: Stretch, span: Span): number[] {
  // A clock time before the start wraps to the next day: against 18:00, 17:30 becomes minute 1410,
  // which a stretch of 480 minutes doesn't reach.
  const first = spanMinutes([from.slice(11), span[0]]);
  return Array.from({ length: spanMinutes(span) }, (_, nth) => first + nth);
}

const liesWithin = (stretch: Stretch, span: Span) =>
  minutesTaken(stretch, span).every((minute) => minute < minutesIn(stretch));

export const mealTypesWithin = (stretch: Stretch) =>
  mealTypes.filter(({ span }) => liesWithin(stretch, span));

/** A minute that is both a meal and a break is deducted once. */
export function overtimeHours(stretch: Stretch, meals: Meals): number {
  const whole = minutesIn(stretch);
  if (whole > DAY) refuse('Overtime can’t last longer than 24 hours.', '加班时长不能超过24小时。');
  if (!meals.breaks.every((span) => liesWithin(stretch, span))) {
    refuse('A break lies outside your overtime.', '休息时段不在加班时间内。');
  }
  const own = meals.breaks.flatMap((span) => minutesTaken(stretch, span));
  if (new Set(own).size < own.length) refuse('Two breaks overlap.', '休息时段有重叠。');
  const offered = mealTypesWithin(stretch);
  const ticked = meals.mealIds.flatMap((id) => {
    const meal = offered.find((one) => one.id === id);
    return meal
      ? minutesTaken(stretch, meal.span)
      : refuse('This meal is not on offer.', '该用餐类型不可选。');
  });
  // Typed and fixed minutes have no clock time, so they are added on top and can't merge with a
  // break.
  const deducted =
    new Set([...own, ...ticked]).size + meals.mealMinutes + (meals.deductsMeal ? FIXED_MEAL_MINUTES : 0);
  // 100 minutes left become 1.67 hours; deductions longer than the stretch leave 0.
  return Math.round((Math.max(0, whole - deducted) / 60) * 100) / 100;
}
