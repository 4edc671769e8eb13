export { MealPartView } from './MealPartView';
export { isComplete, type MealBreak, minutesOf, totalMinutes } from './mealBreaks';
