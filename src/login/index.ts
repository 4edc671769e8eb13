/** What other features use of the login. */
export { readTodaySchedule, todayScheduleWithCache } from './services/todaySchedule';
