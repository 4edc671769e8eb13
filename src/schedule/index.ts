export { getMonthText, getWeekText, weekdayName } from './common/dayTexts';
export { leaveRoute } from './common/leaveRoute';
export { ShiftRow } from './shifts/ShiftRow';
export { PeriodCalendar } from './store/PeriodCalendar';
