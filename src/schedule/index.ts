export { addDays, clampDay, type DayRange, dayOfMonth, daysBetween } from './common/days';
export { getMonthText, getWeekText, weekdayName } from './common/dayTexts';
export { leaveRoute } from './common/leaveRoute';
export { useEvent } from './common/useEvent';
export { ShiftRow } from './shifts/ShiftRow';
export { PeriodCalendar } from './store/PeriodCalendar';
