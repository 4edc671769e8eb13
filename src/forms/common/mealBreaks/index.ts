export { MealPartView } from './MealPartView';
export { isComplete, type MealBreak, minutesOf, pickBreakTime, totalMinutes } from './mealBreaks';
